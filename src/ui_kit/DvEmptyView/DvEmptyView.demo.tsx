/*
 * Shows the empty view twice: with its default text, and with a failure text above a button.
 */
import { S } from '@/resources/S';
import { DvOutlineButton } from '../DvOutlineButton/DvOutlineButton';
import { DvEmptyView } from './DvEmptyView';

export default {
  plain: () => <DvEmptyView />,
  'with a way out': () => (
    <DvEmptyView text={S.loaded.load_failed}>
      <DvOutlineButton>{S.loaded.reset}</DvOutlineButton>
    </DvEmptyView>
  ),
};
