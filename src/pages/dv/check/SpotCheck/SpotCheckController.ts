import documentsIcon from 'assets/images/inspection/ic_gongyiziliao_28.png';
import approveIcon from 'assets/images/maintaince/ic_shenghe.png';
import voidIcon from 'assets/images/maintaince/ic_zuofei.png';
import deleteIcon from 'assets/images/orgManage/ic_delete_28.png';
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { int } from '@/core_kit/json/entity';
import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { SpotCheckDetailEntity } from '@/entity/check/SpotCheckDetailEntity';
import type { Checked } from '@/entity/check/SpotCheckTaskEntity';
import { ProcessDataApi } from '@/network/api/ProcessDataApi';
import { SpotCheckApi } from '@/network/api/SpotCheckApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import type { Check } from '@/page_kit/conclusion/Check';
import { CheckItems } from '@/page_kit/conclusion/CheckItems';
import { ScanLock } from '@/page_kit/conclusion/ScanLock';
import { S } from '@/resources/S';
import { goMergedChecksPage, type SpotCheckDetailArgs } from '@/router/MacSpotCheckRoute';
import { goCraftDataPage } from '@/router/TaskDetailRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { spotCheckTwins } from '../spotCheckTwins';

const ended = 2;

/** A spot check on which somebody works: its items save themselves, and in the end it is handed in. */
export class SpotCheckController extends DvPageController<SpotCheckDetailArgs> implements Acting {
  readonly of: Checked = this.route.name.startsWith('/Mold') ? 'mold' : 'device';
  private readonly twin = spotCheckTwins[this.of];
  private id = this.getArgOrParams('spotCheckId') ?? null;
  private readonly status = this.getArgOrParams('checkStatus', int) ?? 0;
  readonly rights = new Rights(this, this.twin.area);
  task: SpotCheckDetailEntity | null = null;
  private hasDocuments = false;
  /** Whose documents were looked for. */
  private lookedFor?: string;

  private readonly check: Check = {
    kind: `${this.of}/spotcheck`,
    readOnly: this.status === ended,
    lock: new ScanLock(this.of, this.getArg('isScanned') ?? false),
    plain: !AccountUtils.isImmMode(),
    folder: 'spotCheck',
    getItems: (groupId) => SpotCheckApi.getItems(this.of, this.id, groupId),
    getItem: (itemId) => SpotCheckApi.getItem(this.of, itemId),
    saveConclusion: (itemId, conclusionId) => SpotCheckApi.saveConclusion(this.of, itemId, conclusionId),
    submitItem: (form) => SpotCheckApi.submitItem(this.of, form),
  };
  readonly items = new CheckItems(
    this,
    this.check,
    () => this.read(),
    () => this.reload(),
  );

  override onBack() {
    return this.items.conclusions.leave();
  }

  /** Something has changed: the counts above the items have, too. */
  reload() {
    this.items.refresh();
  }

  private async read(): Promise<ApiResponse<CheckItemEntity[]>> {
    const { code, data, ...rest } = await this.send(SpotCheckApi.getTask(this.of, this.id));
    if (code === '1' && data) {
      this.task = data;
      const { lock } = this.check;
      lock.expectedId = data.objects?.[0]?.id ?? lock.expectedId;
      lock.isOpen ||= data.isCode === '0';
      this.update();
      void this.lookForDocuments();
    }
    return { ...rest, code, data: data?.checkItem ?? [] };
  }

  /** The machines or moulds, joined by commas. */
  private get objectIds() {
    return this.task?.objects?.flatMap(({ id }) => id || []).join() ?? '';
  }
  private get documents() {
    return { moduleCode: this.twin.documents, [this.twin.idKey]: this.objectIds };
  }
  private async lookForDocuments() {
    const { objectIds, task } = this;
    if (!AccountUtils.isImmMode() || task?.objects?.length !== 1 || objectIds === this.lookedFor) return;
    this.lookedFor = objectIds;
    const quiet = { showLoading: false, showErrorMsg: false };
    const { data } = await this.send(ProcessDataApi.getModuleProcessDataList(this.documents), quiet);
    this.hasDocuments = Boolean(data?.length);
    this.update();
  }

  /** Shows what the check was merged from. */
  readonly openParts = () =>
    void this.once(async () => {
      const { objects, templateName, checkType } = this.task!;
      const left = await goMergedChecksPage(this.of, {
        spotCheckId: this.id,
        objects: objects ?? [],
        templateName,
        checkType,
      });
      if (!left) return;
      this.id = left;
      this.route.outcome = true;
      this.reload();
    });

  get foot(): Action[] {
    const { finish_spot_check, confirm_finish_spot_check, has_complete_this_spot_check } = S.loaded;
    return this.task && !this.check.readOnly
      ? [
          {
            text: finish_spot_check,
            question: confirm_finish_spot_check,
            done: has_complete_this_spot_check,
            closes: true,
            run: () => this.finish(),
          },
        ]
      : [];
  }

  private async finish() {
    const isSaved = await this.items.conclusions.settle().finally(Loading.hold());
    if (!isSaved) return DvToast.showNormal(S.loaded.spot_check_item_save_failed);
    if (!(await this.check.lock.open())) return undefined;
    return this.send(SpotCheckApi.finish(this.of, this.id));
  }

  get menu(): Action[] {
    const t = S.loaded;
    const { of, id, task, status, hasDocuments } = this;
    if (!task) return [];
    const hasEnded = status === ended;
    const actions: (Action & { shows: boolean })[] = [
      {
        text: t.check_label,
        icon: approveIcon,
        right: 'check',
        shows: hasEnded && !task.wasted && task.reviewType === '2',
        question: t.confirm_check_pass_hint,
        done: t.check_success_hint,
        closes: true,
        run: () => this.send(SpotCheckApi.approve(of, id)),
      },
      {
        text: t.waste_label,
        icon: voidIcon,
        right: 'waste',
        shows: !task.wasted && (hasEnded || !task.isManual),
        done: '',
        closes: true,
        run: () => this.invalidate(),
      },
      {
        text: t.delete,
        icon: deleteIcon,
        right: 'delete',
        shows: !hasEnded && task.isManual,
        question: t.confirm_delete_spot_check_hint,
        done: t.delete_success,
        closes: true,
        run: () => this.send(SpotCheckApi.remove(of, id)),
      },
      {
        text: t.document_management,
        icon: documentsIcon,
        shows: !hasEnded && hasDocuments,
        run: () => void goCraftDataPage(this.documents),
      },
    ];
    return actions.filter(({ shows }) => shows);
  }

  private async invalidate() {
    const { waste_label, public_reason, confirm_waste_hint } = S.loaded;
    if (AccountUtils.isAssembleMode()) {
      const isSure = await DvDialog.showConfirmDialog(confirm_waste_hint);
      return isSure ? this.send(SpotCheckApi.invalidate(this.of, this.id, null)) : undefined;
    }
    const reason = await DvDialog.showInputDialog(waste_label, { hint: public_reason });
    return reason === undefined ? undefined : this.send(SpotCheckApi.invalidate(this.of, this.id, reason.trim() || null));
  }
}
