import { cloudpan } from './cloudpan.ts';
import { common } from './common.ts';
import { home } from './home.ts';
import * as marks from './marks.ts';
import { partner } from './partner.ts';
import { records } from './records.ts';
import type { Pictures } from './styles.ts';
import { report, work } from './work.ts';

/** The marks go by the names that their constants have. */
const ofMarks = Object.fromEntries(Object.entries(marks).map(([name, picture]) => [`marks/${name}.svg`, picture]));

/** All pictures. An area has a table of its own; a new picture gets its line there. */
export const pictureTable: Pictures = { ...cloudpan, ...common, ...home, ...ofMarks, ...partner, ...records, ...report, ...work };
