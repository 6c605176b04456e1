import type { MachineRecordEntity } from '@/entity/equipment/MachineArchiveEntities';
import type { Archive } from '@/network/api/EquipmentApi';
import type { Rights } from '@/page_kit/action/Rights';
import type { AskingPage } from '@/page_kit/Questions';
import type { Rows } from '@/ui_kit/DvForm/DvFormEntity';

/** The page of a form, as its rows know it. */
export type MachineForm = AskingPage & { readonly rights: Rights; readonly readOnly: boolean };

/** What is known of one kind of machine: each has a form of its own. */
export interface MachineKind<R extends Rows = any> {
  of: Archive;
  /** It is called a production line. */
  isLine?: boolean;
  /** Who may not delete it is not offered that at all. */
  hidesDelete?: boolean;
  /** In the order in which they are drawn and checked. Without a record they are those of a new machine. */
  rows: (page: MachineForm, machine?: MachineRecordEntity) => R;
  /** What has to be asked before the machine is changed: true to go on. */
  agrees?: (rows: R, machine: MachineRecordEntity) => Promise<boolean | undefined>;
}
/** Lets `agrees` know the rows. */
export const kindOf = <R extends Rows>(kind: MachineKind<R>) => kind;
