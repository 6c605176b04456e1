/*
 * Describes the form of a production line in the archive. To the common rows it adds the work
 * centre and the source from which the server tells whether the line works. That source decides
 * what else is asked: an interval in minutes when it is the stations, or a device when it is a
 * status device. Its onChange keeps the two dependent rows in step, and their absent functions
 * read the source anew.
 */
import { EquipmentApi } from '@/network/api/EquipmentApi';
import { choose } from '@/page_kit/form/choose';
import { S } from '@/resources/S';
import { clear, edit, gap, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { archiveRows, chosen, monitoredRows, reported } from './archiveRows';
import { kindOf } from './MachineKind';

/** From what the server sees whether a line works: products that pass its stations, its tasks, or a device beside it. */
const Source = { stations: '1', tasks: '2', device: '3' } as const;
/**
 * A text, as the edit row holds one. It serves both as the first value of the interval row and as
 * the value to return to when the source is no longer the stations.
 */
const usualInterval = '5';

/** The production lines of the archive. */
export const productionLine = kindOf({
  of: 'monitored',
  isLine: true,
  hidesDelete: true,
  rows(page, machine) {
    const t = S.loaded;
    const { picture, name, no, group, whereabouts, purchase, inUse, note } = archiveRows(page, productionLine, machine);
    const { serial, sequence } = monitoredRows(machine);
    // The work centres are not a fixed list: they are fetched through the page by the function
    // given here.
    const workCentre = chosen(
      t.work_center_label,
      'workCenterId',
      storedChoice(machine?.workCenterName, machine?.workCenterId),
      choose.entry(() => page.send(EquipmentApi.getWorkCenterList())),
    );

    const sources = [
      { id: Source.stations, name: t.data_collect_device_label, note: t.data_collection_mac_note_label },
      { id: Source.tasks, name: t.not_data_collect_device_label, note: t.not_data_collection_mac_note_label },
      { id: Source.device, name: t.status_device_label, note: t.state_hardware_note_label },
    ];
    // An id that is not in the list is not lost: the row then starts from the stored id without a
    // name.
    const known = sources.find(({ id }) => id === machine?.stateFountain);
    const source = chosen(
      t.production_line_status_origin_label,
      'stateFountain',
      known ?? storedChoice(null, machine?.stateFountain),
      choose.entry(sources),
      {
        tip: sources.flatMap((one, n) => [n > 0 && '\n\n', <b key={n}>{one.name}</b>, `\n${one.note}`]),
        // Stations need no device, so it is cleared. Any other source puts the interval back to
        // '5': if the user typed '12' and then chose tasks, a later return to stations starts from
        // '5' again.
        onChange(now) {
          if (now?.id === Source.stations) clear(device);
          else interval.value = usualInterval;
        },
      },
    );
    const interval = edit(t.work_status_judge_time_label, {
      key: 'workJudgeInterval',
      value: usualInterval,
      unit: t.minute_text,
      required: true,
      // Present only for source '1'. With '2' both this row and the device are absent.
      absent: () => source.value?.id !== Source.stations,
      tip: t.work_status_judge_time_note_label,
    });
    const device = chosen(
      t.status_relate_device_label,
      'statusMachineId',
      storedChoice(machine?.statusMachineName, machine?.statusMachineId),
      choose.machine({ isOnlyChooseOther: true }),
      {
        required: true,
        missing: t.public_input_hint(t.status_relate_device_label),
        // Present only for source '3', and then required.
        absent: () => source.value?.id !== Source.device,
      },
    );
    // The object gives the rows their names and their order. The adding date is the first ten
    // characters of insertTime; it belongs to stored lines alone and is hidden while the form can
    // be edited.
    return {
      picture,
      name,
      workCentre,
      no,
      source,
      interval,
      device,
      gap: gap(),
      group,
      serial,
      model: edit(t.mac_type_label, { key: 'machineType' }),
      ...whereabouts,
      ...purchase,
      ...(machine && { addedOn: reported(t.add_date_label, machine.insertTime?.slice(0, 10), { hidden: () => !page.readOnly }) }),
      sequence,
      inUse,
      note,
    };
  },
});
