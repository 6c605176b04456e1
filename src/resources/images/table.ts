import { cloudpan } from './cloudpan.ts';
import { common } from './common.ts';
import { home } from './home.ts';
import { partner } from './partner.ts';
import { records } from './records.ts';
import type { Pictures } from './styles.ts';
import { report, work } from './work.ts';

/** All pictures. An area has a table of its own; a new picture gets its line there. */
export const pictureTable: Pictures = { ...cloudpan, ...common, ...home, ...partner, ...records, ...report, ...work };
