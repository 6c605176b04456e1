import { ChooseDeviceApi } from '@/network/api/ChooseDeviceApi';
import type { ChosenDevice } from '@/router/ChooseRoute';
import { type SelectRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import type { AskingPage } from '../Questions';

/** Proposes the production line of a work centre that belongs to the product's route, if there is only one. */
export const suggestLine = (
  page: AskingPage,
  row: SelectRow<ChosenDevice>,
  workCenterId: string | null,
  routeId: string | null | undefined,
) =>
  page.questions.ask(row, ChooseDeviceApi.getProductionLineByQuery(workCenterId, routeId ?? ''), (lines) => {
    const [only, ...others] = lines.filter(({ relevanceTdDocRoute }) => relevanceTdDocRoute);
    if (only && !others.length) suggest(row, only);
    page.update();
  });
