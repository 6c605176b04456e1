/*
 * Shows list pages filled with moulds made up in memory, for the ways in which records can be
 * found, ticked, grouped or fail to come. `listPage` joins each controller to the component that
 * draws one record, and `Frame` builds the controller and puts the page into a box of fixed
 * height. The answers have the shape of the server's, so slow and failed ones can be shown without
 * it. Two of the archives are given the same `copy`.
 */
import part from 'assets/images/marks/fault.svg';
import { entity, type RecordOf, textOrEmpty } from '@/core_kit/json/entity';
import type { Route } from '@/core_kit/pages/DvPageController';
import { type Page, PageView } from '@/core_kit/pages/page';
import type { ApiResponse } from '@/network/ApiResponse';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvItemRow } from '@/ui_kit/DvItemRow/DvItemRow';
import type { Action } from '../action/Action';
import { Days } from './Days';
import { Groups } from './Groups';
import { Letters } from './Letters';
import { ListController } from './ListController';
import { type CardProps, listPage } from './listPage';
import { OneOf } from './OneOf';
import { Period } from './Period';
import { PhoneCopy } from './PhoneCopy';
import { RecordLists } from './RecordLists';
import { PhoneSearch } from './Search';
import { HeldTicks, Ticks } from './Ticks';

const MouldEntity = entity({ no: textOrEmpty, name: textOrEmpty, shelf: textOrEmpty });
type Mould = RecordOf<typeof MouldEntity>;

/**
 * Two moulds to a shelf: n = 0 and 1 give 1, 2 and 3 give 2, 4 and 5 give 3, so each group has
 * more than one record.
 */
const moulds = ['遥控器上盖', '鼠标上壳', '冷却风扇叶', '车灯支架', '瓶盖', '收纳箱盖'].map((name, n): Mould => ({
  no: `MJ-100${n}`,
  name,
  shelf: `货架 ${Math.floor(n / 2) + 1}`,
}));
/**
 * Null data makes a failed answer, as `PagedList` takes only code '1' for good. With `generalPage`
 * 1 the first page is also the last: 0 + 1 < 1 is false.
 */
const answer = (data: Mould[] | null): ApiResponse<Mould[]> => ({
  code: data ? '1' : '0',
  msg: null,
  data,
  generalPage: 1,
});
const all = { title: '全部车间', titleId: null };

/** All that can stand above the records, and in them. */
class MouldController extends ListController<Mould> {
  readonly title = '模具';
  /**
   * `machine` has no value yet while this field is set, so `clears` has to be a function, which
   * looks it up when a workshop is chosen.
   */
  private readonly workshop = new OneOf('workshop', () => [all, { title: '注塑车间', titleId: '1' }], {
    clears: () => [this.machine],
  });
  /**
   * The type is written out because the two fields mention each other, and TypeScript could not
   * infer them in a circle.
   */
  private readonly machine: OneOf = new OneOf('machine', () => [{ title: '全部设备', titleId: null }], {
    // Gives false, and so no refusal, once a workshop with an id is chosen: null brings the text,
    // '1' brings false.
    refusal: () => !this.workshop.value?.titleId && '请先选择车间',
  });
  /**
   * Has to stand below both fields, since class fields are set from top to bottom.
   */
  override readonly filters = [this.workshop, this.machine, new Period(['from', 'to'])];
  override readonly days = new Days({
    shifts: () => ['全部', '白班', '夜班'].map((title, n) => ({ title, titleId: n ? String(n) : null })),
  });
  override readonly search = new PhoneSearch<Mould>(({ no, name }) => [no, name], '模具编号/名称');
  override readonly groups = new Groups<Mould>(this, ({ shelf }) => shelf);
  override readonly ticks = new Ticks<Mould>(this, ({ no }) => no);
  readonly lists = new RecordLists<Mould>(this, async () => answer(moulds));
}

/** A long press begins to tick; a tap would open the record at other times. */
class HeldController extends ListController<Mould> {
  readonly title = '模具';
  override readonly ticks = new HeldTicks<Mould>(this, ({ no }) => no);
  /**
   * The same four as in `toggleAll` below; the slices have to change together.
   */
  readonly lists = new RecordLists<Mould>(this, async () => answer(moulds.slice(0, 4)));

  override get foot(): Action[] {
    if (!this.ticks.isOn) return [];
    return [
      { text: '全选', color: 'lineGrey', does: () => this.ticks.toggleAll(moulds.slice(0, 4)) },
      { text: '取消', color: 'lineGrey', does: () => void this.ticks.end() },
      { text: '删除', refusal: () => !this.ticks.chosen.length && '请先选择模具' },
    ];
  }
}

/**
 * `no` differs in all 5000, as the key of a row must. Names go round the six moulds: n = 7 takes
 * the second one and adds 7.
 */
const thousands = Array.from({ length: 5000 }, (_, n): Mould => ({
  no: String(n),
  name: `${moulds[n % moulds.length]!.name} ${n}`,
  shelf: '',
}));
const copy = new PhoneCopy('demo', MouldEntity);
/** Each time there is one more than at the last visit. */
async function askSlowly() {
  const before = (await copy.read()) ?? thousands;
  await new Promise((done) => setTimeout(done, 2000));
  const no = String(Date.now());
  return answer([{ no, name: `ABS 外壳 ${no}`, shelf: '' }, ...before]);
}

/** An archive, in which people look for a name. */
class ArchiveController extends ListController<Mould> {
  readonly title = '模具档案';
  override readonly search = new PhoneSearch<Mould>(({ no, name }) => [no, name]);
  override readonly letters = new Letters<Mould>('no', ({ name }) => name, 50);
  readonly lists = new RecordLists<Mould>(this, async () => answer(moulds));
}

class LargeArchiveController extends ArchiveController {
  /**
   * The field of the parent class is set first, so its lists are made, too, and then replaced by
   * these.
   */
  override readonly lists = new RecordLists<Mould>(this, askSlowly, undefined, { copy });
}

/**
 * `msg` has to come after the spread, whose null would otherwise win.
 */
const lost = async () => ({ ...answer(null), msg: '网络连接超时，请检查网络设置' });
class KeptController extends ArchiveController {
  override readonly lists = new RecordLists<Mould>(this, lost, undefined, { copy });
}

class RefusedController extends ListController<Mould> {
  readonly title = '模具';
  readonly lists = new RecordLists<Mould>(this, async () => ({ ...answer(null), msg: '没有查看模具的权限' }));
}

const MouldCard = ({ row, controller: { ticks } }: CardProps<MouldController>) => (
  <DvCard title={row.name} facts={[[[part, row.no]]]} ticked={ticks.has(row)} onTap={() => ticks.toggle(row)} />
);
const HeldCard = ({ row, controller: { ticks } }: CardProps<HeldController>) => (
  <DvCard title={row.name} facts={[[[part, row.no]]]} {...ticks.cardOf(row, () => {})} />
);
const route: Route = { name: '', args: undefined, params: {}, close() {} };
const mouldPage = listPage(MouldController, MouldCard);
const heldPage = listPage(HeldController, HeldCard);
/**
 * Serves all three archives, because the other two extend `ArchiveController`.
 */
const NameRow = ({ row }: CardProps<ArchiveController>) => <DvItemRow title={row.name} onTap={() => {}} />;
const archivePage = listPage(ArchiveController, NameRow);
const largeArchivePage = listPage(LargeArchiveController, NameRow);
const keptPage = listPage(KeptController, NameRow);
const refusedPage = listPage(RefusedController, () => null);

const Frame = ({ page }: { page: Page }) => (
  <div style={{ height: '600px' }}>
    <PageView page={page} controller={new page.Controller(route)} />
  </div>
);

export default {
  'search, filters, days, groups and ticks': () => <Frame page={mouldPage} />,
  'a long press begins ticking': () => <Frame page={heldPage} />,
  'under letters': () => <Frame page={archivePage} />,
  'thousands, which begin with the copy of the last visit': () => <Frame page={largeArchivePage} />,
  'the copy, which the server could not renew': () => <Frame page={keptPage} />,
  'records that could not be read': () => <Frame page={refusedPage} />,
};
