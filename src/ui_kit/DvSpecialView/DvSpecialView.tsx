import add from 'assets/images/common/add.svg';
import clear from 'assets/images/common/clear.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '../DvDetailsItemView/DvDetailsItemView';
import { DvIconButton } from '../DvIconButton/DvIconButton';
import { DvCaption } from '../DvItemRow/DvCaption';
import style from './DvSpecialView.module.css';

interface Props<T> {
  title: string;
  value: T[];
  /** After a tap on a tag, which takes it away. */
  onChange: (value: T[]) => void;
  onAdd: () => void;
  required?: boolean;
  readOnly?: boolean;
}

/** A form row for several things that were chosen or named, the moulds of a product for instance: each is a tag. */
export const DvSpecialView = <T extends { name: string | null }>({ title, value, onChange, onAdd, ...rest }: Props<T>) =>
  rest.readOnly ? (
    <DvDetailsItemView title={title} value={value.map(({ name }) => name).join(',\n')} />
  ) : (
    <div role="group" aria-label={title} class={style.row}>
      <DvCaption title={title} required={rest.required} />
      <div class={style.tags}>
        {value.map((item, i) => (
          <DvInkWell guarded key={i} class={style.tag} onTap={() => onChange(value.filter((other) => other !== item))}>
            {item.name}
            <DvIcon src={clear} />
          </DvInkWell>
        ))}
      </div>
      <DvIconButton icon={add} label={S.loaded.please_add} class={style.add} onTap={onAdd} />
    </div>
  );
