/*
 * Draws two tables of pictures, `work` and `report`, as SVG strings that are ready once the module
 * has loaded. Most entries are a `tile`, where the colour groups related entries; the small
 * helpers here cover what the shared styles do not, namely icons without a ground, dials and
 * sheets of paper. Since the tables call these helpers while loading, the helpers have to be
 * defined above them. An unknown icon name throws at that moment and stops the import.
 */
import { at, green, grey, icon, line, red, svg, tile, tileColours, white, type Pictures } from './styles.ts';

const { azure, coral, indigo, orange, teal, violet } = tileColours;

/**
 * Has no ground of its own, so the white shapes need a coloured surface behind them. `soft` would
 * not do here: it appends `33` to the colour, and `#fff33` is no valid colour, whereas `#fff4` is
 * white at about 27 percent.
 */
const onBlue = (name: string) => svg(48, 48, icon(name, white, '#fff4'));

/** The workbench: a colour to each kind of work. */
export const work: Pictures = {
  'work/toHandle.svg': onBlue('inbox'),
  'work/handled.svg': onBlue('check-one'),
  'work/initiated.svg': onBlue('send'),

  // Production
  'work/plans.svg': tile('calendar', azure),
  'work/tasks.svg': tile('transaction-order', azure),
  'work/reportWork.svg': tile('edit-two', azure),
  'work/productionRecords.svg': tile('chart-line', azure),
  'work/defects.svg': tile('bad-two', coral),
  'work/alarms.svg': tile('alarm', coral),
  'work/calls.svg': tile('volume-notice', orange),
  'work/parameterChanges.svg': tile('setting-config', indigo),
  'work/craftFiles.svg': tile('cloud-storage', indigo),
  'work/programs.svg': tile('file-code', indigo),
  'work/mouldShots.svg': tile('data-sheet', indigo),
  'work/rework.svg': tile('tabler:refresh-alert', orange),
  'work/trace.svg': tile('tabler:route', indigo),

  // Quality
  'work/incoming.svg': tile('tabler:truck-delivery', teal),
  'work/unqualified.svg': tile('caution', coral),

  // Materials
  'work/materialBinding.svg': tile('three-hexagons', violet),
  'work/requisitions.svg': tile('tabler:package-import', violet),
  'work/returns.svg': tile('tabler:package-export', violet),

  // Upkeep
  'work/mouldSpotCheck.svg': tile('list-checkbox', violet),
  'work/machineSpotCheck.svg': tile('list-checkbox', orange),
  'work/trials.svg': tile('experiment', violet),

  // Files
  'work/bom.svg': tile('tree-diagram', teal),
  'work/products.svg': tile('box', teal),
  'work/moulds.svg': tile('mould', violet),
  'work/machines.svg': tile('injection-machine', azure),
  'work/people.svg': tile('every-user', indigo),
  'work/stations.svg': tile('server', indigo),
};

/** The health index of the plant: a dial whose arc tells the grade. */
const dial = (colour: string, arc: string) =>
  svg(
    152,
    152,
    `<circle cx="76" cy="76" r="62" fill="#24376b"/><g fill="none" stroke-linecap="round" stroke-width="7"><path stroke="#fff" stroke-opacity=".2" d="M27 125a69 69 0 1 1 98 0"/><path stroke="${colour}" d="M27 125${arc}"/></g>`,
  );

/**
 * `lines` is raw markup in the coordinates of the whole 100 by 65 picture, painted over a sheet
 * that spans 8 to 74 across and 6 to 59 down. The disc comes last and covers 62 to 94 across and
 * 28 to 60 down, so a drawing should stay left of it. At a scale of 0.44 the icon is about 21
 * wide, which centres it on the disc at 78, 44.
 */
const paper = (lines: string, sign: string, colour: string) =>
  svg(
    100,
    65,
    `<rect width="66" height="53" x="8" y="6" fill="#e8eefb" rx="5"/><path fill="none" stroke="#b9c8e8" stroke-linecap="round" stroke-width="3" d="M16 16h22M16 24h14"/>${lines}` +
      `<circle cx="78" cy="44" r="16" fill="${colour}"/>${at(67.5, 33.5, 0.44, icon(sign, white, '#fff5'))}`,
  );

/**
 * The dial arcs start at 27, 125 and run clockwise along a track of 270 degrees. Poor ends at 7,
 * 76 after 45 degrees, fair at 76, 7 after 135, and good at 140, 105 after about 249. Past 180
 * degrees the large-arc flag must be 1, as it is for good alone. The bars of the chart all stand
 * on 51: 38 + 13, 32 + 19, 26 + 25 and 18 + 33.
 */
export const report: Pictures = {
  'report/poor.svg': dial('#ff7575', 'a69 69 0 0 1-20-49'),
  'report/fair.svg': dial('#d5b43a', 'a69 69 0 0 1 49-118'),
  'report/good.svg': dial('#3eca41', 'a69 69 0 1 1 113-20'),
  'report/level.svg': line('minus', grey),
  'report/rising.svg': line('arrow-up', green),
  'report/falling.svg': line('arrow-down', red),
  'report/dingTalk.svg': tile('tabler:brand-dingtalk', '#3296fa'),
  'report/weChat.svg': tile('wechat', '#2aae67'),
  'report/share.svg': line('share-two', '#262626'),
  'report/history.svg': line('history-query', '#262626'),
  'report/chartPaper.svg': paper(
    `<path fill="${azure}" d="M16 38h6v13h-6zM26 32h6v19h-6zM36 26h6v25h-6zM46 18h6v33h-6z"/>`,
    'trend',
    orange,
  ),
  'report/systemPaper.svg': paper(
    `<path fill="none" stroke="${teal}" stroke-linecap="round" stroke-linejoin="round" stroke-width="4" d="M16 48l11-9 9 5 16-20"/>`,
    'computer',
    azure,
  ),

  'report/enterprise.svg': tile('building-one', azure),
  'report/utilization.svg': tile('chart-proportion', azure),
  'report/inspection.svg': tile('inspection', teal),
  'report/quality.svg': tile('file-quality', teal),
  'report/output.svg': tile('chart-histogram-two', azure),
  'report/plans.svg': tile('calendar', indigo),
  'report/oee.svg': tile('dashboard-one', azure),
  'report/machineUpkeep.svg': tile('oil-industry', orange),
  'report/mouldUpkeep.svg': tile('oil-industry', violet),
  'report/mouldRepair.svg': tile('tool', violet),
  'report/energy.svg': tile('lightning', orange),
  'report/stops.svg': tile('pause-one', coral),
  'report/systemUsage.svg': tile('computer', indigo),
};
