import type { CheckItemDetailEntity, CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { ApiRequest, RequestOptions, Values } from '@/network/Api';
import type { CheckKind } from '@/router/CheckItemRoute';
import type { AutoSave } from '../form/AutoSave';
import type { CheckItem } from './conclusionRules';
import type { Sample } from './Conclusions';

/** Asked before something is changed. */
interface Lock {
  /** Nothing has to be asked, or not any more. */
  isOpen: boolean;
  /** Undefined: nobody knows, as the server could not be asked. */
  open(item: CheckItem, options?: RequestOptions): Promise<boolean | undefined>;
  /** It keeps all of an item, not its conclusion alone: the page of an item asks when it opens. */
  keepsAll?: boolean;
}

/**
 * The spot check, maintenance or inspection that a user works on. The page of its record makes it, and hands it to the pages of its items: they are the
 * same for all kinds of checks, and know only this.
 */
export interface Check {
  kind: CheckKind;
  /** It has ended. */
  readOnly: boolean;
  lock: Lock;
  /** The colours of options that are not as they should be do not show. */
  plain?: boolean;
  /** Items of the kind "fixed" only say what is so. */
  hasFixed?: boolean;
  /** It says who has filled an item in: who changes nothing, sends nothing. */
  namesAuthors?: boolean;
  /** The next item is never a group. */
  skipsGroups?: boolean;
  /** What the pictures of a conclusion are filed under. */
  moduleName?: string;
  /** An item that nobody has concluded takes its default. */
  takesDefaults?: boolean;
  /** Where the pictures of an item lie in the object store. */
  folder: string;
  /** Where items come in groups. */
  getItems?: (groupId: string | null) => ApiRequest<CheckItemEntity[]>;
  getItem: (itemId: string | null) => ApiRequest<CheckItemDetailEntity>;
  saveConclusion: (itemId: string | null, conclusionId: string) => ApiRequest<unknown>;
  /** Where of some items it is said how many pieces of a sample were found so or so. */
  sample?: Sample;
  /** Opens the process parameters of the machine, where an item is about them: to change them, or to read them. */
  openParameters?: (item: CheckItemEntity, mayEdit: boolean) => Promise<unknown>;
  /** Sends all that was noted of an item. */
  submitItem: (form: Values) => ApiRequest<unknown>;
}

/** What the page of a group is opened with. */
export interface CheckItemListArgs {
  check: Check;
  group: CheckItemEntity;
}
/** What the page of an item is opened with. */
export interface CheckItemDetailArgs {
  check: Check;
  item: CheckItemEntity;
  /** The items among which it stands: the next one is a tap away. */
  siblings: CheckItemEntity[];
  /** Where the items of that list save themselves. */
  autoSave: AutoSave;
}
