/*
 * Lays out the entry of a stop by hand: a row for the machines, a remark and a searchable grid of
 * reasons, with a button that submits. What it shows comes from the controller and its state. The
 * remark is written straight into the state, while the search text and the reason go through
 * controller.change.
 */
import arrow from 'assets/images/common/ic_jiantou_right_16.png';
import { AccountUtils } from '@/account/AccountUtils';
import { DvIcon } from '@/core_kit/DvIcon';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvItemRow } from '@/ui_kit/DvItemRow/DvItemRow';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { ReasonGrid } from '../ReasonGrid';
import { AddStopStartController } from './AddStopStartController';
import style from './AddStopStartPage.module.css';

/**
 * The chosen reason is recognised by identity, so state.reason has to be one of the very objects
 * in showReasonList; a copy with the same id would not be marked.
 */
export const AddStopStartPage = page(AddStopStartController, ({ controller }) => {
  const { stop_product_line_label, stop_device_label, total_count_label, remarks, stop_reason, renovate_submit } = S.loaded;
  // With isHome the machine row is disabled and loses its arrow. The count is compared with 0
  // before it is drawn, because a bare length of 0 would itself be rendered as text.
  const { state, isHome } = controller;
  return (
    <DvFormScaffold head={null} buttons={[{ text: renovate_submit, onTap: () => void controller.submit() }]}>
      <DvItemRow
        required
        title={AccountUtils.isAssembleMode() ? stop_product_line_label : stop_device_label}
        disabled={isHome}
        onTap={() => void controller.chooseMachines()}
      >
        <span class={style.machines}>{controller.macNames}</span>
        {state.machines.length > 0 && <span class={style.count}>{total_count_label(state.machines.length)}</span>}
        {!isHome && <DvIcon of={arrow} class={style.arrow} />}
      </DvItemRow>
      <section class={style.remark}>
        {remarks}
        <DvTextFiled multiline label={remarks} value={state.remark} onChange={(remark) => (state.remark = remark)} />
      </section>
      <section class={style.reasons}>
        <h2 class={style.title}>
          <i class={style.star}>*</i>
          {stop_reason}
        </h2>
        <DvSearchBar value={state.search} onChange={(search) => controller.change({ search })} />
        <ReasonGrid
          class={style.grid}
          reasons={controller.showReasonList}
          isChosen={(reason) => reason === state.reason}
          onTap={(reason) => controller.change({ reason })}
        />
      </section>
    </DvFormScaffold>
  );
});
