/*
 * Lists what can be done with a whole inspection sheet: review it or take the review back, void
 * it, repeat it, and open its documents. `sheetMenu` builds the actions from the state of the page
 * and the fields of the sheet, and each `fits` is worked out from these when it is called. The
 * requests go out through `page.send`, with `saying` adding a message to a review that failed.
 * Voiding ends the page, while `repeat` makes a new sheet and opens it.
 */
import reviewIcon from 'assets/images/common/review.svg';
import againIcon from 'assets/images/records/inspection.svg';
import voidIcon from 'assets/images/records/void.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { InspectionSheetEntity } from '@/entity/inspection/InspectionSheetEntity';
import { InspectionApi } from '@/network/api/InspectionApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { sendAnswer, sendText } from '@/page_kit/action/sendAnswer';
import { S } from '@/resources/S';
import { inspectionTabs, type QualityCheckDetailArgs, showQualityCheck } from '@/router/InspectionRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { isAboutCraft, kindOfSheet } from '../inspectionKinds';
import type { InspectionSheetController } from './InspectionSheetController';

/**
 * The `reviewType` of a sheet that still waits for its verdict; '0' and '1' are the verdicts that
 * `InspectionTags` shows.
 */
const toReview = '2';

/** An ended inspection can be repeated, unless it was about workmanship, or the first of a run and is reviewed. */
function mayRepeat({ checkType, reviewType, invalid }: InspectionSheetEntity) {
  if (isAboutCraft(checkType)) return false;
  // Kinds outside the first tab pass at once. A sheet of the first tab passes without a
  // `reviewType`, with '2', or once it is void: with `reviewType` '1' and `invalid` '0' it can't
  // be repeated, with `invalid` '1' it can.
  return kindOfSheet(checkType).tab !== inspectionTabs.first || !reviewType || reviewType === toReview || invalid === '1';
}

/**
 * Shows `failure` for any code but '1' and hands the response on unchanged, so that the action
 * still learns how the request ended.
 */
async function saying(failure: string, answer: Promise<ApiResponse<unknown>>) {
  const response = await answer;
  if (response.code !== '1') DvToast.showNormal(failure);
  return response;
}

/** What can be done with a whole sheet. */
export function sheetMenu(page: InspectionSheetController, sheet: InspectionSheetEntity): Action[] {
  const t = S.loaded;
  // Read once, when the menu is built: the `fits` below go by these values until `sheetMenu` is
  // called again.
  const { checkId, hasEnded, isNew, documents } = page;
  const isVoid = sheet.invalid === '1';
  const kind = kindOfSheet(sheet.checkType).name;
  const documentsAction: Action = {
    ...documents.action,
    // An ended sheet doesn't offer this action. An open one does if there are documents, or in any
    // mode but Imm even when there are none.
    fits: () => !hasEnded && (documents.exist || !AccountUtils.isImmMode()),
    does: () => page.openDocuments(),
  };
  if (isNew) return [documentsAction];
  const review: Action =
    sheet.reviewType === toReview
      ? {
          text: t.check_label,
          done: t.check_success_hint,
          // The tapped button itself is sent as the verdict, turned into text, with the remarks
          // beside it.
          run: () =>
            sendAnswer(
              (accept) => DvDialog.showDecisionDialog(t.check_label, [t.fix_no_pass, t.pass_text], { hint: t.remarks, accept }),
              ({ button, text }) =>
                saying(t.check_failed, page.send(InspectionApi.qualityFirstInspectionAudit(checkId, String(button), text))),
            ),
        }
      : {
          text: t.reverse_check_label,
          question: t.confirm_reverse_check_hint,
          done: t.reverse_check_success_hint,
          run: () => saying(t.reverse_check_failed_hint, page.send(InspectionApi.qualityFirstInspectionReverseAudit(checkId))),
        };
  return [
    { ...review, icon: reviewIcon, right: 'check', fits: () => hasEnded && !isVoid },
    {
      text: t.waste_label,
      icon: voidIcon,
      right: 'waste',
      // A void sheet can't be voided again, though it may still be repeated.
      fits: () => !isVoid,
      done: '',
      run: async () => {
        const question = t.confirm_waste_cur_record_hint.replace('%s', kind);
        const invalidate = (reason: string | null) => page.send(InspectionApi.invalidInspection(checkId, reason));
        // In assembly mode a plain confirmation is enough and the reason goes out as `null`; in
        // other modes the user is asked for a reason. A declined confirmation leaves a falsy
        // `response`, which ends the action without a request.
        const response = AccountUtils.isAssembleMode()
          ? (await DvDialog.showConfirmDialog(question)) && (await invalidate(null))
          : await sendText(t.waste_label, { hint: t.public_reason }, invalidate);
        if (!response) return undefined;
        // The page ends only after code '1'; with any other code it stays, and the response tells
        // the action what went wrong.
        if (response.code === '1') page.end();
        return response;
      },
    },
    {
      text: t.check_again,
      icon: againIcon,
      right: 'again',
      fits: () => hasEnded && mayRepeat(sheet),
      question: t.confirm_again_inspection_task_hint,
      run: () => repeat(page, sheet),
    },
    documentsAction,
  ];
}

/** Makes a sheet of the same kind, which takes the place of this one. */
async function repeat(page: InspectionSheetController, sheet: InspectionSheetEntity) {
  const { taskNo, checkType, templateId, procedureId } = sheet;
  // `lastTemplateId` carries the id of the sheet that is repeated, while its template goes out as
  // `templateId`.
  const form = { taskNo, inspectionType: checkType, templateId, procedureId, lastTemplateId: page.checkId };
  const response = await page.send(InspectionApi.addInspectionOrFirstInspection(form));
  if (response.code !== '1') return response;
  // Noted only once the new sheet exists: a failed request has returned before this and leaves the
  // outcome alone.
  page.route.outcome = true;
  const hasEditPermission = page.rights.granted.has('edit');
  // Lacking the right to edit doesn't stop the repetition: the user is told, and the new sheet
  // opens with `hasEditPermission` false.
  if (!hasEditPermission) DvToast.showNormal(S.loaded.not_permission);
  const args: QualityCheckDetailArgs = {
    checkId: response.data?.recordId ?? null,
    checkStatus: Number(kindOfSheet(checkType).tab),
    hasEditPermission,
  };
  void showQualityCheck(args);
  return undefined;
}
