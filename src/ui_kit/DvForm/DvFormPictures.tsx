/*
 * Shows a row's pictures in one of three views, chosen by headPicture and maxCount, and reports
 * changes as an array whichever view is used.
 */
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvHeadImageBox } from '../DvHeadImageBox/DvHeadImageBox';
import { DvHeadImageView } from '../DvHeadImageView/DvHeadImageView';
import { DvImageBoxItemView } from '../DvImageBox/DvImageBoxItemView';
import { holds, type ImageBoxRow } from './DvFormEntity';

interface Props {
  row: ImageBoxRow;
  readOnly: boolean;
  onChange: (pictures: ImageUrl[]) => void;
}

/** The pictures of a form: small among its other rows, or large at its head. */
export function Pictures({ row, readOnly, onChange }: Props) {
  const { title, value, maxCount, hideCount, headPicture, isPerson } = row;
  if (!headPicture) {
    const required = holds(row.required);
    return <DvImageBoxItemView {...{ title, required, value, maxCount, hideCount, readOnly, onChange }} />;
  }
  const head = { noPicture: headPicture, readOnly };
  // Only a maxCount of exactly 1 gets the single view; a row without a limit gets the box.
  if (maxCount !== 1) return <DvHeadImageBox {...head} {...{ value, maxCount, onChange }} />;
  // The single view deals in one picture or none, so the array is unpacked and packed again here.
  // Clearing it gives [], which the check for required rows counts as empty.
  return (
    <DvHeadImageView
      {...head}
      title={title}
      value={value[0] ?? null}
      isPerson={isPerson}
      onChange={(picture) => onChange(picture ? [picture] : [])}
    />
  );
}
