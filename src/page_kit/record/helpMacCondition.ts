import { S } from '@/resources/S';

/** What the state of an auxiliary machine is called, and its colour. */
export function helpMacCondition(code: string | null | undefined) {
  const { connect_label, fault_label, disconnect_label } = S.loaded;
  if (code === '1') return { text: connect_label, color: '#73d13d' };
  if (code === '2') return { text: fault_label, color: '#ec403b' };
  return { text: disconnect_label, color: '#bfbfbf' };
}
