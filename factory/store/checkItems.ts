import { refuse } from '../area';
import type { Names } from '../names/Names';
import { dice } from './dice';
import type { PlantType } from './Plant';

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

/** An item as a template has it. */
export type Draft = Partial<Omit<CheckItem, 'items' | 'options'>> & { content: string; options?: string[]; items?: Draft[] };

/** All options but the first are not as it should be, and are marked with this. */
const wrong = '#ec403b';

function make({ items = [], options = [], ...draft }: Draft, id: string, standard: string): CheckItem {
  return {
    id,
    standard,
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
    items: items.map((item, n) => make(item, `${id}${String(n + 1).padStart(2, '0')}`, standard)),
  };
}
/** The items of one record, whose id theirs begin with. */
export const makeItems = ({ standard }: Names, drafts: Draft[], recordId: string) =>
  drafts.map((draft, n) => make(draft, `${recordId}${String(n + 1).padStart(3, '0')}`, standard));

/** Those that are concluded: groups are not. */
export const leavesOf = (items: CheckItem[]): CheckItem[] =>
  items.flatMap((item) => (item.items.length ? leavesOf(item.items) : item));
/** Where the pieces of a sample are counted by the options of an item. */
const resultsOf = ({ options }: CheckItem) => options.map(({ id, name }) => ({ id, name, value: '' }));
const isDone = ({ conclusion, results }: CheckItem) => conclusion || results?.some(({ value }) => value);
export const doneOf = (items: CheckItem[]) => leavesOf(items).filter(isDone);
/** Nobody ends a record before all is said and shown that has to be. */
export function refuseOpen(items: CheckItem[]) {
  for (const item of leavesOf(items)) {
    if (item.required && !isDone(item)) refuse(`请填写${item.content}`);
    if (item.needsPicture && !item.pictures.length) refuse(`请上传图片：${item.content}`);
  }
}
export const findItem = (items: CheckItem[], id: string): CheckItem | undefined =>
  items.find((item) => item.id === id) ?? items.map((item) => findItem(item.items, id)).find(Boolean);

/** Fills in what somebody has found who found nothing wrong. CNC plants count of each sample how many pieces were so or so. */
export function findFine(items: CheckItem[], type: PlantType, { fine }: Names) {
  for (const item of leavesOf(items)) {
    const { limits, options } = item;
    const { between } = dice(item.id, 'found');
    const measure = ([lower, upper]: [number, number]) => {
      const digits = Math.max(...[lower, upper].map((limit) => String(limit).split('.')[1]?.length ?? 0));
      return between(lower, upper).toFixed(digits);
    };
    if (type === 'CNC' && options.length) item.results ??= resultsOf(item);
    item.conclusion = limits ? measure(limits) : options.length ? '1' : fine;
    item.results?.forEach((result, n) => (result.value = limits ? measure(limits) : n ? '0' : '10'));
    if (item.needsPicture) item.pictures = ['drawn/clipboard-check/150.png'];
  }
}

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
  if (images !== undefined) item.pictures = (JSON.parse(images || '[]') as { ossKey: string }[]).map(({ ossKey }) => ossKey);
  if (customContent) item.customs = JSON.parse(customContent);
  if (conclusionJson) writeResults(item, JSON.parse(conclusionJson) as Sent[]);
}
