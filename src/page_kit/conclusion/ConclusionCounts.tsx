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
  onChange: (count: Count, text: string, areAll?: boolean) => void;
}

const limited = maxInter(9999);

/** How many pieces of a sample were found so or so. They stand below a `ConclusionHead`. */
export const ConclusionCounts = <Count extends ConclusionCount>({ counts, all, readOnly, onChange }: Props<Count>) => (
  <>
    {counts.map((count, place) => (
      <div key={place} class={style.count} style={{ color: count.color ?? '' }}>
        <DvCaption wide title={count.title} />
        <DvTextFiled
          type="numeric"
          label={count.title ?? ''}
          value={count.value === null ? '' : String(count.value)}
          hint={readOnly ? '' : undefined}
          readOnly={readOnly}
          formatter={limited}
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
    ))}
  </>
);
