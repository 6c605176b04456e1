/*
 * Builds the menu in the machine's head bar and runs what the user picks. A tap calls `openMenu`,
 * which has `entriesOf` read the controller at that moment, shows the entries and then awaits the
 * deed of the chosen one. Following is on offer in any state; the other entries depend on the
 * machine and its work.
 */
import more from 'assets/images/common/more.svg';
import followIcon from 'assets/images/home/addFavourite.svg';
import auxiliary from 'assets/images/home/auxiliaries.svg';
import cloudPan from 'assets/images/home/backup.svg';
import energy from 'assets/images/home/energy.svg';
import followed from 'assets/images/home/favourite.svg';
import { S } from '@/resources/S';
import { goAuxiliaryMacPage, goEnergyConsumptionMacPage, goHomeCloudPanPage } from '@/router/MachineRoute';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { showMenu, type DvPopMenuItemData } from '@/ui_kit/DvPopupMenu/DvPopupMenu';
import type { HomeMacDetailController } from '../HomeMacDetailController';
import { MacDetailActions } from './MacDetailActions';

/**
 * Each entry carries its own deed, so the choice needs no index that would shift when entries are
 * left out.
 */
interface Entry extends DvPopMenuItemData {
  choose: () => unknown;
}

function entriesOf(controller: HomeMacDetailController) {
  // These values are read once per opening. The deeds below use them even if the controller
  // changes while the menu is open.
  const { machineId, isAttention, tempState } = controller;
  const { detail, currentTask, productId, mouldId } = tempState;
  const texts = S.loaded;
  const entries: (Entry | null | undefined | false)[] = [
    {
      title: isAttention ? texts.cancel_attention : texts.special_attention,
      icon: isAttention ? followed : followIcon,
      // Asks for the opposite of the state that the title was chosen by, so the deed matches what
      // the user read.
      choose: () => MacDetailActions.follow(controller, !isAttention),
    },
    !controller.isNoWorkTask && {
      title: texts.work_art_cloud_pan,
      icon: cloudPan,
      choose: () => goHomeCloudPanPage({ taskNo: currentTask?.taskNo, machineId, productId, mouldId }),
    },
    detail?.containsAuxiliary && {
      title: texts.auxiliary_machine_information,
      icon: auxiliary,
      choose: () => goAuxiliaryMacPage(machineId ?? ''),
    },
    detail?.isShowEnergy && {
      title: texts.energy_consumption_label,
      icon: energy,
      choose: () => goEnergyConsumptionMacPage(machineId ?? ''),
    },
  ];
  // Drops the entries whose condition failed, be it false, null or undefined, and narrows the type
  // to `Entry`.
  return entries.filter((entry) => !!entry);
}

async function openMenu(button: Element, controller: HomeMacDetailController) {
  // Without a choice there is no entry, and nothing runs.
  const entry = await showMenu(button, entriesOf(controller));
  await entry?.choose();
}

/** The machine's menu in the head bar. It looks at the machine when it opens, and so need not be drawn again. */
export const MacDetailMenu = ({ controller }: { controller: HomeMacDetailController }) => (
  <DvHeadButton icon={more} tooltip={S.loaded.more} onTap={({ currentTarget }) => void openMenu(currentTarget, controller)} />
);
