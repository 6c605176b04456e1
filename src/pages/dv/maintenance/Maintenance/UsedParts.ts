import type { RequestOptions } from '@/network/Api';
import { SparePartApi } from '@/network/api/SparePartApi';
import { orNone } from '@/network/convert';
import type { SavingPage } from '@/page_kit/form/AutoSave';
import { sparePartLine, sparePartLines } from '@/page_kit/form/sparePartLines';
import { Questions } from '@/page_kit/Questions';
import { marks, withUnit } from '@/resources/punctuation';
import { type Line, type LinesRow } from '@/ui_kit/DvForm/DvFormEntity';
import { DvFormUtil } from '@/ui_kit/DvForm/DvFormUtil';

interface UsedLine extends Line {
  /** What the server has booked it under. */
  bookingId?: string | null;
  /** The part of a booking that got no answer, or whose deletion got none: nobody knows whether there is one. */
  lostPart?: string | null;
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
  /** As they were booked, where nothing can be changed any more. */
  text = '';
  private readonly about = () => {
    const { macOrMoldId, sysType: systemType } = this.purposeNow();
    return { macOrMoldId, systemType };
  };
  readonly row: LinesRow<UsedLine> = sparePartLines<UsedLine>(this.about, {
    onLineChange: (line) => this.page.autoSave.soon(line, this.save),
    mayRemove: (line) => this.remove(line),
  });

  private readonly questions: Questions;

  constructor(
    private readonly page: SavingPage,
    private readonly purposeNow: () => Purpose,
  ) {
    this.questions = new Questions(page);
  }

  private request() {
    const { objectId, sysType, useType } = this.purposeNow();
    return SparePartApi.getUsed({ objectId, sysType, useType });
  }

  read() {
    if (this.isLoaded) return;
    void this.questions.ask('used', orNone(this.request()), (used) => {
      this.row.value = used.map((part) => ({ ...sparePartLine(part), bookingId: part.id }));
      this.text = used
        .map(({ spareName, useQuantity, unit }) => `${spareName ?? ''} ${withUnit(useQuantity ?? '', unit)}`)
        .join(marks().comma);
      this.isLoaded = true;
      this.page.update();
    });
  }

  /** Whether each line has its part; else the user is told. */
  get areChosen() {
    return DvFormUtil.isComplete(this.page, [this.row]);
  }

  private readonly save = async (line: UsedLine, options?: RequestOptions) => {
    if (!line.id || !this.row.value.includes(line)) return undefined;
    const failure = await this.findLost(line, options);
    if (failure) return failure;
    const { id: spareId, quantity, bookingId: relationId } = line;
    const response = await SparePartApi.saveUsed({ ...this.purposeNow(), relationId, spareId, quantity }).send(options);
    if (response.code === '1') line.bookingId = response.data?.id ?? line.bookingId; // the next save changes this booking
    line.lostPart = line.bookingId ? null : spareId;
    return response;
  };

  /** A booking without an answer is looked for before anything else is done with its line. */
  private async findLost(line: UsedLine, options?: RequestOptions) {
    if (!line.lostPart) return undefined;
    const used = await this.request().send(options);
    if (used.code !== '1') return used;
    const isNew = (id: string | null) => !this.row.value.some(({ bookingId }) => bookingId === id);
    line.bookingId = used.data?.find(({ id, spareId }) => spareId === line.lostPart && isNew(id))?.id;
    line.lostPart = null;
    return undefined;
  }

  private async remove(line: UsedLine) {
    await this.page.autoSave.settled(line); // it may be about to be booked
    if (await this.findLost(line)) return false;
    if (!line.bookingId) return true;
    const { sysType } = this.purposeNow();
    const { code, mayHaveArrived } = await SparePartApi.deleteUsed({ relationId: line.bookingId, sysType }).send();
    if (!mayHaveArrived) return code === '1';
    Object.assign(line, { bookingId: null, lostPart: line.id });
    return !(await this.findLost(line)) && !line.bookingId;
  }
}
