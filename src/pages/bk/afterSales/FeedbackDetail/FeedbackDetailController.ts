/*
 * Shows one piece of feedback together with the reply to it, as a form that is only read. Nothing
 * is requested here: the whole record arrives as the page's argument and its fields are laid out
 * in rows once, when the controller is made.
 */
import type { RepairFeedBackEntity } from '@/entity/afterSales/RepairFeedBackEntity';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { detail, header } from '@/ui_kit/DvForm/DvFormEntity';
import { previewsRow } from '../previewsRow';

/** What the user has told the service, and its reply. */
export class FeedbackDetailController extends FormController<{ feedback: RepairFeedBackEntity }> {
  readonly title = S.loaded.bk_feedback_detail;
  readonly actions: Action[] = [];
  /**
   * Must stand above the form, whose initialiser reads it. Whoever opens the page has to hand the
   * record over, as there is no fallback that loads it.
   */
  private readonly feedback = this.getArg('feedback')!;
  readonly form = {
    feedbackHead: header(S.loaded.bk_feedback_info),
    date: detail(S.loaded.bk_feedback_date, this.feedback.date),
    content: detail(S.loaded.bk_memo, this.feedback.content),
    files: previewsRow(this, S.loaded.bk_attachment, this.feedback.files),
    replyHead: header(S.loaded.bk_reply_info),
    reply: detail(S.loaded.bk_reply_content, this.feedback.reply),
    replyFiles: previewsRow(this, S.loaded.bk_reply_attachment, this.feedback.replyFiles),
  };
}
