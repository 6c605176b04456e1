import records from 'assets/images/stop/stop_record.png';
import { S } from '@/resources/S';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';

/** Leads to the stops that people have entered. */
export const HandStopsButton = ({ onTap }: { onTap: () => void }) => (
  <DvHeadButton icon={records} tooltip={S.loaded.hand_stop_record} onTap={onTap} />
);
