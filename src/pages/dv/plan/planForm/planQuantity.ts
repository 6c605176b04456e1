import { S } from '@/resources/S';
import { edit, type EditRow } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/** How much is planned: plants also plan what is not counted by the piece. */
export const planQuantity = (rest: Partial<EditRow>): EditRow =>
  edit(S.loaded.material_info_num, { required: true, input: 'decimal', formatter: decimal(), ...rest });
