import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { CheckItemDetailEntity, CheckItemEntity, ConclusionResult } from '@/entity/check/CheckItemEntity';
import type { ChangePermission } from '@/entity/check/JudgedSheet';
import type { ApiRequest, RequestOptions } from '@/network/Api';
import { S } from '@/resources/S';
import type { Sample } from './Conclusions';
import { resultsToSend } from './samples';

// What the sheets of products and of deliveries have in common.

/** Outside moulding plants a sample is counted by the options, and there are no other items with several results. */
export function withResults<Item extends CheckItemEntity | CheckItemDetailEntity>(item: Item, isSample: boolean): Item {
  if (AccountUtils.isImmMode()) return item;
  const isCounted = isSample && (item.conclusionType === '0' || item.conclusionType === '4');
  const count = ({ conclusionName, conclusionNum }: NonNullable<Item['options']>[number]): ConclusionResult => ({
    conclusionId: conclusionName, // they go by their names
    conclusionName,
    conclusionResult: conclusionNum?.toString() ?? null,
  });
  return {
    ...item,
    itemType: isCounted ? 'quantity' : 'single',
    conclusionList: isCounted ? (item.options?.map(count) ?? null) : null,
  };
}

/** How the counts of a sample are sent: by themselves, or with the rest of an item. */
export const sampleOf = (size: Sample['size'], save: (form: Record<string, string | null>) => ApiRequest<unknown>): Sample => ({
  size,
  save: ({ itemId, conclusionList }) =>
    save({ itemId, ...resultsToSend(conclusionList ?? [], 'conclusionName', 'conclusionNum') }),
  write: (results) =>
    AccountUtils.isImmMode()
      ? resultsToSend(results, 'conclusionId', 'conclusionResult')
      : resultsToSend(results, 'conclusionName', 'conclusionNum'),
});

/** Whether the server lets the user change something. If not, he is told; undefined when it could not be asked. */
export async function isPermitted(question: ApiRequest<ChangePermission>, options?: RequestOptions) {
  const { code, data } = await question.send(options);
  if (code !== '1') return undefined;
  const isAllowed = data?.hasPermission === '1';
  if (!isAllowed) DvToast.showNormal(S.loaded.not_permission);
  return isAllowed;
}
