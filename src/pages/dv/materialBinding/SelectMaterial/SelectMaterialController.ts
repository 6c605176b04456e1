import type { SelectMaterialEntity } from '@/entity/material/SelectMaterialEntity';
import type { BindingPlace } from '@/entity/materialBinding/BindingEntities';
import { MaterialBindApi } from '@/network/api/MaterialBindApi';
import { lookUp } from '@/page_kit/lookUp';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';

/** Lets the user choose a material that can be bound to a place; without one, any that can be inspected. */
export class SelectMaterialController extends PickerController<SelectMaterialEntity, { place: BindingPlace }> {
  readonly title = S.loaded.material_select;
  private readonly place = this.getArg('place');
  private readonly materials = new ChoiceList<SelectMaterialEntity>(this);
  readonly lists = [this.materials];

  protected load() {
    const request = this.place ? MaterialBindApi.findMaterials(this.place) : MaterialBindApi.findMaterialList();
    return this.ask(request, (materials) => this.materials.offer(materials));
  }

  protected override finish([material]: readonly SelectMaterialEntity[]) {
    void this.once(async () => {
      if (await this.isAllowed(material!.id)) this.route.close(material);
    });
  }
  /** What can lie in a bucket has been said by the list. */
  private async isAllowed(materialId: string | null) {
    const { place } = this;
    if (place && 'bucketId' in place) return true;
    const check = place ? MaterialBindApi.judgeMaterial(materialId) : MaterialBindApi.checkMaterial(materialId);
    return Boolean(await lookUp(this, check));
  }
}
