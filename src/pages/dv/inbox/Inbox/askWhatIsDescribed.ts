/*
 * Asks the user for what a button needs and sends the answer. The server's description of the
 * button comes first; its parameters lead either to the form page or to a single question, which
 * is typed text, a moment or a choice among options. Each kind of question gets the same send
 * function, so the request is built in one place. The response then decides about the success
 * toast and what the caller is told.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { type OptionEntity, ParamType } from '@/entity/inbox/GetActionInfoForButtonEntity';
import type { InitiatedHandleEntity as Item, ItemButton } from '@/entity/inbox/InitiatedHandleEntity';
import type { ApiRequest } from '@/network/Api';
import { InboxApi } from '@/network/api/InboxApi';
import { type ApiResponse, mayBeDone } from '@/network/ApiResponse';
import { sendAnswer, sendText } from '@/page_kit/action/sendAnswer';
import { lookUp } from '@/page_kit/lookUp';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { goCustomFormPage } from '@/router/InboxRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { askMoment, isMoment } from '../askMoment';

const keyboards = { [ParamType.text]: undefined, [ParamType.integer]: 'tel', [ParamType.decimal]: 'decimal' } as const;
/**
 * Looks for the key and not for its value: text is a key whose keyboard is undefined, and would be
 * missed by a test of the value.
 */
const isTyped = (type: string): type is keyof typeof keyboards => type in keyboards;

type Send = (value: string) => Promise<ApiResponse<unknown>>;

function sendTyped(title: string, type: keyof typeof keyboards, isMust: boolean, send: Send) {
  const { required_items, optional_items, public_input_hint } = S.loaded;
  const question = phrase(title, `(${isMust ? required_items : optional_items})`);
  const emptyHint = isMust ? public_input_hint(question) : undefined;
  return sendText(question, { type: keyboards[type], multiline: type === ParamType.text, emptyHint }, send);
}

async function sendChosen(page: DvPageController, title: string, request: ApiRequest<OptionEntity[]>, send: Send) {
  const answer = await lookUp(page, request);
  if (!answer) return undefined;
  // An empty list ends like a question that was left: the toast is shown, undefined is returned
  // and nothing is sent.
  if (!answer.data?.length) return void DvToast.showNormal(S.loaded.no_choose_data);
  const options = answer.data;
  const nameConvert = ({ name }: OptionEntity) => name ?? '';
  // An option whose id is null can be chosen, but it sends nothing.
  return sendAnswer<OptionEntity>(
    (accept) => DvDialog.showReasonDialog(title, options, { nameConvert, accept }),
    async ({ id }) => (id === null ? undefined : send(id)),
  );
}

/**
 * Does what the server says of a button: one thing is asked for at once, several in a form. Holds something when the item may have changed,
 * and false when the server has refused.
 */
export async function askWhatIsDescribed(page: DvPageController, { processId, relativeId }: Item, { btnId }: ItemButton) {
  const answer = await lookUp(page, InboxApi.getActionInfoForButton(btnId, processId, relativeId));
  if (!answer) return undefined;
  const { data } = answer;
  if (!data) return false; // somebody may have handled the item
  // One parameter that is not a picture is asked for here. None at all, two or more, or a single
  // one for pictures go to the form page.
  const [param, ...others] = data.reqParams ?? [];
  if (!param || others.length || param.paramType === ParamType.pictures) return goCustomFormPage({ data, processId, relativeId });

  const subject = { id: relativeId ?? '', buttonId: data.btnId ?? '' };
  // The value travels under the parameter's own name: for paramName 'reason' the body holds id,
  // buttonId and reason. The options are asked for with the same id and buttonId, but without a
  // value.
  const send: Send = (value) => page.send(InboxApi.answer(data, { ...subject, [param.paramName ?? '']: value }));
  // An empty type counts as text just like a null one, which is why this is not a ?? test.
  const type = param.paramType || ParamType.text;
  // The branches only start a question. The shared await below waits for whichever one it was, so
  // success is reported in a single place.
  let sent: Promise<ApiResponse<unknown> | undefined>;
  if (isTyped(type)) sent = sendTyped(data.title ?? '', type, param.isMust, send);
  else if (isMoment(type)) sent = sendAnswer((accept) => askMoment(type, param, { accept }), send);
  else if (type === ParamType.option || type === ParamType.options)
    sent = sendChosen(page, param.paramDescription ?? '', InboxApi.getOptions(data.url, subject), send);
  else return DvToast.showNormal(S.loaded.this_function_need_renew_app);
  const response = await sent;
  if (response?.code === '1') DvToast.showSuccess(S.loaded.do_ok);
  // Undefined when the question was left or nothing was sent. Otherwise mayBeDone judges the
  // response, also when its code is not '1' and no toast was shown.
  return response && mayBeDone(response);
}
