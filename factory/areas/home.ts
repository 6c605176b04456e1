/*
 * Fills the home page with one card for each machine, and lets every user choose what the cards
 * show and which machines appear. The choices are kept by user and plant type; the settings
 * handlers change them, and the next request for the machine list applies them. The reminder and
 * the announcement live in the store itself, so closing one closes it for everybody.
 */
import { type Call, get, post, refuse } from '../area';
import { sheetTypeOf } from '../store/craftSheets';
import { type Machine, State } from '../store/Machine';
import type { PlantType } from '../store/Plant';
import { kept } from '../store/Store';
import type { Task } from '../store/Task';
import { inLanguage } from '../words';

/** What a card can show of a task: the fields to choose from, in the order of the settings page. */
const fields: [name: string, text: (task: Task) => string | number, types?: PlantType[]][] = [
  ['产品名称', ({ product }) => product.name],
  ['模具编号', ({ mould }) => mould?.no ?? '', ['IMM']],
  ['任务单号', ({ no }) => no],
  ['产品编号', ({ product }) => product.no],
  ['计划单号', ({ plan }) => plan.no],
  ['订单号', ({ plan }) => plan.orderNo],
  ['客户名称', ({ plan }) => plan.customer],
  ['产品颜色', ({ product }) => product.color],
  ['材料名称', ({ product }) => product.material],
  ['操作员', ({ operator }) => operator.name],
  ['计划数', ({ quantity }) => quantity],
  ['完成数', ({ finished }) => finished],
  ['剩余数', ({ quantity, finished }) => Math.max(0, quantity - finished)],
  ['当前周期', ({ cycle }) => `${cycle.toFixed(1)}s`, ['IMM', 'CNC']],
  ['标准周期', ({ product }) => `${product.cycle}s`],
];

/** What each user shows of each plant type: numbers of fields, in the user's order, and ids of hidden machines. */
const displays = kept(() => new Map<string, { fields: string[]; hidden: Set<string> }>());

/**
 * Gives the live entry, not a copy: the handlers that save settings simply change what they get. A
 * first visit creates it with fields 0 and 2, the product's name and the task's number, and
 * nothing hidden.
 */
function displayOf({ store, user, type }: Call) {
  const all = displays(store);
  // The plant type is part of the key, so a choice made for one type leaves the others alone.
  const key = `${user.id} ${type}`;
  if (!all.has(key)) all.set(key, { fields: ['0', '2'], hidden: new Set() });
  return all.get(key)!;
}

/**
 * The chosen numbers are joined in the user's order: ["0", "2"] gives the product's name, " | "
 * and the task's number. Without a task `T2` says so, `T3` is empty and the fields of the task are
 * left out, since spreading undefined adds nothing. The numbers must exist in `fields`, which is
 * checked when they are saved.
 */
function card(machine: Machine, chosen: string[], noTask: string) {
  const { task } = machine;
  // Only machines of type IMM with an id ending in 3 report heating; the others get no
  // `electricHeatStatus` at all.
  const heated = machine.type === 'IMM' && machine.id.endsWith('3');
  return {
    deviceId: machine.id,
    deviceName: machine.name,
    macType: sheetTypeOf(machine),
    deviceState: Number(machine.state),
    pic: machine.picture,
    isFourG: heated ? 1 : 0,
    ...(heated && { electricHeatStatus: machine.state === State.working ? '1' : '0' }),
    T1: machine.name,
    T2: task ? chosen.map((n) => fields[Number(n)]![1](task)).join(' | ') : noTask,
    T3: task ? `${task.rate.toFixed(1)}%` : '',
    ...(task && {
      taskWorkNum: task.no,
      productName: task.product.name,
      productColor: task.product.color,
      productImg: task.product.pictures[0],
      allProductPic: task.product.pictures.join(),
      finishNumber: task.finished,
      planNumber: String(task.quantity),
      completionRate: task.rate.toFixed(1),
      cyclePeriod: task.cycle.toFixed(1),
      standardCycle: task.product.cycle,
      urgent: task.urgent ? 1 : 0,
    }),
  };
}

/**
 * Where `need` stands before a comma, its value is dropped and the answer is an empty object.
 * `void` keeps an assigned value from being sent as the answer.
 */
export default [
  get('v2/GET/checkAppUpdate', ({ need }) => (need('versionNo'), {})),

  get('v1/{imm,cnc,assembly}/GET/getDeadlineRemind', ({ store }) => store.reminder),
  get('v1/{imm,cnc,assembly}/GET/closeDeadlineRemind', ({ store }) => void (store.reminder.type = '0')),
  get('v3/GET/getLatestAnnouncementInfo', ({ store }) => store.announcement),
  post('v3/POST/readAnnouncementInfo', ({ store }) => void (store.announcement = '')),

  get('{v3,nimbra_cnc_info_manage/v3/{cnc,assembly}}/GET/listGroups', ({ plant, params }) => {
    const areOthers = /other/i.test(params.moduleType ?? '');
    // Ids go out as numbers here, but the machine list compares `groupId` as text.
    return (areOthers ? plant.otherGroups : plant.groups).map(({ id, name }) => ({ id: Number(id), groupName: name }));
  }),
  get('{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}/GET/homePageMachineList', (call) => {
    const { fields, hidden } = displayOf(call);
    const { groupId } = call.params;
    const noTask = inLanguage(call, '暂无任务');
    return call.plant.machines
      .filter(({ id, group }) => !hidden.has(id) && (!groupId || group.id === groupId))
      .map((machine) => card(machine, fields, noTask));
  }),

  get('{v3,nimbra_cnc_info_manage/v1/{cnc,assembly}}/GET/getCustomMacDisplay', (call) => {
    const { hidden } = displayOf(call);
    return call.plant.machines.map(({ id, name }) => ({ deviceId: id, deviceName: name, show: hidden.has(id) ? 0 : 1 }));
  }),
  post('{v3,nimbra_cnc_info_manage/v1/{cnc,assembly}}/POST/customMacDisplay', (call) => {
    const { hidden } = displayOf(call);
    const { machines } = call.plant;
    const { isAllOpt } = call.params;
    // `isAllOpt` is both the switch and the value: "1" shows all machines, and "0", being a
    // non-empty string, still counts as set and hides them all. Otherwise `data` holds a single
    // change.
    const changes = isAllOpt
      ? machines.map(({ id }) => ({ deviceId: id, show: isAllOpt }))
      : [JSON.parse(call.need('data')) as { deviceId: string; show: string }];
    for (const { deviceId, show } of changes) {
      // Comes before the change, so an unknown id never gets into the hidden set.
      if (!machines.some(({ id }) => id === deviceId)) refuse('设备不存在');
      if (show === '1') hidden.delete(deviceId);
      else hidden.add(deviceId);
    }
  }),

  get('{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}/GET/homePageMachineListSetGet', (call) => {
    const chosen = displayOf(call).fields;
    return inLanguage(call, {
      T1: [{ name: '机台名称', itemId: 101, isSelected: 1, sort: '' }],
      T2: fields.flatMap(([name, , types], n) => {
        // Counts from 1, so that 0 can mean not chosen: with ["0", "2"] field 2 gets place 2, and
        // field 1 gets -1 + 1 = 0, thus no `sort`.
        const place = chosen.indexOf(String(n)) + 1;
        // `itemId` is the index in the whole of `fields`, even where fields of other plant types
        // are skipped. Saved choices hold these numbers, so a new field belongs at the end; put in
        // between, it would shift them.
        return types && !types.includes(call.type) ? [] : { name, itemId: n, isSelected: place ? 1 : 0, sort: place || '' };
      }),
      T3: [{ name: '达成率', itemId: 301, isSelected: 1, sort: '' }],
    });
  }),
  post('{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}/POST/homePageMachineListShowSet', (call) => {
    // Empty pieces are dropped: "0,,2" becomes ["0", "2"].
    const chosen = call.need('T2').split(',').filter(Boolean);
    // One unknown number refuses the whole choice and leaves the old one in place; `card` relies
    // on this when it looks fields up.
    if (chosen.some((n) => !fields[Number(n)])) refuse('字段不存在');
    displayOf(call).fields = chosen;
  }),
];
