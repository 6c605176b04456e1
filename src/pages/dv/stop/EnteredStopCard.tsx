import start from 'assets/images/stop/ic_kaishishijian_12_black.png';
import person from 'assets/images/stop/ic_renyuan_12_black.png';
import duration from 'assets/images/stop/ic_shichang_12_back.png';
import reason from 'assets/images/stop/ic_yuanying__12_black.png';
import type { ComponentProps } from 'preact';
import type { EnteredStop } from '@/entity/stop/StopEntities';
import { DvCard } from '@/ui_kit/DvCard/DvCard';

interface Props extends Pick<ComponentProps<typeof DvCard>, 'buttons' | 'onTap'> {
  stop: Omit<EnteredStop, 'stopId'>;
}

/** A stop that somebody has entered. */
export const EnteredStopCard = ({ stop, ...card }: Props) => (
  <DvCard
    {...card}
    title={stop.machineName}
    facts={[
      [
        [start, stop.startTime ?? ''],
        [reason, stop.stopReason ?? ''],
      ],
      [
        [duration, stop.stopDuration ?? ''],
        [person, stop.stopPerson ?? ''],
      ],
    ]}
  />
);
