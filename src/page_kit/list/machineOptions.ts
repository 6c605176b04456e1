import { AccountUtils } from '@/account/AccountUtils';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { S } from '@/resources/S';
import { optionsOf } from './optionsOf';

/** What stands for all machines; assembly plants have lines in their place. */
export const allMachines = () => (AccountUtils.isAssembleMode() ? S.loaded.all_product_line : S.loaded.all_devices);

/** The machines that can be stopped, below all of them. */
export const machineOptions = (page: DvPageController) =>
  optionsOf(page, DropDownApi.getNumberedOptions(DropType.stoppableMachines), allMachines());
