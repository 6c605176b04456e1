import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvOutlineButton } from '@/ui_kit/DvOutlineButton/DvOutlineButton';

interface Props {
  /** What the server said: that the user may not see the records, for instance. */
  reason: string | null;
  onRetry: () => void;
}

/** Stands in place of records that could not be read. */
export const ListFailure = ({ reason, onRetry }: Props) => (
  <DvEmptyView text={reason || S.loaded.load_failed}>
    <DvOutlineButton onTap={onRetry}>{S.loaded.reload}</DvOutlineButton>
  </DvEmptyView>
);
