/*
 * Records what the inspection of a returned order has found, with a remark and pictures, and sends
 * it under the order's id. The chosen result lives on the controller and not in an input:
 * `Results` writes it there, and the row's `check` and `send` read it back when the form is
 * submitted. The order itself is shown by `Order`, with a link to its details.
 */
import tasks from 'assets/images/marks/amount.svg';
import person from 'assets/images/marks/person.svg';
import time from 'assets/images/marks/time.svg';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { MaterialOrder } from '@/entity/material/MaterialOrderEntities';
import { MaterialReturn } from '@/entity/material/orderStates';
import { MaterialReturnApi } from '@/network/api/MaterialReturnApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { formPage } from '@/page_kit/form/formPage';
import { S } from '@/resources/S';
import { goMaterialReturnDetail } from '@/router/MaterialReturnRoute';
import { edit, gap, own, pictures } from '@/ui_kit/DvForm/DvFormEntity';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvCaption } from '@/ui_kit/DvItemRow/DvCaption';
import { DvSelectButton } from '@/ui_kit/DvSelectButton/DvSelectButton';
import { returnResults, said } from '../words';
import lines from '../lines.module.css';
import style from './ReturnConclusionPage.module.css';

/**
 * The place of `no_qualified` in the list of `returnResults`, where ids are places counted from
 * '0'. It has to follow if that list is put in another order.
 */
const unqualified = '1';

/** Says what the inspection of returned material has found. */
class ReturnConclusionController extends FormController<{ data: MaterialOrder }> {
  readonly title = S.loaded.input_conclusion_label;
  /**
   * The page has to be opened with `data`: the `!` checks nothing at run time, and both the
   * heading and the request read from the order.
   */
  readonly order = this.getArg('data')!;
  /** By its id. */
  result?: string;
  readonly form = {
    gap: gap(),
    result: own(() => <Results controller={this} />, {
      // The first result has the id '0', which as a non-empty string is truthy and so counts as
      // chosen. Only undefined brings up the message.
      check: () => !this.result && S.loaded.please_choose_final_result,
      // A function, because the result is still undefined when the form is built.
      send: () => ({ result: this.result }),
    }),
    remark: edit(S.loaded.remarks, { key: 'remark', multiline: true }),
    pictures: pictures(S.loaded.picture, 'materialReturn', { key: 'pics', hideCount: true }),
  };

  readonly actions: Action[] = [
    {
      text: S.loaded.renovate_submit,
      closes: true,
      // The values are spread after `returnId`, so a row that sent a value of that name would
      // replace the order's id.
      run: () =>
        this.submit((values) => this.send(MaterialReturnApi.fillConclusionByReturnId({ returnId: this.order.id, ...values }))),
    },
  ];
}

/** The one decision on the page: a thumb in a glove hits it at once. */
function Results({ controller }: { controller: ReturnConclusionController }) {
  const { result_text } = S.loaded;
  const choose = (id: string) => {
    // A second tap on the chosen result takes it back: '1' and '1' again leaves undefined, and
    // `check` refuses the form once more.
    controller.result = id === controller.result ? undefined : id;
    // `result` is a plain field, so the change has to be announced for the buttons to show it.
    controller.update();
  };
  return (
    <div class={style.decision}>
      <DvCaption title={result_text} required />
      <div role="radiogroup" aria-label={result_text} class={style.results}>
        {returnResults().map(({ id, name }) => (
          <DvSelectButton
            key={id}
            title={name}
            value={id === controller.result}
            class={`${style.result} ${id === unqualified ? style.bad : ''}`}
            onTap={() => choose(id)}
          />
        ))}
      </div>
    </div>
  );
}

function Order({ controller: { order } }: { controller: ReturnConclusionController }) {
  const { material_return_code_label, detail_label, num_task_qty_label } = S.loaded;
  // The status is fixed here and not taken from the order.
  const open = () => void goMaterialReturnDetail({ id: order.id, status: MaterialReturn.WAIT_TEST });
  // The names are joined by commas, as in 'A,B'; an order without materials leaves the heading
  // empty.
  return (
    <div class={lines.heading}>
      <h2>{order.materials?.map(({ materialName }) => materialName ?? '').join()}</h2>
      <p class={lines.wanted}>
        {said(material_return_code_label, order.orderNo)}
        <DvInkWell class={lines.link} onTap={open}>
          {detail_label}
        </DvInkWell>
      </p>
      <div class={lines.facts}>
        <DvIconTagView icon={tasks} text={said(order.taskNum, num_task_qty_label)} />
        <DvIconTagView icon={person} text={order.applicant} />
        <DvIconTagView icon={time} text={order.appliedAt} />
      </div>
    </div>
  );
}

export const ReturnConclusionPage = formPage(ReturnConclusionController, Order);
