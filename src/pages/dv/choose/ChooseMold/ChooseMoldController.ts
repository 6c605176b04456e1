import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { MoldEntity } from '@/entity/choose/MoldEntity';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import { MoldApi } from '@/network/api/MoldApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { S } from '@/resources/S';
import type { ChooseMoldArgs, ChosenMold } from '@/router/ChooseRoute';

/** Lets the user choose a mould out of all, or several out of their groups. */
export class ChooseMoldController extends PickerController<MoldEntity, ChooseMoldArgs> {
  readonly title = this.getArg('title') ?? S.loaded.choose_mold;
  readonly isFix = this.getArg('forWho') === 'fix';
  override readonly isSingle = this.isFix || (this.getArg('isSingleChoose') ?? true);
  readonly isShowUnderRepair = this.getArg('isShowUnderRepair') ?? true;
  readonly isShowCustomStatus = this.getArg('isShowCustomStatus') ?? false;

  private readonly moulds = new ChoiceList<MoldEntity>(this, {
    isRelated: ({ associatedProduct }) => this.isSingle && Boolean(associatedProduct),
    hasAll: this.getArg('isShowAllSelectBtn'),
    isInTapOrder: true, // they come from several groups
    unit: S.loaded.format_mold_count,
    chosen: this.getArg('chosenData'),
    ignored: this.getArg('ignoreData'),
  });
  readonly lists = [this.moulds];

  protected load() {
    const { getMoldListChoose, getMoldGroupList, getMoldListByGroupId } = ChooseMoldApi;
    if (!this.isSingle) return this.loadGroup(this.moulds, getMoldGroupList(), ({ id }) => getMoldListByGroupId(id));
    return this.ask(getMoldListChoose(this.getArg('relProductId')), ({ relativeMolds, otherMolds }) => {
      const related = (relativeMolds ?? []).map((mould) => ({ ...mould, associatedProduct: true }));
      this.moulds.offer([...related, ...(otherMolds ?? [])]);
    });
  }

  async scan() {
    const code = await ScanCodeUtils.scanText();
    if (!code) return;
    const text = S.loaded;
    const id = ScanParseUtil.parseMold(code);
    if (!id) return DvToast.showError(text.qrcode_not_match_mold_hint);
    if (!AccountUtils.isImmMode()) {
      return DvToast.showError(text.qrcode_non_conformance_workshop_rechoose_hint(text.imm_work_shop));
    }
    const { code: outcome, data } = await this.send(MoldApi.scanCodeGetMold(id), { showLoading: true, showErrorMsg: true });
    if (outcome !== '1') return;
    if (!data) return DvToast.showError(text.qrcode_not_match_mold_hint);
    if (data.isInvalid) return DvToast.showError(text.mold_invalid_hint);
    const scanned: ChosenMold = { id, name: data.mouldName, no: data.mouldNo };
    this.route.close([scanned]);
  }
}
