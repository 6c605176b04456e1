import { entity, type Field, flagOrFalse, named, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** What a node can report. */
export const DataAddressEntity = entity({ ...choosable('typeId', 'typeName'), energyType: text });
export type DataAddressEntity = RecordOf<typeof DataAddressEntity>;

/** A machine that a meter can measure. */
export const MeteredMachineEntity = entity({
  ...choosable('equipmentId', 'equipmentName'),
  /** Another meter measures it already. */
  isMeasured: named('relativeStatus', flagOrFalse),
});
export type MeteredMachineEntity = RecordOf<typeof MeteredMachineEntity>;

/** The one that measures all of an area. */
export const SummaryMeterEntity = entity(choosable('equipmentId', 'equipmentName'));
export type SummaryMeterEntity = RecordOf<typeof SummaryMeterEntity>;

/** A node that can have meters below it. */
export interface ParentEntry {
  id: string | null;
  name: string | null;
  /** The uppermost node above it; none for that itself. */
  top?: ParentEntry;
}
interface Branch {
  organId?: unknown;
  organizationName?: unknown;
  child?: Branch[];
}

/** Every uppermost node with all that lies below it, level by level. */
function entriesOf(tree: Branch[]): ParentEntry[] {
  return tree.flatMap((branch) => {
    const entryOf = ({ organId, organizationName }: Branch) => ({ id: text.read(organId), name: text.read(organizationName) });
    const top: ParentEntry = entryOf(branch);
    const entries = [top];
    for (let level = branch.child ?? []; level.length; level = level.flatMap(({ child }) => child ?? []))
      entries.push(...level.map((one) => ({ ...entryOf(one), top })));
    return entries;
  });
}
export const ParentEntries: Field<ParentEntry[]> = {
  read: (json) => (Array.isArray(json) ? entriesOf(json as Branch[]) : []),
  write: () => undefined,
};
