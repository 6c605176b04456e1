import more from 'assets/images/common/ic_increase_normal.png';
import less from 'assets/images/common/ic_reduce_normal.png';
import remove from 'assets/images/common/ic_remove_fill_enabled.png';
import open from 'assets/images/common/ic_zhankai_16_grey.png';
import add from 'assets/images/remake/ic_increase_normal.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvIntl } from '../DvIntl';
import { DvTextFiled } from '../DvTextFiled/DvTextFiled';
import { TextInputFormatUtils } from '../DvTextFiled/TextInputFormatUtils';
import type { RowProps } from './DvForm';
import { holds, type Line, type LinesRow } from './DvFormEntity';
import style from './DvForm.module.css';

/** Things, each with its quantity. */
export function DvFormLines({ row, page, readOnly, onChange }: RowProps<LinesRow<Line>>) {
  const { title, value, maxCount = Infinity, choose, mayRemove } = row;
  const set = (line: Line, change: Partial<Line>) => {
    Object.assign(line, change);
    onChange(value);
  };
  const chooseThing = (line: Line) =>
    page.once(async () => {
      const chosen = await choose(line);
      if (chosen) set(line, chosen);
    });
  const drop = (line: Line) =>
    page.once(async () => {
      if ((await mayRemove?.(line)) ?? true) onChange(value.filter((other) => other !== line));
    });
  return (
    <div role="group" aria-label={title}>
      <div class={style.field}>
        <span class={style.thing}>
          {holds(row.required) && <i class={style.required}>*</i>}
          {title}
        </span>
        {!readOnly && value.length < maxCount && (
          <DvInkWell aria-label={`+ ${title}`} onTap={() => onChange([...value, { id: null, name: null, quantity: '1' }])}>
            <DvIcon of={add} />
          </DvInkWell>
        )}
      </div>
      {value.map((line) => {
        const { name, quantity, unit } = line;
        const isFixed = readOnly || line.readOnly;
        const count = Number(quantity) || 1;
        return (
          <div key={line} class={`${style.line} ${isFixed ? style.shown : ''}`}>
            {!isFixed && (
              <DvInkWell class={style.mark} aria-label="×" onTap={() => void drop(line)}>
                <DvIcon of={remove} />
              </DvInkWell>
            )}
            <DvInkWell
              class={`${style.thing} ${name ? '' : style.unchosen}`}
              disabled={isFixed}
              onTap={() => void chooseThing(line)}
            >
              {name ?? DvIntl.currentResource.please_choose}
            </DvInkWell>
            {isFixed ? (
              quantity
            ) : (
              <>
                <DvIcon of={open} />
                <DvInkWell
                  class={style.mark}
                  aria-label="−"
                  onTap={() => set(line, { quantity: String(Math.max(1, count - 1)) })}
                >
                  <DvIcon of={less} />
                </DvInkWell>
                <DvTextFiled
                  type="numeric"
                  label={`${title} ${name ?? ''}`}
                  value={quantity}
                  formatter={TextInputFormatUtils.numbers}
                  maxLength={9}
                  hint="1"
                  class={style.quantity}
                  onChange={(typed) => set(line, { quantity: typed })}
                />
                <DvInkWell class={style.mark} aria-label="+" onTap={() => set(line, { quantity: String(count + 1) })}>
                  <DvIcon of={more} />
                </DvInkWell>
              </>
            )}
            {unit && <span class={style.unit}>{unit}</span>}
          </div>
        );
      })}
    </div>
  );
}
