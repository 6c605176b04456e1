/*
 * Reads a scanned mould, offers what the user may do with it, and moves it into or out of the
 * store. `read` fills the fields at the start, on a retry, on the way back from another page and
 * after a move; `operations` and the two move flags are worked out from those fields. `isMoved`
 * ties moving and reading together: a move sets it, which hides both move buttons, and only a
 * reading that began after the move clears it. This keeps a second move from starting on the old
 * status.
 */
import detail from 'assets/images/home/details.svg';
import tools from 'assets/images/home/installMould.svg';
import maintenance from 'assets/images/home/maintenance.svg';
import fix from 'assets/images/home/repair.svg';
import record from 'assets/images/home/resume.svg';
import check from 'assets/images/home/spotCheck.svg';
import trial from 'assets/images/home/trial.svg';
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvToast } from '@/core_kit/DvToast';
import { Loading } from '@/core_kit/overlay/Loading';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { WorkFunction } from '@/entity/home/functionIds';
import type { ScanMoldDetailEntity } from '@/entity/scan/ScanMoldDetailEntity';
import { MoldApi, type MoldMovement } from '@/network/api/MoldApi';
import { Rights } from '@/page_kit/action/Rights';
import { sendAnswer } from '@/page_kit/action/sendAnswer';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { Questions } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import { goMoldMaintainHomePage } from '@/router/MoldMaintainRoute';
import { pushMoldSpotCheckList } from '@/router/MoldSpotCheckRoute';
import { goMoldEditManagePage, goMoldResumeManagePage } from '@/router/MouldRoute';
import { goFixListPage } from '@/router/RepairRoute';
import { goMoldInstallToolsPage } from '@/router/ScanRoute';
import { goMoldTrialHomePage } from '@/router/TrialRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { type Functions, readFunctions } from '../Operation/functions';
import type { OperationEntity } from '../Operation/OperationEntity';
import { showInLibDialog } from './showInLibDialog';

/** Why a mould cannot go into the store, by what is done with it. */
function inLibHint(status: string | null) {
  const { in_lib_use_hint, in_lib_maintenance_hint, in_lib_fix_hint, in_lib_test_mold_hint } = S.loaded;
  const hints: Record<string, string> = {
    1: in_lib_use_hint,
    2: in_lib_maintenance_hint,
    3: in_lib_fix_hint,
    4: in_lib_fix_hint,
    8: in_lib_test_mold_hint,
  };
  // Statuses 6 and 7 have no hint and yield undefined, so the dialog opens for them.
  return hints[status ?? ''];
}

export class MoldOperationController extends DvPageController<{ mouldId: string }> {
  detail: ScanMoldDetailEntity | null = null;
  pictures: ImageUrl[] = [];
  /** Why the mould could not be read, if so. */
  failure?: string | null;
  /** It was moved, and not read since: nobody must move it again from where it was. */
  private isMoved = false;
  /** What the user may see, once the server has said it. */
  private functions?: Functions;
  private readonly questions = new Questions(this);
  private readonly rights = new Rights(this, 'moldManage');
  private readonly mouldId = this.getArgOrParams('mouldId') ?? '';

  get isShowOutLib() {
    // Status 6 stands in both lists, so such a mould can show both buttons; status 5 stands in
    // neither and shows none.
    return this.canMoveFrom('0', '6');
  }
  get isShowInLib() {
    return this.canMoveFrom('1', '2', '3', '4', '6', '7', '8');
  }

  private canMoveFrom(...statuses: string[]) {
    // Without `detail` the stock type does not match, so no move is offered before the first
    // reading.
    return !this.isMoved && this.detail?.moldStockType === '1' && statuses.includes(this.detail.status ?? '');
  }

  override onInit() {
    void this.load();
  }

  /** On the pages to which this one leads, its repair may have ended, for instance: then it can go into the store. */
  override didPopNext() {
    // Without a mould on the page, reading again is left to the retry. This calls `read`, not
    // `load`, so no loading overlay is held.
    if (this.detail) void this.read();
  }

  async onTapInLib() {
    const hint = inLibHint(this.detail!.status);
    // The button also shows for statuses 1, 2, 3, 4 and 8, so that a tap can tell the reason:
    // status 2 gives the maintenance hint and no dialog.
    if (hint) return DvToast.showNormal(hint);
    await this.move(showInLibDialog, (entered) => ({ stockType: '0', ...entered }));
  }

  onTapOutLib() {
    const { out_lib_text, input_note_hint: hint } = S.loaded;
    return this.move(
      (accept) => DvDialog.showInputDialog(out_lib_text, { hint, multiline: true, maxLength: 200, accept }),
      (remark) => ({ stockType: '1', remark }),
    );
  }

  /** Asks until the server has taken it. What the page shows then is new also when somebody else was faster. */
  private move<Answer>(
    ask: Parameters<typeof sendAnswer<Answer>>[0],
    movementOf: (answer: Answer) => Omit<MoldMovement, 'mouldId'>,
  ) {
    return this.once(async () => {
      const response = await sendAnswer(ask, async (answer) => {
        const movement = movementOf(answer);
        const moved = await this.send(MoldApi.moldInStockAndOutStock({ ...movement, mouldId: this.mouldId }));
        // Stock type '1' is the way out, '0' the way in.
        if (moved.code === '1') DvToast.showSuccess(movement.stockType === '1' ? S.loaded.out_lib_ok : S.loaded.in_lib_ok);
        return moved;
      });
      // No response means that nothing was settled, so the buttons stay. Any response counts as a
      // move, whatever its code, because the status on the page may be outdated by then.
      if (!response) return;
      // Set before the reading starts, since `read` remembers the flag at its start: set later,
      // the reading would be dropped as one from before the move.
      this.isMoved = true;
      this.update();
      await untilBack(this.read());
    });
  }

  readonly load = () => this.read().finally(Loading.hold());

  private async read() {
    // Example: a reading starts with false, a move sets the flag to true, and the old answer is
    // dropped at the comparison below. The reading after the move starts with true, matches, and
    // sets the flag back to false.
    const { isMoved } = this;
    void this.rights.areKnown();
    const { code, msg, data } = await this.send(MoldApi.scanCodeGetMold(this.mouldId));
    if (code === '1' && data?.isInvalid) {
      this.route.close();
      return DvToast.showError(S.loaded.mold_invalid_hint);
    }
    if (code === '1' && data) {
      await readFunctions(this.questions, (functions) => {
        this.functions = functions;
        this.update();
      });
      if (isMoved !== this.isMoved) return; // it says where the mould was before: a newer reading goes on
      this.detail = data;
      this.isMoved = false;
      // With `||` an empty `allMoldPic` falls back to `pic` as well, not just a missing one.
      this.pictures = BoxUploadUtil.stored(data.allMoldPic || data.pic);
    } else {
      this.failure = msg;
      // After a move the old details no longer hold, so they go and the failure with its retry
      // takes the page. Otherwise they stay, and the failure stays hidden behind them.
      if (this.isMoved) this.detail = null;
    }
    this.update();
  }

  /** What the user may do with the mould. What takes a right joins the rest once the server has granted it. */
  get operations(): OperationEntity[] {
    const { detail: mould, functions } = this;
    if (!mould || !functions) return [];
    const { mouldName, moldInstallTools } = mould;
    const { workIds, manageIds } = functions;
    const { mouldId } = this;
    const { mold_detail, mold_install_tools, public_record, point_check, maintenance_label, fix_label, trial_mode } = S.loaded;
    const mayReadRecords = this.rights.granted.has('resume');
    // Entries whose condition fails are `false` and fall out in the filter. `Boolean` turns a
    // missing or empty tool list into `false` too.
    return [
      manageIds.includes(WorkFunction.moulds) && {
        name: mold_detail,
        icon: detail,
        onTap: () => goMoldEditManagePage({ mouldId, onlyEdit: true }),
      },
      Boolean(moldInstallTools?.length) && {
        name: mold_install_tools,
        icon: tools,
        onTap: () => goMoldInstallToolsPage(moldInstallTools),
      },
      mayReadRecords && { name: public_record, icon: record, onTap: () => goMoldResumeManagePage(mouldId) },
      workIds.includes(WorkFunction.mouldChecks) && {
        name: point_check,
        icon: check,
        onTap: () => pushMoldSpotCheckList(mouldId, mouldName),
      },
      workIds.includes(WorkFunction.mouldMaintenance) && {
        name: maintenance_label,
        icon: maintenance,
        onTap: () => goMoldMaintainHomePage({ isScan: '1', mouldId, mouldName }),
      },
      workIds.includes(WorkFunction.mouldRepairs) && {
        name: fix_label,
        icon: fix,
        onTap: () => goFixListPage('mold', { fromScan: '1', objId: mouldId, objName: mouldName }),
      },
      workIds.includes(WorkFunction.trials) && {
        name: trial_mode,
        icon: trial,
        onTap: () => goMoldTrialHomePage({ isScan: '1', mouldId, mouldName: mouldName ?? '' }),
      },
    ].filter((operation) => typeof operation === 'object');
  }
}
