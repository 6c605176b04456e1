/*
 * Draws rows for items of many conclusion types and for one group, over a real `Conclusions` on a
 * page that is never opened. A change is written into the item itself and goes to a `save` that
 * accepts everything; the page's `draw` is tied to the component, so that the rows can follow.
 */
import { Component } from 'preact';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import { AutoSave } from '../form/AutoSave';
import { ConclusionRow } from './ConclusionRow';
import { Conclusions } from './Conclusions';

/**
 * Ids count from '1', so the first item's `conclusionId` '1' is its first option, and '3' in the
 * second item is the third.
 */
const options = (...names: string[]) => names.map((conclusionName, n) => ({ conclusionId: String(n + 1), conclusionName }));
/**
 * Made anew for each `Sheet`, because `Conclusions` writes into the records. The 61.5 lies above
 * its upper limit of 55, to show a value out of range.
 */
const items = (): CheckItemEntity[] =>
  [
    {
      checkContent: '安全门联锁',
      conclusionType: '4',
      optListConclusion: options('正常', '异常'),
      mustInput: 1,
      conclusionId: '1',
    },
    {
      checkContent: '液压油外观，对照样品瓶，在停机后十分钟内取样观察',
      conclusionType: '0',
      optListConclusion: options('清澈', '轻微浑浊', '浑浊', '有杂质'),
      outliers: [{ conclusion: '3', conclusionColor: '#ec403b' }],
      conclusionId: '3',
      conclusionName: '浑浊',
    },
    {
      checkContent: '清洁程度',
      conclusionType: '4',
      optListConclusion: options('非常好', '良好', '一般', '较差', '非常差', '无法判断'),
    },
    {
      checkContent: '油温',
      conclusionType: '2',
      conclusionUnit: '℃',
      lowerValues: '30',
      upValues: '55',
      conclusionId: '61.5',
      conclusionName: '61.5',
    },
    { checkContent: '备注', conclusionType: '1' },
    { checkContent: '下次保养', conclusionType: '7' },
    { checkContent: '首件合格时间', conclusionType: '8', conclusionId: '2024-03-05 08:07', conclusionName: '2024-03-05 08:07' },
    { checkContent: '现场照片', conclusionType: '6', isRequirePic: 1 },
    { checkContent: '注塑工艺', conclusionType: '100' },
    { checkContent: '电气柜', hasChild: 1, checkedChildQty: 2, allChildQty: 7 },
  ].map((item, n) => CheckItemEntity.read({ itemId: n, ...item }));

class SheetPage extends DvPageController {
  /**
   * Without it, `Conclusions` would change the item but send nothing, since it has a `save` and
   * leaves the sending to this.
   */
  readonly autoSave = new AutoSave(this);
}

class Sheet extends Component<{ readOnly?: boolean }> {
  private readonly items = items();
  private readonly page = new SheetPage({ name: '', args: {}, params: {}, close() {} });
  private readonly conclusions = new Conclusions<CheckItemEntity>(this.page, {
    // Code '1' means taken: after it the item has nothing unsaved left.
    save: () => ({ send: async () => ({ code: '1', msg: null, data: null, generalPage: 0 }) }),
  });

  override componentDidMount() {
    // The records change in place and no state of the component does, so it has to be told to draw
    // again.
    this.page.draw = () => this.forceUpdate();
  }
  override render() {
    return this.items.map((row) => (
      <ConclusionRow key={row.itemId} row={row} conclusions={this.conclusions} readOnly={this.props.readOnly} onOpen={() => {}} />
    ));
  }
}

export default { 'to fill in': () => <Sheet />, 'read-only': () => <Sheet readOnly /> };
