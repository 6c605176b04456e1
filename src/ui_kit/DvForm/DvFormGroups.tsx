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
import type { GroupsRow } from './DvFormEntity';
import style from './DvForm.module.css';

interface Props extends RowProps<GroupsRow> {
  form: ComponentType<FormProps>;
}

/** Rows that stand once for each part of something: below each other, or one group at a time. */
export function DvFormGroups({ row, page, readOnly, onChange, form: Form }: Props) {
  const { title, value, shown, bar, make, nameOf = (group) => title + (value.indexOf(group) + 1) } = row;
  const show = (place: number) => {
    row.shown = place;
    onChange(value);
  };
  const arrow = (place: number, name: string, icon: string, noIcon: string) => (
    <DvInkWell aria-label={name} disabled={!value[place]} onTap={() => show(place)}>
      <DvIcon of={value[place] ? icon : noIcon} class={style.arrow} />
    </DvInkWell>
  );
  return (
    <div>
      {bar && value.length > 0 && (
        <div class={style.bar}>
          {arrow(shown - 1, '‹', back, noBack)}
          {bar(shown + 1, value.length)}
          {arrow(shown + 1, '›', forth, noForth)}
        </div>
      )}
      {value.map(
        (group, place) =>
          (!bar || place === shown) && (
            <section key={group}>
              {!bar && (title || row.nameOf) && (
                <div class={style.head}>
                  {nameOf(group)}
                  {make && !readOnly && value.length > 1 && (
                    <DvInkWell aria-label="×" onTap={() => onChange(value.filter((other) => other !== group))}>
                      <DvIcon of={remove} />
                    </DvInkWell>
                  )}
                </div>
              )}
              <Form page={page} rows={Object.values(group)} readOnly={readOnly} />
            </section>
          ),
      )}
      {make && !readOnly && (
        <DvInkWell class={style.head} aria-label={`+ ${title}`} onTap={() => onChange([...value, make()])}>
          <DvIcon of={add} />
        </DvInkWell>
      )}
    </div>
  );
}
