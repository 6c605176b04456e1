/*
 * Runs the form in which a repairer records the repair of a machine or a mould, and the actions
 * that suspend, stage or finish it. The route decides between machine and mould, and from that
 * follow the texts, keys and staff modes in twins. First onInit loads the order and its spare
 * parts and builds the rows; afterwards each action sends its request and passes the answer
 * through tell, which lets followProcess go on from there. Suspension and confirmers are kept
 * beside the form, since no row holds them.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { toMinute } from '@/core_kit/dates';
import { DvToast } from '@/core_kit/DvToast';
import type { FixOrderEntity, UsedSparePart } from '@/entity/fix/FixOrderEntity';
import type { Values } from '@/network/Api';
import { FixApi } from '@/network/api/FixApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { choose } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { fill } from '@/page_kit/form/fill';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { goChooseUserPage } from '@/router/ChooseRoute';
import type { FixEditArgs } from '@/router/DeviceFixRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { choiceOf, edit, gap, lines, pictures, select, type FormValues } from '@/ui_kit/DvForm/DvFormEntity';
import { followProcess } from '../followProcess';

/** What differs between the repair of a machine and that of a mould. */
const twins = {
  device: {
    title: 'fix_device',
    object: 'fix_faulty_mac',
    keys: { key: 'fixDeviceId', nameKey: 'fixDeviceName' },
    staff: 'FIX_DEVICE',
    confirmers: 'FIX_DEVICE_CONFIRM',
    folder: 'AddMacFix',
    useType: '设备维修',
    customs: 'equipmentCustomColumn',
  },
  mold: {
    title: 'fix_mold',
    object: 'fix_fault_mold',
    keys: { key: 'fixMoldId', nameKey: 'fixMoldName' },
    staff: 'FIX_MOLD',
    confirmers: 'FIX_MOLD_CONFIRM',
    folder: 'AddMoldFix',
    useType: '模具维修',
    customs: 'moldCustomColumn',
  },
} as const;

/** What a repairer writes down of a machine's or a mould's repair, and how he ends it. */
export class FixEditController extends FormController<FixEditArgs> {
  /**
   * Every route that does not start with '/FixMold' counts as a machine's. The fields twin, title
   * and rights are initialised from this one, so their order matters.
   */
  private readonly of = this.route.name.startsWith('/FixMold') ? 'mold' : 'device';
  private readonly twin = twins[this.of];
  /**
   * These two values name the order and its step, and they go along with loading, suspending,
   * staging and finishing.
   */
  private readonly record = {
    recordId: this.getArgOrParams('recordId') ?? null,
    processType: this.getArgOrParams('processType') ?? null,
  };
  private isSuspended = false;
  /**
   * Sent as pid when the repair is finished: first the applicant of the order, then whoever is
   * chosen in askWho.
   */
  private confirmers: string | null = null;
  readonly title = S.loaded[this.twin.title];
  override readonly rights = new Rights(this, `${this.of}Fix`);
  /**
   * Undefined until the order has been loaded, and it stays so if the order cannot be had.
   */
  form?: ReturnType<FixEditController['rowsOf']>;

  override async onInit() {
    const { data: order } = await this.send(FixApi.getFixRecordDetails(this.of, this.record));
    if (!order) return;
    // The order's own system type goes before that of the account. The spare parts are asked for
    // with it, so their request has to wait for the order.
    const sysType = order.systemType ?? AccountUtils.getSystemType();
    const query = { objectId: this.record.recordId, sysType, useType: this.twin.useType };
    const { data: spareParts } = await this.send(FixApi.getSparePartRecordList(query));
    this.isSuspended = order.isSuspend === '1';
    this.confirmers = order.applyId;
    this.form = fill(this.rowsOf(order, spareParts ?? [], sysType), order);
    this.update();
  }

  /**
   * Builds the rows from the order; onInit then hands them with the same order to fill. Rows whose
   * stored form differs from what they hold, such as helpers, spare parts and pictures, get their
   * values here.
   */
  private rowsOf(order: FixOrderEntity, spareParts: UsedSparePart[], sysType: string) {
    const { of, twin, record } = this;
    const { fixDeviceId: machineId, fixMoldId: moldId, fixStartTime } = order;
    const t = S.loaded;
    const staff = { chooseMode: twin.staff, businessType: sysType, progressType: record.processType ?? '' };
    const helpers = order.helpFixMan ?? [];
    // Makes a chooser for one kind of dictionary entry. The function more is called only when the
    // entries are fetched, so the query carries what the form holds by then.
    const entry = (dataType: string, more: () => Values = () => ({})) => {
      const query = { processType: record.processType, sysType, dataType };
      return choose.entry(() => this.send(FixApi.getDictionaryData(of, { ...query, ...more() })));
    };
    // The problems depend on the faulty part. The row part is declared below, which works because
    // it is read only when the problems are fetched.
    const problems = entry('1', () => ({ fixObjId: part.value?.id }));
    // The end lies between the start of the repair and now, with both limits worked out when the
    // function is called. Without a start the lower limit is the time 0 of the epoch, which hardly
    // limits anything.
    const repairTime = choose.time(() => ({ min: new Date(fixStartTime ?? 0), max: new Date() }));

    const part = select(t.fault_location, entry('0'), { key: 'fixObjId', nameKey: 'fixObj', required: true });
    const customs = new CustomFields(this, twin.customs);
    const quote = (productId: string | null = null) => void customs.quote({ machineId, moldId, productId });
    // Neither loading nor quoting is awaited, so the form can appear before the custom fields have
    // arrived.
    void customs.load(order.customs);
    quote(order.productId);
    return {
      person: select(t.fix_main_person, choose.user({ ...staff, isSingleChoose: true }), {
        key: 'mainFixManId',
        nameKey: 'mainFixMan',
        required: true,
        value: choiceOf(AccountUtils.getUsername(), AccountUtils.getUserId()),
      }),
      part,
      problem: select(t.problem_type, problems, { key: 'questionTypeId', nameKey: 'questionType', required: true }),
      result: select(t.fix_results, entry('3'), { key: 'fixResultId', nameKey: 'fixResultName', required: true }),
      gap: gap(),
      object: select(t[twin.object], null, twin.keys),
      helpers: select(t.fix_help_person, choose.user(staff), {
        key: 'helpFixManId',
        nameKey: 'helpFixMan',
        value: choiceOf(helpers.map((one) => one.fixManName).join(), helpers.map((one) => one.fixManId).join()),
      }),
      start: edit(t.fix_start_time, { key: 'fixStartTime', readOnly: true }),
      end: select(t.fix_end_time, repairTime, {
        key: 'repairEndTime',
        value: choiceOf(order.fixEndTime || toMinute(new Date())),
      }),
      work: edit(t.fix_content, { key: 'fixCase', clearable: true, multiline: true }),
      cost: edit(t.fix_costs, { key: 'cost', clearable: true }),
      spareParts: lines(t.spare_part_use, {
        key: 'sparePartJson',
        maxCount: 10,
        value: spareParts.map((used) => ({
          id: used.spareId,
          name: used.spareName,
          quantity: String(used.useQuantity ?? 1),
          unit: used.unit,
          readOnly: used.objectState === 'committed',
        })),
        choose: choose.entry(() => this.send(FixApi.getSpareParts({ macOrMoldId: machineId ?? moldId, systemType: sysType }))),
        unchosen: t.please_select_spare_parts_before_submitting,
        // Keeps the state of each line over a save: a part that was loaded as 'committed' is
        // read-only and goes back as 'committed', while the others are sent as 'uncommitted'.
        write: ({ id, quantity, readOnly }) => {
          return { spareId: id, quantity, objectState: readOnly ? 'committed' : 'uncommitted' };
        },
      }),
      note: edit(t.remarks, { key: 'note', clearable: true, multiline: true }),
      pictures: pictures(t.picture, twin.folder, { key: 'images', hideCount: true, value: BoxUploadUtil.stored(order.fixImg) }),
      product: customs.productRow((productId) => quote(productId)),
      customs,
    };
  }

  /**
   * A getter, so that the first text follows isSuspended: after a successful suspension it offers
   * to go on with the repair.
   */
  get actions(): Action[] {
    const { fix_pend, fix_cancel_pend, fix_staging, fix_completed } = S.loaded;
    const { isSuspended, of, record } = this;
    return [
      {
        text: isSuspended ? fix_cancel_pend : fix_pend,
        color: 'lineGrey',
        right: 'hangUp',
        run: () => this.tell(this.suspend()),
      },
      {
        text: fix_staging,
        color: 'lineGrey',
        run: () =>
          this.tell(this.submit((values) => this.send(FixApi.submitFixRecordProcess(of, filled({ ...record, ...values }))))),
      },
      { text: fix_completed, right: 'finishFix', closes: true, run: () => this.tell(this.finish()) },
    ];
  }

  /**
   * Takes a request that is already under way. Undefined means that nothing was sent, for instance
   * because the user broke off a dialog, and then nothing follows. With an answer, followProcess
   * also gets the means to close the page with the result true.
   */
  private async tell(sending: Promise<ApiResponse<unknown> | undefined>) {
    const response = await sending;
    return response && followProcess(response, () => this.route.close(true));
  }

  private async suspend() {
    const { of, record, isSuspended } = this;
    // Going on again needs no reason, and the empty object still counts as an answer. Undefined
    // comes only from a dialog that was broken off.
    const reason = isSuspended ? {} : await this.askWhy();
    if (!reason) return undefined;
    const response = await this.send(FixApi.suspendFixing(of, { ...record, isSuspend: isSuspended ? '0' : '1', ...reason }));
    // The flag turns only after the server has agreed. If the repair was running, isSuspend '1' is
    // sent and the flag becomes true; after a failure both flag and text stay as they were.
    if (response.code === '1') this.isSuspended = !isSuspended;
    return response;
  }

  private async askWhy() {
    const { data } = await this.send(FixApi.getFixHangUpCategory(this.of));
    const category = await DvDialog.showListDialog(data ?? [], { nameConvert: ({ categoryName }) => categoryName ?? '' });
    if (!category) return undefined;
    const reason = await DvDialog.showInputDialog(S.loaded.suspend_reason, { multiline: true });
    // Only undefined stops the suspension; an empty text is accepted as a reason.
    return reason === undefined ? undefined : { reasonCategory: category.item.categoryId, reason };
  }

  private async finish() {
    const { of, record } = this;
    // This holds for machines only: the repair of a suspended mould goes on to the questions
    // below.
    if (of === 'device' && this.isSuspended) {
      DvToast.showNormal(S.loaded.fix_note_action);
      return undefined;
    }
    // The order spares the user needless questions: an incomplete form stops before the dialogs,
    // and a dialog that is broken off stops before the values are collected.
    const how = (await this.isComplete()) && (await this.askHow());
    const values = how && (await this.collect());
    // Later entries win where keys coincide, so the answers in how go before the form's values.
    return values
      ? this.send(FixApi.finishFixProcess(of, filled({ ...record, ...values, ...how, pid: this.confirmers })))
      : undefined;
  }

  /** Whether others are to confirm the repair, and whether the mould is tried out. */
  private async askHow(): Promise<FormValues | undefined> {
    const { fix_sure_check, end_fix, end_and_confirm, fix_end_and_trial } = S.loaded;
    if (this.of === 'device') {
      const toConfirm = await DvDialog.showConfirmDialog(fix_sure_check);
      // Yes leads to the choice of confirmers and no ends the repair with fixCompleteCheck '0'.
      // Any other answer, such as a closed dialog, gives undefined and finishes nothing.
      return toConfirm ? this.askWho() : toConfirm === false ? { fixCompleteCheck: '0' } : undefined;
    }
    // The plain end gives trial '0' and check '0', the end with confirmation trial '0' and check
    // '1', the end with a trial trial '3' and check '0'. The choice is recognised by its text, so
    // the three labels have to differ.
    const way = await DvDialog.showListDialog([end_fix, end_and_confirm, fix_end_and_trial]);
    if (way?.item === end_and_confirm) return this.askWho({ trial: '0' });
    return way && { trial: way.item === fix_end_and_trial ? '3' : '0', fixCompleteCheck: '0' };
  }

  private async askWho(how: FormValues = {}): Promise<FormValues | undefined> {
    const { select_hint, public_choose_hint, fix_choose_label } = S.loaded;
    const users = await goChooseUserPage({
      chooseMode: this.twin.confirmers,
      title: select_hint(fix_choose_label),
      emptyChooseNeedHint: true,
      emptyChooseHint: public_choose_hint(fix_choose_label),
      progressType: this.record.processType ?? '',
    });
    if (!users) return undefined;
    // Replaces the applicant as pid. If the choice is broken off, this line is not reached and the
    // earlier ids remain.
    this.confirmers = users.ids;
    return { ...how, fixCompleteCheck: '1' };
  }
}
