/*
 * Runs the form that sends a question about a machine's process to the service. Choosing a machine
 * sets off a lookup, whose answer is suggested in the product row. A submit that succeeds leads on
 * to the customer service page, with the address from the answer; otherwise the response goes back
 * to the caller.
 */
import { ConsultingApi } from '@/network/api/ConsultingApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { Following } from '@/page_kit/form/Following';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import {
  goProcessConsultCustomerServicePage,
  goProcessConsultHistoryPage,
  goProcessSelectMaterialPage,
  goProcessSelectProductPage,
} from '@/router/ConsultingRoute';
import { type Choice, choiceOf, edit, type EditRow, radio, select, suggest } from '@/ui_kit/DvForm/DvFormEntity';

/** So many characters may a question have. */
const most = 200;
/**
 * Null counts as 0 and gives '0/200'; 'abc' gives '3/200'.
 */
const countOf = (text: string | null) => `${text?.length ?? 0}/${most}`;

/** Asks the service about the process of a machine. */
export class ConsultController extends FormController {
  readonly title = S.loaded.process_consult;
  private readonly content: EditRow = edit(S.loaded.consult_content_refer, {
    key: 'content',
    required: true,
    multiline: true,
    maxLength: most,
    clearable: true,
    unit: countOf(null),
    // The counter is not derived by the row itself, so it has to be written anew at each change.
    onChange: (text) => (this.content.unit = countOf(text)),
  });
  /**
   * Must stand above `form`, which reads it while the fields are being set up; `production` and
   * `form` have to share this one row.
   */
  private readonly product = select<Choice>(S.loaded.product, goProcessSelectProductPage, { key: 'productId' });
  /** The machine brings what it makes. */
  private readonly production = new Following(this, {
    rows: () => [this.product],
    ask: ConsultingApi.getProductInfoByMachineId,
    // Without a part id there is nothing to choose, so null is suggested instead of a choice that
    // lacks its id.
    take: ({ partId, productName }) => suggest(this.product, partId ? choiceOf(productName, partId) : null),
    isNeeded: () => false,
  });
  readonly form = {
    content: this.content,
    machine: select(S.loaded.device, choose.machine({ isOnlyChooseMonitor: true, isShowUnderRepair: false }), {
      key: 'deviceId',
      required: true,
      // A machine that has been cleared passes undefined on.
      onChange: (machine) => this.production.follow(machine?.id),
      isUnsettled: () => this.production.hasFailed,
    }),
    material: select(S.loaded.material, goProcessSelectMaterialPage, { key: 'materialId', required: true }),
    product: this.product,
    withParameters: radio(
      S.loaded.upload_mac_parameter,
      [
        { id: '1', name: S.loaded.yes },
        { id: '0', name: S.loaded.no },
      ],
      { key: 'uploadParam', value: '1' },
    ),
  };
  readonly actions: Action[] = [
    { text: S.loaded.process_result_search_label, color: 'lineGrey', open: goProcessConsultHistoryPage },
    { text: S.loaded.renovate_submit, run: () => this.ask() },
  ];

  private async ask() {
    const response = await this.submit((values) => this.send(ConsultingApi.submitManufactureAdvisory(values)));
    // Also catches a submit that gave no response at all.
    if (response?.code !== '1') return response;
    this.goOn(response, (made) => goProcessConsultCustomerServicePage(made?.h5Url));
    return undefined;
  }
}
