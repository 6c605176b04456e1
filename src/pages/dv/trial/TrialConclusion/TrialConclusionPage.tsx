/*
 * Lays out the conclusion page: the head bar, the check items with the trial's card and the form
 * among them, and the buttons for the controller's actions.
 */
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { CheckItemsView } from '@/page_kit/conclusion/CheckItemsView';
import { TrialCard } from '@/page_kit/record/TrialCard';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { TrialConclusionController } from './TrialConclusionController';

export const TrialConclusionPage = page(TrialConclusionController, ({ controller }) => {
  // Taken from the controller at each render, so the card appears as soon as the trial has
  // arrived.
  const { title, trial, state, rows, actions, items } = controller;
  // Without rows there are no buttons, so nothing can be saved or submitted before the form is
  // there.
  return (
    <DvFormScaffold
      scrollsItself
      head={<DvHeadBar title={title} />}
      buttons={rows.length ? buttonsOf(controller, actions, undefined) : []}
    >
      <CheckItemsView areOptional items={items}>
        {trial && <TrialCard trial={trial} state={state} />}
        <DvForm page={controller} rows={rows} />
      </CheckItemsView>
    </DvFormScaffold>
  );
});
