/*
 * Finds the documents of the call's type by module, task or group, and lets users add, edit and
 * delete them. Reads and lookups go through documentsIn, which brings product and machine names in
 * the scopes up to date before anything is filtered or shown. Adding and editing share write(),
 * which fills a new document or changes one found by documentOf. Everything works on the store's
 * documents: the list, the category names, and one counter that numbers both documents and
 * attachments.
 */
import { type Call, get, post, refuse } from '../area';
import { newest } from '../store/backups';
import { toMinute } from '../store/Clock';
import { type Document, type DocumentFile, documents, isAbout, modules, type Scope } from '../store/documents';
import type { Plant } from '../store/Plant';
import { inLanguage } from '../words';
import { keyOf } from './attachments';
import { taskOf } from './task';
import { rolesOf } from './users';

const documentsIn = ({ store, type, plant }: Call) => {
  const all = newest(documents(store).all.filter((document) => document.type === type));
  for (const { scope } of all) for (const one of scope) renew(one, plant);
  return all;
};
/** Products and machines may have been renamed since the document was written. */
function renew(scope: Scope, { products, machines, otherMachines }: Plant) {
  // Ids and names are comma lists that belong together by position. With ids "P1,P2" and names
  // "Old,Lid", a product P1 now called "Cup" gives "Cup,Lid". A name whose id is missing or no
  // longer found stays as written, so a deleted product still has a readable name. Mould names are
  // left alone.
  const all = { product: products, device: [...machines, ...otherMachines] };
  for (const kind of ['product', 'device'] as const) {
    const names = scope[`${kind}Name`]?.split(',');
    const ids = scope[`${kind}Id`]?.split(',') ?? [];
    if (names) scope[`${kind}Name`] = names.map((name, n) => all[kind].find(({ id }) => id === ids[n])?.name ?? name).join();
  }
}
/**
 * Looks only among documents of the call's type, so the id of another type is refused as if it
 * were deleted.
 */
const documentOf = (call: Call) => documentsIn(call).find(({ id }) => id === call.need('craftId')) ?? refuse('该资料已被删除');

/** As tasks, repairs and the like show their documents. */
const shown = ({ id, title, category, version, note, author, files }: Document) => ({
  docId: id,
  title,
  categoryName: category,
  versionInfo: version,
  remarks: note,
  author,
  craftDataAry: files.map(({ fileName, attachFileId }) => ({ annexName: fileName, attachmentAddress: '', attachFileId })),
});

/**
 * A document must list the code of the work and also pass isAbout for the product, machine and
 * mould of the call. The code is required; the three ids are handed on as they come, sent or not.
 */
function moduleDocuments(call: Call) {
  const { macId: deviceId, moldId, partId: productId } = call.params;
  const code = call.need('moduleCode');
  return documentsIn(call)
    .filter((document) => document.modules.includes(code) && isAbout(document, { productId, deviceId, moldId }))
    .map(shown);
}
function taskDocuments(call: Call) {
  // An empty number is refused here, while one that was not sent at all goes on to taskOf.
  if (call.params.taskNo === '') refuse('任务单不存在');
  const { product } = taskOf(call);
  return documentsIn(call)
    .filter((document) => isAbout(document, { productId: product.id }))
    .map(shown);
}

/**
 * Scope entries without a product add nothing, so "A,B", none and "C" become "A,B,C" with no empty
 * place between.
 */
const row = ({ id, title, scope, by, at }: Document) => ({
  craftId: id,
  title,
  productName: scope.flatMap(({ productName }) => productName ?? []).join(),
  useName: by,
  time: toMinute(at),
});
/** By what the documents are grouped; in the order of time they all stand in one group. */
const sections: Record<string, (document: Document) => string[]> = {
  '0': ({ category }) => [category],
  '1': ({ scope }) => namesOf(scope, 'deviceName'),
  '2': ({ scope }) => namesOf(scope, 'productName'),
  '3': ({ scope }) => namesOf(scope, 'moldName'),
  '4': () => [''],
};
/**
 * An entry without the key gives no names, and a document without a single name lands in no group
 * of that kind.
 */
const namesOf = (scope: Scope[], key: keyof Scope) => scope.flatMap((one) => one[key]?.split(',') ?? []);
/**
 * A document is listed under every name it gives: one for machines X and Y stands in both groups.
 * The Map keeps groups in the order in which their names first turn up, which follows the order of
 * documentsIn.
 */
function grouped(call: Call) {
  const groupsOf = sections[call.need('sectionType')] ?? refuse('分类方式不存在');
  const groups = new Map<string, object[]>();
  for (const document of documentsIn(call)) {
    for (const name of groupsOf(document)) groups.set(name, [...(groups.get(name) ?? []), row(document)]);
  }
  return [...groups].map(([groupName, group]) => ({ groupName, group }));
}

/** The kinds of work, those of a document marked. */
const modulesOf = (call: Call, chosen: string[] = []) =>
  inLanguage(call, modules).map(([moduleName, works], n) => ({
    moduleCode: `M${n}`,
    moduleName,
    selectFlag: works.every(([code]) => chosen.includes(code)) ? 1 : 0,
    sonModules: works.map(([code, name]) => ({ moduleCode: code, moduleName: name, selectFlag: chosen.includes(code) ? 1 : 0 })),
  }));

function detail(call: Call) {
  const {
    id,
    title,
    category,
    files,
    scope,
    isPublic,
    userIds,
    roleIds,
    author,
    version,
    note,
    modules: codes,
  } = documentOf(call);
  const { store } = call;
  // categoryId is the place in the category list counted from 1, which write() turns back by
  // subtracting 1. Roles and people are picked from those the store has now, so ids that no longer
  // exist drop out of the answer.
  return {
    title,
    cateName: category,
    categoryId: String(documents(store).categories.indexOf(category) + 1),
    linkFile: files.map((file) => ({ ...file, docId: id })),
    scope,
    permissRole: rolesOf(store)
      .filter(({ dropid }) => roleIds.includes(dropid))
      .map(({ dropid, name }) => ({ roleId: dropid, roleName: name })),
    permissUser: store.people
      .filter((person) => userIds.includes(person.id))
      .map((person) => ({ userId: person.id, userName: person.name })),
    openFlag: isPublic ? 1 : 0,
    moduleCodes: modulesOf(call, codes),
    author,
    version,
    note,
    havingPermission: 1,
  };
}

/** Files that have just been uploaded are attachments from here on. */
function filesOf({ need, cloud, store }: Call, before: DocumentFile[]) {
  const sent = JSON.parse(need('objectKey')) as Omit<DocumentFile, 'attachFileId'>[];
  // The result holds just the files sent, in their order. One that the document already had is
  // recognised by imgKey and keeps its stored record and attachment id, whatever else was sent
  // with it.
  return sent.map((file) => {
    const known = before.find(({ imgKey }) => imgKey === file.imgKey);
    if (known) return known;
    const attachFileId = `A${++documents(store).count}`;
    const [, object] =
      [...cloud.objects].find(([path]) => decodeURIComponent(path).endsWith(file.imgKey)) ?? refuse('文件未上传');
    // The uploaded object is entered a second time under the key of its attachment id; the entry
    // under the upload path stays.
    cloud.objects.set(keyOf(attachFileId), object);
    return { ...file, attachFileId };
  });
}

/**
 * Not sent and sent empty differ: undefined keeps the old list, while "" gives an empty one and so
 * clears it.
 */
const listed = (text?: string, before: string[] = []) => text?.split(',').filter(Boolean) ?? before;
/** What is not sent stays as it was. */
function write(call: Call, document: Document) {
  const { params, need, store } = call;
  const { categories } = documents(store);
  // The whole set of values is built before Object.assign touches the document, so a refusal on
  // the way leaves its fields as they were. A category name wins over a category id.
  Object.assign(document, {
    title: need('title'),
    category: params.categoryName ?? categories[Number(params.categoryId) - 1] ?? refuse('请选择分类'),
    files: filesOf(call, document.files),
    scope: JSON.parse(need('scope')),
    isPublic: need('openFlag') === '1',
    modules: listed(params.moduleCodes, document.modules),
    userIds: listed(params.permissUser, document.userIds),
    roleIds: listed(params.permissRole, document.roleIds),
    author: params.author ?? document.author ?? '',
    version: params.version ?? document.version ?? '',
    note: params.note ?? document.note ?? '',
    at: store.clock.now(),
  });
  // A new name must go at the end, because category ids are positions: after four categories it
  // becomes "5" and the others keep their numbers.
  if (!categories.includes(document.category)) categories.push(document.category);
}

/** Moulding plants, and the others. */
const paths = (operation: string) => `{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}/${operation}`;

export default [
  get('v2/GET/getModuleProcessDataList', moduleDocuments),
  get(paths('GET/getProcessDataList'), taskDocuments),

  get(paths('GET/getCratfDataList'), grouped),
  get(paths('GET/getProcessInfoDetails'), detail),
  get(paths('GET/getCraftCategory'), ({ store }) =>
    documents(store).categories.map((cateName, n) => ({ cateId: String(n + 1), cateName })),
  ),
  get('v2/GET/getTdDocModules', (call) => modulesOf(call)),
  get(paths('GET/checkTdDocTitle'), (call) =>
    documentsIn(call).some(({ id, title }) => title === call.need('title') && id !== call.params.craftId) ? 1 : 0,
  ),
  post(paths('POST/addProcessData'), (call) => {
    const { store, type, user } = call;
    const all = documents(store);
    // write() reads the old files to compare with those sent, so a new document needs an empty
    // list from the start; the remaining fields are filled there.
    const document = { id: `N${++all.count}`, type, files: [], by: user.name } as Partial<Document> as Document;
    write(call, document);
    // Added only after write() has succeeded, so a refused form leaves no half-filled document in
    // the list.
    all.all.push(document);
  }),
  post(paths('POST/editProcessData'), (call) => write(call, documentOf(call))),
  post(paths('POST/deleteProcessData'), (call) => {
    const gone = documentOf(call);
    const all = documents(call.store);
    // Compares by identity, so documentsIn has to hand out the stored objects and not copies. The
    // list is replaced by a new array, so read it from documents(store) each time.
    all.all = all.all.filter((document) => document !== gone);
  }),
];
