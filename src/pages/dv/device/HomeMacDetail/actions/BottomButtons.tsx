/*
 * Draws the buttons at the foot and ties them to `MacDetailActions`. `mainStep` decides on the
 * main ones: a step that is still open takes the whole place, and only without one can the user
 * enter defective products or report work. The button for more actions is there in either case.
 */
import more from 'assets/images/common/more.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import { DvOutlineButton } from '@/ui_kit/DvOutlineButton/DvOutlineButton';
import type { HomeMacDetailController } from '../HomeMacDetailController';
import { MacDetailActions, rightTo } from './MacDetailActions';
import { mainStep } from './mainStep';
import style from './BottomButtons.module.css';

interface Props {
  controller: HomeMacDetailController;
}

async function chooseMore(controller: HomeMacDetailController) {
  const { end, fix_pend, inspection_label } = S.loaded;
  // The sheet answers with an index, so this list must keep the order of the labels below: 1 is
  // `fix_pend` and runs `suspendTask`. `openInspection` gets no second argument here and so opens
  // the patrol tab.
  const actions = [MacDetailActions.endTask, MacDetailActions.suspendTask, MacDetailActions.openInspection];
  const chosen = await DvBottomSheetManager.showActionList([end, fix_pend, inspection_label]);
  if (chosen !== undefined) await actions[chosen]!(controller);
}

/** What comes next for the machine: the step that must end, or else what it has made. */
function MainButtons({ controller }: Props) {
  const { exchange_mold_end, test_mold_end, first_check, defective_product_entry, report_work } = S.loaded;
  const step = mainStep(controller.tempState);
  // Must come before the general case, because `rightTo` has no entry for 'firstCheck'. This step
  // is not ended from here; the tap leads to the first inspections.
  if (step === 'firstCheck') {
    return (
      <DvOutlineButton class={style.filled} onTap={() => MacDetailActions.openInspection(controller, true)}>
        {first_check}
      </DvOutlineButton>
    );
  }
  if (step) {
    // Until the rights are there, this is undefined and the button is marked disabled. The mark is
    // for display: `endStep` asks for the same right again before it does anything.
    const isAllowed = controller.rights?.granted.has(rightTo[step]);
    return (
      <DvOutlineButton
        class={style.filled}
        aria-disabled={!isAllowed}
        onTap={() => void MacDetailActions.endStep(controller, step)}
      >
        {step === 'debug' ? test_mold_end : exchange_mold_end}
      </DvOutlineButton>
    );
  }
  return (
    <>
      <DvOutlineButton class={style.grey} onTap={() => void MacDetailActions.addDefective(controller)}>
        {defective_product_entry}
      </DvOutlineButton>
      <DvOutlineButton class={style.filled} onTap={() => MacDetailActions.openReport(controller)}>
        {report_work}
      </DvOutlineButton>
    </>
  );
}

/** The row of buttons at the foot of a moulding machine's detail. */
export const BottomButtons = ({ controller }: Props) => (
  <div class={style.bar}>
    <DvOutlineButton class={style.more} aria-label={S.loaded.more} onTap={() => void chooseMore(controller)}>
      <DvIcon src={more} />
    </DvOutlineButton>
    <MainButtons controller={controller} />
  </div>
);
