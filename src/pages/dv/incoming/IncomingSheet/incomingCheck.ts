import { AccountUtils } from '@/account/AccountUtils';
import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { IncomingDetailEntity } from '@/entity/incoming/IncomingEntities';
import type { RequestOptions } from '@/network/Api';
import { IncomingApi } from '@/network/api/IncomingApi';
import { convert } from '@/network/convert';
import type { Check } from '@/page_kit/conclusion/Check';
import { isPermitted, sampleOf, withResults } from '@/page_kit/conclusion/sheets';

interface SheetPage {
  checkId: string;
  canEdit: boolean;
  sheet: IncomingDetailEntity | null;
  head: { sampleSize: string | null };
}

/** Whether the server lets the user change an item, or decide on the delivery. */
export const mayChange = (id: string | null, type: 'item' | 'record', options?: RequestOptions) =>
  isPermitted(IncomingApi.validMaterialItemPermission(id, type), options);

/** The items of a delivery, as its sheet and the server's list of a group have them. */
export const itemsOf = (items: CheckItemEntity[] | null, sheet: IncomingDetailEntity | null) =>
  (items ?? []).map((item) => withResults(item, sheet?.spotCheck === '1'));

/** What is looked at in a delivery, for the pages that checks of all kinds share. */
export const incomingCheck = (page: SheetPage): Check => ({
  kind: 'incoming/check',
  folder: 'spotCheck',
  moduleName: 'income',
  skipsGroups: true,
  get readOnly() {
    return !page.canEdit;
  },
  lock: { isOpen: !AccountUtils.isImmMode(), open: ({ itemId }, options) => mayChange(itemId, 'item', options), keepsAll: true },
  sample: sampleOf(() => page.head.sampleSize, IncomingApi.saveMaterialCheckItemConclusion),
  getItems: (groupId) =>
    convert(IncomingApi.getMaterialCheckListItems(groupId, page.checkId), ({ data, ...response }) => ({
      ...response,
      data: itemsOf(data, page.sheet),
    })),
  getItem: (itemId) =>
    convert(IncomingApi.getMaterialCheckItemsDetails(itemId), ({ data, ...response }) => ({
      ...response,
      data: data && {
        ...withResults(data, page.sheet?.spotCheck === '1'),
        pointConclusionId: data.conclusionId,
        describe: data.standard,
      },
    })),
  saveConclusion: (itemId, conclusionId) =>
    IncomingApi.justSaveMaterialCheckItemConclusion({ itemId, conclusionId, recordId: page.checkId }),
  submitItem: ({ pointConclusionId, ...form }) =>
    IncomingApi.submitMaterialCheckResult({ ...form, conclusionId: pointConclusionId }),
});
