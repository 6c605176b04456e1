import arrow from 'assets/images/common/right.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { FaceRow } from '@/page_kit/picker/FaceRow';
import { Avatar } from './Avatar';
import type { Entry } from './Entry';

interface Props {
  entry: Entry;
  onTap: () => void;
}

/** People have a face and a number; roles and departments only a name. */
export const EntryRow = ({ entry: { kind, name, text }, onTap }: Props) =>
  kind === 'person' || kind === 'productionUser' ? (
    <FaceRow picture={<Avatar name={name} />} name={name} text={text} onTap={onTap} />
  ) : (
    <FaceRow name={name} onTap={onTap}>
      <DvIcon src={arrow} />
    </FaceRow>
  );
