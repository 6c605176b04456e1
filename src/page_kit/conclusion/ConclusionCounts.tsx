import { useState } from 'preact/hooks';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { DvCaption } from '@/ui_kit/DvItemRow/DvCaption';
import { DvSmallButton } from '@/ui_kit/DvSmallButton/DvSmallButton';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { maxInter } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import style from './ConclusionCounts.module.css';

export interface ConclusionCount {
  title: string | null;
  value: string | number | null;
  /** Of a conclusion that is not as it should be. */
  color?: string | null;
}
interface Props<Count> {
  counts: Count[];
  /** The size of the sample: a tap says that all of it was found so. */
  all: string | number | null;
  readOnly?: boolean;
  /** Where something has to be asked first: a tap on a count asks, and then opens the keyboard. */
  unlock?: () => unknown;
  onChange: (count: Count, text: string, areAll?: boolean) => void;
}

const limited = maxInter(9999);

/** How many pieces of a sample were found so or so. They stand below a `ConclusionHead`. */
export function ConclusionCounts<Count extends ConclusionCount>({ counts, all, readOnly, unlock, onChange }: Props<Count>) {
  const [tapped, setTapped] = useState<number>();
  const open = (place: number) => {
    setTapped(place);
    void unlock!();
  };
  const line = (count: Count, place: number) => {
    const title = <DvCaption wide title={count.title} />;
    const look = { class: style.count, style: { color: count.color ?? '' } };
    if (unlock) {
      return (
        <DvInkWell key={place} large {...look} onTap={() => open(place)}>
          {title}
          {count.value || <span class={style.hint}>{S.loaded.please_input}</span>}
        </DvInkWell>
      );
    }
    return (
      <div key={place} {...look}>
        {title}
        <DvTextFiled
          type="numeric"
          label={count.title ?? ''}
          value={count.value === null ? '' : String(count.value)}
          hint={readOnly ? '' : undefined}
          readOnly={readOnly}
          formatter={limited}
          // oxlint-disable-next-line jsx-a11y/no-autofocus -- the user has tapped the button in its place
          autoFocus={place === tapped}
          onChange={(text) => onChange(count, text)}
          class={style.field}
        />
        {!readOnly && (
          <DvSmallButton
            class={style.all}
            onMouseDown={(event) => event.preventDefault()} // the field keeps the focus
            onTap={() => onChange(count, String(all ?? ''), true)}
          >
            {S.loaded.all}
          </DvSmallButton>
        )}
      </div>
    );
  };
  return <>{counts.map(line)}</>;
}
