import { AccountUtils } from '@/account/AccountUtils';
import { parseJson } from '@/core_kit/json/parseJson';
import type { CustomEntity } from '@/entity/CustomEntity';
import { CustomApi, type Quoted } from '@/network/api/CustomApi';
import { S } from '@/resources/S';
import {
  type Choice,
  choiceOf,
  clear,
  edit,
  pictures,
  select,
  type DvFormEntity,
  type GroupsRow,
  type Rows,
} from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import type { AskingPage } from '../Questions';
import { BoxUploadUtil } from './BoxUploadUtil';
import { choose } from './choose';

const Type = { quoted: '1', number: '2', picture: '4', choices: ['3', '5', '6'] };
/** However it is written, "1,250.5" for instance. */
const isNumber = (value: string | null) => !Number.isNaN(parseFloat(value ?? ''));

/** What a number has and a text has not: the plant may have made one of the other since the record was written. */
const noNumber = { input: undefined, formatter: undefined };

/** Pictures are kept by their keys, choices by their names. */
function setValue(row: DvFormEntity, value: string | null) {
  if (row.type === 'imageBox') row.value = BoxUploadUtil.stored(value);
  else if (row.type === 'select') row.value = choiceOf(value);
  else row.value = value;
}
function valueOf(row: DvFormEntity) {
  if (row.type === 'imageBox') return row.value.map(({ ossKey }) => ossKey).join();
  return (row.type === 'select' ? row.value?.name : (row.value as string | null)) ?? '';
}

/** A quoted value may come with its type, as JSON. */
function unpack({ type, value }: CustomEntity): Pick<CustomEntity, 'type' | 'value'> {
  if (!value?.startsWith('{')) return { type, value };
  try {
    return parseJson(value) as Pick<CustomEntity, 'type' | 'value'>;
  } catch {
    return { type, value };
  }
}

/** The fields that the plant has added to a form: one entry among its rows. */
export class CustomFields implements GroupsRow {
  readonly type = 'groups';
  readonly title = '';
  readonly shown = 0;
  value: Rows[] = [];
  readOnly = false;
  private fields: CustomEntity[] = [];
  /** What is quoted, and what that says. */
  private readonly quoted: { about?: Quoted | null; values: CustomEntity[] } = { values: [] };

  constructor(
    private readonly page: AskingPage,
    private readonly codeClass: string,
    /** After the user has changed one of them. */
    private readonly onFieldChange?: () => unknown,
    /** What is said when one is missing. */
    private readonly hint = S.loaded.public_input_hint,
  ) {}

  /** Some plants keep a product with the record. */
  private get needProduct() {
    return this.fields.some(({ moduleName }) => moduleName);
  }

  /** The row for it, to stand before the fields. It shows the product's number; `stored` is the record that has one. */
  productRow(onChange: (productId: string | null) => unknown, stored?: Record<'productId' | 'productNum', string | null>) {
    const chooseProduct = async (): Promise<Choice | undefined> => {
      const product = await choose.product()();
      return product && { ...product, name: product.no };
    };
    return select(S.loaded.product_no, chooseProduct, {
      key: ['productId', 'productNum'],
      value: stored?.productId ? { id: stored.productId, name: stored.productNum } : null,
      hidden: () => !this.needProduct,
      onChange: (product) => onChange(product?.id ?? null),
    });
  }

  /**
   * Asks which fields there are; `saved` is what a record holds of them, and all that there is as long as nobody answers: its form does not
   * wait for more. Those that quote something do so from what the record is `about`.
   */
  load(saved?: CustomEntity[] | null, about?: Quoted) {
    const { page, codeClass } = this;
    this.quoted.about ??= about;
    if (saved) this.put(saved, []);
    const take = (fields: CustomEntity[]) => this.put(fields, saved ?? []);
    return page.questions.ask(codeClass, CustomApi.getFields(codeClass), take, {
      otherwise: saved ?? [],
      isNeeded: () => saved === undefined,
    });
  }

  /** Shows the fields as the record itself describes them, without asking which there are. */
  show(fields: CustomEntity[] | null, readOnly = true) {
    this.readOnly = readOnly;
    this.value = [];
    this.put(fields ?? [], []);
  }

  /** A field that is there already stays the same one, with what the user has typed into it, or is just typing. */
  private put(fields: CustomEntity[], saved: CustomEntity[]) {
    this.fields = fields.map((field) => ({ ...field })); // what they quote may give them another type
    const [group = {}] = this.value;
    const before = { ...group };
    for (const key of Object.keys(before)) delete group[key];
    for (const field of this.fields) {
      const key = field.key ?? '';
      const row = this.rowOf(field);
      setValue(row, (saved.find((one) => one.key === field.key) ?? field).value);
      const old = before[key];
      const typed = old?.touched && { value: old.value };
      group[key] = old?.type === row.type ? Object.assign(old, noNumber, row, typed) : row;
    }
    this.value = fields.length ? [group] : [];
    this.takeQuoted();
  }

  /** Fills the fields that quote a machine, a mould, a product or a task: after each choice of one. What another one said goes. */
  quote(about: Quoted | null) {
    const { quoted, page } = this;
    const isAnother = Object.entries(quoted.about ?? {}).some(([name, id]) => id && id !== about?.[name as keyof Quoted]);
    quoted.about = about;
    if (isAnother) {
      quoted.values = [];
      clear(...Object.values(this.value[0] ?? {}).filter(({ readOnly }) => readOnly));
      page.update();
    }
    if (!about) {
      page.questions.drop(quoted);
      return Promise.resolve();
    }
    const take = (values: CustomEntity[]) => {
      quoted.values = values;
      this.takeQuoted();
    };
    return page.questions.propose(quoted, CustomApi.getQuotedValues(this.codeClass, about), take, { showErrorMsg: false });
  }
  /** The fields and what they quote come in any order. */
  private takeQuoted() {
    for (const quoted of this.quoted.values) {
      const field = this.fields.find(({ key }) => key === quoted.key);
      if (!field || quoted.type !== Type.quoted) continue;
      const { type, value } = unpack(quoted);
      Object.assign(field, { type, moduleName: quoted.moduleName ?? field.moduleName });
      setValue(this.value[0]![field.key ?? '']!, type === Type.number && !isNumber(value) ? null : value);
    }
    this.page.update();
  }

  /** What is sent of them: for a request that takes a list. Most take it as a text, which `collect` makes by itself. */
  get records() {
    return this.fields.map(({ key, type, name, enabled, values, moduleName }) => {
      const value = valueOf(this.value[0]![key ?? '']!);
      return { key, type, value, name, enabled, values: values ?? [], ...(moduleName && { moduleName }) };
    });
  }
  /** The same without the fields that quote something: some requests take only what was filled in. */
  get ownRecords() {
    return this.records.filter(({ key }) => !this.value[0]![key ?? '']!.readOnly);
  }
  /** Whether the user has filled in a number. */
  get hasNumber() {
    return this.records.some(({ type, value }) => type === Type.number && value);
  }
  readonly send = () => ({ customs: this.records });

  private rowOf({ name, type, values, isRequired }: CustomEntity): DvFormEntity {
    const title = name ?? '';
    const isQuoted = type === Type.quoted; // nobody can fill that in
    const required = AccountUtils.isImmMode() && Boolean(isRequired) && !isQuoted;
    const missing = this.hint(title);
    const rest = { required, missing, readOnly: isQuoted, onChange: this.onFieldChange };
    if (type === Type.picture) return pictures(title, 'custom', rest);
    if (type === Type.number) return edit(title, { ...rest, input: 'decimal', formatter: decimal() });
    if (!Type.choices.includes(type ?? '')) {
      return edit(title, { ...rest, check: (text) => required && !text?.trim() && missing });
    }
    const names = (values ?? []).map((one) => Object.values(one as Record<string, string>)[0] ?? '');
    const entries = names.map((one) => ({ id: one, name: one }));
    return select(title, choose.entry(entries), rest);
  }
}
