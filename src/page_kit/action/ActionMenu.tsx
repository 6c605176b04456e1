import more from 'assets/images/common/ic_more.png';
import { S } from '@/resources/S';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvHeadMenuButton } from '@/ui_kit/DvHeadMenuButton/DvHeadMenuButton';
import { type Acting, type Action, buttonsOf } from './Action';

/** Actions in the head bar: a single one as a button, several as a menu. */
export function ActionMenu({ page, actions }: { page: Acting; actions: Action[] }) {
  const items = buttonsOf(page, actions, undefined).map((button) => ({
    ...button,
    title: button.text,
    enabled: !button.disabled,
  }));
  const [first, second] = items;
  if (second) return <DvHeadMenuButton icon={more} tooltip={S.loaded.more} items={items} onSelected={({ onTap }) => onTap()} />;
  return first ? <DvHeadButton onTap={first.onTap}>{first.title}</DvHeadButton> : null;
}
