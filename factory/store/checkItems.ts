/** What is to be checked of a machine or a mould, in a spot check or in maintenance, and what somebody has found. A group holds items. */
export interface CheckItem {
  id: string;
  content: string;
  standard: string;
  /** The ids of attachments that show it. */
  standardPic?: string;
  /** The app's code: "0" one of the options, "1" a text, "2" a number, "4" options as buttons. */
  kind: string;
  options: { id: string; name: string; color?: string }[];
  unit: string;
  limits?: [lower: number, upper: number];
  required: boolean;
  needsPicture: boolean;
  /** The id of an option, or what was typed; empty until then. */
  conclusion: string;
  /** In place of it: how many pieces of a sample were found so or so, or what was found at each place. */
  results?: { id: string; name: string; value: string }[];
  /** The app's code of what `results` are. */
  resultType?: 'quantity' | 'multi';
  /** The name of the option that holds unless another one is chosen. */
  preset?: string;
  note: string;
  pictures: string[];
  /** Who has concluded it, and when, where that is kept. */
  by?: string;
  at?: number;
  /** The plant's own fields. */
  customs: { title: string; value: string; type: string }[];
  items: CheckItem[];
}

type Draft = Partial<Omit<CheckItem, 'items' | 'options'>> & { content: string; options?: string[]; items?: Draft[] };

/** All options but the first are not as it should be, and are marked with this. */
const wrong = '#ec403b';

const measured = (content: string, unit: string, limits: [number, number]): Draft => ({
  content,
  unit,
  limits,
  kind: '2',
  standard: `${limits[0]}～${limits[1]} ${unit}，停机十分钟后测量`,
});
const judged = (content: string, more: Partial<Draft> = {}): Draft => ({
  content,
  kind: '4',
  options: ['正常', '异常'],
  required: true,
  ...more,
});

const sampled = (content: string, names: string[]): Draft => ({
  ...judged(content, { kind: '0', options: names, standard: '按抽样数量逐件目检' }),
  resultType: 'quantity',
  results: names.map((name, n) => ({ id: String(n + 1), name, value: '' })),
});

/** What is checked by the plant's templates, and done by its plans for maintenance. */
const templates = {
  machineCare: [
    judged('更换液压油滤芯', { standard: '关闭电源并泄压后拆卸，检查密封圈', needsPicture: true }),
    judged('清洁冷却器水垢'),
    measured('哥林柱受力偏差', '%', [0, 5]),
    { content: '润滑脂状态', kind: '0', options: ['正常', '轻微变色', '发黑需更换', '含金属屑'], standard: '取样后对照色卡' },
    { content: '电气柜', items: [judged('紧固接线端子'), judged('清洁散热风扇'), measured('柜内温度', '℃', [10, 40])] },
    { content: '遗留问题', kind: '1' },
  ],
  product: [
    judged('外观无飞边', { standard: '对照限度样件，在标准光源下目检', standardPic: '31,77', needsPicture: true }),
    measured('外径', 'mm', [24.9, 25.1]),
    sampled('外观抽检', ['合格', '划伤', '缩水']),
    {
      ...measured('三点壁厚', 'mm', [1.9, 2.1]),
      resultType: 'multi',
      results: ['上', '中', '下'].map((name, n) => ({ id: String(n + 1), name, value: '' })),
    },
    { content: '装配', items: [judged('卡扣配合'), measured('插拔力', 'N', [12, 20])] },
    { content: '颜色', kind: '0', options: ['与色板一致', '轻微偏黄', '轻微偏红', '色差超标'] },
    { content: '说明', kind: '1' },
  ],
  /** The machine's parameters, which have a page of their own. */
  craft: [{ content: '工艺参数', kind: '100', standard: '与推荐参数一致' }],
  mouldCare: [
    judged('拆模清洗型腔'),
    judged('更换顶针与弹簧', { needsPicture: true }),
    measured('导柱配合间隙', 'mm', [0, 0.05]),
    { content: '水路除垢', kind: '0', options: ['通畅', '轻微堵塞', '严重堵塞需返修'] },
    { content: '遗留问题', kind: '1' },
  ],
  machine: [
    judged('安全门联锁', { standard: '开门后合模立即停止，复位后方可继续' }),
    judged('急停按钮', { needsPicture: true, customs: [{ title: '复位人', value: '', type: '0' }] }),
    measured('液压油温', '℃', [30, 55]),
    { content: '液压油外观', kind: '0', options: ['清澈', '轻微浑浊', '浑浊', '有杂质'], standard: '对照样品瓶' },
    { content: '润滑', items: [judged('导柱油膜'), judged('油泵动作'), measured('油位', 'mm', [20, 80])] },
    { content: '现场情况', kind: '1' },
  ],
  mould: [
    judged('分型面清洁'),
    judged('顶针与滑块动作', { needsPicture: true }),
    measured('冷却水流量', 'L/min', [6, 12]),
    { content: '水路接头', kind: '0', options: ['无渗漏', '轻微渗漏', '漏水需停机'] },
    { content: '备注', kind: '1' },
  ],
  /** The trial of a mould: what came of it as a whole, and of all that is looked at. */
  trial: [
    judged('最终结论', { options: ['合格', '不合格'] }),
    judged('产品外观', { options: ['合格', '飞边', '缩水'] }),
    judged('脱模', { options: ['顺畅', '困难'], preset: '顺畅' }),
    measured('产品重量', 'g', [10, 80]),
    { content: '浇口残留', kind: '0', options: ['无残留', '轻微可修', '需加工浇口', '需返修模具'] },
    { content: '工艺参数', kind: '100', standard: '记录试模时的设备参数' },
    { content: '改善建议', kind: '1' },
  ],
  /** What a supplier has brought. */
  delivery: [
    judged('包装与标识', { standard: '包装无破损，标签与送货单一致', needsPicture: true }),
    measured('含水率', '%', [0, 0.2]),
    sampled('外观抽检', ['合格', '色差', '杂质']),
    {
      ...measured('三包熔融指数', 'g/10min', [18, 24]),
      resultType: 'multi',
      results: ['首包', '中包', '末包'].map((name, n) => ({ id: String(n + 1), name, value: '' })),
    },
    { content: '随货资料', items: [judged('材质证明'), judged('环保检测报告'), measured('单包净重', 'kg', [24.9, 25.1])] },
    { content: '颜色', kind: '0', options: ['与色板一致', '轻微偏黄', '轻微偏红', '色差超标'] },
    { content: '说明', kind: '1' },
  ],
  /** What the plant has added to the sheets of deliveries. */
  deliverySheet: [measured('仓库温度', '℃', [5, 35]), { content: '有效期至', kind: '7' }, { content: '送货单', kind: '6' }],
  /** What the plant has added to the sheets of its inspections. */
  sheet: [measured('车间湿度', '%', [40, 70]), judged('包装方式', { options: ['纸箱', '胶框'], required: false })],
  /** Hundreds of items, as once a year. */
  whole: Array.from({ length: 320 }, (_, n): Draft =>
    n % 4 ? judged(`${n + 1} 号紧固点`) : measured(`${n + 1} 号轴承温度`, '℃', [20, 70]),
  ),
} satisfies Record<string, Draft[]>;
export type ItemTemplate = keyof typeof templates;

function make({ items = [], options = [], ...draft }: Draft, id: string): CheckItem {
  return {
    id,
    standard: '无异常',
    kind: '1',
    unit: '',
    required: false,
    needsPicture: false,
    conclusion: '',
    note: '',
    pictures: [],
    ...draft,
    customs: (draft.customs ?? []).map((field) => ({ ...field })),
    results: draft.results?.map((result) => ({ ...result })),
    options: options.map((name, n) => ({ id: String(n + 1), name, ...(n && { color: wrong }) })),
    items: items.map((item, n) => make(item, `${id}${String(n + 1).padStart(2, '0')}`)),
  };
}
/** The items of one record, whose id theirs begin with. */
export const makeItems = (template: ItemTemplate, recordId: string) =>
  templates[template].map((draft, n) => make(draft, `${recordId}${String(n + 1).padStart(3, '0')}`));

/** Those that are concluded: groups are not. */
export const leavesOf = (items: CheckItem[]): CheckItem[] =>
  items.flatMap((item) => (item.items.length ? leavesOf(item.items) : item));
/** Where the pieces of a sample are counted by the options of an item. */
export const resultsOf = ({ options }: CheckItem) => options.map(({ id, name }) => ({ id, name, value: '' }));
export const doneOf = (items: CheckItem[]) =>
  leavesOf(items).filter(({ conclusion, results }) => conclusion || results?.some(({ value }) => value));
export const findItem = (items: CheckItem[], id: string): CheckItem | undefined =>
  items.find((item) => item.id === id) ?? items.map((item) => findItem(item.items, id)).find(Boolean);

/** Whether what was found is not as it should be. */
export function isWrong({ conclusion, limits, options }: CheckItem) {
  if (!conclusion) return false;
  if (limits) return Number(conclusion) < limits[0] || Number(conclusion) > limits[1];
  return Boolean(options.find(({ id }) => id === conclusion)?.color);
}

/** Only moulding plants know of several results; elsewhere the options of a sample are counted. */
const commonOf = (item: CheckItem) => ({
  itemType: item.resultType ?? 'single',
  conclusionList: item.results?.map(({ id, name, value }) => ({
    conclusionId: id,
    conclusionName: name,
    conclusionResult: value,
  })),
  itemId: item.id,
  checkContent: item.content,
  conclusionType: item.kind,
  conclusionUnit: item.unit,
  lowerValues: item.limits?.[0].toString() ?? '',
  upValues: item.limits?.[1].toString() ?? '',
  standardValues: item.limits ? String((item.limits[0] + item.limits[1]) / 2) : '',
  mustInput: item.required ? 1 : 0,
  isRequirePic: item.needsPicture ? 1 : 0,
  outliers: item.options.flatMap(({ id, color }) => (color ? { conclusion: id, conclusionColor: color } : [])),
});
const optionsOf = ({ options, results }: CheckItem) =>
  options.map(({ id, name }) => ({
    conclusionId: id,
    conclusionName: name,
    conclusionNum: results?.find((result) => result.name === name)?.value,
  }));
const nameOf = ({ options, conclusion }: CheckItem) => options.find(({ id }) => id === conclusion)?.name ?? conclusion;

/** An item as lists have it, … */
export const rowOf = (item: CheckItem) => ({
  ...commonOf(item),
  conclusionId: item.conclusion,
  conclusionName: nameOf(item),
  optListConclusion: optionsOf(item),
  isPics: item.pictures.length ? 1 : 0,
  hasChild: item.items.length ? 1 : 0,
  checkedChildQty: doneOf(item.items).length,
  allChildQty: leavesOf(item.items).length,
});
/** … and as its own page has it. */
export const detailOf = (item: CheckItem) => ({
  ...commonOf(item),
  pointConclusionId: item.conclusion,
  nameConclusion: nameOf(item),
  listOptConclusions: optionsOf(item),
  describe: item.standard,
  standardPic: item.standardPic,
  note: item.note,
  pics: item.pictures.map((ossKey) => ({ ossKey })),
  customContent: item.customs,
});

type Sent = Record<string, string>;
/** Writes down how many pieces were found so or so: by the ids of what was found in moulding plants, and by the names elsewhere. */
export function writeResults(item: CheckItem, sent: Sent[]) {
  for (const { conclusionId, conclusionName = conclusionId, conclusionResult, conclusionNum = conclusionResult } of sent) {
    item.results ??= resultsOf(item);
    const result = item.results.find(({ id, name }) => id === conclusionName || name === conclusionName);
    if (result) result.value = conclusionNum ?? '';
  }
}

/** Writes down what a form has brought; a missing field leaves what there was. */
export function writeDown(
  item: CheckItem,
  { note, images, customContent, conclusionJson }: Record<string, string | undefined>,
  conclusion?: string,
) {
  item.conclusion = conclusion ?? item.conclusion;
  item.note = note ?? item.note;
  item.pictures = (JSON.parse(images || '[]') as { ossKey: string }[]).map(({ ossKey }) => ossKey);
  if (customContent) item.customs = JSON.parse(customContent);
  if (conclusionJson) writeResults(item, JSON.parse(conclusionJson) as Sent[]);
}
