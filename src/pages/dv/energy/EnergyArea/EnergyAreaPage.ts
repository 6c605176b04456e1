/*
 * Shows the name and the summary meter of an area, first for reading only. Edit in the menu clears
 * readOnly, which takes Edit away and brings up Save; Save collects the rows' values and sends
 * them with the area's id, then closes the page.
 */
import { EnergyApi } from '@/network/api/EnergyApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { FormController } from '@/page_kit/form/FormController';
import { formPage } from '@/page_kit/form/formPage';
import { S } from '@/resources/S';
import { type EnergyAreaArgs, goEnergySelectElectricity } from '@/router/EnergyRoute';
import { edit, select } from '@/ui_kit/DvForm/DvFormEntity';

/** An area of meters, which "Edit" turns into a form. */
class EnergyAreaController extends FormController<EnergyAreaArgs> {
  /**
   * The page needs the whole area as an argument, since it fills the form from it and loads
   * nothing itself.
   */
  private readonly area = this.getArg('area')!;
  readonly title = S.loaded.regional_details;
  override readonly rights = new Rights(this, 'energyManage');
  override readOnly = true;
  readonly form = {
    name: edit(S.loaded.area_name, {
      key: 'organizationName',
      value: this.area.name,
      maxLength: 50,
      required: true,
      missing: S.loaded.please_fill_in_the_field_before_submitting,
    }),
    summary: select(S.loaded.regional_summary, () => goEnergySelectElectricity(this.area.nodeId), {
      value: { id: this.area.relativeEquipmentId, name: this.area.relativeEquipmentName },
      // The name serves only for display; the server gets the meter's id, or undefined when none
      // is chosen.
      send: (meter) => ({ equipmentId: meter?.id }),
    }),
  };

  override get menu(): Action[] {
    return this.readOnly ? [{ text: S.loaded.edit, right: 'edit', does: () => this.edit() }] : [];
  }
  private edit() {
    // menu and actions both depend on this flag, so the page has to be drawn again after the
    // change.
    this.readOnly = false;
    this.update();
  }

  get actions(): Action[] {
    const save = () => this.submit((values) => this.send(EnergyApi.editEquipmentArea({ organId: this.area.nodeId, ...values })));
    return this.readOnly ? [] : [{ text: S.loaded.save_label, closes: true, run: save }];
  }
}

export const EnergyAreaPage = formPage(EnergyAreaController);
