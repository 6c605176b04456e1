import { AccountUtils } from '@/account/AccountUtils';
import { toMinute } from '@/core_kit/dates';
import { DvToast } from '@/core_kit/DvToast';
import type { FixListEntity } from '@/entity/fix/FixListEntity';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { FixApi, type FixCounts, processChange } from '@/network/api/FixApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import type { Filter } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { RecordLists, type Tab } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import {
  type FixListArgs,
  type FixType,
  goFixDetailPage,
  goFixEditPage,
  goFixMacComplexAddPage,
  goSparePartsRecordPage,
} from '@/router/DeviceFixRoute';
import { goFixMoldComplexAddPage } from '@/router/MoldFixRoute';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import { followProcess } from '../followProcess';

/** A plant that repairs without a process has one list, others have one for each step; the full process has more of them. */
const Process = { none: '0', full: '2' };

/** The orders to repair machines or moulds. */
export class FixListController extends ListController<FixListEntity, FixListArgs> {
  readonly of: FixType = this.getArg('fixType') ?? (this.getParams('fixType') === '0' ? 'mold' : 'device');
  readonly title = this.of === 'device' ? S.loaded.fix_device : S.loaded.fix_mold;
  override readonly rights = new Rights(this, `${this.of}Fix`);
  private process: string | null = null;
  private counts: FixCounts | null = null;
  private machines: DropDownOption[] = [];

  override readonly filters: Filter[] = [
    new OneOf(`${this.of}Id`, () => [{ title: S.loaded.all_devices, titleId: null }, ...this.machines]),
    new OneOf('dataType', () => [
      { title: S.loaded.my_handle, titleId: '1' },
      { title: S.loaded.all_fix, titleId: '0' },
      { title: S.loaded.my_apply, titleId: '2' },
    ]),
  ];
  readonly lists = new RecordLists<FixListEntity>(
    this,
    async (pageIndex, tab) => {
      const response = await this.send(FixApi.getFixList(this.of, tab, { ...this.query, pageIndex }));
      if (response.code === processChange) void this.once(() => followProcess(response, this.restart));
      return response;
    },
    () => this.tabs,
  );

  override onInit() {
    super.onInit();
    void this.readMachines();
  }

  protected override get query() {
    return { ...super.query, processType: this.process };
  }
  /** By the server's names of their lists. */
  private get tabs(): Tab[] {
    const { fix_returned, wait_check_label, fix_wait_distribute, fix_wait, fixing, pre_confirm, fix_end } = S.loaded;
    const { process, counts } = this;
    if (!process) return [];
    const end = { id: 'End', title: fix_end };
    if (process === Process.none) return [end];
    const before = [
      { id: 'BackAssign', title: fix_returned, count: Number(counts?.totalBack) },
      { id: 'PreCheck', title: wait_check_label, count: Number(counts?.totalCheck) },
      { id: 'PreAssign', title: fix_wait_distribute, count: Number(counts?.totalAllocation) },
    ];
    return [
      ...(process === Process.full ? before : []),
      { id: 'Pre', title: fix_wait, count: Number(counts?.totalWaitFix) },
      { id: 'Ing', title: fixing, count: Number(counts?.totalFixIng) },
      { id: 'Check', title: pre_confirm, count: Number(counts?.totalCheckFix) },
      end,
    ];
  }

  override readAround() {
    const request = this.send(FixApi.getFixProcess(this.of));
    return this.lookUps.ask('process', request, ({ processType, fixTotalCount }) => {
      this.process = processType;
      this.counts = fixTotalCount ?? this.counts;
      this.update();
    });
  }
  private async readMachines() {
    const { data } = await this.send(DropDownApi.getNormalDropdownOption(DropType.machines));
    this.machines = data ?? [];
    this.update();
  }

  override readonly add: Action = {
    text: this.of === 'device' ? S.loaded.fix_mac_apply : S.loaded.fix_mold_apply,
    right: 'add',
    changes: ['BackAssign', 'PreCheck', 'Pre'],
    open: async () => {
      const processType = this.process;
      if (!processType) {
        DvToast.showNormal(S.loaded.un_know_process);
        return this.readAround();
      }
      const added = await (this.of === 'device'
        ? goFixMacComplexAddPage({ processType, sysType: AccountUtils.getSystemType() })
        : goFixMoldComplexAddPage({ processType }));
      if (added) this.lists.show(processType === Process.full ? 'PreCheck' : 'Pre');
      return added;
    },
  };

  override get menu(): Action[] {
    return [{ text: S.loaded.spare_parts_inquiry, open: goSparePartsRecordPage }];
  }

  readonly detail: Action<FixListEntity> = {
    text: S.loaded.detail_label,
    open: ({ recordId, couldCancel, isCnacel: isCancel }) =>
      goFixDetailPage(this.of, { fixRecordId: recordId, processType: this.process, couldCancel, isCancel }),
  };
  /** What can be done with an order, by the tab that it lies in. */
  readonly actions: Record<string, Action<FixListEntity>[]> = {
    Pre: [
      {
        text: S.loaded.repeal,
        color: 'lineGrey',
        right: 'revoke',
        fits: ({ couldCancel }) => (couldCancel || '1') === '1',
        question: S.loaded.revoke_recorde,
        run: (order) => this.send(FixApi.cancel(this.of, this.recordOf(order))),
        changes: ['Pre', 'End'],
      },
      {
        text: S.loaded.fix_claim,
        right: 'accept',
        done: S.loaded.fix_accept,
        run: (order) => this.claim(order),
        changes: ['Pre', 'Ing'],
      },
    ],
    Ing: [
      {
        text: S.loaded.return_back,
        color: 'lineGrey',
        right: 'goBack',
        done: S.loaded.back_success,
        run: (order) => this.sendBack(order),
        changes: ['Pre', 'Ing'],
      },
      {
        text: S.loaded.edit,
        right: 'edit',
        open: (order) => goFixEditPage(this.of, this.recordOf(order)),
        changes: ['Ing', 'Check', 'End'],
      },
    ],
  };

  private recordOf({ recordId }: FixListEntity) {
    return { recordId, processType: this.process };
  }

  /** With the time when it should be done, or without. */
  private async claim(order: FixListEntity) {
    const { choose_estimate_fix_finish_time_label: title, not_allocation_person: skipText } = S.loaded;
    const now = new Date();
    const time = await DvBottomSheetManager.showDateTimePicker({ title, skipText, value: now, minDateTime: now });
    if (time === undefined) return undefined;
    const form = { ...this.recordOf(order), acceptOrNot: '1' as const, estimateTime: time && toMinute(time) };
    return this.send(FixApi.acceptOrRefuse(this.of, form));
  }

  private async sendBack(order: FixListEntity) {
    const { fix_back_reason, please_input_back_reason: emptyHint } = S.loaded;
    const backReason = await DvDialog.showInputDialog(fix_back_reason, { multiline: true, emptyHint });
    return backReason ? this.send(FixApi.goBackFixing(this.of, { ...this.recordOf(order), backReason })) : undefined;
  }
}
