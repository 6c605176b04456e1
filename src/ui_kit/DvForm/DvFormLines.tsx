/*
 * Draws a list of things, each line with a count, a weight and quantity, or a code, and lets the
 * user add, choose, scan and drop lines. Edits within a line change the Line object in place and
 * pass the same array up, while adding and dropping pass a new array. Keys, dropping and the check
 * for repeats all compare Line objects by identity, so a line must not be replaced by a copy.
 * Choosing, scanning and dropping wait for the row's own callbacks, inside page.once.
 */
import add from 'assets/images/common/add.svg';
import remove from 'assets/images/common/remove.svg';
import fixed from 'assets/images/common/removeDisabled.svg';
import open from 'assets/images/common/right.svg';
import scanner from 'assets/images/common/scan.svg';
import { afterPaint } from '@/core_kit/afterPaint';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvToast } from '@/core_kit/DvToast';
import { S } from '@/resources/S';
import { DvCaption } from '../DvItemRow/DvCaption';
import { DvStepNumberBar } from '../DvStepNumberBar/DvStepNumberBar';
import { DvTextFiled } from '../DvTextFiled/DvTextFiled';
import { decimal, integer } from '../DvTextFiled/TextInputFormatUtils';
import type { RowProps } from './DvForm';
import { holds, newLine, type Line, type LinesRow } from './DvFormEntity';
import style from './DvFormLines.module.css';

interface FigureProps {
  row: LinesRow<Line>;
  line: Line;
  set: (change: Partial<Line>) => void;
  scan: () => void;
}

/** What is said of the thing of a line. */
function Figures({ row, line, set, scan }: FigureProps) {
  const { kg, product_unit, product_code } = S.loaded;
  // Weight and code may be missing from a line; the text fields then get an empty text instead of
  // undefined.
  const { quantity, weight = '', code = '' } = line;
  // Every line has the same fields, so the label joins the row's title, the thing's name and the
  // unit to tell them apart. The trim removes the space left at the end when the later parts are
  // missing.
  const label = (unit = '') => `${row.title} ${line.name ?? ''} ${unit}`.trim();
  switch (row.content) {
    case 'weight':
      return (
        <>
          <DvTextFiled
            type="decimal"
            label={label(kg)}
            value={weight}
            formatter={decimal()}
            class={style.figure}
            onChange={(typed) => set({ weight: typed })}
          />
          {kg}
          <DvTextFiled
            type="numeric"
            label={label(product_unit)}
            value={quantity}
            formatter={integer()}
            class={style.figure}
            onChange={(typed) => set({ quantity: typed })}
          />
          {product_unit}
        </>
      );
    case 'code':
      return (
        <>
          <DvTextFiled
            label={label(product_code)}
            hint={product_code}
            value={code}
            class={style.code}
            onChange={(typed) => set({ code: typed })}
          />
          {row.scan && (
            <DvInkWell class={style.mark} aria-label={`⌗ ${label()}`} onTap={scan}>
              <DvIcon src={scanner} />
            </DvInkWell>
          )}
        </>
      );
    default:
      // The line keeps its quantity as text while the bar counts in numbers, so it is converted
      // both ways: '12' goes in as 12, and 13 comes back as '13'. An empty quantity counts as 0.
      return (
        <DvStepNumberBar
          label={label()}
          value={Number(quantity)}
          min={row.min}
          max={row.max ?? 999_999_999}
          onChange={(count) => set({ quantity: String(count) })}
        />
      );
  }
}

/** The same, where it can't be changed. */
function textOf({ content }: LinesRow, { quantity, weight, code }: Line) {
  const { kg, product_unit } = S.loaded;
  if (content === 'code') return code;
  // A weight of '2.5' and a quantity of '3' read as 2.5 with the kilogram word, a space, then 3
  // with the product unit. A missing weight leaves the kilogram word alone.
  return content === 'weight' ? `${weight ?? ''}${kg} ${quantity}${product_unit}` : quantity;
}

/** Things, each with how much of it there is. */
export function DvFormLines({ row, page, readOnly, onChange }: RowProps<LinesRow<Line>>) {
  const { title, value, maxCount = Infinity, choose, repeated, scan, mayRemove } = row;
  const { total_count_tiao_format: total, please_choose } = S.loaded;
  const isRequired = holds(row.required);
  // A required list keeps its last line: the remove button stays in place but is disabled.
  const isLast = isRequired && value.length === 1;
  const set = (line: Line, change: Partial<Line>) => {
    // The line is changed first, so onLineChange sees the new values and can still adjust the line
    // before onChange has it drawn. The array is the same one as before; the row is drawn all the
    // same, because lookOf gives no look for lines.
    Object.assign(line, change);
    row.onLineChange?.(line);
    onChange(value);
  };
  const addLine = () => {
    const line = newLine(row);
    onChange([...value, line]);
    // The element is set by the ref once the new line has been drawn, so scrolling has to wait for
    // the paint.
    void afterPaint().then(() => line.element?.scrollIntoView({ block: 'nearest' }));
  };
  const chooseThing = (line: Line) =>
    page.once(async () => {
      const chosen = await choose(line);
      // The line itself is left out, so choosing its own thing again is no repeat. If nothing was
      // chosen, undefined may match a line still without an id, which is why chosen is tested
      // first below.
      const isRepeated = value.some((other) => other !== line && other.id === chosen?.id);
      // Repeats are refused only where the row has a text for it; otherwise two lines may hold the
      // same thing. Coming back without a choice leaves the line as it was.
      if (chosen && repeated && isRepeated) DvToast.showNormal(repeated);
      else if (chosen) set(line, chosen);
    });
  const scanCode = (line: Line) =>
    page.once(async () => {
      const code = await scan?.();
      // A scan that ends without a code keeps the code the line had.
      if (code) set(line, { code });
    });
  const drop = (line: Line) =>
    page.once(async () => {
      // Without a mayRemove, or when it answers undefined or null, the line goes. An answer of
      // false keeps it.
      if ((await mayRemove?.(line)) ?? true) onChange(value.filter((other) => other !== line));
    });
  return (
    <div role="group" aria-label={title}>
      <div class={style.head}>
        <DvCaption wide title={title} required={isRequired && !readOnly} />
        {value.length > 0 && <span class={style.total}>{total.replace('%s', String(value.length))}</span>}
        {!readOnly && value.length < maxCount && (
          <DvInkWell class={style.mark} aria-label={`+ ${title}`} onTap={addLine}>
            <DvIcon src={add} />
          </DvInkWell>
        )}
      </div>
      {value.map((line) => {
        const { name, unit } = line;
        // A single line can be fixed by itself while the rest of the list can still be changed.
        const isFixed = readOnly || line.readOnly;
        // Using the line as the key keeps its inputs with it when an earlier line is dropped. The
        // ref stores the element on the line, where both addLine and the search for faults find it
        // to scroll to.
        return (
          <div key={line} ref={(element) => void (line.element = element)} class={`${style.line} ${isFixed ? style.shown : ''}`}>
            {!isFixed && (
              <DvInkWell class={style.mark} aria-label="×" disabled={isLast} onTap={() => void drop(line)}>
                <DvIcon src={isLast ? fixed : remove} />
              </DvInkWell>
            )}
            <DvInkWell
              class={`${style.thing} ${name ? '' : style.unchosen}`}
              disabled={isFixed}
              onTap={() => void chooseThing(line)}
            >
              {name ?? please_choose}
              {!isFixed && <DvIcon src={open} class={style.open} />}
            </DvInkWell>
            {isFixed ? (
              textOf(row, line)
            ) : (
              <Figures row={row} line={line} set={(change) => set(line, change)} scan={() => void scanCode(line)} />
            )}
            {unit && <span>{unit}</span>}
          </div>
        );
      })}
    </div>
  );
}
