import { DvPageController } from '@/core_kit/pages/DvPageController';
import { NoticeApi } from '@/network/api/NoticeApi';

/** The notices above the machines. They are read anew whenever the user refreshes the list. */
export class HomeNoticesController extends DvPageController {
  readonly state = { reminder: '', announcement: '' };

  override onInit() {
    addEventListener('readNotices', () => void this.read(), { signal: this.cancelToken });
    void this.read();
  }

  async closeReminder() {
    if ((await this.send(NoticeApi.closeDeadlineRemind())).code === '1') this.show({ reminder: '' });
  }

  async closeAnnouncement() {
    if ((await this.send(NoticeApi.readAnnouncementInfo())).code === '1') this.show({ announcement: '' });
  }

  private async read() {
    await Promise.all([this.readReminder(), this.readAnnouncement()]);
  }

  private async readReminder() {
    const { code, data } = await this.send(NoticeApi.getDeadlineRemind());
    if (code !== '1') return;
    const isDue = data && data.type !== '0';
    this.show({ reminder: isDue ? await (await import('./reminderText')).reminderText(data) : '' });
  }

  private async readAnnouncement() {
    const { code, data } = await this.send(NoticeApi.getLatestAnnouncementInfo());
    if (code === '1') this.show({ announcement: data ?? '' });
  }

  private show(notices: Partial<typeof this.state>) {
    Object.assign(this.state, notices);
    this.update();
  }
}
