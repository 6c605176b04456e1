import type { UsedSparePart } from '@/entity/UsedSparePart';
import { S } from '@/resources/S';
import type { ChooseSparePartsArgs } from '@/router/ChooseRoute';
import { type Line, lines, type LinesRow } from '@/ui_kit/DvForm/DvFormEntity';
import { choose } from './choose';

export const sparePartLine = ({ spareId, spareName, useQuantity, unit }: UsedSparePart): Line => ({
  id: spareId,
  name: spareName,
  quantity: String(useQuantity ?? 1),
  unit,
});

/** The spare parts that a repair or a maintenance has used. What it is about is asked when the user chooses one. */
export const sparePartLines = <T extends Line>(
  about: () => Omit<ChooseSparePartsArgs, 'chosenSparePartId'>,
  rest: Partial<LinesRow<T>>,
) =>
  lines<T>(S.loaded.spare_part_use, {
    maxCount: 10,
    unchosen: S.loaded.please_select_spare_parts_before_submitting,
    choose: async ({ id: chosenSparePartId }) => {
      const part = await choose.sparePart(() => ({ ...about(), chosenSparePartId }))();
      return part && ({ id: part.id, name: part.name, unit: part.unit } as Partial<T>);
    },
    ...rest,
  });
