import { Component } from 'preact';
import { NoticeApi } from '@/network/api/NoticeApi';
import { DvNoticeView } from '@/ui_kit/DvNoticeView/DvNoticeView';
import type { HomeListController } from './HomeListController';

/** The strips above the machines. They join the list once it stands, and are read anew whenever the user refreshes it. */
export class HomeNotices extends Component<{ list: HomeListController }> {
  override state = { reminder: '', announcement: '' };

  override componentDidMount() {
    this.props.list.readNotices = () => void this.read();
    void this.read();
  }

  private async read() {
    const [reminder, announcement] = await Promise.all([NoticeApi.getDeadlineRemind(), NoticeApi.getLatestAnnouncementInfo()]);
    if (announcement.code === '1') this.setState({ announcement: announcement.data ?? '' });
    if (reminder.code !== '1') return;
    const isDue = reminder.data && reminder.data.type !== '0';
    this.setState({ reminder: isDue ? await (await import('./reminderText')).reminderText(reminder.data!) : '' });
  }

  private readonly closeReminder = async () => {
    if ((await NoticeApi.closeDeadlineRemind()).code === '1') this.setState({ reminder: '' });
  };

  private readonly closeAnnouncement = async () => {
    if ((await NoticeApi.readAnnouncementInfo()).code === '1') this.setState({ announcement: '' });
  };

  override render() {
    const { reminder, announcement } = this.state;
    return (
      <>
        {reminder && <DvNoticeView text={reminder} onClose={this.closeReminder} />}
        {announcement && <DvNoticeView text={announcement} onClose={this.closeAnnouncement} />}
      </>
    );
  }
}
