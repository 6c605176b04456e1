/*
 * Puts the actions of a page in its head bar. `buttonsOf` leaves out those that do not fit and
 * ties each tap to `perform`; what remains decides between nothing, a button and a menu.
 */
import more from 'assets/images/common/more.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { S } from '@/resources/S';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvHeadMenuButton } from '@/ui_kit/DvHeadMenuButton/DvHeadMenuButton';
import { type Acting, type Action, buttonsOf } from './Action';
import style from './ActionMenu.module.css';

/** Actions in the head bar: a single one as a button, several as a menu. */
export function ActionMenu({ page, actions }: { page: Acting; actions: Action[] }) {
  // With no row, a tap waits only while the whole page is being renewed, not for a single record.
  const buttons = buttonsOf(page, actions, undefined);
  const [first, second] = buttons;
  if (second) {
    const items = buttons.map(({ text, icon, disabled, onTap }) => ({ title: text, icon, enabled: !disabled, onTap }));
    return <DvHeadMenuButton icon={more} tooltip={S.loaded.more} items={items} onSelected={({ onTap }) => onTap()} />;
  }
  if (!first) return null;
  const { text, icon, disabled, onTap } = first;
  return (
    <DvHeadButton tooltip={icon && text} disabled={disabled} onTap={onTap}>
      {icon ? <DvIcon src={icon} class={style.icon} /> : text}
    </DvHeadButton>
  );
}
