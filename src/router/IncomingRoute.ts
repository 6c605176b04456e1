import { Navigator } from '@/core_kit/pages/Navigator';

/** How far the inspection of a delivery has come, as the server numbers it. */
export const IncomingState = { waiting: '0', running: '1', ended: '2' } as const;

export const goInComingHomePage = () => Navigator.push('/InComingHomePage');
/** The page of what it has made takes its place. True when something was made. */
export const goAddIncomingInspectionPage = () => Navigator.push('/AddIncomingInspectionPage') as Promise<true | undefined>;

export interface IncomingDetailArgs {
  checkId: string | null;
  /** One of `IncomingState`. */
  checkStatus: string;
  /** It was just made: whoever may fill in sheets does so. */
  isAdd?: boolean;
  /** False where an older one is only read; true unless given. */
  isEdit?: boolean;
  /** "1" when it was declared void. */
  invalid?: string | null;
}
/** Closed with true when something has changed. */
export const goIncomingDetailPage = (args: IncomingDetailArgs) =>
  Navigator.push('/IncomingDetailPage', args) as Promise<true | undefined>;
/** The same in place of the page that has made it. */
export const showIncomingDetail = (args: IncomingDetailArgs) => Navigator.replace('/IncomingDetailPage', args, { again: true });
