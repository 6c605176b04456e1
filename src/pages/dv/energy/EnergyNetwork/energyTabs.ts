/*
 * Turns the network that the server sends into lines which can all be drawn the same way, whatever
 * they stand for. There is one tab for each kind of equipment, and it knows how to find its part
 * of the network, how to word the figures and which page a line opens. Each linesOf works only on
 * the network it is given and keeps nothing, so it can run at every drawing. The tabs are built by
 * a call and not at import, so their texts are those loaded at that time.
 */
import type { AirUnitEntity, EnergyNetworkEntity, MeterEntity, UnitEntity } from '@/entity/energy/EnergyNetworkEntity';
import { figured } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { goGasEditManage, goRegion, goSmartMeter, type SupplyType } from '@/router/EnergyRoute';

/** A node of the network, or a head over some. */
export interface EnergyLine {
  /** Tells it from its neighbours. */
  id: string | null;
  name: string;
  figures?: string;
  /**
   * With '1' the line gets a green dot, with any other text a grey one, and with null or undefined
   * none.
   */
  linked?: string | null;
  /** Opens its page. */
  open?: () => unknown;
  /**
   * Any list, even an empty one, gives the line an arrow; undefined gives none.
   */
  below?: EnergyLine[];
}
interface EnergyTab {
  id: string;
  title: string;
  /**
   * Gives undefined when the network has no part of this kind.
   */
  linesOf: (network: EnergyNetworkEntity) => EnergyLine[] | undefined;
  /** Opens the form of a new one. */
  add: () => Promise<unknown>;
}

/**
 * Without a nodeId there is no page to open. A tap on such a line then folds or unfolds what is
 * below it, and the line is disabled if nothing is.
 */
const systemPage = (supplyType: SupplyType, { nodeId }: { nodeId: string | null }, isUnit = false) =>
  nodeId ? () => goGasEditManage({ supplyType, nodeId, isUnit }) : undefined;

/** Units of one kind below a head that counts them, if there are any. */
const counted = (title: string, units: UnitEntity[] | null, lineOf: (unit: UnitEntity) => EnergyLine): EnergyLine[] =>
  units?.length ? [{ id: title, name: `${title}(${units.length})`, below: units.map(lineOf) }] : [];

function meters(): EnergyTab {
  const t = S.loaded;
  // Passing undefined as the name is the same as leaving it out: the meter's own name is used.
  const lineOf = (meter: MeterEntity, name = meter.name ?? ''): EnergyLine => {
    const { nodeId, nodeType, quantity, linked } = meter;
    // Used for everything but a region, which opens its own page and hands over the whole meter
    // instead of the id.
    const openMeter = nodeId ? () => goSmartMeter(nodeId) : undefined;
    return {
      id: nodeId,
      name,
      figures: figured(t.newBattery, quantity, 'kW·h'),
      linked,
      open: nodeType === 'region' ? () => goRegion(meter) : openMeter,
    };
  };
  return {
    id: '0',
    title: t.smartElectMeter,
    add: () => goSmartMeter(),
    linesOf: ({ smartElectMeter }) =>
      smartElectMeter?.child?.map((meter) => {
        const { name, nodeType, relativeEquipmentName: equipment, child } = meter;
        // A node Hall with the equipment Main becomes "Hall(Main)".
        const full = `${name ?? ''}(${equipment ?? ''})`;
        // Only one level of children is drawn, each under its plain name. The inner arrow function
        // matters: given directly to map, lineOf would take the index as the name.
        if (child?.length) return { ...lineOf(meter, full), below: child.map((one) => lineOf(one)) };
        // Without children, only a region that has equipment shows it in brackets.
        return lineOf(meter, nodeType === 'region' && equipment ? full : undefined);
      }),
  };
}

function waterSystems(): EnergyTab {
  const t = S.loaded;
  const lineOf = (unit: UnitEntity, figures: string) => ({
    id: unit.nodeId,
    name: unit.name ?? '',
    figures,
    open: systemPage('WEM', unit, true),
  });
  // These units show temperature and pressure, where the other units of a water system show a
  // single quantity.
  const chiller = (unit: UnitEntity) =>
    lineOf(unit, `${figured(t.waterTemp, unit.currentTemperature, '℃')} ${figured(t.waterGage, unit.currentPressure, 'MPa')}`);
  // Takes the measure first and gives back a function of the unit, which is the form that counted
  // needs for its lines.
  const reading = (measure: string) => (unit: UnitEntity) => lineOf(unit, figured(t.newBattery, unit.quantity, measure));
  return {
    id: '1',
    title: t.waterElectricitySystem,
    add: () => goGasEditManage({ supplyType: 'WEM' }),
    // Cold water and ice water stand directly below the system, ahead of the counted groups. A
    // unit that is missing or has no name yields an empty list, which flatMap drops without a gap.
    linesOf: ({ waterElectricitySystem }) =>
      waterElectricitySystem?.systemList?.map((system) => ({
        id: system.nodeId,
        name: system.name ?? '',
        linked: system.linked,
        open: systemPage('WEM', system),
        below: [
          ...[system.coldWater, system.iceWater].flatMap((unit) => (unit?.name ? chiller(unit) : [])),
          ...counted(t.electMeter, system.electMeter, reading('kW·h')),
          ...counted(t.waterMeter, system.waterMeter, reading('m³/h')),
          ...counted(t.backwaterTempMeter, system.backwaterTempMeter, reading('℃')),
        ],
      })),
  };
}

function airSystems(): EnergyTab {
  const t = S.loaded;
  // Serves a system and its units alike; isUnit only changes how the page is opened.
  const lineOf = (air: AirUnitEntity, isUnit = false) => ({
    id: air.nodeId,
    name: air.name ?? '',
    figures: `${figured(t.pressure_label, air.supplyPressure, 'MPa')} ${figured(t.temperature, air.ventTemperature, '℃')}`,
    linked: air.linked,
    open: systemPage('ACM', air, isUnit),
  });
  return {
    id: '2',
    title: t.airSupplySystem,
    add: () => goGasEditManage({ supplyType: 'ACM' }),
    linesOf: ({ airSupplySystem }) =>
      airSupplySystem?.systemList?.map((system) => {
        // A missing list counts as empty, so the system is drawn as a single line with its own
        // figures.
        const units = system.gasSystemList ?? [];
        if (!units.length) return lineOf(system);
        // With units below, the figures are shown on these and not on the system. The undefined
        // has to come after the spread, or the system's figures would stay.
        return { ...lineOf(system), figures: undefined, below: units.map((unit) => lineOf(unit, true)) };
      }),
  };
}

function materialSystems(): EnergyTab {
  const t = S.loaded;
  const lineOf = (unit: UnitEntity, figures: string | null) => ({
    id: unit.nodeId,
    name: unit.name ?? '',
    figures: figures ?? '',
    open: systemPage('AM', unit, true),
  });
  // Puts the present temperature beside the one that is set.
  const dryer = (unit: UnitEntity) =>
    lineOf(unit, `${figured(t.current, unit.currentTemperature, '℃')} ${figured(t.energySet, unit.settingTemperature, '℃')}`);
  const withStatus = (unit: UnitEntity) => lineOf(unit, unit.status);
  return {
    id: '3',
    title: t.materialSupplySystem,
    add: () => goGasEditManage({ supplyType: 'AM' }),
    linesOf: ({ materialSupplySystem }) =>
      materialSupplySystem?.systemList?.map((system) => {
        // Empty groups leave no trace: with 2 dryers and nothing else, this holds one head whose
        // name ends in "(2)".
        const below = [
          ...counted(t.dryMachine, system.dryMachine, dryer),
          ...counted(t.feedBin, system.feedBin, withStatus),
          ...counted(t.pumpUnit, system.pumpUnit, withStatus),
        ];
        const { nodeId, name, linked } = system;
        // An empty list is turned into undefined, so that a system with nothing below gets no
        // arrow.
        return { id: nodeId, name: name ?? '', linked, open: systemPage('AM', system), below: below.length ? below : undefined };
      }),
  };
}

/** What measures or supplies energy, by kind. */
export const energyTabs = () => [meters(), waterSystems(), airSystems(), materialSystems()];
