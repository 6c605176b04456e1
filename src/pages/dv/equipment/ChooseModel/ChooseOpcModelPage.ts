/*
 * Asks the server for the OPC models, offers them in a single list and closes with the one chosen.
 * Controller and page stand together here, as only the page is used elsewhere.
 */
import type { OpcMacTypeEntity } from '@/entity/equipment/MachineArchiveEntities';
import { EquipmentApi } from '@/network/api/EquipmentApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { pickerPage } from '@/page_kit/picker/pickerPage';

/** Lets the user choose the model of a machine whose data come by OPC. */
class ChooseOpcModelController extends PickerController<OpcMacTypeEntity> {
  readonly title = '选择机型'; // in every language
  private readonly models = new ChoiceList<OpcMacTypeEntity>(this, { isShort: true });
  readonly lists = [this.models];

  protected load() {
    return this.ask(EquipmentApi.getOpcModels(), (models) => this.models.offer(models));
  }

  protected override finish([chosen]: readonly OpcMacTypeEntity[]) {
    // Hands back the whole entity, where `ChooseModelController` returns just a name.
    this.route.close(chosen);
  }
}

export const ChooseOpcModelPage = pickerPage(ChooseOpcModelController);
