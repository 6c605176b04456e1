import type { ComponentChild } from 'preact';
import { DvSelfLoadingList } from './DvSelfLoadingList';

interface Props {
  onRefresh: () => Promise<unknown>;
  /** Without it, the view says that there is nothing to show. */
  children: ComponentChild;
}

const NoRow = () => null;

/** What is no list of rows, but loads itself and can be pulled down as if it were one. */
export const DvSelfLoadingView = ({ onRefresh, children }: Props) => (
  <DvSelfLoadingList rows={[]} row={NoRow} onRefresh={onRefresh} empty={children} />
);
