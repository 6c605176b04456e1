import { daysAgo, toDay } from '@/core_kit/dates';
import { Days } from '@/page_kit/list/Days';
import { S } from '@/resources/S';

/** The server's names of the tags. */
const names = ['2', '4', '5', '3'];

/** Of one machine's reports those of yesterday, today, the last seven days, or the user's own days. */
export class ReportDays extends Days {
  override chosen = 2;

  override get tags() {
    return [S.loaded.yesterday, S.loaded.today, S.loaded.recent_seven_days, S.loaded.custom];
  }
  override get isOwn() {
    return this.chosen === 3;
  }
  override get query() {
    const [today, yesterday] = [new Date(), daysAgo(1)];
    const periods = [
      [yesterday, yesterday],
      [today, today],
      [daysAgo(7), today],
      [this.start, this.end],
    ];
    const [startTime, endTime] = periods[this.chosen]!.map((day) => day && toDay(day));
    return { timeType: names[this.chosen], startTime, endTime };
  }
}
