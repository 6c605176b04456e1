/*
 * Runs the list of stops, either for all machines or, when there is an outer machine page, for
 * that machine. A read of the list takes the query, which joins the base class's part with the
 * user's own days, and sends it with the page number. The line about the screening comes from the
 * server by a request of its own, at the start and again after the user has changed it. The
 * actions that rows and menus offer are kept here as objects, and their dialogs are loaded only
 * when they are run.
 */
import records from 'assets/images/records/stops.svg';
import { toDay } from '@/core_kit/dates';
import type { StopRecordListEntity } from '@/entity/stop/StopEntities';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { StopApi } from '@/network/api/StopApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { Days } from '@/page_kit/list/Days';
import type { Query } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { allMachines } from '@/page_kit/list/machineOptions';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { SomeOf } from '@/page_kit/list/SomeOf';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import { S } from '@/resources/S';
import { goAddStopRecord, goHandStopRecordList, goStopDetail } from '@/router/StopRoute';
import { openLater } from '@/ui_kit/openLater';
import { screeningTextOf } from './screeningText';

/**
 * A day that is not set stays undefined instead of becoming a text with no date in it.
 */
const midnight = (date: Date | undefined) => date && `${toDay(date)} 00:00`;

/** The stops of all machines, or of those that the user has chosen. */
export class StopRecordController extends ListController<StopRecordListEntity, object, MachinePage> {
  readonly title = S.loaded.stop_mac_record_label;
  override readonly rights = new Rights(this, 'stop');
  override readonly days = new Days();
  /** Says which stops the server lists. */
  screeningText = screeningTextOf(null);

  /**
   * Fields are set in the order in which they stand, so this must come before filters, which calls
   * it at once. Being a function, it builds the filter only where one is wanted.
   */
  private readonly machines = () =>
    new SomeOf('macId', allMachines(), optionsOf(this, DropDownApi.getNumberedOptions(DropType.stoppableMachines)), {
      saveKey: 'sp_key_mac_ids_record',
    });
  /**
   * Within the page of one machine there is nothing to choose between, so the machine filter is
   * left out.
   */
  override readonly filters = this.outer ? [] : [this.machines()];
  readonly lists = new RecordLists<StopRecordListEntity>(this, (page, _, query) =>
    this.send(StopApi.downtimeRecord({ page, ...query })),
  );

  /** The user's own days go out whatever period he has chosen since. */
  override get query(): Query {
    // The two times stand after the spread, so they win over times of the same name in the base
    // query.
    const { start, end } = this.days;
    return { ...super.query, startTime: midnight(start), endTime: midnight(end) };
  }

  /** Who leaves the question for his own days sees those that he has chosen before. */
  override async chooseDays(tag: number) {
    // The base class asks first. Only a refusal is dealt with here, and only if a start day is
    // known from before; its answer is handed back unchanged, so callers still learn that nothing
    // new was chosen.
    const isChosen = await super.chooseDays(tag);
    if (!isChosen && this.days.start) this.restart();
    return isChosen;
  }

  override onInit() {
    super.onInit();
    this.readScreening();
  }

  override get menu(): Action[] {
    const { hand_stop_record: text } = S.loaded;
    return [{ text, icon: records, right: 'handStop', open: () => goHandStopRecordList(this.outer?.machineId) }];
  }
  override readonly add: Action = {
    text: S.loaded.stop_entry,
    right: 'startStop',
    // The outer page decides both things: with one, the form is told that it was opened from a
    // machine and which; without one, isHome is false and the machine is undefined.
    open: () =>
      goAddStopRecord({ isHome: Boolean(this.outer), machineId: this.outer?.machineId, machineName: this.outer?.machineName }),
  };
  readonly detail: Action<StopRecordListEntity> = {
    text: S.loaded.stop_detail,
    open: ({ stopId }) => goStopDetail(stopId ?? '', false),
  };
  readonly fillReason: Action<StopRecordListEntity> = {
    text: S.loaded.reason_fill,
    done: '',
    run: (stop) =>
      openLater(
        () => import('./StopReasonFillDialog'),
        (file) => file.fillStopReason(this, stop),
      ),
  };

  /** Lets the user say which stops he wants to see, by length and reason. */
  async screen() {
    // The dialog's answer only tells whether something was chosen. The new rules themselves are
    // read back from the server, and a dialog left without a choice changes neither the text nor
    // the list.
    const isChosen = await openLater(
      () => import('./ChooseStopDurationAndReasonDialog'),
      (file) => file.chooseScreening(this),
    );
    if (!isChosen) return;
    this.readScreening();
    this.restart();
  }

  private readScreening() {
    // Until the answer is there, the text made from null stands, which speaks of no limit and of
    // all reasons. The update is needed because the text is a plain field.
    void this.questions.ask('screening', StopApi.getShutdownScreening(), (screening) => {
      this.screeningText = screeningTextOf(screening);
      this.update();
    });
  }
}
