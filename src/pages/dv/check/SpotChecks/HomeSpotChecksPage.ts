import { page } from '@/core_kit/pages/page';
import { HomeSpotChecksController } from './HomeSpotChecksController';
import { SpotChecksView } from './SpotChecksView';

/** The tab of a machine's spot checks. */
export const HomeSpotChecksPage = page(HomeSpotChecksController, SpotChecksView);
