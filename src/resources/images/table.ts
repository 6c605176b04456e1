import { cloudpan } from './cloudpan';
import { common } from './common';
import { home } from './home';
import { partner } from './partner';
import { records } from './records';
import type { Pictures } from './styles';
import { report, work } from './work';

/** All pictures. An area has a table of its own; a new picture gets its line there. */
export const pictureTable: Pictures = { ...cloudpan, ...common, ...home, ...partner, ...records, ...report, ...work };
