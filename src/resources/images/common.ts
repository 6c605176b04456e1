/*
 * Pairs the picture paths under common/ with their drawings: icons by name and colour, and for the
 * empty list a 154 by 154 canvas around emptyList.
 */
import { emptyList } from './drawings';
import { blue, drawing, line, red, sky, solid, white, type Pictures } from './styles';

export const common: Pictures = {
  'common/ic_close_blue.png': line('close', blue),
  'common/ic_jiaji_fill.png': solid('lightning', red),
  'common/ic_jiantou_down_16_white.png': line('down', white),
  'common/ic_notice_inform.png': solid('volume-notice', sky),
  'common/ic_search_16.png': line('search', '#8c8c8c'),
  'common/pic_zanwushuju.png': drawing(154, 154, emptyList),
  'common/scanbtn.png': line('scan-code', white),
};
