/*
 * Manages the people of the factory, their departments and roles, their rights in the app, and the
 * separate list of production users. A person carries the name of his department, while a role
 * holds a set of its people, so moving, listing and deleting differ between the two; organizeType
 * in the request decides which is meant. Rights are stored the other way round, as those taken
 * from a person, so somebody without an entry has them all. The handlers change the lists and sets
 * of the store in place.
 */
import { type Call, get, post, refuse } from '../area';
import { hour, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { nextAfter } from '../store/numbers';
import { appRights, organisation, takenRights } from '../store/organisation';
import { type Group, type Person, type PlantType, plantTypes } from '../store/Plant';
import { keysOf, namedIn, peopleOf } from '../store/sentForms';
import type { Store } from '../store/Store';
import { inLanguage } from '../words';
import { typeNames } from './account';

const section = 'section';
const listed = ({ id, name, phone, picture }: Person) => ({ pid: id, name, phone, picUrl: picture, sectionType: 'person' });

const personOf = ({ store }: Call, id: string) => store.people.find((person) => person.id === id) ?? refuse('人员不存在');
const roleOf = ({ store }: Call, id: string) => organisation(store).roles.find((role) => role.id === id) ?? refuse('角色不存在');
const departmentOf = ({ store }: Call, id: string) =>
  organisation(store).departments.find((department) => department.id === id) ?? refuse('部门不存在');

/**
 * One of held and department is false, depending on what is asked for. Looking up the role or
 * department first means that an unknown id is refused rather than answered with an empty list.
 */
const membersOf = (call: Call, isRole: boolean, id: string) => {
  const held = isRole && roleOf(call, id).people;
  const department = !isRole && departmentOf(call, id).name;
  return call.store.people.filter((person) => (held ? held.has(person) : person.department === department));
};
const asksForRole = ({ need }: Call) => need('organizeType') === 'role';
/**
 * The entry must be in the list and be the same object: for a missing one indexOf gives -1, and
 * splice would cut off the last entry instead.
 */
const remove = <T>(list: T[], gone: T) => list.splice(list.indexOf(gone), 1);

/** What the form of a person shows, under the names that it sends. */
export function profileOf(store: Store, person: Person) {
  const { whole } = dice(person.id, 'profile');
  const taken = takenRights(store).get(person);
  // Whoever has nothing written about his plant types counts as having all of them.
  const written = { systemTypes: plantTypes.join(), ...person.written };
  const roles = organisation(store).roles.filter(({ people }) => people.has(person));
  // Order matters here: what the form has written replaces the made-up number, birthday and email,
  // while name, phone, gender and department come after it and are always read from the person
  // himself.
  return {
    workNum: person.id.slice(-4),
    birthday: `${whole(1970, 2002)}-0${whole(1, 9)}-${whole(10, 28)}`,
    email: '',
    ...written,
    name: person.name,
    phone: person.phone,
    gender: person.gender,
    branch: person.department,
    systemTypeNames: written.systemTypes
      .split(',')
      .map((type) => typeNames[type as PlantType])
      .join('、'),
    // The manager's code lets him see what others earn.
    role: roles.map(({ id, name, isSystem }) => ({ roleId: id, roleName: name, roleCode: isSystem ? '0002' : `1${id}` })),
    permit: appRights
      .filter(({ modules }) => modules.some(({ rights }) => rights.some(({ id }) => !taken?.has(id))))
      .map(({ name }) => name)
      .join('、'),
    effect: '是',
    // Whoever was added by the form has no job, and has never signed in.
    loginNum: person.job ? String(whole(20, 900)) : '0',
    loginTime: person.job ? toMinute(store.openedAt - whole(2, 60) * hour) : '',
    operateTime: person.job ? toMinute(store.openedAt - whole(1, 2) * hour) : '',
  };
}

const writtenIn = (form: Call['params']) => namedIn(form, ['workNum', 'systemTypes', 'birthday', 'QQ', 'contactPhone', 'email']);

const rightsOf = (call: Call) => {
  // Looked up once for all the rights that the returned test is then asked about. An unknown
  // person is refused here, before any answer is built.
  const taken = takenRights(call.store).get(personOf(call, call.need('pid')));
  return (right: Group) => !taken?.has(right.id);
};

export default [
  get('v2/GET/getAllPeoples', ({ store }) => store.people.map(listed)),
  get('v2/GET/getOrganizeList', ({ store }) => {
    const { company, departments, roles } = organisation(store);
    const branch = departments.map(({ id, name }) => ({ pid: id, name, sectionType: section }));
    const role = roles.map(({ id, name, isSystem }) => ({ pid: id, name, sectionType: isSystem ? 'system' : section }));
    return { company: { ...company, organize: { role, branch } } };
  }),
  get('{v3,v2}/GET/searchOrgManage', ({ store, need }) => {
    const text = need('searchContent');
    const { departments, roles, productionUsers } = organisation(store);
    // The text is sought in the name together with what rest adds: the phone for people and the
    // number for production users. Roles and departments are found by name alone.
    const find = <T extends Group>(all: T[], rest: (one: T) => string = () => '') =>
      all.filter((one) => (one.name + rest(one)).includes(text));
    const unit = ({ id, name }: Group) => ({ pid: id, name, sectionType: section });
    return {
      persons: find(store.people, ({ phone }) => phone).map(listed),
      roles: find(roles).map(unit),
      branches: find(departments).map(unit),
      productionUsers: find(productionUsers, ({ no }) => no).map(({ id, name, no }) => ({ id, userName: name, jobNum: no })),
    };
  }),
  get('v2/GET/getSubBranchData', (call) => membersOf(call, asksForRole(call), call.need('pid')).map(listed)),

  post('v2/POST/addSubSection', (call) => {
    const { departments, roles, company } = organisation(call.store);
    // New units can hang only directly below the company, so there is no deeper tree.
    if (call.need('pid') !== company.pid) refuse('上级组织不存在');
    const all: Group[] = asksForRole(call) ? roles : departments;
    const name = call.need('name').trim() || refuse('名称不能为空');
    // Names must differ among departments because people are tied to theirs by name; two of the
    // same name would share their members.
    if (all.some((one) => one.name === name)) refuse('名称已存在');
    const unit = { id: nextAfter('', all, 'id'), name };
    if (asksForRole(call)) roles.push({ ...unit, people: new Set(), isSystem: false });
    else departments.push(unit);
  }),
  post('v2/POST/deleteOrganizeMember', (call) => {
    const { departments, roles } = organisation(call.store);
    const id = call.need('pid');
    if (asksForRole(call)) {
      const role = roleOf(call, id);
      // A role may be deleted while people have it, as they lose it along with its set. Only those
      // of the system are protected.
      if (role.isSystem) refuse('系统角色不能删除');
      remove(roles, role);
    } else {
      // People would otherwise keep the name of a department that no longer exists.
      if (membersOf(call, false, id).length) refuse('部门下还有人员，不能删除');
      remove(departments, departmentOf(call, id));
    }
  }),
  post('v2/POST/batchMobile', (call) => {
    const { store, need, params } = call;
    const people = peopleOf(store, need('pidList'));
    if (!asksForRole(call)) {
      const { name } = departmentOf(call, need('pid'));
      // A person has just one department, so the new name replaces the old one and no source is
      // needed.
      for (const person of people) person.department = name;
      return;
    }
    const role = roleOf(call, need('pid'));
    // With locPid the people move from that role to the new one; without it they gain the new role
    // and keep all others. Both roles are looked up before the loop, so an unknown one is refused
    // before anybody has been moved.
    const before = params.locPid ? roleOf(call, params.locPid) : undefined;
    for (const person of people) {
      // Taken out first and added after, so that people stay in the role when both ids are the
      // same.
      before?.people.delete(person);
      role.people.add(person);
    }
  }),
  post('v2/POST/resetRoles', (call) => {
    const person = personOf(call, call.need('pidList'));
    // The list is complete, not an addition: the person gets the roles named here and loses all
    // others. With none sent he is left without roles, and an id that fits no role has no effect.
    const ids = call.params.pid?.split(',') ?? [];
    for (const { id, people } of organisation(call.store).roles) {
      if (ids.includes(id)) people.add(person);
      else people.delete(person);
    }
  }),

  post('v2/POST/addPerson', (call) => {
    const { store, need, params } = call;
    if (store.people.some((person) => person.phone === need('phone'))) refuse('该手机号已存在');
    // All four must be sent, though areaCode and password are not among the names that writtenIn
    // asks for.
    for (const name of ['workNum', 'areaCode', 'password', 'systemTypes']) need(name);
    // The id is that of the last person plus one, so new people must go to the end of the list.
    // BigInt keeps every digit of ids beyond 2^53, where a number would round them. Any gender
    // other than "0" is taken as "1".
    const person: Person = {
      id: String(BigInt(store.people.at(-1)!.id) + 1n),
      name: need('name'),
      phone: need('phone'),
      department: departmentOf(call, need('pid')).name,
      job: '',
      gender: params.gender === '0' ? '0' : '1',
      picture: keysOf(params.images),
      written: writtenIn(params),
    };
    store.people.push(person);
    return { pid: person.id };
  }),
  post('v2/POST/updatePersonInfo', (call) => {
    const { params, need } = call;
    const person = personOf(call, need('pid'));
    for (const name of ['workNum', 'systemTypes']) need(name);
    person.name = need('name');
    // Changed only if sent, unlike the name, which the form must always bring. Phone and
    // department are not touched by this route.
    if (params.gender) person.gender = params.gender === '0' ? '0' : '1';
    // Laid over what was written before, so that fields the new form does not bring stay.
    person.written = { ...person.written, ...writtenIn(params) };
  }),
  /** With a role, these people only lose it; else they are gone. */
  post('v2/POST/batchDelete', (call) => {
    const { store, need, params, user } = call;
    const people = peopleOf(store, need('pidList'));
    if (params.pid) return people.forEach((person) => roleOf(call, params.pid!).people.delete(person));
    // Checked before the loop, so a list that includes the user himself deletes nobody.
    if (people.includes(user)) refuse('不能删除当前登录的用户');
    for (const person of people) remove(store.people, person);
  }),

  get('v3/GET/getAppPermit', (call) => {
    const isOn = rightsOf(call);
    // A section counts as on as soon as one right in one of its modules is on, and permitName
    // lists just the rights that the person still has.
    const sections = appRights.map(({ id, name, modules }) => ({
      sectionId: id,
      section: name,
      on: modules.some(({ rights }) => rights.some(isOn)) ? 1 : 0,
      modules: modules.map((module) => ({
        moduleId: module.id,
        moduleName: module.name,
        permitName: module.rights
          .filter(isOn)
          .map((right) => right.name)
          .join('、'),
      })),
    }));
    return inLanguage(call, sections);
  }),
  get('v2/GET/getModulePermit', (call) => {
    const isOn = rightsOf(call);
    const module = appRights.flatMap(({ modules }) => modules).find(({ id }) => id === call.need('moduleId'));
    const { id, name, rights } = module ?? refuse('模块不存在');
    return inLanguage(call, {
      moduleId: id,
      moduleName: name,
      on: rights.some(isOn) ? 1 : 0,
      permits: rights.map((right) => ({ permitId: right.id, name: right.name, on: isOn(right) ? 1 : 0 })),
    });
  }),
  post('v2/POST/openOrClosePermission', (call) => {
    const person = personOf(call, call.need('pid'));
    const taken = takenRights(call.store).get(person) ?? new Set();
    // A set made just now has to be put into the map, or what is taken below would be forgotten.
    takenRights(call.store).set(person, taken);
    const all = appRights.flatMap(({ modules }) => modules.flatMap(({ rights }) => rights));
    // The id of a group or a module begins those of all that it holds.
    for (const { id } of all.filter(({ id: right }) => right.startsWith(call.need('permitId')))) {
      // Giving a right means deleting it from the set of those taken; any value other than "1"
      // takes it. Doing either twice changes nothing.
      if (call.need('on') === '1') taken.delete(id);
      else taken.add(id);
    }
  }),

  get('v1/GET/getProductionUserList', ({ store }) =>
    organisation(store).productionUsers.map(({ id, name, no }) => ({ id, userName: name, jobNum: no })),
  ),
  post('v1/POST/addProductionUser', ({ store, need }) => {
    const { productionUsers } = organisation(store);
    for (const { userName, jobNum } of JSON.parse(need('userData')) as Record<string, string | null>[]) {
      // Read anew in each round, so several users in one request get consecutive ids: with an
      // empty list the first is 501 and the second 502.
      const id = String(Number(productionUsers.at(-1)?.id ?? 500) + 1);
      productionUsers.push({ id, name: userName ?? '', no: jobNum ?? '' });
    }
  }),
  post('v1/POST/editProductionUser', ({ store, need }) => {
    for (const { id, userName, jobNum } of JSON.parse(need('userData')) as Record<string, string>[]) {
      const user = organisation(store).productionUsers.find((one) => one.id === id) ?? refuse('人员不存在');
      // A field that is missing from the sent entry keeps its old value, while an empty text does
      // replace it.
      Object.assign(user, { name: userName ?? user.name, no: jobNum ?? user.no });
    }
  }),
  post('v1/POST/delProductionUser', ({ store, need }) => {
    const { productionUsers } = organisation(store);
    // Despite its plural, ids is compared as one whole id, so each request deletes a single user.
    remove(productionUsers, productionUsers.find(({ id }) => id === need('ids')) ?? refuse('人员不存在'));
  }),
];
