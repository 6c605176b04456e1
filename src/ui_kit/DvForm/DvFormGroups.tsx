import remove from 'assets/images/common/ic_remove_fill_enabled.png';
import noBack from 'assets/images/common/left_circle_disable.png';
import back from 'assets/images/common/left_circle_enable.png';
import noForth from 'assets/images/common/right_circle_disable.png';
import forth from 'assets/images/common/right_circle_enable.png';
import add from 'assets/images/remake/ic_increase_normal.png';
import type { ComponentType } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { FormProps, RowProps } from './DvForm';
import type { GroupsRow, Rows } from './DvFormEntity';
import style from './DvForm.module.css';

interface Props extends RowProps<GroupsRow> {
  form: ComponentType<FormProps>;
}

/** Rows that stand once for each part of something: below each other, or one group at a time. */
export function DvFormGroups({ row, page, readOnly, onChange, form: Form }: Props) {
  const { title, value, make, nameOf = (group) => title + (value.indexOf(group) + 1) } = row;
  const { bar, shown } = row.beside ?? row;
  const change = (groups: GroupsRow['value'], place = shown) => {
    row.shown = Math.max(0, Math.min(place, groups.length - 1));
    onChange(groups);
  };
  const arrow = (place: number, name: string, icon: string, noIcon: string) => (
    <DvInkWell aria-label={name} disabled={!value[place]} onTap={() => change(value, place)}>
      <DvIcon of={value[place] ? icon : noIcon} class={style.arrow} />
    </DvInkWell>
  );
  const mayRemove = make && !readOnly && value.length > 1;
  const removal = (group: Rows) =>
    mayRemove && (
      <DvInkWell aria-label="×" onTap={() => change(value.filter((other) => other !== group))}>
        <DvIcon of={remove} />
      </DvInkWell>
    );
  return (
    <div>
      {row.bar && value.length > 0 && (
        <div class={style.bar}>
          {arrow(shown - 1, '‹', back, noBack)}
          {row.bar(shown + 1, value.length)}
          {arrow(shown + 1, '›', forth, noForth)}
          {removal(value[shown]!)}
        </div>
      )}
      {value.map(
        (group, place) =>
          (!bar || place === shown) && (
            <section key={group}>
              {!bar && (title || row.nameOf) && (
                <div class={style.head}>
                  {nameOf(group)}
                  {removal(group)}
                </div>
              )}
              <Form page={page} rows={Object.values(group)} readOnly={readOnly} />
            </section>
          ),
      )}
      {make && !readOnly && (
        <DvInkWell class={style.head} aria-label={`+ ${title}`} onTap={() => change([...value, make()], value.length)}>
          <DvIcon of={add} />
        </DvInkWell>
      )}
    </div>
  );
}
