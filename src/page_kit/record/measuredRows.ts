import type { StationInfoModel } from '@/entity/rework/ReworkEntities';
import { detail, section } from '@/ui_kit/DvForm/DvFormEntity';

/** What the machines of a station have measured on a product, each below its name. */
export const measuredRows = ({ parameterList }: StationInfoModel) =>
  (parameterList ?? []).map(({ machineName, dataDetailVOList }) => {
    const values = (dataDetailVOList ?? []).map(({ name, value }, n) => [`value${n}`, detail(name, value)]);
    return section(machineName ?? '', Object.fromEntries(values));
  });
