import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { Acting, Action } from '../action/Action';
import type { Rights } from '../action/Rights';
import { LookUps } from '../form/LookUps';
import type { Filter, Query, Search } from './filters';
import type { RecordLists } from './RecordLists';
import type { Ticks } from './Ticks';

/** A page of records in one or several lists. */
export abstract class ListController<Row extends object, Args extends object = object>
  extends DvPageController<Args>
  implements Acting
{
  abstract readonly title: string;
  abstract readonly lists: RecordLists<Row>;
  readonly filters: Filter[] = [];
  readonly search?: Search;
  readonly ticks?: Ticks<Row>;
  readonly rights?: Rights;
  protected readonly lookUps = new LookUps();
  /** What the round button does. */
  readonly add?: Action;

  /** The actions in the head bar. */
  get menu(): Action[] {
    return [];
  }

  /** What the user has asked for, in his filters and his search. */
  protected get query(): Query {
    return Object.assign({}, ...[...this.filters, this.search].map((asked) => asked?.query));
  }

  override onInit() {
    void this.count();
  }

  /** Something has changed: these lists are read anew, or all, and the user stays where he is. */
  reload(tabs?: string[]) {
    this.lists.reload(tabs);
    void this.count();
  }

  /** The filters ask for other records. */
  readonly restart = () => {
    this.lists.restart();
    void this.count();
  };

  /** Asks which tabs there are, or what stands at them. */
  protected async count() {}
}
