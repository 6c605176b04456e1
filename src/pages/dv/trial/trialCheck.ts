import { DvToast } from '@/core_kit/DvToast';
import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import { TrialApi } from '@/network/api/TrialApi';
import { convert } from '@/network/convert';
import type { Check } from '@/page_kit/conclusion/Check';
import { S } from '@/resources/S';
import { goProcessPage } from '@/router/CloudPanRoute';

interface Options {
  readOnly?: boolean;
  /** It still goes on: nothing has to be concluded yet. */
  isRunning?: boolean;
  /** The kind of the machine's process parameters, once the trial has been read. */
  machineType: () => string | null | undefined;
}

type Kind = Pick<CheckItemEntity, 'conclusionType' | 'options'>;

/** What is looked at in a trial. */
export const trialCheck = ({ readOnly = false, isRunning = false, machineType }: Options): Check => ({
  kind: 'mold/trial',
  readOnly,
  namesAuthors: true,
  takesDefaults: true,
  lock: { isOpen: true, open: async () => true },
  folder: 'maintenance',
  getItem: (itemId) =>
    convert(TrialApi.getItem(itemId), ({ data, ...response }) => ({
      ...response,
      data: data && { ...data, conclusionType: kindOnPage(data), mustInput: data.mustInput && !isRunning },
    })),
  saveConclusion: TrialApi.saveItemConclusion,
  submitItem: ({ itemId, pointConclusionId, note, images }) =>
    TrialApi.saveResult({ itemId, conclusionId: pointConclusionId, note, pics: images }),
  async openParameters({ itemId, conclusionId }, isEditMode) {
    if (!isEditMode && !conclusionId) return DvToast.showNormal(S.loaded.current_process_not_saved_label);
    await goProcessPage(machineType() || '0', { dataId: itemId, title: null, isEditMode, isFromMoldTrial: true });
  },
});

/** Beside texts, numbers and process parameters, the server knows many names for a choice: of up to three options, all show. */
const typed = ['1', '2', '3', '100'];
const kindOf = ({ conclusionType, options }: Kind) =>
  typed.includes(conclusionType ?? '') ? conclusionType : (options?.length ?? 0) > 3 ? '0' : '4';
/** The page of an item has room for what the list has not: long options, and a text where there are none. */
const kindOnPage = (item: Kind) =>
  item.options?.length && !['0', '4'].includes(item.conclusionType ?? '') ? kindOf(item) : item.conclusionType;

/** As the pages of checks know them. */
export const trialItems = (items: CheckItemEntity[] | null, isRunning = false): CheckItemEntity[] =>
  (items ?? []).map((item) => ({ ...item, conclusionType: kindOf(item), mustInput: item.mustInput && !isRunning }));
