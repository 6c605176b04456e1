import type { AskingPage } from '@/page_kit/Questions';
import { momentOf, taskTimes } from '@/page_kit/task/taskTimes';
import { S } from '@/resources/S';
import { type EditRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';

interface Options extends Pick<Parameters<typeof taskTimes>[1], 'reckonedFrom' | 'reckon'> {
  quantity: EditRow;
  /** What was planned before. */
  record?: { planStartDate: string | null; planFinishDate: string | null };
}

/** When a plan begins and ends. As long as nobody has said how much is made, it ends when it begins. */
export function planTimes(page: AskingPage, { quantity, record, ...reckoned }: Options) {
  const { plan_start_time, plan_finish_time } = S.loaded;
  const followStart = () => {
    if (quantity.value) return times.readEnd();
    page.questions.drop(times.end);
    suggest(times.end, times.start.value);
    times.keepOrder();
  };
  const times = taskTimes(page, {
    start: { title: plan_start_time, key: 'planStartDate', onChange: followStart },
    end: { title: plan_finish_time, key: 'planFinishDate' },
    ...reckoned,
  });
  if (record) {
    times.start.value = momentOf(record.planStartDate);
    times.end.value = momentOf(record.planFinishDate);
  }
  return times;
}
