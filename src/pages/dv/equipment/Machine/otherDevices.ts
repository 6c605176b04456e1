/*
 * Builds the archive forms of the devices beside the monitored machines and lines, with one kind
 * each for moulding, CNC and assembly plants. Each kind takes the common rows from archiveRows and
 * places its own between them. In the moulding and assembly forms the rows depend on each other:
 * onChange of one row resets others, while functions such as hidden, absent, readOnly and required
 * read the values the rows hold at that moment. Those row values are the only state the functions
 * share.
 */
import { DvToast } from '@/core_kit/DvToast';
import { choose, several, type Several } from '@/page_kit/form/choose';
import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';
import { clear, edit, gap, radio, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { archiveRows, chosen, reported, yesAndNo } from './archiveRows';
import { boxRows, cardRow } from './boxRows';
import { kindOf } from './MachineKind';

// What plants have beside their machines and lines.

const Device = { barrel: '0', other: '2', heater: '4', chiller: '5', dryer: '6' } as const;

/** The other devices of a moulding plant: some work beside a machine. */
export const mouldingDevice = kindOf({
  of: 'other',
  rows(page, machine) {
    const t = S.loaded;
    const { picture, name, no, group, whereabouts, purchase, inUse, note } = archiveRows(page, mouldingDevice, machine);
    const types = [
      { id: Device.barrel, name: t.barrel_label },
      { id: Device.heater, name: t.mold_temperature_machine },
      { id: Device.chiller, name: t.chiller },
      { id: Device.dryer, name: t.dryMachine },
      { id: Device.other, name: t.other_label },
    ];
    // A stored type that is in the list cannot be changed any more. A stored id outside the list
    // leaves this undefined: the row then starts from that bare id and stays open to choice.
    const known = types.find(({ id }) => id === machine?.otherEqType);
    // Reads the row declared below, so it may be called only once that row exists. With heater '4'
    // it is true, with barrel '0' false.
    const isAuxiliary = () => [Device.heater, Device.chiller, Device.dryer].some((id) => id === type.value?.id);
    // Not simply the opposite of isAuxiliary: while nothing is chosen, or the choice has no name,
    // both are false and the online question stays open to the user.
    const isAlone = () => Boolean(type.value?.name) && !isAuxiliary();
    const type = chosen(t.equipmentType, 'otherEqType', known ?? storedChoice(null, machine?.otherEqType), choose.entry(types), {
      required: true,
      missing: '',
      readOnly: Boolean(known), // it is what it is
      // A device that works alone cannot be online. Its radio becomes read-only, so a '1' chosen
      // earlier has to be taken back here; the user could not do it afterwards.
      onChange() {
        if (isAlone()) isOnline.value = '0';
      },
    });
    const isOnline = radio(t.ifConnected, yesAndNo(), {
      key: 'isOnline',
      value: '0',
      required: true,
      readOnly: isAlone,
    });
    // The card and the served machine are shown for auxiliary devices only, the latter just while
    // the form is being edited.
    return {
      picture,
      name,
      no,
      type,
      isOnline,
      card: cardRow(page, {
        key: 'pickCardId',
        hidden: () => !isAuxiliary(),
        absent: () => isOnline.value === '0',
      }),
      gap: gap(),
      servedMachine: chosen(
        t.associated_devices,
        'relateMachineId',
        storedChoice(machine?.relateMachineName, machine?.relateMachineId),
        choose.machine({ isOnlyChooseMonitor: true, isShowUnderRepair: false }),
        { hidden: () => !isAuxiliary() || page.readOnly },
      ),
      group,
      model: edit(t.mac_type_label, { key: 'deviceModel' }),
      ...whereabouts,
      inUse,
      ...purchase,
      note,
    };
  },
});

/** The other devices of a CNC plant. */
export const cncDevice = kindOf({
  of: 'other',
  // This kind has neither a type nor a connection, so its rows do not depend on each other.
  rows(page, machine) {
    const { picture, name, no, group, whereabouts, purchase, inUse, note } = archiveRows(page, cncDevice, machine);
    return {
      picture,
      name,
      no,
      gap: gap(),
      group,
      model: edit(S.loaded.mac_type_label, { key: 'deviceModel' }),
      ...whereabouts,
      inUse,
      ...purchase,
      note,
    };
  },
});

/**
 * These ids belong to assembly devices and differ from Way in connectionRows: '5' is a scanner
 * here, but OPC there.
 */
const Way = { serial: '1', io: '2', plc: '4', scanner: '5' } as const;

/** The other devices of an assembly plant: some collect data of its lines. */
export const assemblyDevice = kindOf({
  of: 'other',
  hidesDelete: true,
  rows(page, machine) {
    const t = S.loaded;
    const { picture, name, no, group, whereabouts, purchase, inUse, note } = archiveRows(page, assemblyDevice, machine);
    const ways = [
      { id: Way.io, name: 'I/O' },
      { id: Way.plc, name: 'PLC' },
      { id: Way.serial, name: t.com_label },
      { id: Way.scanner, name: t.scan_mac_label },
    ];
    // Stands for "no way" and is recognised by identity, not by its null id, so this one object
    // has to be used wherever the way is set to none.
    const noWay = { id: null, name: t.wu_label };
    const serial = ways.find(({ id }) => id === Way.serial)!;
    // A stored way that is not in the list is shown as serial: '0', for example, matches none of
    // '2', '4', '1' and '5'. No stored way at all gives null.
    const stored = machine?.connectWay ? (ways.find(({ id }) => id === machine.connectWay) ?? serial) : null;

    const collects = radio(t.data_collect_device_label, yesAndNo(), {
      key: 'online',
      value: machine?.online ?? null,
      required: true,
      // The rows way, box and model are declared further down, so this may run only after they
      // exist, as it does when a user changes the radio.
      onChange(value) {
        if (value === '1') {
          // Only the placeholder is removed, so that the user has to choose a real way; a way that
          // is already real is kept.
          if (way.value === noWay) way.value = null;
          return;
        }
        // A device that collects nothing has no way, no box and no model of a collector, so
        // whatever was entered for them is dropped together.
        way.value = noWay;
        box.remove();
        clear(model);
      },
    });
    // The ways are offered only after the first question has an answer. Until then a tap shows a
    // hint and returns undefined instead of a choice.
    const chooseWay = async () => {
      if (collects.value) return choose.entry(ways)();
      DvToast.showNormal(t.please_choose_data_collect_device_first_label);
      return undefined;
    };
    // A device stored with online '0' starts with the placeholder even if a connectWay is stored
    // too. The row is locked while the answer is '0', and required while it is '1' or still open.
    const way = chosen(t.collect_way_label, 'connectWay', machine?.online === '0' ? noWay : stored, chooseWay, {
      readOnly: () => collects.value === '0',
      required: () => collects.value !== '0',
      // A scanner works without a box, so box and model go. A change between the other ways, such
      // as '2' to '4', keeps them.
      onChange(now) {
        if (now?.id !== Way.scanner) return;
        box.remove();
        clear(model);
      },
    });
    // Collecting with way '2' shows the box rows; with way '5', with no way chosen or with the
    // answer '0' they are hidden. It reads collects and way, so it has to stand after both and
    // before boxRows, which receives it.
    const hidden = () => collects.value !== '1' || !way.value?.id || way.value.id === Way.scanner;
    const box = boxRows(page, machine, { key: 'pickCardId', hidden, needsStation: true });
    const model = edit(t.mac_type_label, { key: 'machineType' });
    const lines: Several<ChosenDevice> | null = machine?.pLineInfoVOS?.length ? several(machine.pLineInfoVOS) : null;
    // These codes start at '1', unlike those of a moulding machine, where '0' is the first.
    const states: Record<string, string> = { '1': t.not_set_label, '2': t.already_set_label, '3': t.not_need_set_label };
    const onlyShown = { hidden: () => !page.readOnly };
    return {
      picture,
      name,
      no,
      collects,
      way,
      ...(machine && { state: reported(t.params_setting_label, states[machine.paramsConfigStatus ?? ''], onlyShown) }),
      gap: gap(),
      card: box.card,
      boxType: Object.assign(box.type, { absent: hidden }),
      station: box.station,
      lines: chosen(t.applicable_production_line_label, 'pLineId', lines, choose.machines({ isShowUnderRepair: false }), {
        hidden,
      }),
      boxGap: { ...gap(), hidden },
      ...(machine && { parameters: box.parameters, parametersGap: { ...gap(), hidden } }),
      group,
      model,
      ...whereabouts,
      ...purchase,
      ...(machine && { addedOn: reported(t.add_date_label, machine.addDate, onlyShown) }),
      inUse,
      note,
    };
  },
});
