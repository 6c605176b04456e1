/*
 * Shows the refused case: the edit button is drawn but blocked, and a tap brings up a message
 * instead.
 */
import { S } from '@/resources/S';
import { DvOutlineButton } from '../DvOutlineButton/DvOutlineButton';
import { DvPermissionView } from './DvPermissionView';

export default {
  'without permission': () => (
    <DvPermissionView hasPermission={false}>
      <DvOutlineButton>{S.loaded.edit}</DvOutlineButton>
    </DvPermissionView>
  ),
};
