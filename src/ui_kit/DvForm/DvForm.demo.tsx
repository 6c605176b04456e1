/*
 * Shows the form with its kinds of rows and the states they can be in: filled in, read-only,
 * locked, refused, folded and grouped. Each example gives `form` a function that makes its rows.
 * `form` wraps them in a page with its own controller, and that controller holds the rows for as
 * long as the example is mounted.
 */
import machinePicture from 'assets/images/common/injectionMachinePhoto.svg';
import man from 'assets/images/common/man.svg';
import scanner from 'assets/images/common/scan.svg';
import mould from 'assets/images/home/mould.svg';
import { useState } from 'preact/hooks';
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import { PageView, page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { decimal } from '../DvTextFiled/TextInputFormatUtils';
import { DvForm } from './DvForm';
import {
  checkBox,
  choiceOf,
  detail,
  type DvFormEntity,
  edit,
  gap,
  groups,
  header,
  type Line,
  lines,
  number,
  pictures,
  radio,
  range,
  section,
  select,
  switcher,
} from './DvFormEntity';

/**
 * All the controllers share this route. It has no arguments, and closing it does nothing.
 */
const route: Route = { name: '/', args: null, params: {}, close() {} };

/** A page that is nothing but a form. */
function form(rowsOf: () => DvFormEntity[], { readOnly = false } = {}) {
  // The rows are made once for each controller, not on each draw. They are changed in place and
  // keyed by identity, so new ones would lose what was typed and the focus.
  class Controller extends DvPageController {
    readonly rows = rowsOf();
  }
  // Made once for each example, outside `Form`, so that `PageView` gets the same page on every
  // draw.
  const whole = page(Controller, ({ controller }) => <DvForm page={controller} rows={controller.rows} readOnly={readOnly} />);
  return function Form() {
    // The function form of `useState` builds the controller on the first draw only; without it
    // each draw would construct another one and throw it away.
    const [controller] = useState(() => new Controller(route));
    return <PageView page={whole} controller={controller} />;
  };
}

const note = '机台换模后首件尺寸偏大，已通知模具房处理；重新调整保压时间与冷却时间，连续观察二十模后恢复正常生产。';
/**
 * Here the id differs from the name: `{ id: '7', name: '注塑机 A07[ZS-0007]' }`. Without a second
 * argument, the name would be the id too.
 */
const machine = choiceOf('注塑机 A07[ZS-0007]', '7');
/**
 * Serves for choosing as well as for scanning: an answer of undefined means that the user changed
 * his mind.
 */
const nothing = async () => undefined;
/**
 * Quantity and weight are texts, since a line keeps them as they were typed.
 */
const toner = { id: '1', name: '色粉 PANTONE 7462C', quantity: '12', weight: '0.35', code: 'LM-20240305-0012' };
/**
 * The given `value` replaces the one new line that `lines` would put into a required row.
 */
const linesOf = (content: 'quantity' | 'weight' | 'code', value: Line[]) =>
  lines(S.loaded.bad_reason, { content, value, required: true, choose: nothing, scan: nothing });

/**
 * A function, so that the editable and the read-only example each get rows of their own.
 */
const all = () => [
  header(S.loaded.call_info),
  edit(S.loaded.plan_no, { value: 'JH20240305001', required: true, buttons: [{ text: S.loaded.auto_get, onTap() {} }] }),
  edit(S.loaded.equipment_number, { buttons: [{ text: S.loaded.scan_code, icon: scanner, onTap() {} }] }),
  edit(S.loaded.product_code, { value: 'SN-0062', tag: () => S.loaded.has_replace }),
  select(S.loaded.remake_taskNo, nothing, {
    buttons: [
      { text: S.loaded.scan_code, icon: scanner, onTap() {} },
      { text: S.loaded.select, onTap() {} },
    ],
  }),
  edit(S.loaded.product_weight, {
    value: '12.5',
    unit: 'g',
    input: 'decimal',
    formatter: decimal(),
    tip: S.loaded.plan_note_label,
  }),
  edit(S.loaded.remarks, { value: note, multiline: true }),
  select(S.loaded.mac_name, nothing, { value: machine, required: true }),
  select(S.loaded.fault_location, nothing, { required: true }),
  select(S.loaded.fix_help_person, nothing, { value: choiceOf('王建国,李秀英,陈伟,张敏,刘洋,黄丽,赵强,周杰'), unit: '(8)' }),
  number(S.loaded.material_info_num, { value: 12, max: 99, unit: S.loaded.product_unit }),
  range(S.loaded.stop_duration, { value: ['5', '90'] }),
  radio(S.loaded.is_purge_label, [
    { id: '1', name: S.loaded.yes },
    { id: '0', name: S.loaded.no },
  ]),
  switcher(S.loaded.is_purge_label, { value: true }),
  checkBox(S.loaded.is_purge_label, { value: true }),
  gap(),
  pictures(S.loaded.picture, 'demo'),
];

/**
 * The calls to `form` run when the module loads, but the functions given to them run only when an
 * example is mounted.
 */
export default {
  rows: form(all),
  'read-only': form(all, { readOnly: true }),
  locked: form(() => [
    edit(S.loaded.plan_no, { value: 'JH20240305001', readOnly: true }),
    select(S.loaded.mac_name, nothing, { value: machine, readOnly: true }),
    edit(S.loaded.remarks),
  ]),
  'something is missing': form(() => [
    edit(S.loaded.plan_no, { required: true, refused: true }),
    select(S.loaded.mac_name, nothing),
  ]),
  'to read': form(() => [
    detail(S.loaded.mac_name, '注塑机 A07', { onTap() {} }),
    detail(S.loaded.remarks, note),
    detail(S.loaded.bad_reason, '20', { red: true }),
    detail(S.loaded.picture, null, { picture: 'P1/A07.png' }),
  ]),
  tiles: form(() => [
    radio(
      S.loaded.call_type,
      ['设备故障', '品质异常', '缺料', '模具异常'].map((name, i) => ({ id: name, name, disabled: i === 1 })),
      { tiles: true, required: true, value: '缺料' },
    ),
  ]),
  quantities: form(() => [linesOf('quantity', [toner, { ...toner, id: null, name: null }, { ...toner, readOnly: true }])]),
  weights: form(() => [linesOf('weight', [toner])]),
  codes: form(() => [linesOf('code', [toner, { ...toner, code: '' }])]),
  'pictures at the head': form(() => [
    pictures(S.loaded.picture, 'demo', {
      headPicture: mould,
      value: [mould, machinePicture].map((imgKey) => ({ type: 'assets', imgKey })),
    }),
    edit(S.loaded.mold_name, { required: true }),
  ]),
  'a person at the head': form(() => [
    pictures(S.loaded.picture, 'demo', { headPicture: man, maxCount: 1, isPerson: true }),
    edit(S.loaded.name_label, { required: true }),
  ]),
  sections: form(() => [
    section(S.loaded.start_hand_info, { person: detail(S.loaded.hand_person, '王建国') }),
    section(S.loaded.end_hand_info, { person: detail(S.loaded.end_person, '李秀英') }, { open: false }),
  ]),
  'one group at a time, in two halves': form(() => {
    const { material_info_num: quantity, remarks: remark, current_position_of_total_child_product: bar } = S.loaded;
    // This half has the bar, so leafing starts here. `shown` begins at 0, the group with '20'.
    const upper = groups(
      '',
      ['20', '30'].map((value) => ({ quantity: edit(quantity, { value }) })),
      { bar },
    );
    // `beside` needs the row object itself, so `upper` has to exist first. Both lists have two
    // groups in matching order: '20' goes with '白色', '30' with '黑色'.
    const lower = groups(
      '',
      ['白色', '黑色'].map((value) => ({ remark: edit(remark, { value }) })),
      { beside: upper },
    );
    return [upper, gap(), lower];
  }),
  'groups that can grow': form(() => {
    // Each call must return new rows: a shared row would show up in two groups with one value. The
    // first two groups are made in the same way as those added later.
    const make = () => ({ name: edit(S.loaded.procedure, { required: true }) });
    return [groups(S.loaded.procedure, [make(), make()], { make, required: true })];
  }),
  'one at a time, that can grow': form(() => {
    const make = () => ({ name: edit(S.loaded.procedure, { required: true }) });
    // With `bar` one group shows at a time. Only the field in each group is required here, not the
    // row of groups as above.
    return [groups(S.loaded.procedure, [make(), make()], { make, bar: S.loaded.current_position_of_total_work_order })];
  }),
};
