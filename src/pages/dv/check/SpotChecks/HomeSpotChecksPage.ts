import { listPage } from '@/page_kit/list/listPage';
import { HomeSpotChecksController } from './HomeSpotChecksController';
import { ListedCheck } from './ListedCheck';

/** The tab of a machine's spot checks. */
export const HomeSpotChecksPage = listPage(HomeSpotChecksController, ListedCheck);
