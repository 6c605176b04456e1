import { signal } from './controls.ts';
import { bucket, photoless } from './drawings.ts';
import {
  blue,
  dark,
  green,
  grey,
  icon,
  ink,
  line,
  pale,
  red,
  soft,
  solid,
  svg,
  white,
  at,
  yellow,
  type Pictures,
} from './styles.ts';

/** What the cards, forms and menus of plans, tasks, checks, repairs, moulds and materials show. */
export const records: Pictures = {
  'records/documents.svg': line('folder-open', dark),
  'records/inspection.svg': line('inspection', dark),
  'records/void.svg': line('forbid', dark),

  'records/qrCode.svg': svg(164, 164, at(10, 10, 3, icon('two-dimensional-code-two', dark))),
  'records/bucketPhoto.svg': photoless(bucket),
  'records/picture.svg': line('pic', ink),
  'records/removePerson.svg': line('people-delete-one', dark),
  'records/movePerson.svg': line('people-right', dark),

  'records/shuffle.svg': line('tabler:arrows-shuffle', blue),

  'records/signal0.svg': signal(0, grey),
  'records/signal1.svg': signal(1, red),
  'records/signal2.svg': signal(2, yellow),
  'records/signal3.svg': signal(3, green),
  'records/signal4.svg': signal(4, green),
  'records/addDisabled.svg': solid('add-one', pale),
  'records/folder.svg': soft('folder-close', blue),
  'records/abnormal.svg': solid('attention', red),
  'records/howLong.svg': line('tabler:hourglass', blue),
  'records/reason.svg': line('help', blue),
  'records/stops.svg': line('log', white),

  'records/defects.svg': line('bad-two', red),
  'records/adjust.svg': line('exchange', dark),
};
