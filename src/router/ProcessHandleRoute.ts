import { Navigator } from '@/core_kit/pages/Navigator';

export interface ProcessHandleHomeArgs {
  /** The tab that shows first: what waits for the user, what he has handled, what he has initiated. */
  pageIndex: '0' | '1' | '2';
}
export const goProcessHandleHomePage = (pageIndex: ProcessHandleHomeArgs['pageIndex']) =>
  Navigator.push('/ProcessHandleHomePage', { pageIndex } satisfies ProcessHandleHomeArgs);
