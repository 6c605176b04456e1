import { CustomApi } from '@/network/api/CustomApi';
import { edit, type FormValues, type GroupsRow, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import type { AskingPage } from '../Questions';

const untitled = Array<string>(10).fill('');

/** The ten columns that some forms have in place of `CustomFields`: one entry among the rows. The plant gives titles to those it uses. */
export class CustomColumns implements GroupsRow {
  readonly type = 'groups';
  readonly title = '';
  readonly shown = 0;
  value: Rows[] = [];

  constructor(
    private readonly page: AskingPage,
    /** A column is called by it and its number, in the record as in what is sent. */
    private readonly prefix: 'custom' | 'option',
    /** How many of them are sent. */
    private readonly sent = 5,
    /** They are there to read, beside rows that can be changed. */
    private readonly locked = false,
  ) {}

  /** `record` holds their values, which are sent even if nobody can say what they are called. */
  load(record: object = {}) {
    const values = record as Record<string, string | null | undefined>;
    const show = (titles: string[]) => {
      const rows = titles.map((title, i) => {
        const name = `${this.prefix}${i + 1}`;
        const key = i < this.sent ? name : undefined;
        return [name, edit(title, { key, value: values[name] ?? null, hidden: !title, readOnly: this.locked })];
      });
      this.value = [Object.fromEntries(rows) as Rows];
      this.page.update();
    };
    return this.page.questions.ask('columns', CustomApi.getColumnTitles(), show, { otherwise: untitled });
  }

  readonly send = ([values]: FormValues[]) => values ?? {};
}
