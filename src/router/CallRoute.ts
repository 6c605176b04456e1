import { Navigator } from '@/core_kit/pages/Navigator';

export const goCall = () => Navigator.push('/Call');
export const goCallDetail = (callId: string | null) => Navigator.push('/CallDetail', { callId });

/** The machine that help is called to; null lets the user choose one. */
export interface AddCallArgs {
  id: string | null;
  name: string | null;
}
/** True when help was called. */
export const goAddCall = (args: AddCallArgs) => Navigator.push('/AddCall', args) as Promise<true | undefined>;
