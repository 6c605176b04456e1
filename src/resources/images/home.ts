/*
 * Gives the pictures under home/ their drawings. Each pair of selected and unselected comes from a
 * single icon, soft in blue and as a line in grey, so both keep the same shape. The tabs of
 * machine states are built by two helpers on one size of canvas, and the machines and parts that
 * stand in for photos are fragments from drawings.ts set on a tile.
 */
import { assembledPart, assemblyLine, cncMachine, injectionMachine, metalPart, person, plasticPart } from './drawings';
import { blue, drawing, green, grey, ground, line, pale, red, soft, solid, white, yellow, type Pictures } from './styles';

/**
 * Scaled by .8125 the 64 units become 52, and moved by 6 they run from 6 to 58, which leaves an
 * equal margin all round.
 */
const placeholder = (content: string, back: string) =>
  drawing(
    64,
    64,
    `<rect width="64" height="64" fill="${back}" rx="4"/><g transform="translate(6 6) scale(.8125)">${content}</g>`,
  );

/** The ground of a state tab of the machine list: slanted, so that neighbours join; the chosen one is larger and brighter. */
const stateTab = (colour: string) => ground(80, 50, `<path fill="${colour}" d="M7 10h72l-6 30H1z"/>`);
/**
 * The slanted shape is 42 high against 30 for the plain tab, but both canvases are 80 by 50, so
 * choosing a tab doesn't shift its neighbours. The id a recurs in every chosen tab and holds only
 * while each picture is a document of its own.
 */
const chosenStateTab = (colour: string, bright: string) =>
  ground(
    80,
    50,
    `<defs><linearGradient id="a" x2="0" y2="1"><stop stop-color="${bright}"/><stop offset="1" stop-color="${colour}"/></linearGradient></defs>` +
      `<path fill="url(#a)" d="M8 4h72l-8 42H0z"/>`,
  );

/**
 * The numbered tabs 1 to 5 are the chosen forms of blue, green, yellow, red and grey. Their lower
 * tone follows the shared colour, but the brighter one is written out here and has to be adjusted
 * by hand. Keys are case-sensitive, and one of them has a capital in Yellow.
 */
export const home: Pictures = {
  'home/bg_denglukuang.png': ground(358, 360, `<rect width="358" height="360" fill="#fff" rx="16"/>`),
  'home/ic_center_28_selected.png': soft('me', blue),
  'home/ic_center_28_unselected.png': line('me', grey),
  'home/ic_dashboard_28_selected.png': soft('dashboard-one', blue),
  'home/ic_dashboard_28_unselected.png': line('dashboard-one', grey),
  'home/ic_found_28_selected.png': soft('compass-one', blue),
  'home/ic_found_28_unselected.png': line('compass-one', grey),
  'home/ic_iphone.png': line('iphone', blue),
  'home/ic_jiare_off.png': line('thermometer', pale),
  'home/ic_jiare_on.png': solid('thermometer', red),
  'home/ic_mima.png': line('lock', blue),
  'home/ic_navigation_1.png': chosenStateTab(blue, '#6f8fe0'),
  'home/ic_navigation_2.png': chosenStateTab(green, '#6fe08c'),
  'home/ic_navigation_3.png': chosenStateTab(yellow, '#ffc25c'),
  'home/ic_navigation_4.png': chosenStateTab(red, '#ff867f'),
  'home/ic_navigation_5.png': chosenStateTab(grey, '#b5b5b5'),
  'home/ic_navigation_Yellow.png': stateTab(yellow),
  'home/ic_navigation_blue.png': stateTab(blue),
  'home/ic_navigation_green.png': stateTab(green),
  'home/ic_navigation_grey.png': stateTab(grey),
  'home/ic_navigation_red.png': stateTab(red),
  'home/ic_read_standard.png': line('view-grid-list', blue),
  'home/ic_report_28_selected.png': soft('chart-histogram-two', blue),
  'home/ic_report_28_unselected.png': line('chart-histogram-two', grey),
  'home/ic_set_20_blue.png': line('setting-two', blue),
  'home/ic_touxiang_man.png': drawing(
    64,
    64,
    person('#dbe5f8', '#ffd9bf', '<path fill="#3b4256" d="M19 27c-2-13 6-17 13-17s15 4 13 17l-3-7q-10 2-15-2-3 6-5 5z"/>', blue),
  ),
  'home/ic_weixin_white.png': solid('wechat', white, green),
  'home/ic_workbench_28_selected.png': soft('all-application', blue),
  'home/ic_workbench_28_unselected.png': line('all-application', grey),
  'home/jiaji.png': solid('lightning', white),
  'home/line.png': drawing(2, 44, `<path fill="#fff" fill-opacity=".5" d="M0 6h1v32H0z"/>`),
  'home/message.png': line('remind', white),
  'home/pic_cnc_shebei_white_64.png': placeholder(cncMachine, '#f3f6fc'),
  'home/pic_cnc_yuanjiao_white_64.png': placeholder(metalPart, white),
  'home/pic_zusu_shebei_white_64.png': placeholder(injectionMachine, '#f3f6fc'),
  'home/pic_zusu_yuanjiao_white_64.png': placeholder(plasticPart, white),
  'home/pic_zuzhuang_shebei_white_64.png': placeholder(assemblyLine, '#f3f6fc'),
  'home/pic_zuzhuang_yuanjiao_white_64.png': placeholder(assembledPart, white),
};
