/*
 * Lays out the hint, the list of machines and the confirm button that comes from the controller's
 * `foot`. The choice lives in the controller's `ticks`: a tap on a row changes it there, and
 * confirming reads it from there.
 */
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { type CardProps, ListView } from '@/page_kit/list/ListView';
import { S } from '@/resources/S';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvItemRow } from '@/ui_kit/DvItemRow/DvItemRow';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { Hint } from '../Hint';
import { DistributeMacController } from './DistributeMacController';

function Row({ row, controller: { ticks } }: CardProps<DistributeMacController>) {
  // Feeds both `aria-checked` and the check box, so what is announced and what is seen cannot
  // differ. The row keeps no state of its own.
  const isChosen = ticks.has(row);
  return (
    <DvItemRow role="radio" aria-checked={isChosen} title={row.machineName ?? ''} onTap={() => ticks.toggle(row)}>
      <DvCheckBox value={isChosen} />
    </DvItemRow>
  );
}

export const DistributeMacPage = page(DistributeMacController, ({ controller }) => (
  <DvScaffold
    head={<DvHeadBar title={controller.title} />}
    foot={<DvTabView buttons={buttonsOf(controller, controller.foot, undefined)} />}
  >
    <Hint text={S.loaded.select_distribute_label} />
    <ListView controller={controller} card={Row} />
  </DvScaffold>
));
