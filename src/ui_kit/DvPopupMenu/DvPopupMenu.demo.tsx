/*
 * Opens menus below a button, which DemoOpener hands over as the anchor. One menu has a faint
 * entry that can still be chosen, the other an entry with a tinted picture.
 */
import scan from 'assets/images/common/scanWhite.svg';
import { S } from '@/resources/S';
import { DemoOpener } from '../DemoOpener';
import { showMenu } from './DvPopupMenu';

export default {
  'an entry that is not allowed': () => (
    <DemoOpener
      text={S.loaded.more}
      open={(button) => showMenu(button, [{ title: S.loaded.edit }, { title: S.loaded.delete, enabled: false }])}
    />
  ),
  'with a picture': () => (
    <DemoOpener
      text={S.loaded.more}
      open={(button) => showMenu(button, [{ title: S.loaded.search, icon: scan, tintIcon: true }])}
    />
  ),
};
