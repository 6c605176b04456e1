/*
 * Gives the words for why material was returned and what its inspection found, and the stamp for a
 * finding. Ids are places in the lists, as strings from '0', so reordering a list changes what
 * stored ids mean.
 */
import { S } from '@/resources/S';
import type { DvPrintType } from '@/ui_kit/DvPrintImage/DvPrintImage';

interface Word {
  id: string;
  name: string;
}
export const nameOf = (words: Word[], id: string | null) => words.find((word) => word.id === id)?.name ?? '';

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
/**
 * '1' and '2' have their own stamps; null, '0' and unknown ids all give 'qualified'.
 */
export const stampOf = (result: string | null) => stamps[result ?? ''] ?? 'qualified';
