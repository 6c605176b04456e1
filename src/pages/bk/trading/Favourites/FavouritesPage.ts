/*
 * Makes the page that shows the favourites in columns.
 */
import { columnsPage } from '../columnsPage';
import { FavouritesController } from './FavouritesController';

export const FavouritesPage = columnsPage(FavouritesController);
