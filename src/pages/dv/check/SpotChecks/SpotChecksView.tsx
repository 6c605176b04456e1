/*
 * Draws the spot checks as a list of cards, with a bar of buttons below when the controller's foot
 * yields some. The merging state on the controller is shared by the cards: it decides whether a
 * tap ticks a check or opens it.
 */
import { buttonsOf, perform } from '@/page_kit/action/Action';
import { type CardProps, ListView } from '@/page_kit/list/ListView';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { SpotCheckCard } from '../SpotCheckCard';
import type { SpotChecksController } from './SpotChecksController';

function Card({ row: task, tab, controller }: CardProps<SpotChecksController>) {
  const { of, merging, open } = controller;
  const waits = tab === '0';
  // Ticks are offered on tab '0' while merging is on. Otherwise ticked is undefined, not false,
  // which tells a card without a tick box from one that is merely unticked.
  const isOffered = waits && merging.isOn;
  return (
    <SpotCheckCard
      of={of}
      task={task}
      showsProgress={tab === '1'}
      ticked={isOffered ? merging.ticks.has(task) : undefined}
      onTap={() => (isOffered ? merging.ticks.toggle(task) : perform(controller, open, task))}
      onHold={waits ? () => merging.begin(task) : undefined}
    />
  );
}

/** The spot checks by their state. A long press on one that waits begins a choice of several, which then become one. */
export function SpotChecksView({ controller }: { controller: SpotChecksController }) {
  const buttons = buttonsOf(controller, controller.foot, undefined);
  return (
    <>
      <ListView controller={controller} card={Card} />
      {buttons.length > 0 && <DvTabView buttons={buttons} />}
    </>
  );
}
