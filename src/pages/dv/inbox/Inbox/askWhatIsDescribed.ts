import { DvToast } from '@/core_kit/DvToast';
import { ParamType, type ReqParamsEntity } from '@/entity/inbox/GetActionInfoForButtonEntity';
import type { InitiatedHandleEntity as Item, ItemButton } from '@/entity/inbox/InitiatedHandleEntity';
import { ProcessHandleApi } from '@/network/api/ProcessHandleApi';
import { S } from '@/resources/S';
import { goCustomFormPage } from '@/router/ProcessHandleRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { askMoment, isMoment } from '../askMoment';
import { lookUp } from '../lookUp';
import type { InboxController } from './InboxController';

const keyboards = { [ParamType.text]: undefined, [ParamType.integer]: 'tel', [ParamType.decimal]: 'decimal' } as const;
const isTyped = (type: string): type is keyof typeof keyboards => type in keyboards;

function askText(title: string, type: keyof typeof keyboards, isMust: boolean) {
  const { required_items, optional_items, please_input } = S.loaded;
  const whole = `${title}(${isMust ? required_items : optional_items})`;
  return DvDialog.showInputDialog(whole, {
    type: keyboards[type],
    multiline: type === ParamType.text,
    emptyHint: isMust ? please_input + whole : undefined,
  });
}

/**
 * Does what the server says of a button: one thing is asked for at once, several in a form. Holds something when the item may have changed.
 */
export async function askWhatIsDescribed(page: InboxController, { processId, relativeId }: Item, { btnId }: ItemButton) {
  const { data } = await page.send(ProcessHandleApi.getActionInfoForButton(btnId, processId, relativeId));
  if (!data) return true; // somebody may have handled the item
  const { title, url, reqParams } = data;
  const [param, ...others] = reqParams ?? [];
  const subject = { id: relativeId ?? '', buttonId: data.btnId ?? '' };
  if (!param || others.length || param.paramType === ParamType.pictures) {
    return goCustomFormPage({ data, processId, relativeId });
  }

  const value = await ask(param);
  if (value === undefined || value === null) return undefined;
  const { code, mayHaveArrived } = await page.send(ProcessHandleApi.answer(data, { ...subject, [param.paramName ?? '']: value }));
  return code === '1' || mayHaveArrived || undefined;

  async function ask({ paramType, paramDescription, isMust }: ReqParamsEntity) {
    const type = paramType || ParamType.text;
    if (isMoment(type)) return askMoment(type, param!);
    if (isTyped(type)) return askText(title ?? '', type, isMust);
    if (type !== ParamType.option && type !== ParamType.options) {
      return DvToast.showNormal(S.loaded.this_function_need_renew_app);
    }
    const answer = await lookUp(page, ProcessHandleApi.getOptions(url, subject));
    if (answer && !answer.data?.length) DvToast.showNormal(S.loaded.no_choose_data);
    if (!answer?.data?.length) return undefined;
    const chosen = await DvDialog.showReasonDialog(paramDescription ?? '', answer.data, {
      nameConvert: ({ name }) => name ?? '',
    });
    return chosen?.id;
  }
}
