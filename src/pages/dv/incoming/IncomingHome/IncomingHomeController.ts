/*
 * Runs the list of incoming inspections with its tabs for waiting, running and ended ones. The id
 * of a tab is also the checkoutState that its records are asked for with, and the checkStatus that
 * the detail page receives. The filters make up the query, which readAround uses for the counts in
 * the tab titles too. What a card can do is built for the state of its tab: opening, filling in,
 * or choosing executors.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { CheckMaterialNumEntity, type IncomingEntity } from '@/entity/incoming/IncomingEntities';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { IncomingApi } from '@/network/api/IncomingApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import type { Query } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { Period } from '@/page_kit/list/Period';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { executorChoice } from '@/page_kit/record/executorChoice';
import { whoseRecords } from '@/page_kit/record/whoseRecords';
import { S } from '@/resources/S';
import { goAddIncomingInspectionPage, goIncomingDetailPage, IncomingState } from '@/router/IncomingRoute';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';

const { waiting, running, ended } = IncomingState;
const keyOfWhose = 'incoming_data';

/** Everybody's deliveries or one's own: the phone keeps the choice, whoever is signed in. */
class WhoseDeliveries extends OneOf {
  constructor() {
    super('myFlag', whoseRecords);
    // The stored id is looked up among the present options; when none matches, the choice stays as
    // OneOf set it up.
    const kept = whoseRecords().find(({ titleId }) => titleId === DvSpUtil.getString(keyOfWhose));
    // Calls the inherited method, because the override below would write the value just read back
    // to the storage.
    if (kept) super.choose(kept);
  }
  override choose(option: DropDownOption) {
    super.choose(option);
    DvSpUtil.setString(keyOfWhose, option.titleId ?? null);
  }
}

/** The inspections of what suppliers have brought, by how far they have come. */
export class IncomingHomeController extends ListController<IncomingEntity> {
  readonly title = S.loaded.incoming_inspection_text;
  override readonly rights = new Rights(this, 'incomingCheck');
  /**
   * Must stand above filters, whose initializer reads it to decide whether the choice of whose
   * records is offered.
   */
  private readonly isImm = AccountUtils.isImmMode();
  /**
   * An entity read from an empty object, so that the tab titles have something to take their
   * counts from before the first answer arrives.
   */
  private counts = CheckMaterialNumEntity.read({});

  private readonly material = new OneOf(
    'materialId',
    optionsOf(this, DropDownApi.getNumberedOptions(DropType.materials), S.loaded.all_material, ''),
  );
  private readonly period = new Period(['startTime', 'endTime'], { title: S.loaded.time_label, since: 90 });
  private readonly whose = new WhoseDeliveries();
  override readonly filters = [this.material, this.period, ...(this.isImm ? [this.whose] : [])];
  /**
   * The tabs are given as a function and not as a fixed array, because readAround replaces the
   * counts later. Ended inspections carry no count.
   */
  readonly lists = new RecordLists<IncomingEntity>(
    this,
    (pageIndex, checkoutState, query) => this.send(IncomingApi.getMaterialCheckRecords({ ...query, pageIndex, checkoutState })),
    () => [
      { id: waiting, title: S.loaded.wait_check_label3, count: this.counts.waitCheckNum },
      { id: running, title: S.loaded.quality_inspection_ing, count: this.counts.underCheckNum },
      { id: ended, title: S.loaded.verified },
    ],
  );

  override get query(): Query {
    // The spread comes second, so a myFlag chosen in the filter replaces the blank one. Where that
    // filter is not offered, the key is still part of the query.
    return { myFlag: '', ...super.query };
  }

  override async readAround() {
    await this.questions.ask('counts', IncomingApi.getCountMaterialCheckRecords(this.query), (counts) => {
      // The new counts have to be in place before update draws the titles.
      this.counts = counts;
      this.update();
    });
  }

  override readonly add: Action = {
    text: S.loaded.add_incoming_inspection,
    right: 'add',
    open: () => goAddIncomingInspectionPage(),
  };

  /**
   * Passes the state on as checkStatus. The sheet takes from it whether the inspection has ended,
   * so it has to be the tab that the card stands in.
   */
  private go(state: string, { id, invalid }: IncomingEntity, isEdit: boolean) {
    return goIncomingDetailPage({ checkId: id, checkStatus: state, invalid, isEdit });
  }
  /** A tap on a card reads the sheet in plants that mould, and fills it in elsewhere. */
  readonly open = (state: string): Action<IncomingEntity> => ({
    text: S.loaded.detail_label,
    open: (delivery) => this.go(state, delivery, !this.isImm),
  });
  readonly fill = (state: string): Action<IncomingEntity> => ({
    text: S.loaded.fill,
    right: 'edit',
    // Asks for editing in either mode, unlike open, and is therefore tied to the 'edit' right.
    open: (delivery) => this.go(state, delivery, true),
  });
  /**
   * Choosing executors needs the same right as filling in, but checks it through isAllowed. The id
   * of the delivery goes to the chooser, and of what comes back only the ids are saved.
   */
  readonly chooseExecutors = (state: string) =>
    executorChoice<IncomingEntity>(state, {
      isAllowed: () => this.rights.allows('edit'),
      from: ({ id }) => ({ chooseMode: 'INCOMING_CHECK_EXECUTOR', id, ifChooseOnTop: true }),
      save: ({ id }, { ids }) => this.send(IncomingApi.setMaterialInspectionExecutor(id, ids)),
    });
}
