import { Component } from 'preact';
import { NoticeApi, type DeadlineRemindEntity } from '@/network/api/NoticeApi';
import { S } from '@/resources/S';
import { DvNoticeView } from '@/ui_kit/DvNoticeView/DvNoticeView';
import type { HomeListController } from './HomeListController';

function reminderText(reminder: DeadlineRemindEntity | null) {
  const { you_have, adventMac, adventRemind, macRemind, exceedRemind } = S.loaded;
  const { macNum, days } = reminder?.data ?? {};
  if (reminder?.type === '1') return [you_have, macNum, adventMac, days, adventRemind].join(' ');
  return reminder?.type === '2' ? [you_have, macNum, macRemind, days, exceedRemind].join(' ') : '';
}

/** The strips above the machines. They join the list once it stands, and are read anew whenever the user refreshes it. */
export class HomeNotices extends Component<{ list: HomeListController }> {
  override state = { reminder: '', announcement: '' };

  override componentDidMount() {
    this.props.list.readNotices = () => void this.read();
    void this.read();
  }

  private async read() {
    const [reminder, announcement] = await Promise.all([NoticeApi.getDeadlineRemind(), NoticeApi.getLatestAnnouncementInfo()]);
    if (reminder.code === '1') this.setState({ reminder: reminderText(reminder.data) });
    if (announcement.code === '1') this.setState({ announcement: announcement.data ?? '' });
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
