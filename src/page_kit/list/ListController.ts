import type { ComponentChild, ComponentProps } from 'preact';
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import type { DvFloatingButton } from '@/ui_kit/DvFloatingButton/DvFloatingButton';
import { type Acting, type Action, renew } from '../action/Action';
import type { Rights } from '../action/Rights';
import { Questions } from '../Questions';
import type { Days } from './Days';
import type { Filter, Query } from './Filter';
import type { Groups } from './Groups';
import type { Letters } from './Letters';
import type { RecordLists } from './RecordLists';
import type { PhoneSearch, Search } from './Search';
import type { Ticks } from './Ticks';

/** The page that a list is a part of. */
export interface OuterPage {
  /** Its head bar shows them as long as the list shows, if it has a place for them. */
  setActions?(view: ComponentChild): void;
}

/** A page of records in one or several lists; or a part of another page, its `outer` one. */
export abstract class ListController<Row extends object, Args extends object = object, Outer extends OuterPage = OuterPage>
  extends DvPageController<Args>
  implements Acting
{
  abstract readonly title: string;
  abstract readonly lists: RecordLists<Row>;
  /** The columns of the menu above the lists. */
  readonly filters: Filter[] = [];
  readonly days?: Days;
  /** Tabs of different things are underlined; those that are states of the same records are round. */
  readonly hasRoundTabs: boolean = true;
  readonly search?: Search | PhoneSearch<Row>;
  readonly groups?: Groups<Row>;
  readonly letters?: Letters<Row>;
  /** Said in place of the usual words where there are no records. */
  readonly none?: string;
  readonly ticks?: Ticks<Row>;
  /** The tabs whose records can be ticked; all unless given. */
  readonly tickTabs?: readonly string[];
  readonly rights?: Rights;
  protected readonly questions = new Questions(this);
  /** What the round button does; a plus stands on it, unless `type` names another picture. */
  readonly add?: Action & Partial<Pick<ComponentProps<typeof DvFloatingButton>, 'type'>>;

  constructor(
    route: Route,
    readonly outer?: Outer,
  ) {
    super(route);
  }

  /** The actions in the head bar. */
  get menu(): Action[] {
    return [];
  }

  /** Nobody types into a list: read anew, it shows whether an operation has arrived. */
  readonly readOnly: boolean = true;

  /** The buttons below the lists. */
  get foot(): Action[] {
    return [];
  }

  /** Stands below the last of so many records. */
  lastLine(_count: number): string | undefined {
    return undefined;
  }

  /** What the user asks for now, in his filters and his search. */
  get query(): Query {
    return Object.assign({}, ...[...this.filters, this.days, this.search].map((asked) => asked?.query));
  }

  override onInit() {
    void this.readAround();
  }

  /** Back ends the ticking that a long press has begun, where that shows. */
  override onBack(): boolean | Promise<boolean> {
    return !(this.ticksOf(this.lists.shown)?.end() ?? false);
  }

  ticksOf(tab = '') {
    return this.tickTabs?.includes(tab) === false ? undefined : this.ticks;
  }

  /** The user has pulled a list down, to see what is new. */
  readonly readAgain = () => {
    void this.rights?.areKnown();
    void this.readAround();
  };

  /** Whether a record shows now, of those that a list has. */
  shows(_row: Row, _tab: string) {
    return true;
  }

  /** Something has changed: these lists are read anew, or all, and the user stays where he is. */
  reload(tabs?: string[]): Promise<boolean | undefined> {
    const renewal = this.lists.reload(tabs);
    this.readAgain();
    return renewal;
  }

  /** Records may have changed on another page: an old one waits for the new one. */
  readonly catchUp = () => void renew(this, this.reload());

  nameOf?(row: Row): string | null;

  /** For a tap on an old record: whether it is the same now. */
  stillOffers(_text: string, row: unknown) {
    return row === undefined || this.lists.has(row as Row);
  }

  /** Options may have come, and show that a filter asks for what is gone by now: the lists would stay empty. */
  override update() {
    if (this.filters.filter((filter) => filter.dropGone?.()).length) this.restart();
    else super.update();
  }

  /** The filters ask for other records. */
  readonly restart = () => {
    this.lists.restart();
    this.readAgain();
  };

  /** False when the user has left the question for his own days: the lists stay as they are. */
  async chooseDays(tag: number) {
    const choosing = this.days!.choose(tag);
    if (this.days!.isOwn) this.update(); // else the lists begin anew at once
    const isChosen = await choosing;
    if (isChosen) this.restart();
    return isChosen;
  }

  /** Reads what stands around the lists: which tabs there are, how many records wait in each. */
  async readAround(): Promise<unknown> {
    return undefined;
  }
}
