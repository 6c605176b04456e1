import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';

const texts = {
  machine: ['device_is_fix_ing_hint', 'device_is_undergoing_maintenance_hint'],
  line: ['production_line_is_fix_ing_hint', 'production_line_is_undergoing_maintenance_hint'],
} as const;

/** What speaks against a machine or a production line now: a line each, in one text. */
export function machineWarnings(machine: ChosenDevice | null, kind: keyof typeof texts = 'machine') {
  const [repair, maintenance] = texts[kind];
  const name = machine?.name ?? '';
  return (machine?.underRepair ? S.loaded[repair](name) : '') + (machine?.underMaintain ? S.loaded[maintenance](name) : '');
}
