import { S } from '@/resources/S';
import { DemoOpener } from '../DemoOpener';
import { DvDropDownMenu } from './DvDropDownMenu';

const entries = () =>
  [S.loaded.device, S.loaded.mold, S.loaded.material_app].map((title, i) => ({ title, titleId: String(i), isChosen: i === 1 }));

export default {
  'as a card': () => <DemoOpener text={S.loaded.more} open={(button) => DvDropDownMenu.showPopMenu(button, entries())} />,
  'across the screen': () => (
    <DemoOpener text={S.loaded.more} open={(button) => DvDropDownMenu.showFullWidthMenu(button, entries())} />
  ),
};
