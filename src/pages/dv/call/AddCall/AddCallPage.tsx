/*
 * Lays out the form for calling help to a machine: a row for the machine, a grid of call types, a
 * field for remarks and a submit button. What it shows comes from controller.state, and taps go
 * back to the controller. Types are told apart by name, so the grid passes a name to chooseType,
 * and a missing name is shown as an empty title. A type whose macStatus is '2' appears but cannot
 * be chosen.
 */
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvSelectableGridView } from '@/ui_kit/DvSelectableGridView/DvSelectableGridView';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { AddCallController } from './AddCallController';
import style from './AddCallPage.module.css';

/** Calls for help to a machine. */
export const AddCallPage = page(AddCallController, ({ controller }) => {
  const { add_call, renovate_submit, mac_name, call_type, call_remarks } = S.loaded;
  // The remarks field writes into this object directly, and text || null turns an emptied field
  // into null, so "no remarks" has one form instead of two.
  const { state } = controller;
  return (
    <DvFormScaffold
      head={<DvHeadBar title={add_call} />}
      buttons={[{ text: renovate_submit, onTap: () => void controller.submit() }]}
    >
      <DvSelectItemView required title={mac_name} value={state.machineName} onTap={() => void controller.chooseMachine()} />
      <section class={style.types}>
        <span class={style.title}>
          <i>*</i>
          {call_type}
        </span>
        <DvSelectableGridView
          label={call_type}
          options={state.callTypes.map(({ callTypeName, macStatus }) => ({
            title: callTypeName ?? '',
            disabled: macStatus === '2',
          }))}
          value={state.callType}
          onChange={(name) => controller.chooseType(name)}
        />
      </section>
      <section class={style.remarks}>
        {call_remarks}
        <DvTextFiled
          multiline
          label={call_remarks}
          class={style.field}
          value={state.remarks}
          onChange={(text) => (state.remarks = text || null)}
        />
      </section>
    </DvFormScaffold>
  );
});
