/*
 * Answers who can be chosen to handle something, and offers departments and roles as choices for
 * other code. Each route gives list a function that picks a department from the request. What list
 * returns then filters the people, counts their open work, and divides them into up to three
 * frequent ones and the rest, so that nobody appears twice.
 */
import { type Call, get } from '../area';
import type { Department } from '../names/Names';
import { organisation } from '../store/organisation';
import type { Group, Person, PlantType } from '../store/Plant';
import { repairs } from '../store/repairs';
import type { Store } from '../store/Store';
import { calls } from './call';

const choicesOf = (all: Group[]) => all.map(({ id, name }) => ({ dropid: id, name }));
export const departmentsOf = (store: Store) => choicesOf(organisation(store).departments);
export const rolesOf = (store: Store) => choicesOf(organisation(store).roles);

/** Who usually does what somebody is chosen for, by its code: those who are to handle something, and all others but those who report work. */
const executors: Record<string, Department> = {
  '0': 'quality',
  '1': 'machines',
  '2': 'moulds',
  '3': 'machines',
  '4': 'moulds',
  '5': 'quality',
  '6': 'quality',
};
/**
 * Codes without an entry, such as '2' and '5', fall through to operators, so an IMM plant then
 * suggests its moulding people.
 */
const others: Record<string, Department> = {
  '0': 'moulds',
  '1': 'machines',
  '3': 'machines',
  '4': 'moulds',
  '6': 'quality',
  '7': 'quality',
  '8': 'moulds',
};
const operators: Record<PlantType, Department> = { IMM: 'moulding', CNC: 'machining', ASSEMBLY: 'assembly' };

/** The people of a department first, as those that the user often chooses. */
const list = (department: (request: Call) => Department) => (request: Call) => {
  const { store, params } = request;
  const { departments, roles } = organisation(store);
  const wanted = departments.find(({ id }) => id === params.departmentId)?.name;
  const role = roles.find(({ id }) => id === params.roleId);
  // A missing or unknown id does not restrict anything; it does not empty the list.
  const people = store.people.filter((person) => (!wanted || person.department === wanted) && (!role || role.people.has(person)));
  // Holds a person once for each call or repair that has not ended, so repetitions matter:
  // somebody in two open calls and one open repair gets a taskNum of '3'.
  const open = [
    ...calls(store).flatMap(({ ended, executors }) => (ended ? [] : executors)),
    ...repairs(store).orders.flatMap(({ state, repairer }) => (state === 'ended' ? [] : (repairer ?? []))),
  ];
  // Only for linkType '7' is the one who made the call marked as selected; otherwise this matches
  // nobody.
  const caller = params.linkType === '7' && calls(store).find(({ id }) => id === params.id)?.made.by;
  const entryOf = (person: Person) => ({
    userId: person.id,
    userName: person.name,
    phone: person.phone,
    jobNum: person.written?.workNum ?? person.id.slice(-4),
    taskNum: String(open.filter((one) => one === person).length),
    isProductUser: store.names.operators.includes(person.job) ? 1 : 0,
    selected: person === caller ? 1 : 0,
  });
  const staff = store.staff(department(request));
  // Taken from the filtered people, so it can be empty if the filters leave nobody of that
  // department.
  const frequent = people.filter((person) => staff.includes(person)).slice(0, 3);
  return {
    frequentlyUsed: frequent.map(entryOf),
    others: people.filter((person) => !frequent.includes(person)).map(entryOf),
  };
};

export default [
  get(
    'moldFix/v3/GET/getMaintenanceStaff',
    list(() => 'moulds'),
  ),
  get(
    'deviceFix/v3/GET/getMaintenanceStaff',
    list(() => 'machines'),
  ),
  get(
    'v1/GET/getAllExecutorWithLink',
    list(({ need }) => executors[need('linkType')]!),
  ),
  get(
    'v2/GET/getAllPersonWithLink',
    list(({ need, type }) => others[need('linkType')] ?? operators[type]),
  ),
];
