/*
 * Leads to one mould by two ways, and both end in closing the route. A tap in the list reaches
 * finish, which may first ask for the output per shot. A scan is parsed to an id, looked up on the
 * server and checked before it closes the route, without that question. The two answers differ in
 * shape: the list gives the whole entity, the scan just id, name and number.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { MoldEntity } from '@/entity/choose/MoldEntity';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import { MoldApi } from '@/network/api/MoldApi';
import { lookUp } from '@/page_kit/lookUp';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { S } from '@/resources/S';
import type { ChosenMold } from '@/router/ChooseRoute';
import type { SelectMoldArgs } from '@/router/MouldRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { TextInputFormatUtils } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/** Lets the user find a mould under its letter, or by its code, and say how many pieces it is to give at a time. */
export class SelectMoldController extends PickerController<MoldEntity, SelectMoldArgs> {
  readonly title = this.getArg('title') ?? S.loaded.mold_files_label;
  readonly canScan = this.getArg('isScan') ?? false;
  /**
   * The output is asked for unless the caller passes isPerMold as false.
   */
  private readonly asksOutput = this.getArg('isPerMold') ?? true;
  private readonly moulds = new ChoiceList<MoldEntity>(this, {
    hasIndex: true,
    // The server's value is reduced to a plain yes or no.
    isRelated: ({ associatedProduct }) => Boolean(associatedProduct),
    unit: S.loaded.format_mold_count,
  });
  readonly lists = [this.moulds];

  protected load() {
    return this.ask(ChooseMoldApi.getMoulds(this.getArg('productId')), (moulds) => this.moulds.offer(moulds));
  }

  protected override finish([mould]: readonly MoldEntity[]) {
    // Asking is asynchronous, so finish returns before the route closes.
    if (this.asksOutput) void this.once(() => this.askOutput(mould!));
    else this.route.close(mould);
  }
  private async askOutput(mould: MoldEntity) {
    // The mould's present output is filled in beforehand.
    const output = await DvDialog.showInputDialog(S.loaded.one_mold_output_label, {
      value: mould.output,
      type: 'numeric',
      formatter: TextInputFormatUtils.numbers,
    });
    // With no output the page stays open. Otherwise a copy carries the new value: a mould with
    // output 2 and an entry of 4 goes back with 4, while the row in the list keeps 2.
    if (output) this.route.close({ ...mould, output });
  }

  scan() {
    return this.once(async () => {
      const code = await ScanCodeUtils.scanText({ thing: true });
      // A scan that yields no text ends here without a message.
      if (code) await this.parseMould(code);
    });
  }

  private async parseMould(code: string) {
    const { qrcode_not_match_mold_hint, mold_invalid_hint } = S.loaded;
    const id = ScanParseUtil.parseMold(code);
    // Codes without a mould id are turned away before the server is asked.
    if (!id) return DvToast.showError(qrcode_not_match_mold_hint);
    const known = await lookUp(this, MoldApi.scanCodeGetMold(id), { showErrorMsg: true });
    // No message is shown here: the lookup was told to show errors itself.
    if (!known) return;
    const { data } = known;
    // An answer without data gets the same hint as a code that cannot be parsed.
    if (!data) return DvToast.showError(qrcode_not_match_mold_hint);
    if (data.isInvalid) return DvToast.showError(mold_invalid_hint);
    const scanned: ChosenMold = { id, name: data.mouldName, no: data.mouldNo };
    this.route.close(scanned);
  }
}
