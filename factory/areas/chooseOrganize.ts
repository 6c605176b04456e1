/*
 * Serves the dialling codes, the list of people and the roles and departments, and moves people
 * between departments. The codes come from a fixed table and need no store; the rest reads and
 * changes the people kept there.
 */
import { get, open, post, refuse } from '../area';
import { departmentsOf, rolesOf } from './users';

/**
 * Several allowed lengths stand in one text, parted by commas, as in '9,10'. A code is no key:
 * '+1' occurs twice.
 */
const areas: [country: string, code: string, lengths: string][] = [
  ['中国', '+86', '11'],
  ['中国香港', '+852', '8'],
  ['中国澳门', '+853', '8'],
  ['中国台湾', '+886', '9,10'],
  ['越南', '+84', '9,10'],
  ['泰国', '+66', '9'],
  ['马来西亚', '+60', '9,10'],
  ['印度尼西亚', '+62', '9,12'],
  ['新加坡', '+65', '8'],
  ['日本', '+81', '10,11'],
  ['韩国', '+82', '9,11'],
  ['印度', '+91', '10'],
  ['俄罗斯', '+7', '10'],
  ['德国', '+49', '10,11'],
  ['波兰', '+48', '9'],
  ['土耳其', '+90', '10'],
  ['墨西哥', '+52', '10'],
  ['巴西', '+55', '10,11'],
  ['美国', '+1', '10'],
  ['加拿大', '+1', '10'],
];

export default [
  open.get('/nimbra/v2/GET/getAreaCodeSmsSupport', () =>
    areas.map(([country, code, phonePlace]) => ({ country, code, phonePlace })),
  ),

  get('v2/GET/getAllPeoples', ({ store }) => store.people.map(({ id, name, phone }) => ({ pid: id, name, phone }))),
  get('v2/GET/getOrganizeList', ({ store }) => {
    const entries = (all: ReturnType<typeof rolesOf>) => all.map(({ dropid, name }) => ({ pid: dropid, name }));
    return { company: { organize: { role: entries(rolesOf(store)), branch: entries(departmentsOf(store)) } } };
  }),
  post('v2/POST/batchMobile', ({ store, need }) => {
    const department = departmentsOf(store).find(({ dropid }) => dropid === need('pid')) ?? refuse('部门不存在');
    const ids = need('pidList').split(',');
    // The person keeps the department's name, not its dropid. Ids that match nobody are passed
    // over.
    for (const person of store.people) if (ids.includes(person.id)) person.department = department.name;
  }),
];
