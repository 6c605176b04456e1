/*
 * Serves many lists of choices through one operation, in which dropType picks the function that
 * builds the list. The functions run at each request, so a list follows the present state of the
 * plant or store. They bring different objects into the one shape of Entry, and the handler then
 * adds the type. The ranges of defect counts are exported too, so that the filter of the defect
 * list uses the same limits as the choices shown.
 */
import { get, refuse } from '../area';
import { buckets } from '../store/bindings';
import { colorEntries, defectReasons, mouldName, proceduresOf } from '../store/catalogue';
import { materialsOf } from '../store/materials';
import { shiftsOf } from '../store/periods';
import { type Group, type Plant, plantTypes } from '../store/Plant';
import type { Store } from '../store/Store';
import { callTypesOf } from './call';
import { countingAddresses } from './machineArchive';
import { departmentsOf, rolesOf } from './users';

/** How many pieces a record of defects is about. */
export const defectRanges = [
  { id: '1', name: '1~10', from: 1, to: 10 },
  { id: '2', name: '11~50', from: 11, to: 50 },
  { id: '3', name: '>50', from: 51, to: Infinity },
];

/**
 * dropNo is left out where a choice has no number of its own, as with reasons and colours. In list
 * 34 it is -1 for a group, which sets the group apart from the machines that follow it.
 */
interface Entry {
  dropid: string;
  name: string;
  dropNo?: string;
  /** The plant type of a machine, where the list has those of all. */
  dropType?: string;
}
/**
 * This is passed straight to map for products, machines, materials and others, so whatever is
 * given to it needs an id, a name and a no.
 */
const numbered = ({ id, name, no }: Group & { no: string }): Entry => ({ dropid: id, name, dropNo: no });
/** The lists of choices that many screens offer, by `dropType`. */
const lists: Record<string, (plant: Plant, store: Store) => Entry[]> = {
  '2': ({ names }) => shiftsOf(names).map(({ id, name }) => ({ dropid: id, name, dropNo: `0${id}` })),
  '5': ({ products }) => products.map(numbered),
  '11': ({ names, machines }) => defectReasons(names, machines[0]!.type).map(({ id, name }) => ({ dropid: id, name })),
  '12': (plant) => colorEntries(plant).map(({ id, name }) => ({ dropid: id, name })),
  '13': ({ moulds }) => moulds.map((mould) => ({ dropid: mould.id, name: mouldName(mould), dropNo: mould.no })),
  '16': () => defectRanges.map(({ id, name }) => ({ dropid: id, name })),
  '18': (plant) => [...new Set(proceduresOf(plant).map(({ kind }) => kind))].map((kind) => ({ dropid: kind, name: kind })),
  '26': (_, store) => departmentsOf(store),
  '27': (_, store) => rolesOf(store),
  '28': ({ machines, names }) => callTypesOf(names, machines[0]!.type).map(({ id, name }) => ({ dropid: id, name, dropNo: id })),
  '29': ({ machines }) => machines.map(numbered),
  '32': ({ names }) => names.oeeKinds.map((name, i) => ({ dropid: String(i + 1), name })),
  '33': () => countingAddresses.map(numbered),
  '34': ({ groups, machines }) =>
    groups.flatMap((group) => [
      { dropid: group.id, name: group.name, dropNo: '-1' },
      ...machines.filter((machine) => machine.group === group).map(numbered),
    ]),
  '35': ({ machines }) => machines.map(numbered),
  '36': (_, { plants }) =>
    plantTypes.flatMap((type) => plants[type].machines.map((machine) => ({ ...numbered(machine), dropType: type }))),
  '38': ({ products }) => products.flatMap(materialsOf).map(numbered),
  '39': (_, store) => buckets(store).map(numbered),
  '40': ({ moulds }) => moulds.map((mould) => ({ dropid: mould.id, name: mouldName(mould), dropNo: mould.no })),
};

export default [
  get('{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}/GET/getNormalDropdownOption', ({ need, plant, store }) => {
    const type = need('dropType');
    // The entry is spread after the type asked for, so an entry with a dropType of its own keeps
    // it: list 36 gives IMM for a machine of that plant, while the entries of list 29 get 29. An
    // unknown type is refused, but a known list without entries is answered as an empty one, since
    // ?? does not act on an empty array.
    return lists[type]?.(plant, store).map((entry) => ({ dropType: type, ...entry })) ?? refuse(`没有类型为 ${type} 的选项`);
  }),
];
