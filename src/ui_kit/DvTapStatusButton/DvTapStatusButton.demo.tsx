/*
 * Shows the button with one icon for rest and another for while it is pressed; tapping does
 * nothing.
 */
import power from 'assets/images/home/power.svg';
import pressedPower from 'assets/images/home/powerPressed.svg';
import { S } from '@/resources/S';
import { DvTapStatusButton } from './DvTapStatusButton';

export default {
  'turns blue while it is pressed': () => (
    <DvTapStatusButton text={S.loaded.on_mac} icon={power} pressedIcon={pressedPower} onTap={() => {}} />
  ),
};
