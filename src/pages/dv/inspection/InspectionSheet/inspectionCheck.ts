import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { CheckItemDetailEntity, CheckItemEntity, ConclusionResult } from '@/entity/check/CheckItemEntity';
import type { InspectionSheetEntity } from '@/entity/inspection/InspectionSheetEntity';
import { QualityCheckApi } from '@/network/api/QualityCheckApi';
import { convert } from '@/network/convert';
import type { Check } from '@/page_kit/conclusion/Check';
import { resultsToSend } from '@/page_kit/conclusion/samples';
import { S } from '@/resources/S';
import { goProcessPage } from '@/router/CloudPanRoute';

interface SheetPage {
  checkId: string;
  canEdit: boolean;
  sheet: InspectionSheetEntity | null;
  /** The piece whose items are asked for. */
  pieceId: string | null;
}

/** Outside moulding plants a sample is counted by the options, and there are no other items with several results. */
function withResults<Item extends CheckItemEntity | CheckItemDetailEntity>(item: Item, isSample: boolean): Item {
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

/** Whether the server lets the user change an item, or decide on the sheet. */
export async function mayChange(id: string | null, type: 'item' | 'record') {
  const { code, data } = await QualityCheckApi.validInspectionItemPermission(id, type).send();
  const isAllowed = code === '1' && data?.hasPermission === '1';
  if (code === '1' && !isAllowed) DvToast.showNormal(S.loaded.not_permission);
  return isAllowed;
}

/** The items of a sheet, for the pages that checks of all kinds share. */
export function inspectionCheck(page: SheetPage): Check {
  const isSample = () => page.sheet?.spotCheck === '1';
  const isImm = AccountUtils.isImmMode();
  return {
    kind: 'quality/check',
    folder: 'inspection',
    signed: true,
    hasFixed: true,
    get readOnly() {
      return !page.canEdit;
    },
    lock: {
      get isOpen() {
        return !isImm || page.sheet?.hasPermission !== '1';
      },
      open: ({ itemId }) => mayChange(itemId, 'item'),
      keepsAll: true,
    },
    sample: {
      size: () => page.sheet?.inspectionNum ?? null,
      save: ({ itemId, conclusionList }) =>
        QualityCheckApi.saveInspectionItemConclusion({
          itemId,
          ...resultsToSend(conclusionList ?? [], 'conclusionName', 'conclusionNum'),
        }),
      write: (results) =>
        isImm
          ? resultsToSend(results, 'conclusionId', 'conclusionResult')
          : resultsToSend(results, 'conclusionName', 'conclusionNum'),
    },
    getItems: (groupId) =>
      convert(
        QualityCheckApi.getQualityInspectionListItems({
          pid: groupId ?? '0',
          templateId: page.checkId,
          ...(groupId ? { spotCheck: isSample() ? '1' : '0', inspectionRecordId: '1' } : { inspectionRecordId: page.pieceId }),
        }),
        (response) => ({ ...response, data: response.data && response.data.map((item) => withResults(item, isSample())) }),
      ),
    getItem: (itemId) =>
      convert(QualityCheckApi.getQualityInspectionListDetails(itemId), ({ data, ...rest }) => ({
        ...rest,
        data: data && { ...withResults(data, isSample()), pointConclusionId: data.conclusionId },
      })),
    openParameters: ({ itemId }, isEditMode) =>
      goProcessPage(page.sheet?.machineCtrlType ?? '', { dataId: itemId, title: null, isEditMode, isFromQualityCheck: true }),
    saveConclusion: (itemId, conclusionId) =>
      QualityCheckApi.justSaveInspectionItemConclusion({ itemId, conclusionId, recordId: page.checkId }),
    submitItem: ({ pointConclusionId, ...form }) =>
      QualityCheckApi.submitQualityInspectionResult({ ...form, conclusionId: pointConclusionId }),
  };
}
