import type { ComponentChildren, ComponentType } from 'preact';
import type { Entity } from '@/core_kit/json/entity';
import type { NodeEntity, OtherInfoEntity } from '@/entity/craftSheet/SheetCells';
import type { CraftSheetController } from '../CraftSheetController';

/** What all sheets have, however their parameters lie. */
export interface Sheet {
  otherInfo: OtherInfoEntity | null;
  imgs: string | null;
  /** The plant's own rows; a sheet that the plant arranges as a whole has none. */
  customOptions?: NodeEntity[] | null;
  paramSetId?: string | null;
}

interface ViewProps<S> {
  controller: CraftSheetController;
  sheet: S;
  /** What stands above the parameters. */
  top: ComponentChildren;
}

/** An item is one of an inspection or a mould trial. */
export type SheetSource = 'machine' | 'backup' | 'item';

/** What the sheets of one kind of machine have for themselves. */
export interface SheetLayout<S extends Sheet = any> {
  /** As the server numbers the kinds. */
  machineType: string;
  /** What reads the sheet of a machine, or a backup. */
  operation: string;
  /** Under which name an inspection or a mould trial keeps the sheet. */
  itemKey: string;
  record: Entity<S>;
  /** After each reading: sets what the machine reports otherwise than it is. */
  tidy?: (sheet: S, source: SheetSource) => void;
  /** The parameters that always have the same value as this one. */
  followersOf?: (path: string) => string[];
  /** Else any text will do. */
  isNumber?: (path: string) => boolean;
  /** What a backup keeps of the sheet. */
  toBackup: (sheet: S) => unknown;
  /** How such machines are connected, where the sheet does not say it. */
  connectWay?: string;
  /** There is nothing to show or change. */
  isEmpty?: (sheet: S) => boolean;
  /** Says so, where the usual words don't help. */
  Empty?: ComponentType;
  /** The machine has two injection units, of which one shows. */
  hasUnits?: boolean;
  View: ComponentType<ViewProps<S>>;
}
