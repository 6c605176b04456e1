import type { DeadlineRemindEntity } from '@/entity/home/DeadlineRemindEntity';
import { loadNextTexts } from '@/resources/laterTexts';
import { S } from '@/resources/S';

/** Says that the service term of some machines ends soon, or has ended. */
export async function reminderText({ type, data }: DeadlineRemindEntity) {
  await loadNextTexts();
  const { you_have, adventMac, adventRemind, macRemind, exceedRemind } = S.loaded;
  const [machines, remind] = type === '1' ? [adventMac, adventRemind] : [macRemind, exceedRemind];
  return [you_have, data?.macNum, machines, data?.days, remind].join(' ');
}
