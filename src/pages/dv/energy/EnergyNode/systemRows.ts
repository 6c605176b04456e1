import { settings, type Settings } from '@/core_kit/settings';
import type { EnergyNodeEntity } from '@/entity/energy/EnergyNodeEntity';
import type { AskingPage } from '@/page_kit/LookUps';
import { S } from '@/resources/S';
import { type DataAddress, goMeterDataAddress, type SystemType } from '@/router/EnergyManageRoute';
import { choiceOf, detail, edit, gap, radio, type Rows, select, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { fixed, nodeRows } from './nodeRows';

/** How the data are read: from a box, or from a PLC. */
const Way = { box: '1', plc: '2' } as const;
const chillers = ['CWM', 'IWM'];

/** A supply system, or a unit of one. */
export interface SystemPlace {
  systemType: SystemType;
  isUnit: boolean;
}

/** The form of a supply system, or of a unit of one. */
export function systemRows(page: AskingPage, { systemType, isUnit }: SystemPlace, node?: EnergyNodeEntity) {
  const t = S.loaded;
  const { name, proposeName, isOnline, box, notes } = nodeRows(page, node);
  const systems: Record<SystemType, string> = {
    WEM: t.waterElectricitySystem,
    ACM: t.airSupplySystem,
    AM: t.materialSupplySystem,
  };
  const system = systems[systemType];
  const [isWater, isAir, isMaterial] = (['WEM', 'ACM', 'AM'] as const).map((type) => type === systemType);
  const isWaterUnit = isWater && isUnit && node;
  const isChiller = isUnit && chillers.includes(node?.childAuxiliaryType ?? '');
  if (node?.stationCode === '') box.missing = ''; // it never had one

  const way = radio(
    t.collect_way_label,
    [
      { id: Way.box, name: t.separate_acquisition },
      { id: Way.plc, name: 'PLC' },
    ],
    { key: 'collectWay', value: Way.box, required: true, readOnly: Boolean(node), onChange: () => proposeName(typeNow()) },
  );
  const typeNow = () => (isAir && way.value === Way.plc ? 'AC' : systemType);
  if (!node) proposeName(typeNow());

  const address = edit(t.ip_address, {
    key: 'ipAddress',
    required: true,
    formatter: isAir ? (text) => text.replace(/[^\d.:]/g, '') : undefined,
    absent: () => Boolean(isAir && (node || way.value === Way.box)),
  });
  const proposeAddress = ({ energyAddress, plcPort }: Settings) => {
    suggest(address, isWater ? energyAddress : `${energyAddress}:${plcPort}`);
    page.update();
  };
  if (!node) settings().then(proposeAddress, () => {}); // without it, the user types more
  const reports = select<DataAddress>(t.dataAddress, () => goMeterDataAddress({ isDataAddress: true, type: typeNow() }), {
    value: choiceOf(node?.typeName, node?.typeId),
    required: true,
    send: (choice) => ({ typeId: choice?.id, typeName: choice?.name }),
    onChange: (choice) => (model.value = choice?.energyType ?? null),
  });
  const modelOf = ({ energyType, energyTypeByLanguage }: EnergyNodeEntity) => {
    if (isAir) return energyType;
    return isMaterial ? system : energyTypeByLanguage || (isUnit ? null : system);
  };
  const model = fixed(t.equipmentModel, node ? modelOf(node) : system, { send: (energyType) => ({ energyType }) });

  const connection = (): Rows => {
    if (isAir) return { way, address, box, reports };
    if (isWaterUnit) return { box: fixed(box.title, null, { key: box.key, missing: box.missing }) };
    return isMaterial && node ? { address, box } : { box, address };
  };
  const parentName = (isMaterial ? null : node?.parentName) || (isAir && node ? null : system);
  const pressures = `${t.current_pressure}:${node?.currentPressure ?? ''}\n${t.setting_pressure}:${node?.settingPressure ?? ''}`;
  return {
    ...(isChiller && { pressures: detail(t.chiller_parameters, pressures), pressuresGap: gap() }),
    type: fixed(t.equipmentType, system, { send: () => ({ auxiliaryType: typeNow() }) }),
    name,
    isOnline: { ...isOnline, readOnly: true },
    ...connection(),
    parent: select(t.parentDirectory, null, {
      value: { id: node ? node.parentId : '0', name: parentName },
      required: true,
      send: (parent) => ({ parentId: parent?.id }),
    }),
    model,
    ...(isWaterUnit && { number: fixed(t.protocol_device_serial_number, null, { key: 'hydroCode' }) }),
    gap: gap(),
    ...notes,
  };
}
