/*
 * Small views for one conclusion: a row for each defect with both counts in a single text, and a
 * list of file names that open a preview when tapped.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import type { ConclusionEntity } from '@/entity/unqualified/ConclusionEntity';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import style from './ConclusionRows.module.css';

type Defects = NonNullable<ConclusionEntity['unqualifiedDefectiveDetailModels']>;
/**
 * Shares its name with the component below, which works because types and values have separate
 * namespaces.
 */
type Files = NonNullable<NonNullable<ConclusionEntity['checkInfo']>['linkFile']>;

/** How many pieces of each defect have passed after all, and how many have not. */
export const Amounts = ({ defects }: { defects: Defects }) => (
  <div>
    {defects.map(({ defective, standNum, defectiveNum }, i) => {
      // A missing count leaves the place after its colon empty, while 0 is printed: 5 and null
      // give "5" and nothing.
      const text = `${S.loaded.qualified}:${standNum ?? ''}  ${S.loaded.no_qualified}:${defectiveNum ?? ''}`;
      return <DvDetailsItemView key={i} title={defective} value={text} />;
    })}
  </div>
);

export const Files = ({ files }: { files: Files }) => (
  <div class={style.files}>
    {S.loaded.picture}
    {files.map(({ fileName, imgKey }) => (
      <DvInkWell
        key={imgKey}
        class={style.file}
        onTap={() => void FilePreviewUtil.previewSingleImg({ type: 'oss', imgKey: imgKey ?? '' })}
      >
        {fileName}
      </DvInkWell>
    ))}
  </div>
);
