/*
 * Translates the raw record of an auxiliary machine into what a card shows. lookOf picks picture,
 * figures, signals and icons by kind, and stateOf turns the state code into a text and a colour.
 * Both are plain functions of the record and the loaded language, so they can be called at every
 * drawing. The setBy of a figure links the display to the remote control: it is the key of the
 * command that AuxiliaryController sends for a new value.
 */
import chiller from 'assets/images/common/chiller.svg';
import dryer from 'assets/images/common/dryer.svg';
import heater from 'assets/images/common/mouldHeater.svg';
import noAlarm from 'assets/images/home/alarmOff.svg';
import alarm from 'assets/images/home/alarmOn.svg';
import noBypass from 'assets/images/home/bypassOff.svg';
import bypass from 'assets/images/home/bypassOn.svg';
import centralDryer from 'assets/images/home/centralDryer.svg';
import noCooling from 'assets/images/home/coolingOff.svg';
import cooling from 'assets/images/home/coolingOn.svg';
import noFan from 'assets/images/home/fanOff.svg';
import fan from 'assets/images/home/fanOn.svg';
import noHeat from 'assets/images/home/heaterOff.svg';
import heat from 'assets/images/home/heaterOn.svg';
import plates from 'assets/images/home/magneticPlates.svg';
import manipulator from 'assets/images/home/manipulator.svg';
import stands from 'assets/images/home/powerOff.svg';
import runs from 'assets/images/home/powerOn.svg';
import type { AuxiliaryEntity } from '@/entity/auxiliary/AuxiliaryEntity';
import type { RemoteCommand } from '@/network/api/AuxiliaryMacApi';
import { S } from '@/resources/S';

/**
 * The codes are strings and are compared strictly, so a number 4 would not match the heater. The
 * tabs, the commands and the looks all depend on these values.
 */
export const Kind = { heater: '4', chiller: '5', hopperDryer: '6', dryer: '7', plates: '8', manipulator: '9' } as const;

/**
 * One measured or set value. Without setBy the card offers no button to change it. A new setBy key
 * also needs a formatter in AuxiliaryController.set, which looks it up by that key.
 */
export interface Figure {
  name: string;
  value: string | null;
  unit?: string;
  /** The command that sets it. */
  setBy?: RemoteCommand['paramsKey'];
  /** It needs a line of its own. */
  isLong?: boolean;
}
/**
 * Signals and icons are optional because some kinds have none; whoever reads them has to allow for
 * undefined.
 */
interface Look {
  picture: string;
  figures: Figure[];
  signals?: [name: string, isOn: boolean][];
  /** The signals that matter most. */
  icons?: string[];
}

/** What shows of an auxiliary machine: each kind has figures and signals of its own. */
export function lookOf(one: AuxiliaryEntity): Look {
  const t = S.loaded;
  const unit = '°C';
  // The measured temperature has no setBy and can just be read; the set temperature below carries
  // 'SetTemp'. Kinds that share these two figures use the same objects within a call.
  const actual = { name: t.actual_temperature, value: one.actualTemperature, unit };
  const set: Figure = { name: t.set_temperature, value: one.settingTemperature, unit, setBy: 'SetTemp' };
  // State '2' alone counts as running. Idle, fault, offline and a missing state all give the same
  // picture.
  const power = one.state === '2' ? runs : stands;
  const warning = one.warning ? alarm : noAlarm;
  // These three turn a flag into the lit or unlit picture, so an icon and its signal can follow
  // the same field.
  const heats = (isOn: boolean) => (isOn ? heat : noHeat);
  const blows = (isOn: boolean) => (isOn ? fan : noFan);
  const cools = (isOn: boolean) => (isOn ? cooling : noCooling);
  switch (one.kind) {
    // The two electric heaters have an icon each, both drawn with the same pictures, so their
    // order in the list tells them apart. The cooling icon follows forceFreeze, not coolingValve.
    case Kind.heater:
      return {
        picture: heater,
        figures: [
          { name: t.outlet_temperature, value: one.coalDischargeTemperature, unit },
          { name: t.return_temperature, value: one.returnDischargeTemperature, unit },
          set,
        ],
        signals: [
          [t.forced_cooling, one.forceFreeze],
          [t.electric_heating_1, one.electricHeat1],
          [t.electric_heating_2, one.electricHeat2],
          [t.pump_forward_rotation, one.pump],
          [t.alarm, one.warning],
          [t.cooling_valve, one.coolingValve],
          [t.pressure_relief_valve, one.reliefValve],
          [t.pump_reversal, one.pumpReversal],
          [t.clear_mold_valve, one.moldCleaningValve],
        ],
        icons: [power, warning, heats(one.electricHeat1), heats(one.electricHeat2), cools(one.forceFreeze)],
      };
    // One fan icon stands for three speeds and is lit if at least one of them is on: with just
    // middleFan true the icon is lit, while the signal list shows high and low as off. The cooling
    // icon follows the freezing pump here.
    case Kind.chiller:
      return {
        picture: chiller,
        figures: [{ name: t.cold_water_temperature, value: one.codeWaterTemperature, unit }, set],
        signals: [
          [t.compressor_1, one.compressor1],
          [t.compressor_2, one.compressor2],
          [t.freezing_pump, one.freezePump],
          [t.alarm, one.warning],
          [t.air_blower_high, one.highFan],
          [t.air_blower_center, one.middleFan],
          [t.air_blower_low, one.fan],
          [t.bypass_valve, one.bypass],
        ],
        icons: [
          power,
          warning,
          one.bypass ? bypass : noBypass,
          cools(one.freezePump),
          blows(one.fan || one.middleFan || one.highFan),
        ],
      };
    // Heating and tripping appear in the signal list but have no icon.
    case Kind.hopperDryer:
      return {
        picture: dryer,
        figures: [actual, set],
        signals: [
          [t.heating, one.heat],
          [t.fan, one.fan],
          [t.tripping, one.trip],
          [t.alarm, one.warning],
        ],
        icons: [power, warning, blows(one.fan)],
      };
    // Three of the four figures can be set, each through its own command key. This kind shows no
    // power or alarm icon.
    case Kind.dryer:
      return {
        picture: centralDryer,
        figures: [
          actual,
          set,
          { name: t.dry_high_temperature_alarm_temperature, value: one.alarmTemp, unit, setBy: 'AlarmTemp' },
          { name: t.set_drying_time, value: one.settingTime, setBy: 'SetTime' },
        ],
        signals: [
          [t.fan, one.fan],
          [t.heating, one.heat],
        ],
        icons: [blows(one.fan), heats(one.heat)],
      };
    // Nothing here can be set, which agrees with the set action in AuxiliariesController leaving
    // this kind out.
    case Kind.plates:
      return {
        picture: plates,
        figures: [
          { name: t.set_template_temperature, value: one.fixedTemp, unit },
          { name: t.dynamic_template_temperature, value: one.movedTemp, unit },
          { name: t.fixed_template_magnetic_force, value: one.fixedForce, unit: 'KN' },
          { name: t.dynamic_template_magnetic_force, value: one.movedForce, unit: 'KN' },
        ],
      };
    // Programme name and quantity may be long and take a line each; the two times share the normal
    // layout.
    case Kind.manipulator:
      return {
        picture: manipulator,
        figures: [
          { name: t.program_name, value: one.programName, isLong: true },
          { name: t.production_qty_label, value: one.produceNumber, isLong: true },
          { name: t.runtime_cycle, value: one.runningCycle, unit: 's' },
          { name: t.removal_time, value: one.takeoutTime, unit: 's' },
        ],
      };
    // An unknown or missing kind still gets a card, with a picture and no figures, instead of
    // failing.
    default:
      return { picture: centralDryer, figures: [] };
  }
}

/** What the state of an auxiliary machine is called, and its colour. */
export function stateOf({ state }: AuxiliaryEntity): [text: string, color: string] {
  // The table is built on each call so that its texts come from the language loaded at that
  // moment.
  const { offline, idle_label, work_label, fault_label, off_mac } = S.loaded;
  const states: Record<string, [string, string]> = {
    '0': [offline, '#bfbfbf'],
    '1': [idle_label, '#faad14'],
    '2': [work_label, '#73d13d'],
    '3': [fault_label, '#ec403b'],
  };
  // A missing state counts as '0', offline. A code that is not in the table, such as '5', is shown
  // as switched off, in the same colour as idle.
  return states[state ?? '0'] ?? [off_mac, '#faad14'];
}
