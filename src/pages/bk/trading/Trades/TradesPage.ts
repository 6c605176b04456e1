/*
 * Joins the trades controller to the shared page in columns.
 */
import { columnsPage } from '../columnsPage';
import { TradesController } from './TradesController';

export const TradesPage = columnsPage(TradesController);
