/*
 * Draws each trial of the list as a card whose buttons, further actions and executors depend on
 * the state its tab stands for. A tap opens its details.
 */
import { TrialState } from '@/entity/trial/trialStates';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { Executors } from '@/page_kit/record/Executors';
import { TrialCard } from '@/page_kit/record/TrialCard';
import { chooseExecutors } from './trialActions';
import { TrialHomeController } from './TrialHomeController';

function Card({ row, tab, controller }: CardProps<TrialHomeController>) {
  // The controller uses trial states as the ids of its tabs, which is what this cast relies on.
  const state = tab as TrialState;
  // The state `ended` has no entry among the actions, so its cards get no buttons.
  const { buttons = [], more = [] } = controller.actions[state] ?? {};
  const changeExecutors = () => perform(controller, chooseExecutors(controller, state), row);
  return (
    <TrialCard
      trial={row}
      state={state}
      foot={state !== TrialState.ended && <Executors record={row} onTap={changeExecutors} />}
      buttons={buttonsOf(controller, buttons, row)}
      more={buttonsOf(controller, more, row)}
      onTap={() => perform(controller, controller.open(state), row)}
    />
  );
}

export const TrialHomePage = listPage(TrialHomeController, Card);
