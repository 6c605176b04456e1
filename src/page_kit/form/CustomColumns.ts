import { CustomApi } from '@/network/api/CustomApi';
import { edit, type EditRow, type FormValues, type GroupsRow, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import type { AskingPage } from '../Questions';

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
    /** How many of them are sent. Nobody fills in the others, as that would be lost. */
    private readonly sent = 5,
    /** They are there to read, beside rows that can be changed. */
    private readonly locked = false,
  ) {}

  /** `record` holds their values, which are sent even if nobody can say what they are called: nobody waits for that. */
  load(record?: object) {
    const values = (record ?? {}) as Record<string, string | null | undefined>;
    const rows = Array.from({ length: 10 }, (_, i) => {
      const name = `${this.prefix}${i + 1}`;
      const key = i < this.sent ? name : undefined;
      const value = values[name] ?? null;
      const isLeftOut = !this.locked && !key && !value;
      const row: EditRow = edit('', { key, value, hidden: () => isLeftOut || !row.title, readOnly: this.locked || !key });
      return [name, row] as const;
    });
    this.value = [Object.fromEntries(rows) as Rows];
    const take = (titles: string[]) => {
      for (const [i, [, row]] of rows.entries()) row.title = titles[i] ?? '';
      this.page.update();
    };
    return this.page.questions.ask('columns', CustomApi.getColumnTitles(), take, { isNeeded: () => !record });
  }

  readonly send = ([values]: FormValues[]) => values ?? {};
}
