/*
 * Reads two notices from the server, keeps their texts and lets the user close them. Reading
 * starts with the page and again on each "readNotices" event. Both ways of changing a text,
 * reading and closing, end in a recount, which passes the number of strips to the list and stores
 * it.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import { NoticeApi } from '@/network/api/NoticeApi';
import type { HomeListController } from './HomeListController';

/** The notices above the machines. They are read anew whenever the user refreshes the list. */
export class HomeNoticesController extends DvPageController {
  /**
   * An empty string means that there is no such notice. The object stays the same and is changed
   * in place by show.
   */
  readonly notices = { reminder: '', announcement: '' };
  /**
   * The place for which the notices were last read; read compares it with the current one.
   */
  private place = AccountUtils.getPlace();

  constructor(
    route: Route,
    private readonly list: HomeListController,
  ) {
    super(route);
  }

  override onInit() {
    addEventListener('readNotices', () => void this.read(), { signal: this.cancelToken });
    void this.read();
  }

  async closeReminder() {
    // The strip goes only after the server has confirmed with '1'; otherwise it stays.
    if ((await this.send(NoticeApi.closeDeadlineRemind())).code === '1') this.hide({ reminder: '' });
  }

  async closeAnnouncement() {
    if ((await this.send(NoticeApi.readAnnouncementInfo())).code === '1') this.hide({ announcement: '' });
  }

  private async read() {
    // Within the same place the old texts stay visible until the new answers arrive.
    if (this.place !== AccountUtils.getPlace()) this.show({ reminder: '', announcement: '' }); // they are those of another factory
    this.place = AccountUtils.getPlace();
    // The recount waits for both, so the list's number does not change twice in one reading.
    await Promise.all([this.readReminder(), this.readAnnouncement()]);
    this.countNotices();
  }

  private async readReminder() {
    const { code, data } = await this.send(NoticeApi.getDeadlineRemind());
    // A failed request leaves the present text as it is, while a good answer without a due
    // reminder clears it.
    if (code !== '1') return;
    const isDue = data?.data && data.type && data.type !== '0';
    this.show({ reminder: isDue ? await (await import('./reminderText')).reminderText(data) : '' });
  }

  private async readAnnouncement() {
    const { code, data } = await this.send(NoticeApi.getLatestAnnouncementInfo());
    if (code === '1') this.show({ announcement: data ?? '' });
  }

  private hide(changed: Partial<typeof this.notices>) {
    this.show(changed);
    this.countNotices();
  }

  /** So many have their place above the machines, now and from the next start on. */
  private countNotices() {
    // With a reminder and an empty announcement this gives 1.
    const count = Object.values(this.notices).filter(Boolean).length;
    // An unchanged number needs neither a redraw of the list nor a write to storage.
    if (count === this.list.noticeCount) return;
    this.list.noticeCount = count;
    this.list.update();
    DvSpUtil.setString('noticeCount', String(count));
  }

  private show(changed: Partial<typeof this.notices>) {
    Object.assign(this.notices, changed);
    this.update();
  }
}
