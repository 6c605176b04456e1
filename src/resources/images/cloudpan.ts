import { at, blue, green, grey, icon, letters, line, sky, soft, solid, svg, white, yellow, type Pictures } from './styles.ts';

const syncButton = (text: string) =>
  svg(
    66,
    66,
    `<circle cx="33" cy="33" r="33" fill="${blue}"/>${at(21, 10, 0.5, icon('refresh', white))}` +
      `<text x="33" y="50" fill="#fff" font-family="sans-serif" font-size="12" text-anchor="middle">${text}</text>`,
  );

/** Process sheets and the files of the cloud disk. */
export const cloudpan: Pictures = {
  'cloudpan/add_folder.png': soft('folder-plus', blue),
  'cloudpan/diannao.png': soft('computer', blue),
  'cloudpan/double_shang.png': line('double-up', grey),
  'cloudpan/double_xia.png': line('double-down', grey),
  'cloudpan/folder.png': solid('folder-close', '#ffb84d'),
  'cloudpan/gou_green.png': line('check', green),
  'cloudpan/ic_a.png': letters('A', blue),
  'cloudpan/ic_b.png': letters('B', sky),
  'cloudpan/ic_tishi.png': solid('attention', yellow),
  'cloudpan/ic_tongbu_en.png': syncButton('Sync'),
  'cloudpan/ic_tongbu_zh.png': syncButton('同步'),
  'cloudpan/ic_tupian.png': line('pic', sky),
  'cloudpan/ic_yunpan_img.png': line('pic', white),
  'cloudpan/loading.png': line('loading-four', sky),
  'cloudpan/upload.png': line('upload', white),
  'cloudpan/wenjian.png': soft('file-text', sky),

  // The steps of a moulding cycle
  'cloudpan/by.png': line('compression', blue),
  'cloudpan/cl.png': line('inbox-in', blue),
  'cloudpan/gm.png': line('tabler:viewport-narrow', blue),
  'cloudpan/km.png': line('tabler:viewport-wide', blue),
  'cloudpan/shetui.png': line('tabler:arrow-bar-left', blue),
  'cloudpan/tuojin.png': line('tabler:arrow-bar-to-right', blue),
  'cloudpan/tuotui.png': line('tabler:arrow-bar-to-left', blue),
  'cloudpan/wd.png': line('thermometer', blue),
  'cloudpan/zhushe.png': line('injection', blue),
};
