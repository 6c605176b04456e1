/*
 * Turns the parameters described by the server into form rows and sends the answers back. rowOf
 * picks the kind of row by the parameter's type; rows with a choice fetch their options only when
 * the user opens them. The save action passes the values, with the ids of the subject, to
 * InboxApi.answer.
 */
import { DvToast } from '@/core_kit/DvToast';
import { type OptionEntity, ParamType, type ReqParamsEntity } from '@/entity/inbox/GetActionInfoForButtonEntity';
import { InboxApi } from '@/network/api/InboxApi';
import type { Action } from '@/page_kit/action/Action';
import { partsOf, several } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { lookUp } from '@/page_kit/lookUp';
import { S } from '@/resources/S';
import type { CustomFormArgs } from '@/router/InboxRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import {
  type Choice,
  choiceOf,
  type DvFormEntity,
  edit,
  gap,
  pictures,
  type Rows,
  select,
  type SelectRow,
} from '@/ui_kit/DvForm/DvFormEntity';
import { decimal, integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { askMoment, isMoment } from '../askMoment';

/**
 * A choice that has been emptied. It differs from undefined, which the choosers return when there
 * is no new choice.
 */
const nothing: Choice = { id: null, name: null };
const nameConvert = ({ name }: Choice) => name ?? '';

/** A form whose rows the server has described, and where it is sent. */
export class CustomFormController extends FormController<CustomFormArgs> {
  /**
   * Must stand before title, subject and form, whose initial values are taken from it in this
   * order.
   */
  private readonly described = this.getArg('data')!;
  readonly title = this.described.title ?? '';
  /**
   * Names what the form is about; it goes along both when options are fetched and when the form is
   * sent.
   */
  private readonly subject = {
    id: this.getArg('relativeId') ?? '',
    processId: this.getArg('processId') ?? '',
    buttonId: this.described.btnId ?? '',
  };
  /**
   * Rows are keyed by their place, as row0 and row1, so two parameters with the same name still
   * get a row each, in the server's order.
   */
  readonly form: Rows = {
    ...Object.fromEntries((this.described.reqParams ?? []).map((param, place) => [`row${place}`, this.rowOf(param)])),
    gap: gap(), // some forms ask for nothing, and are only sent
  };

  private rowOf(param: ReqParamsEntity): DvFormEntity {
    const { paramType, paramName, paramDescription, isMust: required, defValue } = param;
    const title = paramDescription ?? '';
    const rest = { key: paramName ?? '', required };
    const typed = { ...rest, value: defValue };
    // Rows with a choice hold an id and a name, so the plain default has to be converted for them.
    const chosen = { ...rest, value: choiceOf(defValue) };
    // Moments are recognised by isMoment and return here, before the switch on the other types.
    if (isMoment(paramType)) {
      const ask: SelectRow['choose'] = async ({ value }) => {
        const moment = await askMoment(paramType, param, { value: value?.id });
        // Null from askMoment empties the row, while a text becomes a choice. A null from choiceOf
        // is turned into undefined.
        return moment === null ? nothing : (choiceOf(moment) ?? undefined);
      };
      return select(title, ask, chosen);
    }
    switch (paramType) {
      case ParamType.text:
        return edit(title, typed);
      case ParamType.integer:
        return edit(title, { ...typed, input: 'numeric', formatter: integer() });
      case ParamType.decimal:
        return edit(title, { ...typed, input: 'decimal', formatter: decimal() });
      case ParamType.option:
        return select(title, this.chooseOne(param), chosen);
      case ParamType.options:
        return select(title, this.chooseSeveral(param), chosen);
      // Pictures start without the server's default value, hence rest and not typed.
      case ParamType.pictures:
        return pictures(title, 'unknown', rest);
      // A type not listed above yields only a gap, so the user is not asked for that parameter.
      default:
        return gap();
    }
  }

  private chooseOne(param: ReqParamsEntity): SelectRow['choose'] {
    return async ({ title }) => {
      const options = await this.optionsOf(param);
      // Without options no dialog opens, and undefined is handed back.
      return options && DvDialog.showReasonDialog(title, options, { nameConvert });
    };
  }
  private chooseSeveral(param: ReqParamsEntity): SelectRow['choose'] {
    return async ({ title, value }) => {
      const options = await this.optionsOf(param);
      const ids = partsOf(value).map(({ id }) => id);
      // Until the user has chosen, the server says what is usual.
      const isChosen = ({ id, choose }: OptionEntity) => (value ? ids.includes(id) : choose);
      const chosen = options && (await DvDialog.showChooseDialog(title, options, { nameConvert, isChosen }));
      // Confirming with nothing ticked empties the row; undefined, from missing options or from
      // the dialog, is passed on as it is.
      return chosen && (chosen.length ? several(chosen) : nothing);
    };
  }

  /**
   * Gives the options or undefined, never an empty list. An answer without options brings a
   * message only if the parameter is required; without any answer nothing is said here.
   */
  private async optionsOf({ listUrl, isMust }: ReqParamsEntity) {
    const answer = await lookUp(this, InboxApi.getOptions(listUrl, this.subject));
    if (answer?.data?.length) return answer.data;
    if (answer && isMust) DvToast.showNormal(S.loaded.no_choose_data);
    return undefined;
  }

  get actions(): Action[] {
    // The subject is spread last, so its id, processId and buttonId win over a form value of the
    // same name.
    const send = () => this.submit((values) => this.send(InboxApi.answer(this.described, { ...values, ...this.subject }, true)));
    return [{ text: S.loaded.save_label, closes: true, run: send }];
  }
}
