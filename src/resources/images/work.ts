import { at, green, grey, icon, line, red, solid, svg, tile, tileColours, white, type Pictures } from './styles.ts';

const { azure, coral, indigo, orange, teal, violet } = tileColours;

const onBlue = (name: string) => svg(48, 48, icon(name, white, '#fff4'));

/** The workbench: a colour to each kind of work. */
export const work: Pictures = {
  'work/ic_daichuli.png': onBlue('inbox'),
  'work/ic_yichuli.png': onBlue('check-one'),
  'work/ic_yifaqi.png': onBlue('send'),

  // Production
  'work/ic_work_plan.png': tile('calendar', azure),
  'work/ic_work_order.png': tile('transaction-order', azure),
  'work/ic_shengcanbaogong.png': tile('edit-two', azure),
  'work/ic_shengcanjilu.png': tile('chart-line', azure),
  'work/ic_cipinjilu.png': tile('bad-two', coral),
  'work/ic_work_stop.png': tile('pause-one', coral),
  'work/ic_shebeijinbao.png': tile('alarm', coral),
  'work/ic_work_call.png': tile('volume-notice', orange),
  'work/ic_chanshuxiugai.png': tile('setting-config', indigo),
  'work/ic_gongyiyunpan.png': tile('cloud-storage', indigo),
  'work/ic_chengxuyunpan_fill.png': tile('file-code', indigo),
  'work/ic_meimoxinxi.png': tile('data-sheet', indigo),
  'work/ic_fanxiu.png': tile('tabler:refresh-alert', orange),
  'work/ic_zuishu.png': tile('tabler:route', indigo),

  // Quality
  'work/ic_zhiliangjianyan.png': tile('inspection', teal),
  'work/ic_lailiaojianyan.png': tile('tabler:truck-delivery', teal),
  'work/ic_buhegepingculi.png': tile('caution', coral),

  // Materials
  'work/ic_wuliaobangding.png': tile('three-hexagons', violet),
  'work/ic_linliao.png': tile('tabler:package-import', violet),
  'work/ic_tuiliao.png': tile('tabler:package-export', violet),

  // Upkeep
  'work/ic_mojubaoyang.png': tile('oil-industry', violet),
  'work/ic_mojudianjian.png': tile('list-checkbox', violet),
  'work/ic_mojuweixiu.png': tile('tool', violet),
  'work/ic_shebeibaoyang.png': tile('oil-industry', orange),
  'work/ic_shebeidianjian.png': tile('list-checkbox', orange),
  'work/ic_shebeiweixiu.png': tile('tool', orange),
  'work/ic_shimo.png': tile('experiment', violet),

  // Files
  'work/ic_bom.png': tile('tree-diagram', teal),
  'work/ic_chanpingguanli.png': tile('box', teal),
  'work/ic_mojuguanli.png': tile('mould', violet),
  'work/ic_nengyuanshebeidangan.png': tile('lightning', orange),
  'work/ic_shebeidangan.png': tile('injection-machine', azure),
  'work/ic_zhujiguanli.png': tile('every-user', indigo),
  'work/ic_zhuzhanguanli.png': tile('server', indigo),
};

/** The health index of the plant: a dial whose arc tells the grade. */
const dial = (colour: string, arc: string) =>
  svg(
    152,
    152,
    `<circle cx="76" cy="76" r="62" fill="#24376b"/><g fill="none" stroke-linecap="round" stroke-width="7"><path stroke="#fff" stroke-opacity=".2" d="M27 125a69 69 0 1 1 98 0"/><path stroke="${colour}" d="M27 125${arc}"/></g>`,
  );

const paper = (lines: string, sign: string, colour: string) =>
  svg(
    100,
    65,
    `<rect width="66" height="53" x="8" y="6" fill="#e8eefb" rx="5"/><path fill="none" stroke="#b9c8e8" stroke-linecap="round" stroke-width="3" d="M16 16h22M16 24h14"/>${lines}` +
      `<circle cx="78" cy="44" r="16" fill="${colour}"/>${at(67.5, 33.5, 0.44, icon(sign, white, '#fff5'))}`,
  );

export const report: Pictures = {
  'report/bg_cha.png': dial('#ff7575', 'a69 69 0 0 1-20-49'),
  'report/bg_liang.png': dial('#d5b43a', 'a69 69 0 0 1 49-118'),
  'report/bg_you.png': dial('#3eca41', 'a69 69 0 1 1 113-20'),
  'report/ic_chiping.png': line('minus', grey),
  'report/ic_shangsheng.png': line('arrow-up', green),
  'report/ic_xiajiang.png': line('arrow-down', red),
  'report/ic_delete_16.png': solid('reduce-one', red),
  'report/ic_dingding.png': tile('tabler:brand-dingtalk', '#3296fa'),
  'report/ic_weixin.png': tile('wechat', '#2aae67'),
  'report/ic_fenxiang_28.png': line('share-two', '#262626'),
  'report/ic_lishibaogao_28.png': line('history-query', '#262626'),
  'report/ic_sucaitu.png': paper(
    `<path fill="${azure}" d="M16 38h6v13h-6zM26 32h6v19h-6zM36 26h6v25h-6zM46 18h6v33h-6z"/>`,
    'trend',
    orange,
  ),
  'report/pic_xitong.png': paper(
    `<path fill="none" stroke="${teal}" stroke-linecap="round" stroke-linejoin="round" stroke-width="4" d="M16 48l11-9 9 5 16-20"/>`,
    'computer',
    azure,
  ),

  'report/ic_qiyeyunying.png': tile('building-one', azure),
  'report/ic_liyonglvbaobiao_28.png': tile('chart-proportion', azure),
  'report/ic_zhijian.png': tile('inspection', teal),
  'report/ic_zhiliangbaobiao_28.png': tile('file-quality', teal),
  'report/ic_shengchanbaobiao_28.png': tile('chart-histogram-two', azure),
  'report/ic_renwubaobiao_28.png': tile('transaction-order', indigo),
  'report/ic_jihuabaobiao_28.png': tile('calendar', indigo),
  'report/ic_oee_28.png': tile('dashboard-one', azure),
  'report/ic_shebeibaoyangbaobiao_28.png': tile('oil-industry', orange),
  'report/ic_shebeiweixiubaobiao_28.png': tile('tool', orange),
  'report/ic_mujubaoyangbaobiao_28.png': tile('oil-industry', violet),
  'report/ic_mujuweixiubaobiao_28.png': tile('tool', violet),
  'report/ic_nengyuanbaobiao.png': tile('lightning', orange),
  'report/ic_tingjibaobiao.png': tile('pause-one', coral),
  'report/ic_xitong.png': tile('computer', indigo),
};
