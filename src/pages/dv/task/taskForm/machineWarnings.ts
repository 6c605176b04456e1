import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';

/** What speaks against a machine now: a line each, in one text. */
export function machineWarnings(machine: ChosenDevice | null) {
  const { device_is_fix_ing_hint, device_is_undergoing_maintenance_hint } = S.loaded;
  const name = machine?.name ?? '';
  const repair = machine?.underRepair ? device_is_fix_ing_hint(name) : '';
  return repair + (machine?.underMaintain ? device_is_undergoing_maintenance_hint(name) : '');
}
