import { listPage } from '@/page_kit/list/listPage';
import { CallCard } from './CallCard';
import { CallController } from './CallController';

/** The calls for help, with a tab for each state. */
export const CallPage = listPage(CallController, CallCard);
