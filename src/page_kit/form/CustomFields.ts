import { AccountUtils } from '@/account/AccountUtils';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { CustomEntity } from '@/entity/CustomEntity';
import { Api } from '@/network/Api';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { choiceOf, edit, pictures, select, type DvFormEntity, type GroupsRow, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { BoxUploadUtil } from './BoxUploadUtil';
import type { LookUps } from './LookUps';

const Type = { quoted: '1', number: '2', picture: '4', choices: ['3', '5', '6'] };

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

/** The fields that the plant has added to a form: one entry among its rows. */
export class CustomFields implements GroupsRow {
  readonly type = 'groups';
  readonly title = '';
  readonly shown = 0;
  value: Rows[] = [];
  private fields: CustomEntity[] = [];
  private loaded = Promise.resolve();

  constructor(
    private readonly page: DvPageController & { lookUps: LookUps },
    private readonly codeClass: string,
    /** After the user has changed one of them. */
    private readonly onFieldChange?: () => unknown,
  ) {}

  /** Some plants keep a product with the record, which then has a row of its own. */
  get needProduct() {
    return this.fields.some(({ moduleName }) => moduleName);
  }

  /** Asks which fields there are; `saved` is what the record holds of them. */
  load(saved: CustomEntity[] | null = []) {
    const query = { codeClass: this.codeClass };
    const { lookUps } = this.page;
    const request = Api.get('v3/GET/getCustomViewSettingsItemTitle', CustomEntity.list, { query });
    return (this.loaded = lookUps.ask(this.codeClass, this.page.send(request), (fields) => {
      this.fields = fields;
      const rows = fields.map((field): [string, DvFormEntity] => {
        const row = this.rowOf(field);
        setValue(row, saved?.find(({ key }) => key === field.key)?.value ?? field.value);
        return [field.key ?? '', row];
      });
      this.value = rows.length ? [Object.fromEntries(rows)] : [];
      this.page.update();
    }));
  }

  /** Fills the fields that quote a machine, a mould or a product: after each choice of one. */
  quote(of: { machineId?: string | null; moldId?: string | null; productId?: string | null; taskNo?: string | null }) {
    const { lookUps } = this.page;
    const query = { codeClass: this.codeClass, ...of };
    const request = Api.get('v1/GET/getCustomValueContent', CustomEntity.list, { query, showErrorMsg: false });
    return lookUps.ask(`${this.codeClass} quoted`, this.page.send(request), async (values) => {
      await this.loaded;
      for (const { key, type, value } of values) {
        const row = this.value[0]?.[key ?? ''];
        if (row && type === Type.quoted) setValue(row, value);
      }
      this.page.update();
    });
  }

  readonly write = () => ({
    customs: this.fields.length
      ? JSON.stringify(
          this.fields.map(({ key, type, name, enabled, values }) => {
            return { key, type, value: valueOf(this.value[0]![key ?? '']!), name, enabled, values: values ?? [] };
          }),
        )
      : null,
  });

  private rowOf({ name, type, values, isRequired }: CustomEntity): DvFormEntity {
    const title = name ?? '';
    const rest = {
      required: AccountUtils.isImmMode() && Boolean(isRequired),
      readOnly: type === Type.quoted,
      onChange: this.onFieldChange,
    };
    if (type === Type.picture) return pictures(title, 'custom', rest);
    if (type === Type.number) return edit(title, { ...rest, input: 'decimal', formatter: decimal() });
    if (!Type.choices.includes(type ?? '')) return edit(title, rest);
    const names = (values ?? []).map((one) => Object.values(one as Record<string, string>)[0] ?? '');
    const choose = async () => choiceOf((await DvDialog.showListDialog(names))?.item ?? null) ?? undefined;
    return select(title, choose, rest);
  }
}
