import { man } from './drawings.ts';
import * as mark from './marks.ts';
import {
  at,
  blue,
  cover,
  gradient,
  green,
  grey,
  icon,
  line,
  pale,
  soft,
  solid,
  svg,
  tile,
  tileColours,
  white,
  type Pictures,
} from './styles.ts';

const { azure, coral, indigo, orange, violet } = tileColours;

/** The machine maker's after-sales service. */
const repair: Pictures = {
  'bk/repair/ic_bg.png': cover(
    414,
    298,
    `${gradient('#2f4785', '#5f80d4', 'y2="1"')}<path fill="url(#a)" d="M0 0h414v298H0z"/><circle cx="370" cy="60" r="120" fill="#fff1"/><circle cx="60" cy="290" r="130" fill="#fff1"/>`,
  ),
  'bk/repair/ic_fankui_slices.png': svg(
    145,
    118,
    `<path fill="#fff" d="M22 22h74a8 8 0 0 1 8 8v36a8 8 0 0 1-8 8H50L34 88V74H22a8 8 0 0 1-8-8V30a8 8 0 0 1 8-8z"/><path stroke="#b9c8e8" stroke-linecap="round" stroke-width="6" d="M30 40h56M30 55h36"/>` +
      `<path fill="#ffb84d" d="M84 58h42a7 7 0 0 1 7 7v26a7 7 0 0 1-7 7h-4v11l-12-11H84a7 7 0 0 1-7-7V65a7 7 0 0 1 7-7z"/><path stroke="#fff" stroke-linecap="round" stroke-width="7" d="M92 78h.01M105 78h.01M118 78h.01"/>`,
  ),

  // The service home
  'bk/repair/fuwu.png': line('headset', white),
  'bk/repair/ic_dizi.png': line('local-two', white),
  'bk/repair/ic_gongsi.png': line('building-one', white),
  'bk/repair/ic_renzhen.png': solid('protect', '#ffc25c'),
  'bk/repair/ic_xinzheng.png': line('plus', white),
  'bk/repair/ic_tiaozhuan_16_white.png': line('right', white),
  'bk/repair/ic_baoxiu.png': tile('tool', orange),
  'bk/repair/ic_baoyang.png': tile('setting-config', azure),
  'bk/repair/ic_fankui.png': tile('comment', violet),
  'bk/repair/ic_goumai.png': tile('shopping-cart', coral),
  'bk/repair/ic_pingjia.png': tile('transaction-order', indigo),
  'bk/repair/ic_shouhou.png': tile('headset', azure),
  'bk/repair/ic_shouhou_jihuo.png': soft('headset', blue),
  'bk/repair/ic_shouhou_moren.png': line('headset', grey),
  'bk/repair/ic_wode_24_blue.png': soft('me', blue),
  'bk/repair/ic_wode_24_grey.png': line('me', grey),

  // The personal page and the companies
  'bk/repair/ic_touxiang.png': man,
  'bk/repair/ic_dingdanguanli_16.png': line('transaction-order', blue),
  'bk/repair/ic_setting.png': line('setting-two', blue),
  'bk/repair/ic_yijianfankui_16.png': line('comment', blue),
  'bk/repair/ic_jiebang.png': line('unlink', '#262626'),
  'bk/repair/ic_qiehuan.png': line('switch', '#262626'),
  'bk/repair/ic_weirenzheng_huang_12.png': solid('protect', '#faad14'),
  'bk/repair/ic_weirenzheng_hui_12.png': solid('protect', pale),
  'bk/repair/ic_weirenzheng_lv_12.png': solid('protect', '#73d13d'),
  'bk/repair/ic_zhankai_16.png': line('down', grey),

  // Spare parts
  'bk/repair/ic_kaishishijian_12_black.png': mark.time,
  'bk/repair/ic_peijianxuqiu.png': mark.product,
};

/** The trade in raw materials. */
const rawMaterial: Pictures = {
  'bk/repair/ic_cengong.png': svg(
    56,
    56,
    `<circle cx="28" cy="28" r="28" fill="${green}"/>${at(10, 10, 0.75, icon('check', white))}`,
  ),
  'rawMaterial/ic_baojia_weixuan.png': line('chart-line', grey),
  'rawMaterial/ic_baojia_xuanzhong.png': line('chart-line', blue),
  'rawMaterial/ic_shangpin_weixuan.png': line('star', grey),
  'rawMaterial/ic_shangpin_xuanzhong.png': soft('star', blue),
  'rawMaterial/ic_wode_weixuan.png': line('me', grey),
  'rawMaterial/ic_wode_xuanzhong.png': soft('me', blue),
  'rawMaterial/ic_chengjiao.png': soft('cooperative-handshake', blue),
  'rawMaterial/ic_dizhi.png': soft('local-two', blue),
  'rawMaterial/ic_guadan.png': soft('transaction-order', blue),
  'rawMaterial/ic_shuaixuan.png': line('filter', grey),
};

export const partner: Pictures = { ...repair, ...rawMaterial };
