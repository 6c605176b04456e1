import { perform } from '@/page_kit/action/Action';
import type { CardProps } from '@/page_kit/list/listPage';
import { SpotCheckCard } from '../SpotCheckCard';
import type { SpotChecksController } from './SpotChecksController';

/** A long press on one that waits begins a choice of several, which then become one. */
export function ListedCheck({ row: task, tab, controller }: CardProps<SpotChecksController>) {
  const { target, merging, open } = controller;
  const waits = tab === '0';
  const isOffered = waits && merging.isOn;
  return (
    <SpotCheckCard
      target={target}
      task={task}
      showsProgress={tab === '1'}
      ticked={isOffered ? merging.ticks.has(task) : undefined}
      onTap={() => (isOffered ? merging.ticks.toggle(task) : perform(controller, open, task))}
      onHold={waits ? () => merging.begin(task) : undefined}
    />
  );
}
