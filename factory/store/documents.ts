import { day, hour, minute } from './Clock';
import { dice } from './dice';
import { type PlantType, plantTypes } from './Plant';
import { kept, type Store } from './Store';

export interface DocumentFile {
  attachFileId: string;
  imgKey: string;
  fileName: string;
  /** "0" is a picture. */
  fileType: string;
  fileSize: number;
}
/** What a document is for, as the app sends it: ids and names, several with commas between. */
export type Scope = Partial<Record<'productId' | 'deviceId' | 'moldId' | 'procedureId' | `${string}Name`, string | null>>;

/** What the plant has written down of how something is made, used or looked after. */
export interface Document {
  id: string;
  type: PlantType;
  title: string;
  category: string;
  files: DocumentFile[];
  scope: Scope[];
  isPublic: boolean;
  /** The codes of the kinds of work in which it is offered; moulding plants say so. */
  modules: string[];
  userIds: string[];
  roleIds: string[];
  author: string;
  version: string;
  note: string;
  by: string;
  at: number;
}

/** The kinds of work that can have documents, in their areas. */
export const modules: [area: string, works: [code: string, name: string][]][] = [
  ['生产管理', [['Task', '生产任务']]],
  [
    '质量管理',
    [
      ['Inspection', '质量检验'],
      ['UnQuality', '不合格品处理'],
    ],
  ],
  [
    '设备管理',
    [
      ['EqCheck', '设备点检'],
      ['EqMaintenance', '设备保养'],
      ['EqFix', '设备维修'],
    ],
  ],
  [
    '模具管理',
    [
      ['MdCheck', '模具点检'],
      ['MdMaintenance', '模具保养'],
      ['MdFix', '模具维修'],
      ['MoldTest', '试模'],
    ],
  ],
];
const codesOf = (...areas: number[]) => areas.flatMap((area) => modules[area]![1].map(([code]) => code));

interface Subject {
  id: string;
  name: string;
  /** How a scope says what it is. */
  kind: 'product' | 'device' | 'mold';
  modules: string[];
}

function subjectsOf({ plants }: Store, type: PlantType): Subject[] {
  const { products, machines, moulds } = plants[type];
  return [
    ...products.map(({ id, name }): Subject => ({ id, name, kind: 'product', modules: codesOf(0, 1) })),
    ...machines.map(({ id, name }): Subject => ({ id, name, kind: 'device', modules: codesOf(2) })),
    ...moulds.map(({ id, no }): Subject => ({ id, name: no, kind: 'mold', modules: codesOf(3) })),
  ];
}

function documentsOf(
  { people, clock, names }: Store,
  type: PlantType,
  { id, name, kind, modules: codes }: Subject,
  place: number,
) {
  const { whole, pick } = dice('documents', id);
  const { kinds, drawing, note } = names.documents;
  return kinds.slice(0, whole(1, 3)).map(([title, category], n): Document => {
    const fileName = `${title}.pdf`;
    const files = [fileName, `${title}${drawing}.jpg`].slice(0, n + 1).map((file, i) => ({
      attachFileId: `${7000 + n * 10 + i}`,
      imgKey: i ? `drawn/mould/${(place * 53) % 360}.png` : `documents/${id}-${n}.pdf`,
      fileName: file,
      fileType: i ? '0' : '1',
      fileSize: whole(80, 4000) * 1024,
    }));
    const by = pick(people).name;
    return {
      id: `D${kind}${id}-${n}`,
      type,
      title: `${name} ${title}`,
      category,
      files,
      scope: [{ [`${kind}Id`]: id, [`${kind}Name`]: name }],
      isPublic: n !== 1,
      modules: type === 'IMM' ? codes : [],
      userIds: n === 1 ? [people[0]!.id, people[1]!.id] : [],
      roleIds: [],
      author: by,
      version: `V${n + 1}.0`,
      note: n ? '' : note,
      by,
      at: clock.today - place * 3 * hour - n * day - whole(0, 59) * minute,
    };
  });
}

export const documents = kept((store) => ({
  all: plantTypes.flatMap((type) =>
    subjectsOf(store, type).flatMap((subject, place) => documentsOf(store, type, subject, place)),
  ),
  categories: [...store.names.documents.categories],
  count: 0,
}));

/** Whether a document is about one of these: of the fields that a scope has, each holds ids with commas between. */
export const isAbout = ({ scope }: Document, asked: Scope) =>
  scope.some((one) => Object.entries(asked).some(([key, id]) => id && (one[key as keyof Scope] ?? '').split(',').includes(id)));
