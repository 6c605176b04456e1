import { useMemo, useState } from 'preact/hooks';
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvImageBox } from '@/ui_kit/DvImageBox/DvImageBox';
import { keysOf } from '../form/uploadBy';
import { attached, attachTo } from './attachments';

interface Props {
  /** The ids of the attachments, with commas between. */
  value: string | null;
  onChange?: (ids: string) => void;
  /** What new pictures are filed under. */
  moduleName?: string;
  readOnly?: boolean;
}

/** Pictures that the factory's server keeps. A new one is there as soon as it has been uploaded, if need be by another tap. */
export function AttachmentBox({ value, onChange, moduleName = 'inspection', readOnly }: Props) {
  const [missing, setMissing] = useState<ImageUrl[]>([]);
  const upload = useMemo(() => attachTo(moduleName), [moduleName]);

  async function change(pictures: ImageUrl[]) {
    await upload(pictures);
    setMissing(pictures.filter(({ ossKey }) => !ossKey));
    const ids = keysOf(pictures).join();
    if (ids !== (value ?? '')) onChange?.(ids);
  }

  const pictures = [...attached(value), ...missing];
  return (
    <DvImageBox
      value={pictures}
      readOnly={readOnly}
      onChange={(next) => void change(next)}
      onRetry={() => void change(pictures)}
    />
  );
}
