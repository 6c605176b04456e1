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

/** Pictures that the factory's server keeps. A new one stays once it has arrived there: nobody else would send it. */
export function AttachmentBox({ value, onChange, moduleName = 'inspection', readOnly }: Props) {
  const [arriving, setArriving] = useState<ImageUrl[]>([]);
  const upload = useMemo(() => attachTo(moduleName), [moduleName]);

  async function change(pictures: ImageUrl[]) {
    setArriving(pictures.filter(({ ossKey }) => !ossKey));
    await upload(pictures);
    setArriving([]);
    const ids = keysOf(pictures).join();
    if (ids !== (value ?? '')) onChange?.(ids);
  }

  return <DvImageBox value={[...attached(value), ...arriving]} readOnly={readOnly} onChange={(next) => void change(next)} />;
}
