import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { MaintenanceEntity } from '@/entity/maintenance/MaintenanceEntity';
import { MaintenanceApi } from '@/network/api/MaintenanceApi';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { choose, several } from '@/page_kit/form/choose';
import { collect } from '@/page_kit/form/collect';
import { S } from '@/resources/S';
import type { Maintained } from '@/router/DeviceMaintainRoute';
import { choiceOf, type DvFormEntity, edit, type EditRow, select, type SelectRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { chooseStaff } from '../chooseStaff';

/** Who maintains something, from when to when, and a remark. Each row saves itself when it has changed. */
export class Course {
  /** What the server knows of the rows. */
  private readonly known = new Map<DvFormEntity, unknown>();
  private readonly autoSave = new AutoSave<DvFormEntity>((row) => this.save(row));

  private readonly people = this.chosen(
    S.loaded.maintenance_person,
    'protectPersonId',
    chooseStaff(() => ({
      chooseMode: this.of === 'device' ? 'MAINTENANCE_DEVICE' : 'MAINTENANCE_MOLD',
      businessType: this.typeNow(),
    })),
  );
  private readonly start = this.chosen(S.loaded.maintain_start_time, 'protectStartTime', choose.time());
  private readonly end = this.chosen(S.loaded.maintain_end_time, 'protectEndTime', choose.time());
  private readonly note: EditRow = edit(S.loaded.maintain_remark, {
    key: 'protectNote',
    multiline: true,
    maxLength: 200,
    onChange: () => this.autoSave.soon(this.note),
  });
  readonly rows: DvFormEntity[] = [this.people, this.start, this.end, this.note];

  constructor(
    private readonly page: DvPageController,
    private readonly of: Maintained,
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

  /** Saves what still waits. False: something is not saved. */
  settle = () => this.autoSave.now();

  private chosen(title: string, key: string, chooser: SelectRow['choose']) {
    const row: SelectRow = select(title, chooser, { key, onChange: () => this.saveNow(row) });
    return row;
  }
  private saveNow(row: DvFormEntity) {
    this.autoSave.soon(row);
    void this.autoSave.now();
  }

  /** A choice that is refused is taken back, so that the next change does not send it again; a remark is tried again. */
  private async save(row: DvFormEntity) {
    const sent = row.value;
    const values = await collect(this.rows);
    const response = await MaintenanceApi.update(this.of, { ...values, protectRecordId: this.id }).send();
    if (response.code === '1') this.known.set(row, sent);
    if (response.code === '1' || row === this.note) return response;
    if (row.value === sent) Object.assign(row, { value: this.known.get(row), touched: false });
    this.page.update();
    return undefined;
  }
}
