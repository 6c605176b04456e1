/*
 * Builds the form rows for a supply system or one of its units. The rows shared by all types come
 * from `nodeRows`; the supply type then picks `water`, `air` or `material`, which adds how the
 * system is reached, its model and the name of its parent. `systemRows` joins both parts in one
 * object, whose key order is the order of the rows. For a new system the address and the name are
 * proposed; for an existing node the rows start from what it has stored.
 */
import { settings, type Settings } from '@/core_kit/settings';
import type { EnergyNodeEntity } from '@/entity/energy/EnergyNodeEntity';
import type { AskingPage } from '@/page_kit/Questions';
import { figured } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { type DataAddress, goMeterDataAddress, type SupplyType } from '@/router/EnergyRoute';
import {
  clear,
  detail,
  edit,
  type EditRow,
  gap,
  radio,
  type Rows,
  select,
  storedChoice,
  suggest,
} from '@/ui_kit/DvForm/DvFormEntity';
import { narrow } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { fixed, nodeRows } from './nodeRows';

/** How the data are read: from a box, or from a PLC. */
const Way = { box: '1', plc: '2' } as const;
/**
 * Only units with one of these values as `childAuxiliaryType` show the pressure rows.
 */
const chillers = ['CWM', 'IWM'];

interface System {
  page: AskingPage;
  /** What this type of systems is called. */
  name: string;
  isUnit: boolean;
  /** None for a new one. */
  node?: EnergyNodeEntity;
  box: EditRow;
  /** Asks for a name that fits this type. */
  proposeName: (type: string) => void;
}
/** In what the types differ. */
interface TypeRows {
  /**
   * Spread into the form as it stands, so its key order decides the order of these rows.
   */
  connection: Rows;
  model: EditRow;
  /** Follows the model. */
  number?: EditRow;
  parentName: string | null;
  /**
   * Asked again whenever the type is needed, because the user may change it. Without it the supply
   * type itself is used.
   */
  typeNow?: () => string;
}

/** It shows in the user's language. What the server has stored goes back as it was. */
const modelRow = (model: string | null, stored?: string | null) =>
  fixed(S.loaded.equipmentModel, model, { send: (energyType) => ({ energyType: stored || energyType }) });

/** Where a system is reached. A new one begins with an example. */
function addressRow({ page, node }: System, exampleOf: (all: Settings) => string, rest: Partial<EditRow> = {}) {
  // `rest` comes last, so a caller can override the key or the required flag.
  const row = edit(S.loaded.ip_address, { key: 'ipAddress', required: true, ...rest });
  const propose = (all: Settings) => {
    suggest(row, exampleOf(all));
    page.update();
  };
  // The settings arrive after the row has been built, so `propose` has to update the page to make
  // the example show.
  if (!node) settings().then(propose, () => {}); // without it, the user types more
  return row;
}
const withPort = ({ energyAddress, plcPort }: Settings) => `${energyAddress}:${plcPort}`;

function water(system: System): TypeRows {
  const { name, isUnit, node, box } = system;
  // A stored system without a translated type shows the name of its kind, while such a unit shows
  // nothing. In both cases `energyType` goes back unchanged if it is filled.
  const model = modelRow(node ? node.energyTypeByLanguage || (isUnit ? null : name) : name, node?.energyType);
  const parentName = node?.parentName || name;
  // Only a unit that already exists goes past this point. A new unit still gets a box and an
  // address of its own.
  if (!isUnit || !node) {
    return { connection: { box, address: addressRow(system, ({ energyAddress }) => energyAddress) }, model, parentName };
  }
  const sharedBox = fixed(box.title, null, { key: 'stationCode', missing: box.missing });
  const number = fixed(S.loaded.protocol_device_serial_number, null, { key: 'hydroCode' });
  return { connection: { box: sharedBox }, model, number, parentName };
}

function air(system: System): TypeRows {
  const { name, node, box, proposeName } = system;
  const { collect_way_label, separate_acquisition, dataAddress } = S.loaded;
  // The handler uses `typeNow`, `reports` and `model`, which are declared further down, so it must
  // not run before all of them exist.
  const way = radio(
    collect_way_label,
    [
      { id: Way.box, name: separate_acquisition },
      { id: Way.plc, name: 'PLC' },
    ],
    {
      key: 'collectWay',
      value: Way.box,
      required: true,
      readOnly: Boolean(node),
      onChange() {
        proposeName(typeNow());
        clear(reports); // the other type has addresses of its own
        model.value = name;
      },
    },
  );
  // Reads the radio at each call: '2' gives 'AC' and '1' gives 'ACM'. The proposed name, the list
  // of data addresses and the type that is sent all depend on it.
  const typeNow = () => (way.value === Way.plc ? 'AC' : 'ACM');
  const model = modelRow(node ? node.energyType : name);
  // The list is opened for the type that is set at that moment. Choosing an address also sets the
  // model, and a choice without an energy type empties it.
  const reports = select<DataAddress>(dataAddress, () => goMeterDataAddress({ isDataAddress: true, type: typeNow() }), {
    value: storedChoice(node?.typeName, node?.typeId),
    required: true,
    send: (choice) => ({ typeId: choice?.id, typeName: choice?.name }),
    onChange: (choice) => (model.value = choice?.energyType ?? null),
  });
  // Letters and blanks are dropped while typing, so '1.2:3 x' becomes '1.2:3'. The row is there
  // only for a new system that is read from a PLC.
  const address = addressRow(system, withPort, {
    formatter: (text) => narrow(text).replace(/[^\d.:]/g, ''),
    absent: () => Boolean(node) || way.value !== Way.plc,
  });
  return { connection: { way, address, box, reports }, model, parentName: node ? node.parentName : name, typeNow };
}

function material(system: System): TypeRows {
  const { name, node, box } = system;
  const address = addressRow(system, withPort);
  // A new system lists the box first, an existing one the address.
  return { connection: node ? { address, box } : { box, address }, model: modelRow(name, node?.energyType), parentName: name };
}

/** The form of a supply system, or of a unit of one. */
export function systemRows(page: AskingPage, supplyType: SupplyType, isUnit: boolean, node?: EnergyNodeEntity): Rows {
  const t = S.loaded;
  const { name, proposeName, isOnline, box, notes } = nodeRows(page, node);
  // This has to happen before the type's rows are built, since `water` copies `box.missing` into a
  // row of its own.
  if (node?.stationCode === '') box.missing = ''; // it never had one
  const [title, rowsOf] = {
    WEM: [t.waterElectricitySystem, water] as const,
    ACM: [t.airSupplySystem, air] as const,
    AM: [t.materialSupplySystem, material] as const,
  }[supplyType];
  const {
    connection,
    model,
    number,
    parentName,
    typeNow = () => supplyType,
  } = rowsOf({ page, name: title, isUnit, node, box, proposeName });
  // Comes after the rows are built, because `typeNow` may come from them. A new air system starts
  // with the box, so its first name is proposed for 'ACM'.
  if (!node) proposeName(typeNow());

  const pressures = `${figured(t.current_pressure, node?.currentPressure)}\n${figured(t.setting_pressure, node?.settingPressure)}`;
  const isChiller = isUnit && chillers.includes(node?.childAuxiliaryType ?? '');
  // Spreading `false` or `undefined` adds no keys, so the pressures and the number leave no empty
  // row behind.
  return {
    ...(isChiller && { pressures: detail(t.chiller_parameters, pressures), pressuresGap: gap() }),
    type: fixed(t.equipmentType, title, { send: () => ({ auxiliaryType: typeNow() }) }),
    name,
    isOnline: { ...isOnline, readOnly: true },
    ...connection,
    parent: select(t.parentDirectory, null, {
      value: { id: node ? node.parentId : '0', name: parentName },
      required: true,
      send: (parent) => ({ parentId: parent?.id }),
    }),
    model,
    ...(number && { number }),
    gap: gap(),
    ...notes,
  };
}
