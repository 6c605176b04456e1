import { entity, text } from '@/core_kit/json/entity';
import { DropDownItem } from '@/entity/DropDownItem';
import { listOrNone } from '@/entity/fields';
import { GetActionInfoForButtonEntity, OptionEntity } from '@/entity/inbox/GetActionInfoForButtonEntity';
import { InitiatedHandleEntity } from '@/entity/inbox/InitiatedHandleEntity';
import type { Target } from '@/entity/Target';
import { Api, type Values } from '../Api';
import { ownPath } from '../ownPath';
import { atOnce } from './atOnce';

type Id = string | null;

/** What waits for the user, what he has handled, and what he has begun. */
const lists = {
  toHandle: 'v4/GET/getProcessToProcess',
  handled: 'v2/GET/getProcessedProcess',
  initiated: 'v3/GET/getUserProcessToProcess',
} as const;
export type InboxTab = keyof typeof lists;

/** The inbox of the user. */
export const InboxApi = {
  getItems: (tab: InboxTab, query: Values) =>
    Api.get(`processHandle/${lists[tab]}`, listOrNone(InitiatedHandleEntity), { query }),
  /** With `dropType` "0" those of what the user has begun. */
  getDropdownProcessType: (dropType?: '0') =>
    Api.get('processHandle/v2/GET/getDropdownProcessType', DropDownItem.list, { query: { dropType } }),

  /** How the plant repaired when this was asked for: "0" in one step. */
  getCreationProcess: (target: Target, fixId: Id) =>
    Api.get(`${target}Fix/v2/GET/getFixDataCreationProcess`, entity({ creationProcess: text }), { query: { fixId } }),
  /** Fails where there is no such trial any more. */
  getMoldTestRecordStatus: (recordId: Id) =>
    Api.get('moldTest/v2/GET/getMoldTestRecordStatus', undefined, { query: { recordId } }),
  /** The user has seen what has changed. If the server does not learn of it, the next look tells it. */
  removeProcessChangeNum: (processRecordId: string) =>
    Api.post('processHandle/v3/POST/removeProcessChangeNum', undefined, {
      form: { processRecordId },
      isRepeatable: true,
      showErrorMsg: false,
    }),

  /** What a button asks for. */
  getActionInfoForButton: (btnId: Id, processId: Id, relativeId: Id) =>
    Api.get('processHandle/v2/GET/getActionInfoForButton', GetActionInfoForButtonEntity, {
      query: { btnId: btnId ?? '', processId: processId ?? '', relativeId: relativeId ?? '' },
    }),
  getOptions: (path: string | null, query: Values) => Api.get(ownPath(path), OptionEntity.list, { query, ...atOnce }),
  /** Only forms are sent by GET, where the server wants that. */
  answer: ({ url, httpMethod }: GetActionInfoForButtonEntity, form: Values, isForm = false) =>
    isForm && httpMethod === 'get'
      ? Api.get(ownPath(url), undefined, { query: form, onlyAsks: false, ...atOnce })
      : Api.post(ownPath(url), undefined, { form, ...atOnce }),
};
