/*
 * Chooses by the kind of an item how its conclusion is drawn: a group as a folder, counts and
 * results by `Results`, pictures in a box below the title, the others by a control at the right.
 * It keeps no state, but reads the item and passes changes on to `conclusions`. For results that
 * are read-only it draws itself again, once for each place.
 */
import next from 'assets/images/common/right.svg';
import folder from 'assets/images/records/folder.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvImageBox } from '@/ui_kit/DvImageBox/DvImageBox';
import { DvCaption } from '@/ui_kit/DvItemRow/DvCaption';
import { conclusionControls, type ConclusionProps, titleOf } from './conclusionControls';
import { type CheckItem, isDone, isFixed, kindOf, placesOf } from './conclusionRules';
import { Results } from './Results';
import style from './ConclusionRow.module.css';

/** An item to check, with its conclusion at the right. Hundreds of them are the rows of a `DvRefreshList`. */
export function ConclusionRow<Item extends CheckItem>(all: ConclusionProps<Item>) {
  // A fixed item is read-only even on a page that can be edited.
  const props = { ...all, readOnly: all.readOnly || isFixed(all.row) } as unknown as ConclusionProps;
  const { row, readOnly, onOpen, conclusions } = props;
  const kind = kindOf(row);
  const title = <DvCaption wide title={titleOf(props)} required={row.mustInput && !readOnly && kind !== 'group'} />;
  const open = onOpen && (() => onOpen(row));
  // Any title but undefined counts, null too. Such a row is a part of something larger and has no
  // dot.
  const isAlone = props.title !== undefined;
  // `isDone` alone does not fill the dot: without a `conclusionId` it stays empty.
  const marked = (
    <>
      {!isAlone && <i class={`${style.dot} ${row.conclusionId && isDone(row) ? style.done : ''}`} />}
      {title}
    </>
  );
  const line = (children: ComponentChildren) => (
    <div class={`${style.row} ${isAlone ? style.alone : ''}`}>
      {open ? (
        <DvInkWell class={style.title} onTap={open}>
          {marked}
        </DvInkWell>
      ) : (
        <span class={style.title}>{marked}</span>
      )}
      {children}
    </div>
  );
  if (kind === 'group') {
    // Numbers that are missing show as 0: 2 of 7 gives "2/7", null of null "0/0".
    const { checkedChildQty, allChildQty } = row as { checkedChildQty?: number | null; allChildQty?: number | string | null };
    return (
      <DvInkWell class={style.row} onTap={open}>
        <DvIcon src={folder} class={style.folder} />
        {title}
        <span>{`${checkedChildQty ?? 0}/${allChildQty ?? 0}`}</span>
        <DvIcon src={next} class={style.icon} />
      </DvInkWell>
    );
  }
  if (kind === 'counts') return <Results {...props} isSample />;
  if (kind === 'results') {
    // Only when read-only are the places listed here. A tap on one opens the whole item, since
    // `open` ignores the place it is given and passes `row`.
    return (
      <>
        <Results {...props} isSample={false} />
        {readOnly && (
          <div class={style.places}>
            {placesOf(row).map((place) => (
              <ConclusionRow key={place.result} {...props} row={place.row} title={place.title} onOpen={open} />
            ))}
          </div>
        )}
      </>
    );
  }
  if (kind === 'pictures') {
    // Holds also the pictures that have not arrived, so a retry can hand over the same list once
    // more.
    const pictures = conclusions.picturesOf(row);
    // Here `next` is the new list of pictures, not the imported arrow.
    const set = (next: ImageUrl[]) => void conclusions.setPictures(row, next);
    return (
      <>
        {line(null)}
        <div class={`${style.pictures} ${isAlone ? style.alone : ''}`}>
          <DvImageBox value={pictures} readOnly={readOnly} onChange={set} onRetry={() => set(pictures)} />
        </div>
      </>
    );
  }
  // Kinds without a control have returned above. A new kind needs an entry in `conclusionControls`
  // or a branch of its own before this.
  const Control = conclusionControls[kind];
  return line(<Control {...props} />);
}
