import { toMinute } from '@/core_kit/dates';
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import type { MoldTrialDetailEntity } from '@/entity/mould/MoldTrialDetailEntity';
import { MoldTrialApi } from '@/network/api/MoldTrialApi';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { choose, partsOf, type Several, several } from '@/page_kit/form/choose';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { Following } from '@/page_kit/form/Following';
import { numberRow } from '@/page_kit/form/numberRow';
import { picturesOf } from '@/page_kit/form/picturesOf';
import type { AskingPage } from '@/page_kit/LookUps';
import { S } from '@/resources/S';
import { goFixEndRecordPage } from '@/router/MoldTrialRoute';
import {
  type Choice,
  choiceOf,
  clear,
  edit,
  gap,
  holds,
  select,
  type SelectRow,
  suggest,
  switcher,
} from '@/ui_kit/DvForm/DvFormEntity';
import { decimal, integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { afterRepair, trialTypeOf, trialTypes } from '../trialTypes';
import type { RowName } from './rowOrders';

/** The mould that is tried, and the repair after which it is, if any. */
type TriedMould = Choice & { fixId?: string | null };

interface Options {
  record?: MoldTrialDetailEntity;
  /** Whether a row can't be changed any more. */
  isFixed: (name: RowName) => boolean;
  /** Whether the form has it at all. */
  isShown: (name: RowName) => boolean;
  folder: string;
  chooseTime: SelectRow['choose'];
}

const quietly = { showErrorMsg: false };
/** Several products of a record. */
const productsOf = ({ productId, productName }: MoldTrialDetailEntity) =>
  choiceOf(productName?.replaceAll('，', ','), productId?.replaceAll('，', ','));

/** What is said of a trial. Of mould, products and machine, the one brings the others where nobody has chosen them. */
export function trialRows(page: AskingPage, { record, isFixed, isShown, folder, chooseTime }: Options) {
  const t = S.loaded;
  const fixed = (name: RowName) => () => isFixed(name);
  const needsMachine = (name: RowName) => () => makesTask.value && !isFixed(name);

  const no = { key: 'trialNo', required: true, missing: t.trial_num_msg, value: record && (record.trialNo ?? '') };
  const chooseRepair = async () => {
    const repair = await goFixEndRecordPage();
    if (!repair) return;
    mould.value = { id: repair.objId, name: repair.objName, fixId: repair.recordId };
    type.value = trialTypeOf(afterRepair);
    followMould();
    page.update();
  };
  const mould: SelectRow<TriedMould> = select<TriedMould>(
    t.mold_name,
    choose.archivedMould(() => ({ title: t.choose_mold, productId: products.value?.id })),
    {
      required: true,
      readOnly: fixed('mould'),
      value: record ? { id: record.mouldId, name: record.mouldName, fixId: record.fixId } : null,
      buttons: isFixed('mould') ? [] : [{ text: t.maintenance_records, onTap: chooseRepair }],
      send: (chosen) => ({ moldId: chosen?.id, fixId: chosen?.fixId }),
      onChange: () => followMould(),
    },
  );
  const type = select<Choice>(t.trial_type, choose.entry(trialTypes()), {
    key: 'moldType',
    required: true,
    readOnly: () => isFixed('type') || Boolean(mould.value?.fixId),
    value: record ? (trialTypeOf(record.trialType) ?? { id: record.trialType, name: null }) : null,
  });
  const products: SelectRow<Several<ProductEntity>> = select<Several<ProductEntity>>(
    t.product_name,
    choose.products(() => ({
      title: t.choose_apply_product,
      maxChosenCount: 4,
      overMaxChosenHint: t.trial_limit_product,
    })),
    {
      key: 'productId',
      required: true,
      readOnly: fixed('products'),
      value: record ? productsOf(record) : null,
      onChange: () => followProducts(),
    },
  );
  const makesTask = switcher(t.is_creat_task, {
    key: 'generateTaskList',
    required: true,
    readOnly: fixed('makesTask'),
    value: record?.generateTaskList === '1',
    onChange: () => page.update(),
  });
  const machine = select<Choice>(t.mac_name, () => choose.machine({ isOnlyChooseMonitor: true, relDataId: mould.value?.id })(), {
    key: 'deviceId',
    required: needsMachine('machine'),
    readOnly: fixed('machine'),
    value: choiceOf(record?.machineName, record?.machineId),
  });
  const output = edit(t.one_mold_output_label, {
    key: 'singleModeOutput',
    required: needsMachine('output'),
    readOnly: fixed('output'),
    input: 'numeric',
    formatter: integer(),
    value: record?.output,
  });
  const words = (name: RowName, title: string, key: string, value?: string | null) =>
    edit(title, { key, value, readOnly: fixed(name), clearable: true });
  /** What is known of a single product. */
  const material = {
    materialName: words('materialName', t.material_name, 'materialName', record?.materialName),
    materialNo: words('materialNo', t.material_no, 'materialQty', record?.materialNo),
    tonerName: words('tonerName', t.toner_name, 'tonerName', record?.tonerName),
    tonerNo: words('tonerNo', t.toner_no, 'tonerQty', record?.tonerNo),
    weight: edit(t.product_weight, {
      key: 'productWeight',
      readOnly: fixed('weight'),
      input: 'decimal',
      formatter: decimal(),
      value: record?.productWeight,
    }),
    spec: words('spec', t.spec_model, 'specificationAndModel', record?.spec),
  };
  const images = picturesOf(record?.linkFile, t.picture, folder, 'images');
  const customs = new CustomFields(page, 'moldTestCustomColumn');

  const mouldDetail = new Following(page, {
    first: record?.mouldId,
    rows: () => [output],
    ask: TaskFormApi.getMoldDetails,
    take: (detail) => suggest(output, detail.output),
    isNeeded: () => holds(output.required),
  });
  const only = (chosen: Several<Choice> | null) => {
    const [first, ...others] = partsOf(chosen);
    return others.length ? null : (first?.id ?? null);
  };
  const productDetail = new Following(page, {
    first: only(products.value),
    rows: () => Object.values(material),
    ask: TaskFormApi.productDetails,
    take(detail) {
      suggest(material.materialName, detail.materialName);
      suggest(material.materialNo, detail.materialNo);
      suggest(material.tonerName, detail.tonerName);
      suggest(material.tonerNo, detail.tonerNo);
      suggest(material.weight, detail.weight);
      suggest(material.spec, detail.spec);
    },
    isNeeded: () => false,
  });
  const quote = () => void customs.quote({ mouldId: mould.value?.id, productId: products.value?.id });

  /** Looks for the first product and the first machine of the mould, where there are none. */
  function complete() {
    const mouldId = mould.value?.id;
    if (!mouldId) return;
    if (!products.value) {
      void page.lookUps.ask(products, page.send(TaskFormApi.getProductListOfMold(mouldId), quietly), ([first]) => {
        if (!first || products.value) return;
        products.value = several([first]);
        followProducts();
        page.update();
      });
    }
    if (isShown('machine') && !machine.value) {
      const request = page.send(TaskFormApi.getDeviceListOfMold(mouldId), quietly);
      const take = ([first]: Choice[]) => {
        machine.value ??= first ?? null;
        page.update();
      };
      void page.lookUps.propose(machine, request, take, () => holds(machine.required));
    }
  }
  function followMould(): void {
    quote();
    void mouldDetail.follow(mould.value?.id);
    complete();
  }
  let followed = products.value?.id;
  function followProducts(): void {
    quote();
    const single = only(products.value);
    const areOthers = products.value?.id !== followed;
    followed = products.value?.id;
    if (!single && areOthers) clear(...Object.values(material)); // several products have nothing in common
    void productDetail.follow(single);
    if (mould.value || !products.value) return;
    void page.lookUps.ask(mould, page.send(TaskFormApi.getMoldListOfProduct(products.value.id), quietly), ([first]) => {
      if (!first || mould.value) return;
      mould.value = first;
      followMould();
      page.update();
    });
  }

  return {
    rows: {
      no: isFixed('no')
        ? edit(t.trial_no, { ...no, readOnly: true })
        : numberRow(page, t.trial_no, {
            ...no,
            request: MoldTrialApi.autoGeneratedTrialMoldNo,
            numberOf: ({ trialMoldNo }) => trialMoldNo,
            buttonText: t.auto_generate_label,
          }),
      mould,
      type,
      products,
      makesTask,
      quantity: edit(t.trial_num, {
        key: 'trialNum',
        readOnly: fixed('quantity'),
        input: 'numeric',
        formatter: integer(),
        value: record?.trialNum,
      }),
      time: select(t.trial_time_plan, chooseTime, {
        key: 'trialTime',
        readOnly: fixed('time'),
        value: choiceOf(record?.trialTime || toMinute(new Date())),
      }),
      machine,
      output,
      gap: gap(),
      ...material,
      note: { ...words('note', t.remarks, 'note', record?.note), multiline: true },
      pictures: { ...images, readOnly: () => isFixed('pictures') || holds(images.readOnly) },
      customs,
    },
    complete,
    quote,
  };
}
