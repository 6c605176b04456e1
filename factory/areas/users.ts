import { type Call, get } from '../area';
import type { Person } from '../store/Plant';
import type { Store } from '../store/Store';
import { calls } from './call';

const choicesOf = (field: 'department' | 'job') => (store: Store) =>
  [...new Set(store.people.map((person) => person[field]))].map((name, n) => ({ dropid: String(n + 1), name }));

export const departmentsOf = choicesOf('department');
export const rolesOf = choicesOf('job');

const operators = ['操作员', '装配工'];

/** The people of a department first, as those that the user often chooses. */
const list = (department: (request: Call) => string) => (request: Call) => {
  const { store, params } = request;
  const nameOf = (choices: typeof departmentsOf, id?: string) => choices(store).find(({ dropid }) => dropid === id)?.name;
  const [wanted, job] = [nameOf(departmentsOf, params.departmentId), nameOf(rolesOf, params.roleId)];
  const people = store.people.filter((person) => (!wanted || person.department === wanted) && (!job || person.job === job));
  const open = calls(store).filter(({ ended }) => !ended);
  const caller = params.linkType === '7' && calls(store).find(({ id }) => id === params.id)?.made.by;
  const entryOf = (person: Person) => ({
    userId: person.id,
    userName: person.name,
    phone: person.phone,
    jobNum: person.id.slice(-4),
    taskNum: String(open.filter(({ executors }) => executors.includes(person)).length),
    isProductUser: operators.includes(person.job) ? 1 : 0,
    selected: person === caller ? 1 : 0,
  });
  const frequent = people.filter((person) => person.department === department(request)).slice(0, 3);
  return {
    frequentlyUsed: frequent.map(entryOf),
    others: people.filter((person) => !frequent.includes(person)).map(entryOf),
  };
};

export default [
  get(
    'moldFix/v3/GET/getMaintenanceStaff',
    list(() => '模具部'),
  ),
  get(
    'deviceFix/v3/GET/getMaintenanceStaff',
    list(() => '设备部'),
  ),
  get(
    'v1/GET/getAllExecutorWithLink',
    list(({ need }) => (need('linkType') === '1' ? '设备部' : '品质部')),
  ),
  get(
    'v2/GET/getAllPersonWithLink',
    list(({ need }) => (need('linkType') === '7' ? '品质部' : '设备部')),
  ),
];
