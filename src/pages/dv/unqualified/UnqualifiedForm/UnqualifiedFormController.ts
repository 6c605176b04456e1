/*
 * One form serves a new record, a correction and a record handed in again, told apart by the
 * route's name and returnFlag. onInit either begins an empty form or reads the stored record, and
 * both ways build their rows in rowsOf. Some rows depend on each other there: choosing a product
 * clears the task and the facts, and choosing a task fills in its share of the facts. save then
 * sends the collected values as an addition or as an edit.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { ProductDefectiveDetailEntity } from '@/entity/unqualified/UnqualifiedEntities';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { UnqualifiedApi } from '@/network/api/UnqualifiedApi';
import type { Action } from '@/page_kit/action/Action';
import { choose, untilNow } from '@/page_kit/form/choose';
import { chooseReason } from '@/page_kit/form/chooseReason';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { numberRow } from '@/page_kit/form/numberRow';
import { picturesOf } from '@/page_kit/form/picturesOf';
import { suggestShift } from '@/page_kit/form/suggestShift';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { S } from '@/resources/S';
import { goSelectTaskPage, OfferedTasks, PushType } from '@/router/ChooseRoute';
import {
  type Choice,
  choiceOf,
  clear,
  edit,
  gap,
  type Line,
  lines,
  radio,
  type Rows,
  section,
  select,
  storedChoice,
} from '@/ui_kit/DvForm/DvFormEntity';
import { unqualifiedTypes } from '../unqualifiedTypes';

/**
 * Beside id and name, these are what the facts take over from a chosen product. They are optional
 * because a stored product is rebuilt from its name and id alone.
 */
type Product = Choice & { no?: string | null; spec?: string | null; materialNo?: string | null; materialName?: string | null };
const yes = '1';

/** Records products that are not as they should be, corrects a record, or hands one in again that had been taken back. */
export class UnqualifiedFormController extends FormController<{ unqualifiedId: string; returnFlag: '0' | '1' }> {
  private readonly isNew = this.route.name.startsWith('/AddUnqualifiedPage');
  private readonly returnFlag = this.getArgOrParams('returnFlag') ?? '0';
  private readonly unqualifiedId = this.getArgOrParams('unqualifiedId') ?? '';
  /**
   * isNew comes first, so returnFlag counts only for a stored record: '1' means handing in again,
   * the default '0' editing. Fields are set in the order they are written, so both have to stand
   * above this one.
   */
  readonly title = this.isNew ? S.loaded.add_unqualified_text : this.returnFlag === '1' ? S.loaded.re_submit : S.loaded.edit;
  private readonly shifts = optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.shifts));
  private readonly customs = new CustomFields(this, 'unqualifiedCustomColumn');
  form?: Rows;

  readonly actions: Action[] = [{ text: S.loaded.renovate_submit, closes: true, run: () => this.save() }];

  override onInit() {
    if (this.isNew) this.begin();
    else void this.read();
  }

  private begin() {
    // Only a new record needs day and shift by themselves: suggestShift works on these two rows.
    // It is not waited for, so the form is drawn at once.
    const { day, shift, rows } = this.rowsOf();
    this.form = rows;
    void this.customs.load();
    void suggestShift(this, shift, day);
    this.update();
  }
  private async read() {
    const record = await this.load(UnqualifiedApi.productDefectiveDetail(this.unqualifiedId));
    if (!record) return;
    // A stored record keeps its own shift, so none is suggested here.
    this.form = this.rowsOf(record).rows;
    void this.customs.load(record.customs);
    void this.customs.quote({ productId: record.productId });
    this.update();
  }

  private rowsOf(record?: ProductDefectiveDetailEntity) {
    const t = S.loaded;
    // key names the value in the form, field the property of the record it is read from; field is
    // the same as key unless given. The mould's id thus has the key moldId but is read from
    // mouldId. An empty title hides the row, which still holds its value.
    const fact = (title: string, key?: string, field = key as keyof ProductDefectiveDetailEntity | undefined) =>
      edit(title, {
        key,
        value: (field && record ? (record[field] as string | null) : null) ?? null,
        readOnly: true,
        hidden: !title,
      });

    const no = numberRow(this, t.unqualified_no, {
      key: 'unqualifiedNo',
      value: record?.unqualifiedNo,
      request: UnqualifiedApi.autoProductDefectiveNo,
      numberOf: ({ unqualifiedNo }) => unqualifiedNo,
      buttonText: t.auto_get,
    });
    const facts = {
      plan: fact('', 'planNo'),
      no: fact(t.product_no, 'productNum'),
      spec: fact(t.type_spec, 'spec'),
      materialNo: fact(t.material_no, undefined, 'materialNo'),
      material: fact(t.material_name, undefined, 'materialName'),
      machineId: fact('', 'machineId'),
      machine: fact(t.mac_name, 'machineName'),
      mouldId: fact('', 'moldId', 'mouldId'),
      mouldNo: fact(t.mold_no, 'moldNum'),
      mould: fact(t.mold_name, 'moldName', 'mouldName'),
      quantity: fact(t.task_qty, 'orderNum'),
      customer: { ...fact(t.customer, 'customerName'), readOnly: false },
    };
    // Writes only the names it is given, with null for a missing value; the other facts keep what
    // they had.
    const fill = (values: Partial<Record<keyof typeof facts, string | null>>) => {
      for (const [name, value] of Object.entries(values)) facts[name as keyof typeof facts].value = value ?? null;
    };
    const product = select<Product>(t.product_name, choose.product(), {
      key: ['productId', 'productName'],
      required: true,
      value: storedChoice(record?.productName, record?.productId),
      onChange: (chosen) => {
        // Clearing has to come before filling, or it would wipe out the new product's facts. The
        // task goes too, since it was chosen for the former product. It is declared further down,
        // which works because this runs only on a later choice.
        clear(task, ...Object.values(facts));
        fill({ no: chosen?.no, spec: chosen?.spec, materialNo: chosen?.materialNo, material: chosen?.materialName });
        void this.customs.quote({ productId: chosen?.id });
      },
    });
    // Returns undefined, with the facts untouched, where no product is chosen yet or the user
    // comes back without a task.
    const chooseTask = async (): Promise<Choice | undefined> => {
      if (!product.value) return void DvToast.showNormal(t.please_choose_product);
      const ofProduct = { pushType: PushType.defective, status: OfferedTasks.inProduction, productId: product.value.id };
      // Only the first chosen task is used, and coming back without a list counts as none.
      const [chosen] = (await goSelectTaskPage(ofProduct)) ?? [];
      if (!chosen) return undefined;
      const { planNo, mouldId, mouldNo, mouldName, planQty, customerName } = chosen;
      // The line stands in where the machine is null or empty. The product's own facts are not
      // named here and so stay as they are.
      fill({
        plan: planNo,
        machineId: chosen.machineId || chosen.lineId,
        machine: chosen.machineName || chosen.lineName,
        mouldId,
        mouldNo,
        mould: mouldName,
        quantity: planQty,
        customer: customerName,
      });
      // The task's number becomes the id, while the name is only for reading: plan P1, product Cap
      // and number 77 give "P1-Cap | 77". Missing parts are left empty.
      return { id: chosen.taskNo, name: `${planNo ?? ''}-${chosen.productName ?? ''} | ${chosen.productNo ?? ''}` };
    };
    // A new record begins with yes. In a stored one anything but '1', null included, shows as no.
    const isRecorded = radio(
      t.create_bad_record_label,
      [
        { id: yes, name: t.yes },
        { id: '0', name: t.no },
      ],
      { key: 'isRecord', required: true, value: !record || record.isRecord === yes ? yes : '0' },
    );
    const task = select(t.remake_taskNo, chooseTask, {
      key: 'orderNo',
      // A function, so that it follows the radio's current value: with no chosen, the task may
      // stay empty.
      required: () => isRecorded.value === yes,
      value: choiceOf(record?.orderNo),
    });
    const day = select(t.produce_date, choose.day(untilNow), {
      key: 'produceDate',
      required: true,
      value: choiceOf(record?.produceDate),
    });
    // The keys name the id first and then the name, while storedChoice takes the name first.
    const shift = select(t.shift_label, choose.option(this.shifts), {
      key: ['tourId', 'tour'],
      required: true,
      value: storedChoice(record?.tour, record?.tourId),
    });
    // product, task, day and shift go in as the same objects that the callbacks above hold.
    const rows: Rows = {
      no,
      type: select(t.unqualified_type, choose.entry(unqualifiedTypes()), {
        key: 'unqualifiedType',
        required: true,
        // A type that the app does not know stays as it is.
        value:
          unqualifiedTypes().find(({ id }) => id === record?.unqualifiedType) ??
          (record ? { id: record.unqualifiedType, name: null } : null),
      }),
      product,
      facts: section(t.product_info, facts, { open: false }),
      defects: this.defectLines(record),
      day,
      shift,
      isRecorded,
      task,
      gap: gap(),
      department: select(t.duty_part, choose.departments(), {
        key: ['departmentId', 'department'],
        value: storedChoice(record?.department, record?.departmentId),
      }),
      remark: edit(t.remarks, { key: 'remark', multiline: true, maxLength: 200, value: record?.remark }),
      pictures: picturesOf(record?.linkFile, t.picture, 'unqualified', 'imgs'),
      customs: this.customs,
    };
    return { no, day, shift, rows };
  }

  private defectLines(record?: ProductDefectiveDetailEntity) {
    const t = S.loaded;
    const reason = chooseReason(this);
    // Counts become text for the input: 3 is '3', and a missing count becomes '1', while 0 stays
    // '0'.
    const stored = record?.defectiveDetail?.map(({ defectiveId, defective, defectiveNum }): Line => ({
      id: defectiveId,
      name: defective,
      quantity: String(defectiveNum ?? 1),
    }));
    const row: ReturnType<typeof lines<Line>> = lines<Line>(t.defective_goods_detail_label, {
      required: true,
      unchosen: t.please_choose_bad_reason,
      repeated: t.the_same_reason_hint,
      choose: reason,
      // Turns the lines back into the server's names, the reverse of stored; the quantity is
      // passed on as the line holds it.
      send: (all) => ({
        defectiveDetail: all.map(({ id, name, quantity }) => ({ defectiveId: id, defective: name, defectiveNum: quantity })),
      }),
    });
    // Without stored defects the row keeps the value it was made with.
    if (stored?.length) row.value = stored;
    return row;
  }

  private save() {
    const { isNew, unqualifiedId, returnFlag } = this;
    // In an edit, unqualifiedId and returnFlag come after the values, so they win over any value
    // of the same name. returnFlag goes along in a plain correction too, as '0' by default.
    return this.submit((values) =>
      this.send(
        isNew
          ? UnqualifiedApi.addProductDefective(values)
          : UnqualifiedApi.editProductDefective({ ...values, unqualifiedId, returnFlag }),
      ),
    );
  }
}
