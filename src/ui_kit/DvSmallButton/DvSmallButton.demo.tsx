/*
 * Shows the small button alone; its tap does nothing.
 */
import { S } from '@/resources/S';
import { DvSmallButton } from './DvSmallButton';

export default {
  button: () => <DvSmallButton onTap={() => {}}>{S.loaded.confirm}</DvSmallButton>,
};
