import { listPage } from '@/page_kit/list/listPage';
import { ListedCheck } from './ListedCheck';
import { SpotChecksController } from './SpotChecksController';

/** The spot checks of machines or of moulds, by their state. */
export const SpotChecksPage = listPage(SpotChecksController, ListedCheck);
