import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import style from './KeptNote.module.css';

interface Props {
  reason: string | null;
  onRetry: () => void;
}

/** Stands below records of an earlier visit, which the phone has kept, when the server could not give those of today. */
export const KeptNote = ({ reason, onRetry }: Props) => (
  <footer class={style.note}>
    <span>{reason || S.loaded.load_failed}</span>
    <DvInkWell class={style.again} onTap={onRetry}>
      {S.loaded.reload}
    </DvInkWell>
  </footer>
);
