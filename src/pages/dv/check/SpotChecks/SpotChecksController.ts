/*
 * Lists the spot checks of a day in three tabs by status, for machines or moulds, and leads to
 * adding, opening and merging them. turnTo sets the target and rebuilds the rights and filters
 * that hang on it. The query goes through asked, which serves both the rows and the counts on the
 * tabs; when it gives nothing, neither is requested. HomeSpotChecksController overrides asked, the
 * filters and the form's arguments to tie the list to one machine.
 */
import setting from 'assets/images/common/settingsWhite.svg';
import type { CheckTemplateEntity } from '@/entity/check/CheckTemplateEntity';
import type { SpotCheckTaskEntity } from '@/entity/check/SpotCheckTaskEntity';
import { type DropDownItem, thingOf } from '@/entity/DropDownItem';
import type { Target } from '@/entity/Target';
import type { ApiRequest } from '@/network/Api';
import { DropDownApi } from '@/network/api/DropDownApi';
import { SpotCheckApi } from '@/network/api/SpotCheckApi';
import { failure } from '@/network/ApiResponse';
import { convert } from '@/network/convert';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { Day } from '@/page_kit/list/Day';
import type { Filter, Query } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { onlyOption } from '@/page_kit/list/onlyOption';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists, type Tab } from '@/page_kit/list/RecordLists';
import { SomeOf } from '@/page_kit/list/SomeOf';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import { S } from '@/resources/S';
import { type AddSpotCheckArgs, goAddSpotCheckPage, goSpotCheckDetailPage } from '@/router/MacSpotCheckRoute';
import { goMoldSpotCheckSettingPage } from '@/router/MoldSpotCheckRoute';
import { spotCheckTwins } from '../spotCheckTwins';
import { MergeChoice } from './MergeChoice';

/**
 * The id that fits the target locks the list to that one object; the name is just the label of its
 * option.
 */
interface SpotChecksArgs {
  machineId?: string | null;
  machineName?: string | null;
  mouldId?: string | null;
  mouldName?: string | null;
}

/**
 * The shift goes in front of the title, so that templates of the same name can be told apart:
 * shift A and name T1 give '(A)T1', while name stays 'T1'.
 */
const optionFor = ({ id, name, checkType }: CheckTemplateEntity): DropDownItem => ({
  titleId: id,
  title: (checkType ? `(${checkType})` : '') + (name ?? ''),
  name,
});
/** The tab of the checks that nobody has begun. */
const waiting = '0';

/** The spot checks of a day: of machines or of moulds. */
export class SpotChecksController extends ListController<SpotCheckTaskEntity, SpotChecksArgs, MachinePage> {
  /**
   * Not fixed, since turnTo can switch a list between machines and moulds.
   */
  target: Target = this.route.name.startsWith('/Mold') ? 'mold' : 'device';
  readonly day = new Day('pointCheckTime');
  private objects?: OneOf;
  override filters: Filter[] = [];
  override rights?: Rights = undefined;
  private counts = { preCheckQty: 0, checkingQty: 0 };
  override readonly ticks = new MergeChoice(this);
  /**
   * Ticks serve the merge, which is for waiting checks alone; ListedCheck gives cards on other
   * tabs a plain tap.
   */
  override readonly tickTabs = [waiting];
  /**
   * The tabs are passed as a function, so that counts which arrive later are read as well.
   */
  readonly lists = new RecordLists<SpotCheckTaskEntity>(
    this,
    async (_, status) => {
      const asked = await this.asked();
      // The tab's id is its status and joins the query here. Without a query the tab gets a
      // failure and no request goes out.
      return asked ? this.send(SpotCheckApi.getTasks(this.target, { ...asked, status })) : failure('');
    },
    () => this.tabs,
  );

  override readonly add: Action = {
    text: S.loaded.temporary_spot_check,
    right: 'add',
    // While checks are being chosen for a merge, no new one can be started.
    fits: () => !this.ticks.isOn,
    open: () => goAddSpotCheckPage(this.target, this.addArgs),
  };
  readonly open: Action<SpotCheckTaskEntity> = {
    text: '',
    open: ({ pointCheckId: spotCheckId }) => {
      // Tab ids double as statuses: from tab '2' the check opens with status 2, which
      // SpotCheckController takes as ended and read-only.
      const checkStatus = Number(this.lists.shown);
      return goSpotCheckDetailPage(this.target, { spotCheckId, checkStatus, isScanned: this.isScanned });
    },
  };

  override onInit() {
    // Goes first, so that the base class starts with the filters and rights in place.
    this.turnTo(this.target);
    super.onInit();
  }

  protected get twin() {
    return spotCheckTwins[this.target];
  }
  get title() {
    return S.loaded[this.twin.title];
  }
  override get menu(): Action[] {
    const settings = { text: S.loaded.routine_check_settings, icon: setting, open: goMoldSpotCheckSettingPage };
    return this.target === 'mold' ? [settings] : [];
  }
  private get tabs(): Tab[] {
    const { spot_check_pending_status, spot_check_processing_status, spot_check_completed_status } = S.loaded;
    return [
      { id: waiting, title: spot_check_pending_status, count: this.counts.preCheckQty },
      { id: '1', title: spot_check_processing_status, count: this.counts.checkingQty },
      { id: '2', title: spot_check_completed_status },
    ];
  }

  get waiting() {
    // What the merge can choose from. A tab without rows so far counts as empty.
    return this.lists.get(waiting)?.rows ?? [];
  }
  override shows(task: SpotCheckTaskEntity, tab: string) {
    // A merge choice hides checks on the waiting tab alone; the other tabs show theirs as before.
    return tab !== waiting || this.ticks.offers(task);
  }
  override get foot(): Action[] {
    // On another tab the merge buttons go away, but the choice itself stays on.
    return this.ticks.isOn && this.lists.shown === waiting ? this.ticks.actions : [];
  }

  override async readAround() {
    const asked = await this.asked();
    if (!asked) return undefined;
    // The request for the counts wants the templates under a key that depends on the target, so
    // tempId is taken out and put back under that name. The other filters pass unchanged.
    const { tempId, ...query } = asked;
    const request = SpotCheckApi.getTaskQty(this.target, { ...query, [this.twin.templateKey]: tempId });
    return this.questions.ask('count', request, ({ preCheckQty, checkingQty }) => {
      // Unless both numbers are there, the former pair stays on the tabs.
      if (preCheckQty === null || checkingQty === null) return;
      this.counts = { preCheckQty, checkingQty };
      this.update();
    });
  }

  /** The machine or mould that was scanned before the list opened. */
  private get scanned() {
    return this.getArgOrParams(this.target === 'device' ? 'machineId' : 'mouldId');
  }
  get isScanned() {
    return Boolean(this.scanned);
  }

  protected turnTo(target: Target) {
    // Has to be set first, because the twin, the rights and the filters below are all worked out
    // from it.
    this.target = target;
    this.rights = new Rights(this, this.twin.area);
    this.filters = this.newFilters();
  }
  protected newFilters(): Filter[] {
    const { target, scanned, twin } = this;
    // A scanned object is the one option, and the filter is locked to it. Otherwise the options
    // are requested, with an entry that stands for all.
    const options = scanned
      ? onlyOption(this, target, scanned, this.getArg(target === 'device' ? 'machineName' : 'mouldName'))
      : optionsOf(this, DropDownApi.getNumberedOptions(twin.options), S.loaded[twin.all]);
    this.objects = new OneOf(twin.idKey, options, { locked: () => this.isScanned });
    // The key under which the choice of templates is kept holds the target, so machines and moulds
    // don't share one. The tab on a machine's page puts 'home_' in front for the same reason.
    return [this.objects, this.day, this.templates(SpotCheckApi.getTemplates(this.target), `${this.target}_check_templates`)];
  }
  protected templates(request: ReturnType<typeof SpotCheckApi.getTemplates>, saveKey: string) {
    // Replaces the data and keeps the rest of the response, so a failure stays one. A missing list
    // becomes an empty one.
    const options: ApiRequest<DropDownItem[]> = convert(request, ({ data, ...rest }) => ({
      ...rest,
      data: data?.templateList?.map(optionFor) ?? [],
    }));
    return new SomeOf('tempId', S.loaded.all_templates, optionsOf(this, options), { saveKey });
  }

  /** Nothing as long as nobody knows what the list is about. */
  protected async asked(): Promise<Query | undefined> {
    return this.query;
  }
  /** The form begins with the machine or mould that the list is about. */
  protected get addArgs(): AddSpotCheckArgs {
    const object = this.objects?.value;
    // With no object chosen in the filter, chosen is empty too, and the form starts with an open
    // row.
    return { chosen: object && thingOf(object) };
  }
}
