import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { SparePartApi } from '@/network/api/SparePartApi';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { sparePartLine, sparePartLines } from '@/page_kit/form/sparePartLines';
import { type Line, type LinesRow } from '@/ui_kit/DvForm/DvFormEntity';
import { DvFormUtil } from '@/ui_kit/DvForm/DvFormUtil';

interface UsedLine extends Line {
  /** What the server has booked it under. */
  bookingId?: string | null;
}

/** What the spare parts are used for. */
interface Purpose {
  /** The maintenance, … */
  objectId: string | null;
  /** … and the machine or mould. */
  macOrMoldId: string | null;
  sysType: string;
  useType: string;
}

/** The spare parts that a maintenance has used. Each line is booked by itself, as soon as it has a part. */
export class UsedParts {
  /** Unless they have come, nobody can add any. */
  isLoaded = false;
  private readonly autoSave = new AutoSave<UsedLine>((line) => this.save(line));
  private readonly about = () => {
    const { macOrMoldId, sysType: systemType } = this.purposeNow();
    return { macOrMoldId, systemType };
  };
  readonly row: LinesRow<UsedLine> = sparePartLines<UsedLine>(this.about, {
    onLineChange: (line) => this.autoSave.soon(line),
    mayRemove: (line) => this.remove(line),
    write: () => ({}),
  });

  constructor(
    private readonly page: DvPageController,
    private readonly purposeNow: () => Purpose,
  ) {}

  async read() {
    if (this.isLoaded) return;
    const { objectId, sysType, useType } = this.purposeNow();
    const { code, data } = await this.page.send(SparePartApi.getUsed({ objectId, sysType, useType }));
    if (code !== '1') return;
    this.row.value = (data ?? []).map((part) => ({ ...sparePartLine(part), bookingId: part.id }));
    this.isLoaded = true;
    this.page.update();
  }

  /** As a text, where nothing can be changed any more. */
  get text() {
    return this.row.value.map(({ name, quantity, unit }) => `${name ?? ''} ${quantity}${unit ?? ''}`).join('，');
  }

  /** Whether each line has its part; else the user is told. */
  get areChosen() {
    return DvFormUtil.isComplete(this.page, [this.row]);
  }

  /** Saves what still waits. False: something is not saved. */
  settle = () => this.autoSave.now();

  private async save(line: UsedLine) {
    if (!line.id || !this.row.value.includes(line)) return undefined;
    const response = await SparePartApi.saveUsed({
      ...this.purposeNow(),
      relationId: line.bookingId,
      spareId: line.id,
      quantity: line.quantity,
    }).send();
    if (response.code === '1') line.bookingId ??= response.data?.id; // the next save changes this booking
    return response;
  }

  private async remove(line: UsedLine) {
    await this.autoSave.now(); // it may be about to be booked
    if (!line.bookingId) return true;
    const { sysType } = this.purposeNow();
    const { code } = await SparePartApi.deleteUsed({ relationId: line.bookingId, sysType }).send();
    return code === '1';
  }
}
