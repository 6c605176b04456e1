import type { ComponentChildren } from 'preact';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { ListFailure } from '../ListFailure';
import type { OneRecord } from './OneRecord';

interface Props<T> {
  record: OneRecord<T>;
  children: (data: T) => ComponentChildren;
}

/** Draws a record once it has come, says that there is none, or offers another try. */
export function RecordView<T>({ record: { data, failure, read }, children }: Props<T>) {
  if (failure !== undefined) return <ListFailure reason={failure} onRetry={() => void read()} />;
  if (data === null) return <DvEmptyView />;
  return <>{data && children(data)}</>;
}
