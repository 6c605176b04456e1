/*
 * Describes the form of a monitored machine in a moulding plant. The rows come from shared
 * helpers: archiveRows for the general data, connectionRows for the connection with its box,
 * controller and model, and monitoredRows for the rest; the code here sets their order and adds
 * the few rows that only this kind has. What the user picks in the way row steers which of the
 * other rows are hidden. Later agrees compares way and model with the stored machine and asks the
 * user to confirm if the parameters would be lost.
 */
import { codeRow } from '@/page_kit/form/codeRow';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { edit, gap } from '@/ui_kit/DvForm/DvFormEntity';
import { archiveRows, monitoredRows, reported } from './archiveRows';
import { connectionRows, Way } from './connectionRows';
import { kindOf } from './MachineKind';

const isConfigured = '1';

/** The moulding machines of the archive. */
export const mouldingMachine = kindOf({
  of: 'monitored',
  hidesDelete: true,
  rows(page, machine) {
    const t = S.loaded;
    const { picture, name, no, group, whereabouts, purchase, inUse, note } = archiveRows(page, mouldingMachine, machine);
    const { is, way, box, model, maker, controller } = connectionRows(page, machine, { isCnc: false });
    const { serial, version, cutsOrders, excess, sequence } = monitoredRows(machine);
    const states: Record<string, string> = { '0': t.not_set_label, '1': t.already_set_label, '2': t.not_need_set_label };
    // Hidden is a function, so the gap follows the way that is chosen at the moment, not the
    // stored one. It is called once for each gap, which gives each row an object of its own.
    const gapIfConnected = () => ({ ...gap(), hidden: () => is(Way.none) });
    // Rows under "machine &&" exist only for a stored machine: for a new one undefined is spread,
    // which adds no key.
    return {
      picture,
      name,
      card: box.card,
      way,
      model,
      address: edit(t.ip_address, { key: 'ip', required: true, hidden: () => !is(Way.opc) }),
      maker,
      controller,
      gap: gap(),
      group,
      boxType: box.type,
      station: box.station,
      ...(machine && {
        state: reported(t.params_setting_label, states[machine.hasSetParam ?? '']),
        boxGap: gapIfConnected(),
        parameters: box.parameters,
      }),
      parametersGap: gapIfConnected(),
      no,
      serial: serial.readOnly ? serial : codeRow(page, serial.title, { key: 'serialNumber' }),
      ...(machine && { version }),
      ...whereabouts,
      ...purchase,
      ...(machine && { installedOn: reported(t.box_install_date_label, machine.insertTime) }),
      cutsOrders,
      excess,
      sequence,
      inUse,
      note,
    };
  },

  /** A machine that is connected in another way forgets its parameters. */
  async agrees({ way, model }, { hasSetParam, connectWay, machineType, typeId }) {
    // Only machines stored as OPC or I/O can be "other". A machine stored as '5' with typeId 'a'
    // is other once the way is '0', or once the model has typeId 'b'. I/O models carry no typeId
    // from the selection page, so there the names are compared. A machine stored as '0' is not
    // other, whatever is chosen now.
    const isOther =
      (connectWay === Way.opc && (way.value?.id !== Way.opc || model.value?.typeId !== typeId)) ||
      (connectWay === Way.io && (way.value?.id !== Way.io || model.value?.name !== machineType));
    // Without configured parameters there is nothing to lose, so the user is not asked.
    if (hasSetParam !== isConfigured || !isOther) return true;
    const { device_modify_them, modification_device_parameters, reset_all } = S.loaded;
    const warning = [modification_device_parameters, <b key="reset">{reset_all}</b>];
    return DvDialog.showConfirmDialog(warning, { title: device_modify_them });
  },
});
