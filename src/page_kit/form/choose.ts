import { toMinute } from '@/core_kit/dates';
import type { ApiResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { goChooseDevicePage, goChooseUserPage, type ChooseDeviceArgs, type ChooseUserArgs } from '@/router/ChooseRoute';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { choiceOf, type Choice } from '@/ui_kit/DvForm/DvFormEntity';

interface Row {
  title: string;
  value: Choice | null;
}
const named = (name?: string | null, no?: string | null) => (no ? `${name ?? ''}[${no}]` : (name ?? ''));

/** What a row of a form is chosen from. */
export const choose = {
  machine: (args: ChooseDeviceArgs) => async () => {
    const [device] = (await goChooseDevicePage({ title: S.loaded.choose_device, isOnlyChooseMonitor: false, ...args })) ?? [];
    return device && { ...device, name: named(device.name, device.machineSN) };
  },
  /** One person, or several joined by commas. */
  user:
    (args: Omit<ChooseUserArgs, 'title'>) =>
    async ({ title, value }: Row) => {
      const chosen = { chosenDataIds: value?.id, chosenDataNames: value?.name };
      const users = await goChooseUserPage({ ...args, ...chosen, title: S.loaded.select_hint(title) });
      return users && { id: users.ids, name: users.names };
    },
  /** A moment, to the minute; the bounds are asked when the user taps. */
  time:
    (bounds: () => { min?: Date; max?: Date } = () => ({})) =>
    async ({ title, value }: Row) => {
      const { min: minDateTime, max: maxDateTime } = bounds();
      const date = await DvBottomSheetManager.showDateTimePicker({
        title: S.loaded.select_hint(title),
        value: value?.name ? new Date(value.name) : new Date(),
        minDateTime,
        maxDateTime,
      });
      return (date && choiceOf(toMinute(date))) ?? undefined;
    },
  /** An entry of a list that the server gives. */
  entry:
    <T extends Choice>(ask: () => Promise<ApiResponse<T[]>>) =>
    async () => {
      const { data } = await ask();
      return (await DvDialog.showListDialog(data ?? [], { nameConvert: ({ name }) => name ?? '' }))?.item;
    },
};
