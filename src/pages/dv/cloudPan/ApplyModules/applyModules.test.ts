/*
 * Checks how taps on kinds of work change the choice, and which scope rule follows from it. Each
 * case begins with fresh groups, taps them in turn through `toggle` and compares the chosen codes
 * and the rule.
 */
import { beforeEach, expect, test } from 'vitest';
import { ApplyModuleEntity } from '@/entity/cloudPan/ApplyModuleEntity';
import { chosenModules, scopeRule, toggle } from './applyModules';

/**
 * A number in the cases below is a place in this list; 4 is 'Other', which has no sons.
 */
const tree = [['Task'], ['Inspection', 'UnQuality'], ['EqCheck', 'EqMaintenance', 'EqFix'], ['MdFix', 'MoldTest']];
let groups: ApplyModuleEntity[];
beforeEach(() => {
  groups = ApplyModuleEntity.list.read([
    ...tree.map((codes) => ({ sonModules: codes.map((moduleCode) => ({ moduleCode })) })),
    { moduleCode: 'Other' },
  ]);
});

/** Taps a kind of work, or a whole group by its place. */
function tap(what: string | number) {
  const group = typeof what === 'number' ? groups[what]! : groups.find((one) => sonOf(one, what))!;
  toggle(groups, group, typeof what === 'number' ? undefined : [sonOf(group, what)!]);
}
const sonOf = (group: ApplyModuleEntity, code: string) => group.sonModules?.find(({ moduleCode }) => moduleCode === code);

// 'Task' stays beside 'UnQuality' but gives way to 'EqFix'. Tapping group 2 after 'EqFix'
// completes the group, while tapping it twice clears it.
test.each([
  [['Task', 'UnQuality'], 'Task UnQuality', 'unqualified'],
  [['Task', 'EqFix'], 'EqFix', 'machine'],
  [['EqFix', 2], 'EqCheck EqMaintenance EqFix', 'machine'],
  [[2, 2], '', undefined],
  [['MoldTest', 'MoldTest', 'Inspection'], 'Inspection', undefined],
  [[3, 'Task'], 'Task', undefined],
  [['MdFix'], 'MdFix', 'mould'],
  [['Task', 4], 'Other', undefined],
])('taps on %j choose %s, for a scope of %s', (taps, chosen, rule) => {
  taps.forEach(tap);
  expect(
    chosenModules(groups)
      .map(({ code }) => code)
      .join(' '),
  ).toBe(chosen);
  expect(scopeRule(groups)).toBe(rule);
});
