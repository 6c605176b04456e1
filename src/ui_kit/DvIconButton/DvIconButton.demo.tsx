/*
 * A sample of the round icon button, whose tap does nothing.
 */
import close from 'assets/images/common/closeSmall.svg';
import { S } from '@/resources/S';
import { DvIconButton } from './DvIconButton';

export default {
  close: () => <DvIconButton icon={close} label={S.loaded.cancel} onTap={() => {}} />,
};
