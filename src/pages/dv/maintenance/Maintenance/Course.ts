import { dateOf } from '@/core_kit/dates';
import type { MaintenanceEntity } from '@/entity/maintenance/MaintenanceEntity';
import type { Target } from '@/entity/Target';
import type { RequestOptions } from '@/network/Api';
import { MaintenanceApi } from '@/network/api/MaintenanceApi';
import type { SavingPage } from '@/page_kit/form/AutoSave';
import { choose, several } from '@/page_kit/form/choose';
import { allNamed, collect } from '@/page_kit/form/collect';
import { S } from '@/resources/S';
import {
  type Choice,
  choiceOf,
  type DvFormEntity,
  edit,
  type EditRow,
  select,
  type SelectRow,
  suggest,
} from '@/ui_kit/DvForm/DvFormEntity';
import { chooseStaff } from '../chooseStaff';

/** Who maintains something, from when to when, and a remark. All of it goes out together as soon as something has changed. */
export class Course {
  /** What the server knows of the rows. */
  private known = new Map<DvFormEntity, unknown>();

  private readonly people = this.chosen(
    S.loaded.maintenance_person,
    'protectPersonId',
    chooseStaff(() => ({
      chooseMode: this.target === 'device' ? 'MAINTENANCE_DEVICE' : 'MAINTENANCE_MOLD',
      businessType: this.typeNow(),
    })),
  );
  private readonly start: SelectRow = this.chosen(
    S.loaded.maintain_start_time,
    'protectStartTime',
    choose.time(() => ({ max: dateOf(this.end.value?.name) })),
  );
  private readonly end: SelectRow = this.chosen(
    S.loaded.maintain_end_time,
    'protectEndTime',
    choose.time(() => ({ min: dateOf(this.start.value?.name) })),
  );
  private readonly note: EditRow = edit(S.loaded.maintain_remark, {
    key: 'protectNote',
    multiline: true,
    maxLength: 200,
    onChange: () => this.page.autoSave.soon(this, this.save),
  });
  readonly rows: DvFormEntity[] = [this.people, this.start, this.end, this.note];

  constructor(
    private readonly page: SavingPage,
    private readonly target: Target,
    private readonly id: string | null,
    private readonly typeNow: () => string,
  ) {}

  /** The record has come, or has come again: what the user has changed stays. */
  fill({ people, start, end, note }: MaintenanceEntity) {
    suggest(this.people, people?.length ? several(people) : null);
    suggest(this.start, choiceOf(start));
    suggest(this.end, choiceOf(end));
    suggest(this.note, note);
    for (const row of this.rows) if (!row.touched) this.known.set(row, row.value);
  }

  private chosen(title: string, key: string, chooser: SelectRow['choose']) {
    const onChange = () => {
      const { autoSave } = this.page;
      autoSave.soon(this, this.save);
      void autoSave.now();
    };
    return select(title, chooser, { key, onChange });
  }

  /** A choice that is refused is taken back, so that the next change does not send it again; a remark is tried again. */
  private readonly save = async (_: unknown, options?: RequestOptions) => {
    const { people, start, end, note, known, page } = this;
    const sent = new Map(this.rows.map((row) => [row, row.value]));
    const values = allNamed((await collect(this.rows)) ?? {});
    const response = await MaintenanceApi.update(this.target, { ...values, protectRecordId: this.id }).send(options);
    if (response.code === '1') this.known = sent;
    if (response.code === '1' || options || !page.autoSave.mayTakeBack) return response; // nothing is taken back unnoticed
    for (const row of [people, start, end]) {
      if (row.value?.id === (sent.get(row) as Choice | null)?.id) Object.assign(row, { value: known.get(row), touched: false });
    }
    page.update();
    return note.value === known.get(note) ? undefined : response;
  };
}
