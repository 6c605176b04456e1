import type { ComponentType } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import type { ChoiceList } from './ChoiceList';
import type { PickerController } from './PickerController';
import style from './picker.module.css';

export interface RowProps {
  row: any;
  controller: PickerController<any>;
  list: ChoiceList<any>;
  Face: ComponentType<{ row: any; controller: any }>;
}

/** A thing to choose: a tap on it is the answer, or ticks it where several can be chosen. */
export function ChoiceRow({ row, controller, list, Face }: RowProps) {
  const disabled = !controller.mayBeChosen(row);
  const isChosen = !controller.isSingle && list.ticks.has(row);
  const kind = controller.isSingle ? { guarded: true } : ({ role: 'checkbox', 'aria-checked': isChosen } as const);
  return (
    <DvInkWell {...kind} disabled={disabled} class={style.row} onTap={() => controller.tap(list, row)}>
      {!controller.isSingle && <DvCheckBox value={isChosen} disabled={disabled} />}
      <Face row={row} controller={controller} />
    </DvInkWell>
  );
}
