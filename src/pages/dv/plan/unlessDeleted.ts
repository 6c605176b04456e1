import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { planDeleted } from '@/router/PlanRoute';

/** What a page was closed with that this one has opened. When it has deleted the plan that both are about, this one closes too. */
export async function unlessDeleted(page: DvPageController, opened: Promise<unknown>) {
  const outcome = await opened;
  if (outcome !== planDeleted) return outcome;
  page.route.close(planDeleted);
  return undefined;
}
