/*
 * Runs the sheet of one delivery from reading it to ending, voiding or repeating the inspection. A
 * reload refreshes the items, and the read function given to them fetches the whole sheet, hands
 * it to the head and returns the items in it. The flags hasEnded and isVoid start from the page
 * arguments and change when the sheet is voided. Together with the rights they decide whether
 * anything can be edited and which actions stand in the foot and in the menu.
 */
import againIcon from 'assets/images/records/inspection.svg';
import voidIcon from 'assets/images/records/void.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { toMinute } from '@/core_kit/dates';
import { flag } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { IncomingDetailEntity } from '@/entity/incoming/IncomingEntities';
import { IncomingApi } from '@/network/api/IncomingApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { CheckItems } from '@/page_kit/conclusion/CheckItems';
import { invalidate } from '@/page_kit/conclusion/checkMenu';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { S } from '@/resources/S';
import { type IncomingDetailArgs, IncomingState, showIncomingDetail } from '@/router/IncomingRoute';
import { incomingCheck, itemsOf } from './incomingCheck';
import { IncomingHead } from './IncomingHead';

/** The sheet of a delivery that is inspected. Whatever is filled in saves itself. */
export class IncomingSheetController extends DvPageController<IncomingDetailArgs> implements Acting {
  readonly rights = new Rights(this, 'incomingCheck');
  readonly checkId = this.getArgOrParams('checkId') ?? '';
  /**
   * Comes from the page arguments and is not corrected by reading the sheet; after that only
   * voiding sets it.
   */
  private hasEnded = this.getArgOrParams('checkStatus') === IncomingState.ended;
  isVoid = this.getArgOrParams('invalid') === '1';
  private readonly isNew = this.getArgOrParams('isAdd', flag) ?? false;
  /**
   * Editing is taken as permitted when the caller says nothing about it.
   */
  private readonly isGivenToEdit = this.getArgOrParams('isEdit', flag) ?? true;
  /**
   * Null until the first successful reading. Foot and menu stay empty that long.
   */
  sheet: IncomingDetailEntity | null = null;

  readonly autoSave = new AutoSave(this);
  readonly head = new IncomingHead(this, {
    onSaved: () => void this.reload(),
    reload: () => void this.reload(),
    moduleName: 'income',
  });
  readonly items = new CheckItems(
    this,
    incomingCheck(this),
    () => this.read(),
    () => void this.reload(),
  );

  get canEdit() {
    // An ended sheet is closed in any case. For one just added the user's own right decides and
    // isEdit is ignored; otherwise isEdit decides, as given by the page that led here.
    return !this.hasEnded && (this.isNew ? this.rights.granted.has('edit') : this.isGivenToEdit);
  }

  override onInit() {
    if (this.isNew) void this.rights.warn('edit');
  }

  override onBack() {
    return this.autoSave.leave();
  }

  reload() {
    return this.items.refresh();
  }
  lookAgain() {
    return this.reload();
  }

  private async read(): Promise<ApiResponse<CheckItemEntity[]>> {
    // Called before the request goes out, so that the head knows of the reading from its start;
    // the function it returns then receives the sheet.
    const take = this.head.expect();
    const { data, ...response } = await this.send(IncomingApi.getMaterialCheckDetails(this.checkId));
    // A failed reading leaves the sheet already on the page untouched and passes on the response
    // without data.
    if (response.code !== '1' || !data) return { ...response, data: null };
    this.sheet = data;
    take(data);
    this.update();
    // The items expect a response of their own kind, so code and message stay and only the data is
    // exchanged.
    return { ...response, data: itemsOf(data.items, data) };
  }

  get foot(): Action[] {
    const { completeInspection, incomingComplete, material_inspection_completed } = S.loaded;
    return this.sheet && this.canEdit && !this.isVoid
      ? [
          {
            text: completeInspection,
            question: incomingComplete,
            done: material_inspection_completed,
            closes: true,
            run: () => this.finish(),
          },
        ]
      : [];
  }
  private async finish() {
    // The order matters. Missing numbers stop the end first, then pending input is saved, and only
    // when that has succeeded is the inspection ended. Ending it earlier could leave out what was
    // typed last.
    if (!this.head.isComplete()) return undefined;
    const isSaved = await this.autoSave.complete(S.loaded.inspection_conclusion_save_failed_hint);
    return isSaved ? this.send(IncomingApi.endThisMaterialCheck(this.checkId)) : undefined;
  }

  get menu(): Action[] {
    const { waste_label, check_again, again_retest } = S.loaded;
    // An ended sheet can no longer be edited, yet it keeps its menu, since that is where it is
    // voided or repeated. Someone who may only look at a running sheet gets none.
    if (!this.sheet || (!this.canEdit && !this.hasEnded)) return [];
    return [
      {
        text: waste_label,
        icon: this.hasEnded ? voidIcon : undefined,
        right: 'waste',
        fits: () => !this.isVoid,
        run: () => this.invalidate(),
      },
      {
        text: check_again,
        icon: againIcon,
        right: 'retest',
        fits: () => this.hasEnded,
        question: again_retest,
        run: () => this.repeat(),
      },
    ];
  }
  /** Only moulding plants want to know why. */
  private async invalidate() {
    // Without 'this' the name means the imported function, not this method, so there is no
    // recursion. It receives the request to send once the reason is settled.
    const response = await invalidate(
      (reason) => this.send(IncomingApi.invalidMaterialCheck(this.checkId, reason)),
      AccountUtils.isImmMode(),
    );
    if (response?.code !== '1') return response;
    // Both flags change without a new reading: isVoid takes the voiding out of the menu, hasEnded
    // closes the sheet for editing and lets the repeat appear.
    this.isVoid = this.hasEnded = true;
    this.autoSave.stop();
    this.update(); // nothing is typed any more that would be lost
    return response;
  }
  /** Makes another sheet of the same delivery, which takes the place of this one. */
  private async repeat() {
    // Refers to the present sheet by lastCheckId and takes the current time, cut to the minute, as
    // the time of the new inspection.
    const form = { lastCheckId: this.checkId, checkoutTime: toMinute(new Date()) };
    const response = await this.send(IncomingApi.addMaterialCheck(form));
    // Only a success with data goes further, because the new checkId is needed to show the sheet.
    if (response.code !== '1' || !response.data) return response;
    // Set before the new sheet is shown, as that call is not waited for and nothing follows it
    // here.
    this.route.outcome = true;
    // Opens as running and with isAdd, so that the new page asks for the 'edit' right instead of
    // relying on isEdit.
    void showIncomingDetail({ checkId: response.data.checkId, checkStatus: IncomingState.running, isAdd: true });
    return undefined;
  }
}
