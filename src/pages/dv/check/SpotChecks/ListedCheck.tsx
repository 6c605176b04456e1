import { perform } from '@/page_kit/action/Action';
import type { CardProps } from '@/page_kit/list/listPage';
import { SpotCheckCard } from '../SpotCheckCard';
import type { SpotChecksController } from './SpotChecksController';

/** A long press on one that waits begins a choice of several, which then become one. */
export function ListedCheck({ row: task, tab, controller }: CardProps<SpotChecksController>) {
  const { target, ticks, open } = controller;
  const show = () => perform(controller, open, task);
  const taps = tab === '0' ? ticks.cardOf(task, show) : { onTap: show };
  return <SpotCheckCard target={target} task={task} showsProgress={tab === '1'} {...taps} />;
}
