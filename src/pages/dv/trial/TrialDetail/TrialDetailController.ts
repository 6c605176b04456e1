/*
 * Shows one mould trial for reading, with its check items and a list of events, and decides by
 * flow and state which parts appear. The items call read, which fetches the trial, settles the
 * flow, builds the rows and passes the check items on. The flow has to be settled first, because
 * both rows and items depend on it. The state comes from the opener and is not renewed from the
 * answer, so edit moves it on by itself.
 */
import editIcon from 'assets/images/common/edit.svg';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { DateLineEntity } from '@/entity/DateLineEntity';
import type { MoldTrialDetailEntity } from '@/entity/trial/MoldTrialDetailEntity';
import { TrialFlow, trialFlowOf, TrialState } from '@/entity/trial/trialStates';
import { TrialApi } from '@/network/api/TrialApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { CheckItems } from '@/page_kit/conclusion/CheckItems';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { PagedList } from '@/page_kit/list/PagedList';
import { Questions } from '@/page_kit/Questions';
import { filesRow } from '@/page_kit/record/filesRow';
import { ModuleDocuments } from '@/page_kit/record/ModuleDocuments';
import { S } from '@/resources/S';
import { goMoldTrialManagePage, type MoldTrialDetailArgs } from '@/router/TrialRoute';
import { detail, type DvFormEntity, gap, header } from '@/ui_kit/DvForm/DvFormEntity';
import { savingOf } from '../savingOf';
import { trialCheck, trialItems } from '../trialCheck';
import { trialTypeOf } from '../trialTypes';

const { toSubmit, toReview, toStart, inTrial, toConclude, ended, toAssign } = TrialState;
/**
 * The states in which editing is offered; toConclude and ended are left out.
 */
const editable: TrialState[] = [toSubmit, toReview, toStart, inTrial, toAssign];
/**
 * In these states the planned time, machine and output are shown; toSubmit and toReview go without
 * them, unless the flow is simple.
 */
const scheduled: TrialState[] = [toAssign, toStart, inTrial, toConclude, ended];
/**
 * A trial that is still running counts here too, so its check items and conclusion rows already
 * show.
 */
const concluded: TrialState[] = [inTrial, toConclude, ended];

/** The trial of a mould: what was asked for, what came of it, and what has happened to it. */
export class TrialDetailController extends DvPageController<MoldTrialDetailArgs> implements Acting {
  readonly title = S.loaded.trial_detail;
  readonly rights = new Rights(this, 'trialMold');
  readonly questions = new Questions(this);
  private readonly recordId = this.getArgOrParams('recordId') ?? null;
  /**
   * Without an argument or parameter the trial is taken as not yet handed in. Menu, rows and items
   * all go by this value.
   */
  private state = this.getArgOrParams('type') ?? toSubmit;
  private flow = this.getArgOrParams('moldTestMode') ?? TrialFlow.simple;
  /** The repair of the mould that the trial follows. */
  readonly repair = {
    recordId: this.getArgOrParams('fixId') || null,
    processType: this.getArgOrParams('processType') ?? null,
  };
  private readonly documents = new ModuleDocuments(this, 'MoldTest');
  private record?: MoldTrialDetailEntity;
  rows: DvFormEntity[] = [];
  tab = 0;

  readonly autoSave = new AutoSave(this);
  /**
   * machineType is a function because the record is still undefined when this field is set up.
   */
  readonly items = new CheckItems(this, trialCheck({ readOnly: true, machineType: () => this.record?.machineCtrlType }), () =>
    this.read(),
  );
  readonly events = new PagedList<DateLineEntity>(
    // Read along with the trial: a failure is no matter until the user looks there.
    () => this.send(TrialApi.getTimeLineMoldTrial(this.recordId), { showErrorMsg: this.tab === 1 }),
    () => this.update(),
  );

  readonly show = (tab: number) => {
    this.tab = tab;
    this.update();
  };
  reload() {
    // Refreshing the items runs read again, so record, rows and items are renewed together.
    return this.items.refresh();
  }

  /** Whoever opens the page from outside the app only reads it. */
  get menu(): Action[] {
    const { state, tab, record } = this;
    const edit: Action = {
      text: S.loaded.edit,
      icon: editIcon,
      right: savingOf(state),
      // getArg leaves out the link's parameters that recordId itself accepts, so an id from a link
      // does not offer editing. The record must also be loaded and the first tab open.
      fits: () => Boolean(record && this.getArg('recordId')) && tab === 0 && editable.includes(state),
      open: () => this.edit(),
    };
    return [edit, this.documents.action];
  }
  /** Once it has been handed in again, it waits for its review. */
  private async edit() {
    const { recordId, state: type, flow: moldTestMode } = this;
    const saved = await goMoldTrialManagePage({ recordId, type, moldTestMode });
    // read does not fetch the state, so it is changed here: toSubmit becomes toReview after
    // saving, while a trial in toStart keeps its state.
    if (saved && type === toSubmit) this.state = toReview;
    return saved;
  }

  private async read(): Promise<ApiResponse<CheckItemEntity[]>> {
    const { data, ...response } = await this.send(TrialApi.getDetailsForMoldTrial(this.recordId, true));
    // An answer without data counts as failed: the rows shown before stay, and the items get null.
    if (response.code !== '1' || !data) return { ...response, data: null };
    // The server's mode overrides the one the page was opened with. This must come before rowsOf
    // and has, which would otherwise choose the sections by the old flow.
    if (data.moldTestMode) this.flow = trialFlowOf(data.moldTestMode);
    this.record = data;
    this.rows = this.rowsOf(data);
    this.update();
    // Not awaited, so rows and items do not wait for the documents. An ended trial skips the
    // search.
    if (this.state !== ended) void this.documents.lookFor({ mouldId: data.mouldId });
    // An empty list, unlike the null of a failure, says that the answer was good but there is
    // nothing to show at this stage.
    return { ...response, data: this.has(concluded) ? trialItems(data.items) : [] };
  }
  /** Where trials are neither scheduled nor assigned, all is known from the start. */
  private has(states: TrialState[]) {
    // In a flow other than simple, toStart gives true for scheduled and false for concluded: the
    // plan shows, the conclusion does not. In the simple flow both are true whatever the state.
    return this.flow === TrialFlow.simple || states.includes(this.state);
  }

  private rowsOf(trial: MoldTrialDetailEntity): DvFormEntity[] {
    const t = S.loaded;
    const customs = new CustomFields(this, 'moldTestCustomColumn');
    // The fields are filled before the rows are put together, as customs stands among them as a
    // row itself.
    customs.show(trial.customs);
    const schedule = [
      detail(t.trial_time_plan, trial.trialTime),
      detail(t.mac_name, trial.machineName),
      detail(t.one_mold_output_label, trial.output),
    ];
    const conclusion = [
      header(t.conclusion_info),
      detail(t.trial_conclusion, trial.conclusionName),
      detail(t.remarks, trial.conclusionNote),
      filesRow(t.link_file, trial.resultLinkFile),
    ];
    // Only '1' in generateTaskList reads as yes; null and any other value read as no. A trial type
    // that trialTypeOf does not find leaves its row without a value.
    return [
      header(t.fix_base_info),
      detail(t.trial_no, trial.trialNo),
      detail(t.trial_type, trialTypeOf(trial.trialType)?.name),
      detail(t.mold_name, trial.mouldName),
      detail(t.mold_no, trial.mouldNo),
      detail(t.product_name, trial.productName),
      detail(t.product_no, trial.productNo),
      detail(t.trial_num, trial.trialNum),
      detail(t.is_creat_task, trial.generateTaskList === '1' ? t.yes : t.no),
      ...(this.has(scheduled) ? schedule : []),
      gap(),
      detail(t.material_name, trial.materialName),
      detail(t.material_no, trial.materialNo),
      detail(t.toner_name, trial.tonerName),
      detail(t.toner_no, trial.tonerNo),
      detail(t.product_weight, trial.productWeight),
      detail(t.spec_model, trial.spec),
      detail(t.remarks, trial.note),
      filesRow(t.link_file, trial.linkFile),
      customs,
      ...(this.has(concluded) ? [...conclusion, gap()] : []),
    ];
  }
}
