/*
 * Fits the items of an inspection sheet to the Check that the shared pages work with, by mapping
 * each operation to a request. It reads the page at the moment of each call, so it can be made
 * before the sheet has come and follows the piece and the rights as they change. Only the IMM mode
 * is looked up once, when the check is made.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { InspectionSheetEntity } from '@/entity/inspection/InspectionSheetEntity';
import type { RequestOptions } from '@/network/Api';
import { InspectionApi } from '@/network/api/InspectionApi';
import { convert } from '@/network/convert';
import type { Check } from '@/page_kit/conclusion/Check';
import { isPermitted, sampleOf, withResults } from '@/page_kit/conclusion/sheets';
import { goProcessPage } from '@/router/CloudPanRoute';

interface SheetPage {
  checkId: string;
  canEdit: boolean;
  sheet: InspectionSheetEntity | null;
  head: { sampleSize: string | null };
  /** The piece whose items are asked for. */
  pieceId: string | null;
}

/** Whether the server lets the user change an item, or decide on the sheet. */
export const mayChange = (id: string | null, type: 'item' | 'record', options?: RequestOptions) =>
  isPermitted(InspectionApi.validInspectionItemPermission(id, type), options);

/** The items of a sheet, for the pages that checks of all kinds share. */
export function inspectionCheck(page: SheetPage): Check {
  // False as long as no sheet has been read, which is why it is a function and not a value.
  const isSample = () => page.sheet?.spotCheck === '1';
  const isImm = AccountUtils.isImmMode();
  return {
    kind: 'quality/check',
    folder: 'inspection',
    hasFixed: true,
    get readOnly() {
      return !page.canEdit;
    },
    lock: {
      get isOpen() {
        // Closed only in IMM mode with hasPermission '1'; open() then asks the server about the
        // single item.
        return !isImm || page.sheet?.hasPermission !== '1';
      },
      open: ({ itemId }, options) => mayChange(itemId, 'item', options),
      keepsAll: true,
    },
    sample: sampleOf(() => page.head.sampleSize, InspectionApi.saveInspectionItemConclusion),
    // Without a group it asks for the top level, under pid '0', of the piece that the page wants.
    // Inside a group the parent's id leads the way, and the piece is not sent.
    getItems: (groupId) =>
      convert(
        InspectionApi.getQualityInspectionListItems({
          pid: groupId ?? '0',
          templateId: page.checkId,
          ...(groupId ? { spotCheck: isSample() ? '1' : '0', inspectionRecordId: '1' } : { inspectionRecordId: page.pieceId }),
        }),
        (response) => ({ ...response, data: response.data && response.data.map((item) => withResults(item, isSample())) }),
      ),
    // The item's own conclusionId is kept as pointConclusionId, whatever withResults() makes of
    // the rest; submitItem sends it back under its first name.
    getItem: (itemId) =>
      convert(InspectionApi.getQualityInspectionListDetails(itemId), ({ data, ...rest }) => ({
        ...rest,
        data: data && { ...withResults(data, isSample()), pointConclusionId: data.conclusionId },
      })),
    openParameters: ({ itemId }, isEditMode) =>
      goProcessPage(page.sheet?.machineCtrlType ?? '', { dataId: itemId, title: null, isEditMode, isFromQualityCheck: true }),
    // Here recordId is the sheet, not the piece.
    saveConclusion: (itemId, conclusionId) =>
      InspectionApi.justSaveInspectionItemConclusion({ itemId, conclusionId, recordId: page.checkId }),
    submitItem: ({ pointConclusionId, ...form }) =>
      InspectionApi.submitQualityInspectionResult({ ...form, conclusionId: pointConclusionId }),
  };
}
