import { listed } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvSmallButton } from '@/ui_kit/DvSmallButton/DvSmallButton';
import type { PickerController } from './PickerController';
import style from './picker.module.css';

interface Props {
  controller: PickerController<any>;
  /** Shows the button that confirms. */
  confirms?: boolean;
}

/** More names than this fill no line. */
const most = 20;

/** The foot of a page on which several things are chosen: how many and which, also those that the list does not show. */
export function ChosenBar({ controller, confirms }: Props) {
  const { canConfirm, chosen } = controller;
  if (!canConfirm || !(chosen.length || confirms)) return null;
  const names = chosen.slice(0, most).map(({ name }) => name);
  return (
    <footer class={style.foot}>
      <output class={style.chosen}>
        {chosen.length > 0 && <b>{`${S.loaded.selectCount} ${chosen.length}`}</b>}
        {listed(names)}
      </output>
      {confirms && (
        <DvSmallButton class={style.confirm} onTap={() => controller.confirm()}>
          {S.loaded.confirm}
        </DvSmallButton>
      )}
    </footer>
  );
}
