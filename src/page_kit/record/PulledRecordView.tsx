import type { ComponentChildren } from 'preact';
import { DvSelfLoadingView } from '@/ui_kit/DvRefreshList/DvSelfLoadingView';
import { ListFailure } from '../ListFailure';
import type { OneRecord } from './OneRecord';

/** Offers another try in place of a record that could not be read. */
export const RecordFailure = ({ record: { failure = null, refresh } }: { record: OneRecord<any> }) => (
  <ListFailure reason={failure} onRetry={() => void refresh({ showLoading: true })} />
);

interface Props<T> {
  record: OneRecord<T>;
  /** Nothing, where there is nothing to show of it. */
  children: (data: T) => ComponentChildren;
}

/** A record that reads itself when it first shows, and anew whenever the user pulls it down. */
export const PulledRecordView = <T,>({ record, children }: Props<T>) => (
  <DvSelfLoadingView onRefresh={() => record.refresh()}>
    {record.failure === undefined ? record.data && children(record.data) : <RecordFailure record={record} />}
  </DvSelfLoadingView>
);
