/*
 * Runs one picker for two questions, told apart by the isDataAddress argument. That flag settles
 * the title, the request, the texts of a row and whether there is an entry for choosing nothing.
 * Loaded rows go into a single list, a tap may first need a confirmation, and finish closes the
 * page with the result.
 */
import { flagOrFalse } from '@/core_kit/json/entity';
import type { DataAddressEntity, MeteredMachineEntity } from '@/entity/energy/energyChoices';
import { EnergyApi } from '@/network/api/EnergyApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { MeterDataArgs } from '@/router/EnergyRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

export type MeterDatum = DataAddressEntity | MeteredMachineEntity;
/**
 * A data address has no such property and so counts as not measured.
 */
export const isMeasured = (row: MeterDatum) => 'isMeasured' in row && row.isMeasured;

/** Lets the user choose what a node reports, or which machine a meter measures. */
export class ChooseMeterDataController extends PickerController<MeterDatum, MeterDataArgs> {
  /**
   * Has to stay above title and none, which read it while the fields are being set up in order.
   */
  private readonly isDataAddress = this.getArgOrParams('isDataAddress', flagOrFalse) ?? false;
  readonly title = this.isDataAddress ? S.loaded.dataAddress : S.loaded.deviceBinding;
  override readonly none = this.isDataAddress ? undefined : S.loaded.cancelSelect;
  private readonly offered = new ChoiceList<MeterDatum>(this, {
    texts: ({ id, name }) => (this.isDataAddress ? [name] : [id, name]),
  });
  readonly lists = [this.offered];

  protected load() {
    const offer = (rows: MeterDatum[]) => this.offered.offer(rows);
    if (!this.isDataAddress) return this.ask(EnergyApi.getEquipmentListByRelative(), offer);
    return this.ask(EnergyApi.getPlatformEnergyType(this.getArgOrParams('type') ?? 'EM'), offer);
  }

  /** A machine that is measured already leaves its meter. */
  override tap(list: ChoiceList<MeterDatum>, row: MeterDatum) {
    void this.once(async () => {
      // A free row goes straight on; a measured one needs a yes first, and a no leaves the choice
      // as it was.
      if (!isMeasured(row) || (await DvDialog.showConfirmDialog(S.loaded.cancleBing))) super.tap(list, row);
    });
  }
  protected override finish([chosen]: readonly MeterDatum[]) {
    // Choosing nothing still hands back an object, with id and name both null.
    this.route.close(chosen ?? { id: null, name: null });
  }
}
