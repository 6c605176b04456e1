import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { type OptionEntity, ParamType, type ReqParamsEntity } from '@/entity/inbox/GetActionInfoForButtonEntity';
import type { InitiatedHandleEntity as Item, ItemButton } from '@/entity/inbox/InitiatedHandleEntity';
import { InboxApi } from '@/network/api/InboxApi';
import { type ApiResponse, mayBeDone } from '@/network/ApiResponse';
import { sendText } from '@/page_kit/action/sendAnswer';
import { lookUp } from '@/page_kit/lookUp';
import { S } from '@/resources/S';
import { goCustomFormPage } from '@/router/InboxRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { askMoment, isMoment } from '../askMoment';

const keyboards = { [ParamType.text]: undefined, [ParamType.integer]: 'tel', [ParamType.decimal]: 'decimal' } as const;
const isTyped = (type: string): type is keyof typeof keyboards => type in keyboards;

function sendTyped(title: string, type: keyof typeof keyboards, isMust: boolean, send: Parameters<typeof sendText>[2]) {
  const { required_items, optional_items, please_input } = S.loaded;
  const question = `${title}(${isMust ? required_items : optional_items})`;
  const emptyHint = isMust ? please_input + question : undefined;
  return sendText(question, { type: keyboards[type], multiline: type === ParamType.text, emptyHint }, send);
}

/** Lets the user choose one thing, as it is sent; null or nothing when he has not. */
async function choose(
  page: DvPageController,
  param: ReqParamsEntity,
  url: string | null,
  subject: Record<'id' | 'buttonId', string>,
) {
  const { paramType: type } = param;
  if (isMoment(type)) return askMoment(type, param);
  if (type !== ParamType.option && type !== ParamType.options) return DvToast.showNormal(S.loaded.this_function_need_renew_app);
  const options = await lookUp(page, InboxApi.getOptions(url, subject));
  if (!options) return undefined;
  if (!options.data?.length) return DvToast.showNormal(S.loaded.no_choose_data);
  const nameConvert = ({ name }: OptionEntity) => name ?? '';
  return (await DvDialog.showReasonDialog(param.paramDescription ?? '', options.data, { nameConvert }))?.id;
}

const hasChanged = (response?: ApiResponse<unknown>) => mayBeDone(response) || undefined;

/** Does what the server says of a button: one thing is asked for at once, several in a form. Holds something when the item may have changed. */
export async function askWhatIsDescribed(page: DvPageController, { processId, relativeId }: Item, { btnId }: ItemButton) {
  const answer = await untilBack(page.send(InboxApi.getActionInfoForButton(btnId, processId, relativeId)));
  if (!answer) return undefined;
  const { data } = answer;
  if (!data) return true; // somebody may have handled the item
  const [param, ...others] = data.reqParams ?? [];
  if (!param || others.length || param.paramType === ParamType.pictures) return goCustomFormPage({ data, processId, relativeId });

  const subject = { id: relativeId ?? '', buttonId: data.btnId ?? '' };
  const send = (value: string) => page.send(InboxApi.answer(data, { ...subject, [param.paramName ?? '']: value }));
  const type = param.paramType || ParamType.text;
  if (isTyped(type)) return hasChanged(await sendTyped(data.title ?? '', type, param.isMust, send));
  const chosen = await choose(page, param, data.url, subject);
  return typeof chosen === 'string' ? hasChanged(await send(chosen)) : undefined;
}
