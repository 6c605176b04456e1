import { daysAgo, toDay } from '@/core_kit/dates';
import type { Query } from '@/page_kit/list/Filter';

/** How the server names a period. */
export const Period = { thisShift: '3', lastShift: '4', yesterday: '5', own: '2' } as const;

/** Which of the inspections that have ended the user wants to see. */
export class InspectedFilter {
  inspectType = '0';
  /** The ids of inspectors; none stands for all. */
  checkPid: string[] = [];
  checkDateType?: string;
  start = daysAgo(30);
  end = new Date();
  /** A shift; none stands for all. */
  tour: string | null = null;

  private get isOwn() {
    return this.checkDateType === Period.own;
  }
  get isPossible() {
    return !this.isOwn || toDay(this.start) <= toDay(this.end);
  }

  get query(): Query {
    const { inspectType, checkPid, checkDateType, start, end, tour, isOwn } = this;
    return {
      inspectType,
      checkPid: checkPid.join() || null,
      checkDateType,
      checkStartDate: isOwn ? `${toDay(start)} 00:00:00` : null,
      checkEndDate: isOwn ? `${toDay(end)} 23:59:59` : null,
      tour,
    };
  }
}
