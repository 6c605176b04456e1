import type { MoldStatusesEntity } from '@/entity/mould/MoldArchiveEntities';
import { MouldArchiveApi } from '@/network/api/MouldArchiveApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';

type Status = NonNullable<MoldStatusesEntity['status']>[number];

/** Only one of them holds. */
const inStore = '0';
const outOfStore = '7';
/** Use, maintenance, repair and trial bring a mould into these. */
const byWork = ['1', '2', '3', '4', '8'];
/** The user says so of any mould. */
const byHand = ['5', '6'];

/** All states that a mould can be in: the user ticks those that he may say. The server has them before the page closes. */
export class MouldStatusesController extends PickerController<Status, { mouldId: string | null }> {
  readonly title = S.loaded.mold_status_list;
  override readonly isSingle = false;
  private readonly mouldId = this.getArg('mouldId') ?? null;
  private readonly statuses = new ChoiceList<Status>(this, { isShort: true });
  readonly lists = [this.statuses];
  /** The store does not keep the mould: so somebody has to say where it is. */
  private isFree = false;

  protected load() {
    return this.ask(MouldArchiveApi.getMoldStatusNew(this.mouldId), ({ moldStockType, status }) => {
      const all = status ?? [];
      this.isFree = moldStockType === '0';
      this.statuses.offer(all);
      this.statuses.ticks.set(all.filter(({ isSelect }) => isSelect));
    });
  }

  override mayBeChosen({ statusInt }: Status) {
    const isAtWork = () => this.statuses.rows.some((row) => row.isSelect && byWork.includes(row.statusInt ?? ''));
    if (statusInt === inStore) return this.isFree;
    if (statusInt === outOfStore) return this.isFree && !isAtWork();
    return byHand.includes(statusInt ?? '');
  }

  override tap(list: ChoiceList<Status>, status: Status) {
    const { ticks } = list;
    const pair = [inStore, outOfStore];
    const isOne = !ticks.has(status) && pair.includes(status.statusInt ?? '');
    if (isOne) ticks.untick(ticks.chosen.filter(({ statusInt }) => pair.includes(statusInt ?? '')));
    ticks.toggle(status);
  }

  protected override finish() {
    void this.once(async () => {
      const { rows, ticks } = this.statuses;
      const all = rows.map((row) => ({ status: row.id, statusInt: row.statusInt, isSelect: ticks.has(row) ? '1' : '0' }));
      const { code, data, mayHaveArrived } = await this.send(
        MouldArchiveApi.moldStatusUpdate(this.mouldId, all.length ? JSON.stringify(all) : null),
      );
      if (mayHaveArrived) this.route.outcome = true;
      if (code !== '1' || !data) return;
      const id = data.status;
      this.route.close({ id, name: rows.find((row) => row.id === id)?.name ?? id });
    });
  }
}
