/*
 * Builds the rows of a trial's form and keeps mould, products, machine, output and material in
 * step with one another. A chosen mould runs `followMould` and chosen products run
 * `followProducts`; each drops what the other side had merely brought along and has the server
 * fill the gaps. The mark `touched` tells a choice by the user or the record from a value that was
 * brought, and so decides what may be dropped. The caller gets the rows together with `complete`
 * and `quote`, which it calls once it has set its own rules on the rows.
 */
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import type { MoldTrialDetailEntity } from '@/entity/trial/MoldTrialDetailEntity';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { TrialApi } from '@/network/api/TrialApi';
import { choose, partsOf, type Several, several } from '@/page_kit/form/choose';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { Following } from '@/page_kit/form/Following';
import { numberRow } from '@/page_kit/form/numberRow';
import { picturesOf } from '@/page_kit/form/picturesOf';
import type { AskingPage } from '@/page_kit/Questions';
import { materialRows } from '@/page_kit/task/materialRows';
import { S } from '@/resources/S';
import { goFixEndRecordPage } from '@/router/TrialRoute';
import {
  type Choice,
  choiceOf,
  clear,
  edit,
  gap,
  holds,
  select,
  type SelectRow,
  storedChoice,
  suggest,
  switcher,
} from '@/ui_kit/DvForm/DvFormEntity';
import { integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { afterRepair, trialTypeOf, trialTypes } from '../trialTypes';

/** The mould that is tried, and the repair after which it is, if any. */
type TriedMould = Choice & { fixId?: string | null };

interface Options {
  record?: MoldTrialDetailEntity;
  /** Where the pictures lie in the object store. */
  folder: string;
  chooseTime: SelectRow['choose'];
  /** The form has machine and output. */
  hasMachine: () => boolean;
}

const keys = {
  materialNo: 'materialQty',
  materialName: 'materialName',
  tonerNo: 'tonerQty',
  tonerName: 'tonerName',
  spec: 'specificationAndModel',
};
const wholeNumber = { input: 'numeric', formatter: integer() } as const;
/**
 * For requests that the user hasn't asked for, whose failure would only puzzle.
 */
const quietly = { showErrorMsg: false };
/** The server has called some of them with wide commas. */
const productsOf = ({ productId, productName }: MoldTrialDetailEntity) =>
  storedChoice(productName?.replaceAll('，', ','), productId?.replaceAll('，', ','));

/** What is said of a trial. Of mould, products and machine, the one brings the others, unless the record or the user has named them. */
export function trialRows(page: AskingPage, { record, folder, chooseTime, hasMachine }: Options) {
  const t = S.loaded;
  const chooseRepair = async () => {
    const repair = await goFixEndRecordPage();
    if (!repair) return;
    // The mould counts as touched, so products chosen later don't clear it. Its `fixId` also makes
    // the type below read-only, which is why the type is set here along with it.
    Object.assign(mould, { value: { id: repair.objId, name: repair.objName, fixId: repair.recordId }, touched: true });
    type.value = trialTypeOf(afterRepair);
    followMould();
    page.update();
  };
  // Mould, products, material and the mould's detail refer to one another, some of them before
  // they are declared. Such references have to stay inside functions that run later; read directly
  // while the rows are being built, they would throw.
  const mould: SelectRow<TriedMould> = select<TriedMould>(
    t.mold_name,
    choose.archivedMould(() => ({ title: t.choose_mold, productId: products.value?.id })),
    {
      required: true,
      value: record ? { id: record.mouldId, name: record.mouldName, fixId: record.fixId } : null,
      touched: Boolean(record?.mouldId),
      buttons: [{ text: t.maintenance_records, onTap: chooseRepair }],
      // One row gives two fields, the mould and the repair. With nothing chosen both are
      // undefined.
      send: (chosen) => ({ moldId: chosen?.id, fixId: chosen?.fixId }),
      onChange: () => followMould(),
      isUnsettled: () => mouldDetail.hasFailed,
    },
  );
  // A stored type that `trialTypeOf` doesn't know keeps its id and merely lacks a name, so the row
  // isn't left empty.
  const type = select<Choice>(t.trial_type, choose.entry(trialTypes()), {
    key: 'moldType',
    required: true,
    // As long as the mould carries a repair, the type follows from it and can't be chosen.
    readOnly: () => Boolean(mould.value?.fixId),
    value: record ? (trialTypeOf(record.trialType) ?? { id: record.trialType, name: null }) : null,
  });
  const chooseProducts = choose.products(() => ({
    title: t.choose_apply_product,
    maxChosenCount: 4,
    overMaxChosenHint: t.trial_limit_product,
  }));
  const products: SelectRow<Several<ProductEntity>> = select<Several<ProductEntity>>(t.product_name, chooseProducts, {
    key: 'productId',
    required: true,
    value: record ? productsOf(record) : null,
    touched: Boolean(record?.productId),
    onChange(chosen) {
      // A choice without an id is still an object, and the checks for `!products.value` further
      // down would take it for products.
      if (!chosen?.id) clear(products); // the last one has gone
      followProducts();
    },
    isUnsettled: () => material.hasFailed(),
  });
  const makesTask = switcher(t.is_creat_task, {
    key: 'generateTaskList',
    required: true,
    value: record?.generateTaskList === '1',
    // Whether machine and output are required hangs on this switch, so the page is drawn anew when
    // it turns.
    onChange: () => page.update(),
  });
  // The chooser is made anew on each call and thus gets the mould chosen by then, not the one from
  // when the rows were built.
  const chooseMachine = () =>
    choose.machine({ isOnlyChooseMonitor: true, isShowUnderRepair: false, relDataId: mould.value?.id })();
  const machine: SelectRow = select<Choice>(t.mac_name, chooseMachine, {
    key: 'deviceId',
    // A row that can't be changed is not required, or a trial without a machine could never be
    // saved. `readOnly` is looked up at the time of asking, since the form's controller replaces
    // it after the rows are built.
    required: () => makesTask.value && !holds(machine.readOnly),
    value: storedChoice(record?.machineName, record?.machineId),
    touched: Boolean(record?.machineId),
  });
  const output = edit(t.one_mold_output_label, {
    key: 'singleModeOutput',
    required: () => makesTask.value && !holds(output.readOnly),
    value: record?.output,
    ...wholeNumber,
  });
  const customs = new CustomFields(page, 'moldTestCustomColumn');

  /** Several products have no material in common. */
  const onlyProduct = () => {
    // One product gives its id, two give null, and none gives undefined; `followProducts` treats
    // the last two alike.
    const [only, ...others] = partsOf(products.value);
    return others.length ? null : only?.id;
  };
  const material = materialRows(page, { productId: onlyProduct, pieces: () => null, record, keys, write: () => undefined });
  const { materialName, materialNo, tonerName, tonerNo, weight, spec } = material.rows;
  const mouldDetail = new Following(page, {
    first: record?.mouldId,
    rows: () => [output],
    ask: TaskFormApi.getMoldDetails,
    take: (detail) => suggest(output, detail.output),
    // The detail is asked for on account of the output alone, so it is of use only while the
    // output is required, that is, when a task is to be made and the row can still be changed.
    isNeeded: () => holds(output.required),
  });
  const quote = () => void customs.quote({ mouldId: mould.value?.id, productId: products.value?.id });

  /** Takes the first product and the first machine of the mould, where there are none. */
  function complete() {
    const mouldId = mould.value?.id;
    if (!mouldId) return;
    if (!products.value) {
      const take = ([first]: ProductEntity[]) => {
        // Products may have been chosen while the answer was under way, and these must not be
        // replaced.
        if (!first || products.value) return;
        // `touched` is left alone, so products brought in this way give way again when another
        // mould is chosen.
        products.value = several([first]);
        followProducts();
        page.update();
      };
      const isNeeded = () => !products.value;
      void page.questions.ask(products, TaskFormApi.getProductListOfMold(mouldId), take, { ...quietly, isNeeded });
    }
    // A trial that can't be given a machine any more is not given one unasked.
    if (hasMachine() && !machine.value && !holds(machine.readOnly)) {
      const take = ([first]: Choice[]) => {
        // A machine chosen in the meantime stays, and a mould without machines leaves the row at
        // null.
        machine.value ??= first ?? null;
        page.update();
      };
      const isNeeded = () => holds(machine.required) && !machine.value;
      void page.questions.propose(machine, TaskFormApi.getDeviceListOfMold(mouldId), take, { isNeeded });
    }
  }
  // The clearing has to come before `complete`, which fills only what is empty. Say mould A has
  // brought product P: choosing mould B clears P, and the first product of B is taken. Had the
  // user picked P, it would stay, and only an untouched machine would be replaced.
  function followMould(): void {
    // What the mould before has brought is not made with this one.
    if (!products.touched && products.value) {
      clear(products);
      void material.read();
    }
    if (!machine.touched) clear(machine);
    quote();
    void mouldDetail.follow(mould.value?.id);
    complete();
  }
  // The counterpart of `followMould`: a mould that earlier products have brought is cleared, then
  // the first mould of the new ones is asked for. A mould that the user or the record has named
  // stays.
  function followProducts(): void {
    const { value } = products;
    if (value && mould.value && !mould.touched) {
      clear(mould); // the products before have brought it
      void mouldDetail.follow();
    }
    quote();
    // With two products, or none, there is no single product to take the material from, so what
    // the rows say of it is emptied before it is read anew.
    if (!onlyProduct()) clear(...Object.values(material.rows));
    void material.read();
    // With a mould at hand there is nothing to bring, and without products nothing to ask by.
    if (mould.value || !value) return;
    const take = ([first]: Choice[]) => {
      // Checked again because a mould may have been chosen while the request was running.
      if (!first || mould.value) return;
      mould.value = first;
      // Setting the value doesn't bring the rest; this goes on to the mould's output, its machine
      // and the custom fields.
      followMould();
      page.update();
    };
    const isNeeded = () => !mould.value;
    void page.questions.ask(mould, TaskFormApi.getMoldListOfProduct(value.id), take, { ...quietly, isNeeded });
  }

  return {
    rows: {
      no: numberRow(page, t.trial_no, {
        key: 'trialNo',
        missing: t.trial_num_msg,
        value: record && (record.trialNo ?? ''),
        request: TrialApi.autoGeneratedTrialMoldNo,
        numberOf: ({ trialMoldNo }) => trialMoldNo,
        buttonText: t.auto_generate_label,
        clearable: true,
      }),
      mould,
      type,
      products,
      makesTask,
      quantity: edit(t.trial_num, { key: 'trialNum', value: record?.trialNum, clearable: true, ...wholeNumber }),
      time: select(t.trial_time_plan, chooseTime, { key: 'trialTime', value: choiceOf(record?.trialTime) }),
      machine,
      output,
      gap: gap(),
      materialName,
      materialNo,
      tonerName,
      tonerNo,
      weight,
      spec,
      note: edit(t.remarks, { key: 'note', value: record?.note, multiline: true, clearable: true }),
      pictures: picturesOf(record?.linkFile, t.picture, folder, 'images'),
      customs,
    },
    complete,
    quote,
  };
}
