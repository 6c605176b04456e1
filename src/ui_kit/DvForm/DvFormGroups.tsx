/*
 * Draws one set of rows for each group in the row's value, either stacked below their own heads or
 * one at a time under a bar. Adding, dropping and leafing all go through one function, which
 * settles the shown place on the row and then passes the list up. Groups are told apart by object
 * identity, so they have to be kept as the same objects and not copied.
 */
import more from 'assets/images/common/add.svg';
import remove from 'assets/images/common/remove.svg';
import noLess from 'assets/images/common/removeDisabled.svg';
import noMore from 'assets/images/records/addDisabled.svg';
import type { ComponentType } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvLeafBar } from '../DvLeafBar/DvLeafBar';
import type { FormProps, RowProps } from './DvForm';
import { type GroupsRow, holds, type Rows } from './DvFormEntity';
import style from './DvForm.module.css';

interface Props extends RowProps<GroupsRow> {
  form: ComponentType<FormProps>;
}

/** Rows that stand once for each part of something: below each other, or one group at a time. */
export function DvFormGroups({ row, page, readOnly, onChange, form: Form }: Props) {
  // Unless the row names its groups, they are numbered from one: the second group of "Part" is
  // called "Part2".
  const { title, value, make, nameOf = (group) => title + (value.indexOf(group) + 1), rowsOf = Object.values } = row;
  // A row set beside another takes the bar and the shown place from that one, so both show the
  // same group.
  const { bar, shown } = row.beside ?? row;
  const change = (groups: GroupsRow['value'], place = shown) => {
    // The place is clamped before onChange, which leads to the next drawing. Dropping the last of
    // three while place 2 is shown gives 1; an empty list gives 0, not -1.
    row.shown = Math.max(0, Math.min(place, groups.length - 1));
    onChange(groups);
  };
  const mayAdd = make && !readOnly && !row.isFull?.();
  // A required row keeps at least one group, any other may be emptied.
  const mayRemove = make && !readOnly && value.length > (holds(row.required) ? 1 : 0);
  // The old length is the index of the new group, so the added one is shown at once: with two
  // groups, the third stands at place 2.
  const add = () => make && change([...value, make()], value.length);
  // The place stays as it was, so the group after the dropped one moves into view.
  const drop = (group?: Rows) => change(value.filter((other) => other !== group));

  const button = (name: string, enabled: boolean | undefined, [icon, noIcon]: [string, string], onTap: () => void) => (
    <DvInkWell guarded aria-label={name} disabled={!enabled} onTap={onTap}>
      <DvIcon src={enabled ? icon : noIcon} />
    </DvInkWell>
  );
  return (
    <div>
      {row.bar && (value.length > 0 || make) && (
        <DvLeafBar count={value.length} value={shown} onChange={(place) => change(value, place)}>
          {make && button(`− ${title}`, mayRemove, [remove, noLess], () => drop(value[shown]))}
          {row.bar(Math.min(shown + 1, value.length), value.length)}
          {make && button(`+ ${title}`, mayAdd, [more, noMore], add)}
        </DvLeafBar>
      )}
      {value.map(
        (group, place) =>
          (!bar || place === shown) && (
            <section key={group}>
              {!bar && (title || row.nameOf) && (
                <div class={style.head}>
                  {nameOf(group)}
                  {mayRemove && (
                    <DvInkWell aria-label="×" onTap={() => drop(group)}>
                      <DvIcon src={remove} />
                    </DvInkWell>
                  )}
                </div>
              )}
              <Form page={page} rows={rowsOf(group)} readOnly={readOnly} />
            </section>
          ),
      )}
      {!bar && mayAdd && (
        <DvInkWell class={`${style.head} ${style.add}`} aria-label={`+ ${title}`} onTap={add}>
          <DvIcon src={more} />
          {title}
        </DvInkWell>
      )}
    </div>
  );
}
