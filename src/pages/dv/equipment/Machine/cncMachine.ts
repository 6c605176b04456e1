/*
 * Describes the form of a monitored CNC machine. It takes the common rows, the monitored ones and
 * those of the connection, adds the workbenches and the counting address, and returns all of them
 * in the order of the form. Some rows appear only with an existing record.
 */
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { choose } from '@/page_kit/form/choose';
import { S } from '@/resources/S';
import { gap, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { archiveRows, chosen, monitoredRows, reported } from './archiveRows';
import { connectionRows, Way } from './connectionRows';
import { kindOf } from './MachineKind';

/** The CNC machines of the archive. */
export const cncMachine = kindOf({
  of: 'monitored',
  hidesDelete: true,
  // `cncMachine` can be named inside its own definition because this runs only after the constant
  // has been set.
  rows(page, machine) {
    const t = S.loaded;
    const { picture, name, no, group, whereabouts, purchase, inUse, note } = archiveRows(page, cncMachine, machine);
    const { serial, version, cutsOrders, excess, sequence } = monitoredRows(machine);
    const { is, way, box, model, maker, controller } = connectionRows(page, machine, {
      isCnc: true,
      // A function, since both rows are declared further down and do not exist yet at this point.
      follows: () => [workbenches, countingAddress],
    });
    const hidden = () => is(Way.none);

    const one = { id: '1', name: t.one_staging_label };
    const two = { id: '2', name: t.two_staging_label };
    // A `staging` of '2' without a name becomes the entry for two workbenches. If a name is
    // stored, that name is shown.
    const stored = [one, two].find(({ id }) => id === machine?.staging && !machine.stagingName);
    const workbenches = chosen(
      t.staging_type_label,
      'staging',
      stored ?? storedChoice(machine?.stagingName, machine?.staging),
      choose.entry([one, two]),
      { hidden },
    );
    const countingAddress = chosen(
      t.count_program_address_label,
      'processRecordType',
      storedChoice(machine?.processRecordValue, machine?.processRecordType),
      choose.entry(async () => {
        // Only the data are reshaped into choices. The rest of the answer is passed on, and
        // missing data stay missing.
        const { data, ...answer } = await page.send(DropDownApi.getNumberedOptions(DropType.countingAddresses));
        return { ...answer, data: data && data.map(({ titleId, title }) => ({ id: titleId, name: title })) };
      }),
      { hidden: () => hidden() || workbenches.value?.id !== two.id },
    );
    return {
      picture,
      name,
      card: box.card,
      way,
      maker,
      controller,
      gap: gap(),
      group,
      boxType: box.type,
      station: box.station,
      boxGap: { ...gap(), hidden },
      ...(machine && { parameters: box.parameters, parametersGap: { ...gap(), hidden } }),
      no,
      serial,
      ...(machine && { version }),
      model,
      ...whereabouts,
      ...purchase,
      ...(machine && { installedOn: reported(t.box_install_date_label, machine.insertTime) }),
      workbenches,
      countingAddress,
      cutsOrders,
      excess,
      sequence,
      inUse,
      note,
    };
  },
});
