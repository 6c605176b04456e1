import { Navigator } from '@/core_kit/pages/Navigator';
import type { GetActionInfoForButtonEntity } from '@/entity/inbox/GetActionInfoForButtonEntity';

export interface ProcessHandleHomeArgs {
  /** The tab that shows first: what waits for the user, what he has handled, what he has initiated. */
  pageIndex: '0' | '1' | '2';
}
export const goProcessHandleHomePage = (pageIndex: ProcessHandleHomeArgs['pageIndex']) =>
  Navigator.push('/ProcessHandleHomePage', { pageIndex } satisfies ProcessHandleHomeArgs);

export interface CustomFormArgs {
  /** What the form asks for. */
  data: GetActionInfoForButtonEntity;
  processId: string | null;
  /** The repair, the trial or the call that it is about. */
  relativeId: string | null;
}
/** A form that the server describes. True once it was sent. */
export const goCustomFormPage = (args: CustomFormArgs) => Navigator.push('/CustomFormPage', args) as Promise<true | undefined>;
