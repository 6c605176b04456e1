import { DvToast } from '@/core_kit/DvToast';
import type { ProductColorEntity } from '@/entity/choose/ProductColorEntity';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** Asks for the name of a colour that the factory does not know yet. Nothing when the user has left the question. */
export async function addColor(known: readonly ProductColorEntity[]): Promise<ProductColorEntity | undefined> {
  const { add_color, color_is_have, please_input } = S.loaded;
  let name: string | undefined;
  for (;;) {
    name = await DvDialog.showInputDialog(add_color, { value: name, emptyHint: please_input });
    if (name === undefined) return undefined;
    if (known.every((color) => color.name !== name)) return { id: name, name, isAdded: true, isSelect: true };
    DvToast.showNormal(color_is_have);
  }
}
