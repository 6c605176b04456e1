import type { ComponentType } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import type { ChoiceList } from './ChoiceList';
import type { PickerController } from './PickerController';
import style from './picker.module.css';

type Part<Row, C> = ComponentType<{ row: Row; controller: C }>;
export interface RowParts<Row = any, C = any> {
  /** What a row says. */
  Face: Part<Row, C>;
  /** Before it; a tap can show it in full. */
  Picture?: Part<Row, C>;
  /** After it: what can be done with it beside choosing it. */
  Aside?: Part<Row, C>;
}
export interface RowProps extends RowParts {
  row: any;
  controller: PickerController<any>;
  list: ChoiceList<any>;
}

/** A thing to choose: a tap on it is the answer, or ticks it where several can be chosen. */
export function ChoiceRow({ row, controller, list, Face, Picture, Aside }: RowProps) {
  const disabled = !controller.mayBeChosen(row);
  const isChosen = !controller.isSingle && list.ticks.has(row);
  const kind = controller.isSingle ? { guarded: true } : ({ role: 'checkbox', 'aria-checked': isChosen } as const);
  const all = { row, controller };
  return (
    <div class={style.row}>
      {!controller.isSingle && <DvCheckBox value={isChosen} disabled={disabled} />}
      {Picture && <Picture {...all} />}
      <DvInkWell {...kind} disabled={disabled} class={style.choice} onTap={() => controller.tap(list, row)}>
        <Face {...all} />
      </DvInkWell>
      {Aside && <Aside {...all} />}
    </div>
  );
}
