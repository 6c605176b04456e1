import { common } from './common';
import { home } from './home';
import type { Pictures } from './styles';

/** All pictures, by their name under `assets/images/`. */
export const pictureTable: Pictures = { ...common, ...home };
