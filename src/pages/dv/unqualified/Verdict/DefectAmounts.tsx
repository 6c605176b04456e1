/*
 * Shows two figures for each defect, the pieces that passed and those that did not. If the verdict
 * covers all pieces, both are worked out by allOrNone and shown as plain text; otherwise the
 * line's own numbers appear, as fields unless readOnly. Typing is only reported through onSplit,
 * and the parent changes the line and redraws.
 */
import type { DefectLineEntity } from '@/entity/unqualified/UnqualifiedEntities';
import { S } from '@/resources/S';
import { DvCaption } from '@/ui_kit/DvItemRow/DvCaption';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { allOrNone } from './splitDefects';
import style from './DefectAmounts.module.css';

interface Props {
  lines: DefectLineEntity[];
  /** What the verdict says of all pieces; nothing where they are sorted one by one. */
  pass?: boolean;
  readOnly: boolean;
  onSplit: (line: DefectLineEntity, which: 'standNum' | 'defectiveNum', typed: string) => void;
}

/** How many pieces of each defect have passed after all, and how many have not. */
export const DefectAmounts = ({ lines, pass, readOnly, onSplit }: Props) => (
  <>
    {lines.map((line) => {
      const { defective, standNum, defectiveNum, recordFlag } = line;
      const { qualified, no_qualified, please_input } = S.loaded;
      // Compared with undefined because false is a verdict too. A line of 3 and 2 gives 5 and 0
      // for true, 0 and 5 for false.
      const fixed = pass === undefined ? undefined : allOrNone(line, pass);
      // The field stays empty until recordFlag is '1', even if the line already has numbers;
      // splitDefects sets that flag. A whole of 0 is still shown, as ?? keeps it.
      const figure = (title: string, which: 'standNum' | 'defectiveNum', value: number | null, whole?: number) =>
        fixed || readOnly ? (
          <b>{whole ?? value}</b>
        ) : (
          <DvTextFiled
            type="numeric"
            label={`${defective ?? ''} ${title}`}
            hint={please_input}
            formatter={integer()}
            value={recordFlag === '1' ? String(value ?? '') : ''}
            onChange={(typed) => onSplit(line, which, typed)}
            class={style.field}
          />
        );
      return (
        <div key={line.id} class={style.row}>
          <DvCaption wide title={defective} />
          <span class={style.figure}>
            {qualified}:{figure(qualified, 'standNum', standNum, fixed?.[0])}
          </span>
          <span class={`${style.figure} ${style.failed}`}>
            {no_qualified}:{figure(no_qualified, 'defectiveNum', defectiveNum, fixed?.[1])}
          </span>
        </div>
      );
    })}
  </>
);
