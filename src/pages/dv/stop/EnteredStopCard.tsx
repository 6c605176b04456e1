/*
 * Shows a stop as a card titled with the machine's name, with start and reason in one group of
 * facts, duration and person in the other. A missing fact leaves its icon with empty text, and
 * buttons and tap are the caller's affair.
 */
import duration from 'assets/images/marks/duration.svg';
import person from 'assets/images/marks/person.svg';
import reason from 'assets/images/marks/reason.svg';
import start from 'assets/images/marks/start.svg';
import type { ComponentProps } from 'preact';
import type { EnteredStop } from '@/entity/stop/StopEntities';
import { DvCard } from '@/ui_kit/DvCard/DvCard';

interface Props extends Pick<ComponentProps<typeof DvCard>, 'buttons' | 'onTap'> {
  /**
   * The id is not drawn, so a stop without one can be shown too.
   */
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
