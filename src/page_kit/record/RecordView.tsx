import type { ComponentChildren } from 'preact';
import { ListFailure } from '../list/ListFailure';
import type { OneRecord } from './OneRecord';

interface Props<T> {
  of: OneRecord<T>;
  children: (data: T) => ComponentChildren;
}

/** Draws a record once it has come, or offers another try. */
export function RecordView<T>({ of: { data, failure, read }, children }: Props<T>) {
  if (failure !== undefined) return <ListFailure reason={failure} onRetry={() => void read()} />;
  return <>{data && children(data)}</>;
}
