/*
 * Gives the pictures under cloudPan/ their drawings, nearly all of them a named icon in one style
 * and colour. Where one icon serves on two backgrounds it has two keys, as 'pic' has in sky and in
 * white.
 */
import { at, blue, green, grey, icon, letters, line, sky, soft, solid, svg, white, yellow, type Pictures } from './styles.ts';

/**
 * The icon is 48 wide, so at half size it reaches from 21 to 45, centred on the circle's middle at
 * 33, and ends at 34, above the text. SVG text doesn't wrap, so keep labels short; they go into
 * the markup as they are, so & or < must come escaped.
 */
const syncButton = (text: string) =>
  svg(
    66,
    66,
    `<circle cx="33" cy="33" r="33" fill="${blue}"/>${at(21, 10, 0.5, icon('refresh', white))}` +
      `<text x="33" y="50" fill="#fff" font-family="sans-serif" font-size="12" text-anchor="middle">${text}</text>`,
  );

/** Process sheets and the files of the cloud disk. */
export const cloudpan: Pictures = {
  'cloudPan/addFolder.svg': soft('folder-plus', blue),
  'cloudPan/computer.svg': soft('computer', blue),
  'cloudPan/toTop.svg': line('double-up', grey),
  'cloudPan/toBottom.svg': line('double-down', grey),
  'cloudPan/folder.svg': solid('folder-close', '#ffb84d'),
  'cloudPan/arrived.svg': line('check', green),
  'cloudPan/cavityA.svg': letters('A', blue),
  'cloudPan/cavityB.svg': letters('B', sky),
  'cloudPan/attention.svg': solid('attention', yellow),
  'cloudPan/syncEnglish.svg': syncButton('Sync'),
  'cloudPan/syncChinese.svg': syncButton('同步'),
  'cloudPan/picture.svg': line('pic', sky),
  'cloudPan/showPictures.svg': line('pic', white),
  'cloudPan/loading.svg': line('loading-four', sky),
  'cloudPan/upload.svg': line('upload', white),
  'cloudPan/file.svg': soft('file-text', sky),

  // The steps of a moulding cycle
  'cloudPan/holdPressure.svg': line('compression', blue),
  'cloudPan/feed.svg': line('inbox-in', blue),
  'cloudPan/closeMould.svg': line('tabler:viewport-narrow', blue),
  'cloudPan/openMould.svg': line('tabler:viewport-wide', blue),
  'cloudPan/nozzleBack.svg': line('tabler:arrow-bar-left', blue),
  'cloudPan/ejectorForward.svg': line('tabler:arrow-bar-to-right', blue),
  'cloudPan/ejectorBack.svg': line('tabler:arrow-bar-to-left', blue),
  'cloudPan/temperature.svg': line('thermometer', blue),
  'cloudPan/injection.svg': line('injection', blue),
};
