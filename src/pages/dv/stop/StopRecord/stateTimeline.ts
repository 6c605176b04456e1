import type { StateDataEntity } from '@/entity/stop/StopRainbowBarDataEntity';
import { S } from '@/resources/S';
import type { DvRainbowValue } from '@/ui_kit/DvRainbowBar/DvRainbowBar';

/** The states of a machine by the server's code, with their colours. */
const states: Record<string, { color: string; name: () => string }> = {
  '0': { color: '#b4baca', name: () => S.loaded.not_connect_label },
  '1': { color: '#73d13d', name: () => S.loaded.work_label },
  '2': { color: '#ec403b', name: () => S.loaded.fault_label },
  '3': { color: '#faad14', name: () => S.loaded.idle_label },
  '-1': { color: 'transparent', name: () => S.loaded.no_status_label },
};

/** What a machine did, as a bar of colours. */
export const stateTimeline = (stretches: StateDataEntity[]): DvRainbowValue[] =>
  stretches.map(({ workState, lengthOfTime, startTime, endTime }) => {
    const { color, name } = states[workState ?? ''] ?? states['0']!;
    return { value: lengthOfTime ?? 0, color, tip: `${name()}\n${startTime ?? ''} -> ${endTime ?? ''}` };
  });
