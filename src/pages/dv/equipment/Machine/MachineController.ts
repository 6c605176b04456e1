/*
 * Runs the page of one machine, line or other device, from reading its record to saving or
 * deleting it. The route picks a `MachineKind`, which supplies the rows, the archive to talk to
 * and any question before saving. An existing record is loaded and shown read-only until `edit`
 * unlocks it; a new one starts as an open, empty form. `readOnly` therefore decides which commands
 * there are: the menu while reading, the submit button while editing.
 */
import deleteIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import historyIcon from 'assets/images/common/resume.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { flagOrFalse } from '@/core_kit/json/entity';
import type { MachineRecordEntity } from '@/entity/equipment/MachineArchiveEntities';
import { EquipmentApi } from '@/network/api/EquipmentApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { byRoute } from '@/page_kit/byRoute';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { fill } from '@/page_kit/form/fill';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { type DeviceDetailArgs, goEquipmentResumePage } from '@/router/EquipmentRoute';
import type { Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { MonitoredRights } from '../MonitoredRights';
import { cncMachine } from './cncMachine';
import type { MachineForm, MachineKind } from './MachineKind';
import { mouldingMachine } from './mouldingMachine';
import { assemblyDevice, cncDevice, mouldingDevice } from './otherDevices';
import { productionLine } from './productionLine';

const kinds: Record<string, MachineKind> = {
  '/ImmMonitorDeviceAddAndDetailPage': mouldingMachine,
  '/CncMonitorDeviceAddAndDetailPage': cncMachine,
  '/AssyProductionLineAddAndDetailPage': productionLine,
  '/ImmOtherDeviceAddAndDetailPage': mouldingDevice,
  '/CncOtherDeviceAddAndDetailPage': cncDevice,
  '/AssyOtherDeviceAddAndDetailPage': assemblyDevice,
};

/** All that the archive knows of a machine, a line or another device, which "Edit" turns into a form; and the same form for a new one. */
export class MachineController extends FormController<DeviceDetailArgs> implements MachineForm {
  /**
   * Must stay the first field: the title, the rights and the custom fields below are set up from
   * it, and fields are initialised in the order they are written.
   */
  private readonly kind = byRoute(this.route, kinds);
  private readonly machineId = this.getArgOrParams('machineId') ?? null;
  private readonly isNew = this.getArgOrParams('isAdd', flagOrFalse) ?? false;
  private readonly onlyRead = this.getArgOrParams('onlyRead', flagOrFalse) ?? false;
  /**
   * `nameOf` runs during construction, so it may only use fields that stand above this one.
   */
  readonly title = this.nameOf();
  override readonly rights = this.kind.of === 'monitored' ? new MonitoredRights(this) : new Rights(this, 'deviceManageOther');
  override readOnly = !this.isNew;
  private readonly customs = new CustomFields(
    this,
    this.kind.of === 'monitored' ? 'machineInfoCustomColumn' : 'equipmentInfoCustomColumn',
  );
  private machine?: MachineRecordEntity;
  form?: Rows;

  private nameOf() {
    const { addMonitorDevice, addProductionLine, deviceDetail, productionLineDetail } = S.loaded;
    if (this.kind.isLine) return this.isNew ? addProductionLine : productionLineDetail;
    return this.isNew ? addMonitorDevice : deviceDetail;
  }

  /**
   * A new machine has no record to wait for, so its form is there at once and the custom fields
   * are loaded afterwards.
   */
  override onInit() {
    if (!this.isNew) {
      void this.reload();
      return;
    }
    this.form = { ...this.kind.rows(this), customs: this.customs };
    void this.customs.load();
  }

  /**
   * Replaces both the record and the form, so that they always belong together. Without a record
   * both are emptied and the answer is false.
   */
  override async reload() {
    const machine = await this.load(EquipmentApi.getDetail(this.kind.of, this.machineId));
    this.machine = machine ?? undefined;
    this.form = machine ? this.rowsOf(machine) : undefined;
    this.update();
    return machine !== null;
  }
  /**
   * The three names at the end override those of the record. With an `autoSerialNumber` of 'A1'
   * and a `serialNumber` of 'B2' the form shows 'A1'; with an empty `version` it shows
   * `handVersion`.
   */
  private rowsOf(machine: MachineRecordEntity): Rows {
    this.customs.show(machine.customVo, false);
    const { picUrl, autoSerialNumber, serialNumber, version, handVersion } = machine;
    // Some are read under other names than they are sent.
    return fill({ ...this.kind.rows(this, machine), customs: this.customs } as Rows, {
      ...machine,
      images: picUrl,
      serialNumber: autoSerialNumber || serialNumber,
      version: version || handVersion,
    });
  }

  override get menu(): Action[] {
    const { public_record, edit, delete: remove, confirm_to_delete_current_device } = S.loaded;
    const { machineId } = this;
    const { of, hidesDelete } = this.kind;
    // Deleting a monitored machine depends on the right to add one, while other devices have a
    // right of their own for it.
    const mayDelete = of === 'monitored' ? 'add' : 'delete';
    // Nothing is offered before the record is there, while it is being edited, or if the page was
    // opened only for reading.
    if (!this.form || !this.readOnly || this.onlyRead) return [];
    return [
      { text: public_record, icon: historyIcon, right: 'resume', open: () => goEquipmentResumePage(of === 'other', machineId) },
      { text: edit, icon: editIcon, right: 'edit', does: () => this.edit() },
      {
        text: remove,
        icon: deleteIcon,
        right: mayDelete,
        // Kinds with `hidesDelete` drop the entry for users without the right; for the others this
        // check lets it through.
        fits: () => !hidesDelete || this.rights.granted.has(mayDelete),
        question: confirm_to_delete_current_device,
        closes: true,
        run: () => this.send(EquipmentApi.delete(of, machineId)),
      },
    ];
  }
  /**
   * Reached only from the menu, which needs a form that is read-only. Such a form exists only with
   * a loaded record, so `machine` is set here.
   */
  private edit() {
    this.readOnly = false;
    // Moulding plants may have more fields by now than the record.
    if (AccountUtils.isImmMode()) void this.customs.load(this.machine!.customVo);
    this.update();
  }

  get actions(): Action[] {
    return this.readOnly ? [] : [{ text: S.loaded.renovate_submit, closes: true, run: () => this.save() }];
  }
  /**
   * Checks that the form is complete, then asks the kind's own question, then collects the values.
   * Each step can stop the saving by returning undefined, and nothing has been sent by then. The
   * question is put only for an existing machine, and an answer of undefined counts as no.
   */
  private async save() {
    const { kind, form, machine, machineId } = this;
    if (!(await this.isComplete())) return undefined;
    if (machine && kind.agrees && !(await kind.agrees(form!, machine))) return undefined;
    const values = await this.collect();
    if (!values) return undefined;
    return this.send(machine ? EquipmentApi.update(kind.of, machineId, values) : EquipmentApi.add(kind.of, values));
  }
}
