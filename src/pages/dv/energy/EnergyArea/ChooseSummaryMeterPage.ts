/*
 * Loads the meters that belong to one area and lets the user pick one of them. The area comes as
 * nodeId in the page's arguments, and the chosen meter goes back to the caller when the page
 * closes.
 */
import type { SummaryMeterEntity } from '@/entity/energy/energyChoices';
import { EnergyApi } from '@/network/api/EnergyApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { pickerPage } from '@/page_kit/picker/pickerPage';

/** Lets the user choose the meter that measures all of an area. */
class ChooseSummaryMeterController extends PickerController<SummaryMeterEntity, { nodeId: string }> {
  readonly title = '区域总表'; // in every language
  private readonly meters = new ChoiceList<SummaryMeterEntity>(this, { texts: ({ name }) => [name] });
  readonly lists = [this.meters];

  protected load() {
    const request = EnergyApi.getRelativeEquipmentOption(this.getArgOrParams('nodeId') ?? null);
    // Entries without an id are dropped, as they could not be told to the server as a choice.
    return this.ask(request, (meters) => this.meters.offer(meters.filter(({ id }) => id)));
  }
  protected override finish([chosen]: readonly SummaryMeterEntity[]) {
    this.route.close(chosen);
  }
}

export const ChooseSummaryMeterPage = pickerPage(ChooseSummaryMeterController);
