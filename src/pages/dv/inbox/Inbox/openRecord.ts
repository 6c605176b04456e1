/*
 * Opens the record behind an inbox item. The processTypeId picks a way from a table; a null or
 * unlisted one opens nothing and gives undefined. Repairs and trials ask the server before they go
 * to a page and stay where they are when an answer fails, while a call is opened straight from its
 * id.
 */
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { InitiatedHandleEntity as Item } from '@/entity/inbox/InitiatedHandleEntity';
import type { Target } from '@/entity/Target';
import { TrialFlow, TrialState } from '@/entity/trial/trialStates';
import { InboxApi } from '@/network/api/InboxApi';
import { RepairApi } from '@/network/api/RepairApi';
import { TrialApi } from '@/network/api/TrialApi';
import { lookUp } from '@/page_kit/lookUp';
import { goCallDetail } from '@/router/CallRoute';
import { goFixDetailPage, goFixRecordPage } from '@/router/RepairRoute';
import { goMoldTrialDetailTabPage } from '@/router/TrialRoute';

type Open = (page: DvPageController, id: string | null) => Promise<unknown>;

const openRepair =
  (target: Target): Open =>
  async (page, id) => {
    // The second reading starts only when the first one brought data. A set 'now' therefore
    // implies begun.data, which the assertion further down relies on.
    const begun = await lookUp(page, InboxApi.getCreationProcess(target, id));
    const now = begun?.data && (await lookUp(page, RepairApi.getFixProcess(target, { dataType: null })));
    if (!now) return undefined;
    const processType = now.data?.processType ?? '';
    // The creationProcess decides on the page: '0' leads to the record page, anything else to the
    // detail page. The same id is called recordId by one and fixRecordId by the other, and both
    // open read-only.
    return begun.data!.creationProcess === '0'
      ? goFixRecordPage(target, { processType, recordId: id, readOnly: true })
      : goFixDetailPage(target, { processType, fixRecordId: id, readOnly: true });
  };

const openTrial: Open = async (page, recordId) => {
  const trials = await lookUp(page, TrialApi.getMoldTrialList({}));
  const [trial] = trials?.data ?? [];
  // The status is asked for only to see that the reading succeeds; its content is not used. The
  // trial from the list contributes its processType, the record shown is that of the item.
  if (!trial || !(await lookUp(page, InboxApi.getMoldTestRecordStatus(recordId)))) return undefined;
  const { processType } = trial;
  return goMoldTrialDetailTabPage({ recordId, processType, type: TrialState.toConclude, moldTestMode: TrialFlow.simple });
};

const ways: Record<string, Open | undefined> = {
  EquipmentRepair: openRepair('device'),
  MoldRepair: openRepair('mold'),
  moldTest: openTrial,
  ClDeal: (_, id) => goCallDetail(id),
};

/** Opens the repair, the trial or the call that an item is about. */
export const openRecord = (page: DvPageController, { processTypeId, relativeId }: Item) =>
  ways[processTypeId ?? '']?.(page, relativeId);
