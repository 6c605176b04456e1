import { S } from '@/resources/S';
import type { DvPrintType } from '@/ui_kit/DvPrintImage/DvPrintImage';

/** What is known of these, with blanks between. */
export const said = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(' ');

interface Recycled {
  recycleStat: string | null;
  recycleNum: string | null;
}
/** How much of a quantity is recycled material, if any is. */
export const recycledPart = ({ recycleStat, recycleNum }: Recycled, unit: string | null) =>
  recycleStat === '1' ? `(${said(S.loaded.include_material_format_label.replace('%s', recycleNum ?? ''), unit)})` : '';

/** How many tasks an order is about. */
export const taskCount = (count: string | number | null) =>
  S.loaded.have_chosen_some_number_data.replace('%s', String(count || 0));

interface Word {
  id: string;
  name: string;
}
/** What is called so by its id. */
export const nameOf = (words: Word[], id: string | null) => words.find((word) => word.id === id)?.name ?? '';

/** What a requisition was made for, by its id. */
export function requisitionTypes() {
  const { plan_use_material_label, excess_use_material_label } = S.loaded;
  return [
    { id: '1', name: plan_use_material_label },
    { id: '2', name: excess_use_material_label },
  ];
}

/** Why material comes back. */
export function returnReasons(): Word[] {
  const { material_rt_reason_plan_text, material_rt_reason_left_text, material_rt_reason_quality_text } = S.loaded;
  return [material_rt_reason_plan_text, material_rt_reason_left_text, material_rt_reason_quality_text].map((name, place) => ({
    id: String(place),
    name,
  }));
}

/** What its inspection has found. */
export function returnResults(): Word[] {
  const { qualified, no_qualified, compromise_label } = S.loaded;
  return [qualified, no_qualified, compromise_label].map((name, place) => ({ id: String(place), name }));
}
const stamps: Record<string, DvPrintType> = { '1': 'unqualified', '2': 'giveStep' };
export const stampOf = (result: string | null) => stamps[result ?? ''] ?? 'qualified';
