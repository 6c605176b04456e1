/*
 * Holds the text and the pictures of a feedback until they are sent. submit checks the text and
 * hands both to give, which uploads the pictures first, since the request carries the result of
 * the upload. The page closes only after code '1'; on any other outcome the input stays for
 * another try.
 */
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { AboutApi } from '@/network/api/AboutApi';
import { sendOnce } from '@/page_kit/action/Action';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { mayDropEdits } from '@/page_kit/form/mayDropEdits';
import { S } from '@/resources/S';

export class FeedBackController extends DvPageController {
  content = '';
  pictures: ImageUrl[] = [];

  /**
   * With neither text nor pictures it returns true at once; otherwise mayDropEdits decides.
   */
  override onBack() {
    return (!this.content && !this.pictures.length) || mayDropEdits();
  }

  setPictures(pictures: ImageUrl[]) {
    this.pictures = pictures;
    this.update();
  }

  async submit() {
    // Text and pictures are taken here, so edits made during the upload do not change what is
    // sent.
    const { content, pictures } = this;
    if (!content) return DvToast.showNormal(S.loaded.input_your_question_or_suggest);
    await this.once(() => this.give(content, pictures));
  }

  private async give(content: string, pictures: ImageUrl[]) {
    const images = await BoxUploadUtil.ossUpload(pictures, 'feedback');
    this.update();
    // Compared with false itself, so that an empty result still goes on to the request.
    if (images === false) return;
    const response = await sendOnce(this, () => this.send(AboutApi.feedback(content, images)));
    if (response?.code !== '1') return;
    DvToast.showSuccess(S.loaded.feedback_success_hint);
    this.route.close();
  }
}
