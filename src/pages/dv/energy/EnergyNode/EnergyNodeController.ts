/*
 * Runs one form in three states: reading a stored node, editing it, and entering a new one. The
 * nodeId decides between stored and new, and supplyType between the rows of a system and those of
 * a meter. A stored node is loaded first and its form built from the answer; a new one gets its
 * form at once. Edit then clears readOnly, which swaps the menu for the confirm button, and saving
 * sends the collected values.
 */
import deleteIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import { flagOrFalse } from '@/core_kit/json/entity';
import type { EnergyNodeEntity } from '@/entity/energy/EnergyNodeEntity';
import { EnergyApi } from '@/network/api/EnergyApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { filled } from '@/page_kit/form/collect';
import { fill } from '@/page_kit/form/fill';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import type { EnergyNodeArgs } from '@/router/EnergyRoute';
import type { Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { meterRows } from './meterRows';
import { systemRows } from './systemRows';

/** All that is known of a meter, a supply system or a unit of one, which "Edit" turns into a form; and the same form for a new one. */
export class EnergyNodeController extends FormController<EnergyNodeArgs> {
  /**
   * An empty id becomes null, so it also counts as a new node.
   */
  private readonly nodeId = this.getArgOrParams('nodeId') || null;
  private readonly supplyType = this.getArgOrParams('supplyType');
  private readonly isUnit = this.getArgOrParams('isUnit', flagOrFalse) ?? false;
  override readonly rights = new Rights(this, 'energyManage');
  /**
   * Reads nodeId and therefore has to stay below it: a stored node opens for reading, a new one
   * for input.
   */
  override readOnly = Boolean(this.nodeId);
  /**
   * Stays undefined until a stored node has been loaded, and is so again when a later loading
   * brings no node.
   */
  form?: Rows;

  get title() {
    const { addMonitorDevice, deviceDetail, editMac } = S.loaded;
    if (!this.nodeId) return addMonitorDevice;
    return this.readOnly ? deviceDetail : editMac;
  }

  override onInit() {
    if (this.nodeId) void this.reload();
    else this.form = this.rowsOf();
  }
  override async reload() {
    const node = await this.load(EnergyApi.getEnergyOrganization(this.nodeId));
    // The node is used twice: rowsOf needs it for values that are put together from several
    // fields, and fill then brings the stored values into the rows.
    this.form = node ? fill(this.rowsOf(node), node) : undefined;
    this.update();
    // Tells the caller whether a node came back.
    return node !== null;
  }
  private rowsOf(node?: EnergyNodeEntity): Rows {
    const { supplyType, isUnit } = this;
    return supplyType ? systemRows(this, supplyType, isUnit, node) : meterRows(this, node);
  }

  override get menu(): Action[] {
    const { edit, delete: remove, deleteMsg, delete_success } = S.loaded;
    // Edit and delete are offered only for a loaded node that is not being edited yet.
    if (!this.form || !this.readOnly) return [];
    return [
      { text: edit, icon: editIcon, right: 'edit', does: () => this.edit() },
      {
        text: remove,
        icon: deleteIcon,
        right: 'delete',
        question: deleteMsg,
        run: () => this.send(EnergyApi.deleteEnergyOrganization(this.nodeId)),
        done: delete_success,
        closes: true,
      },
    ];
  }
  private edit() {
    // The rows are kept and only the mode changes, so nothing is loaded again for editing.
    this.readOnly = false;
    this.update();
  }

  get actions(): Action[] {
    const { confirm, submit_success } = S.loaded;
    return this.readOnly ? [] : [{ text: confirm, run: () => this.save(), done: submit_success, closes: true }];
  }
  private save() {
    return this.submit((values) => {
      const form = filled(values, this.storedRecord);
      const { nodeId } = this;
      // The id makes the difference between changing a node and adding one.
      return this.send(nodeId ? EnergyApi.editEnergyOrganization(nodeId, form) : EnergyApi.insertEnergyOrganization(form));
    });
  }
}
