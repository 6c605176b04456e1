/*
 * Fetches the logo and the text about the app and keeps a copy of both in DvSpUtil. The fields are
 * filled from that copy and not from the answer, so one path serves both a fresh answer and a
 * failed request. Two hidden switches stand ready for the page to tap.
 */
import { SpUtil } from '@/account/SpUtil';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { AboutApi } from '@/network/api/AboutApi';
import { HiddenSwitch } from '@/page_kit/phone/HiddenSwitch';
import { testModeSwitch } from '@/page_kit/phone/testModeSwitch';

const logoKey = 'sp_key_of_about_logo';
const contentKey = 'sp_key_of_about_content';

export class AboutUsController extends DvPageController {
  /** Its key in the object store. */
  logo = '';
  /**
   * Stays null until load has run, and after it if nothing was ever stored.
   */
  content: string | null = null;
  readonly testMode = testModeSwitch();
  readonly requestNotices = new HiddenSwitch('接口调试模式', SpUtil.isApiNoticeDebugEnable, SpUtil.setApiNoticeDebugEnable);

  override onInit() {
    void this.load();
  }

  private async load() {
    // Only code '1' with data overwrites the copy; a missing logo or text is then stored as '',
    // which replaces the older value.
    const { code, data } = await this.send(AboutApi.getAppSynopsis());
    if (code === '1' && data) {
      DvSpUtil.setString(logoKey, data.logo ?? '');
      DvSpUtil.setString(contentKey, data.content ?? '');
    }
    // What the server said last also serves when it does not answer.
    this.logo = DvSpUtil.getString(logoKey, '')!;
    this.content = DvSpUtil.getString(contentKey);
    this.update();
  }
}
