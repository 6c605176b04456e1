import type { ApplyModuleEntity } from '@/entity/cloudPan/ApplyModuleEntity';

type Module = Omit<ApplyModuleEntity, 'sonModules'>;

/** Documents are offered in one of these areas at a time. */
type Area = 'production' | 'machine' | 'mould';
const areas: Record<string, Area | undefined> = {
  Task: 'production',
  Inspection: 'production',
  UnQuality: 'production',
  EqCheck: 'machine',
  EqMaintenance: 'machine',
  EqFix: 'machine',
  MdCheck: 'mould',
  MdMaintenance: 'mould',
  MdFix: 'mould',
  MoldTest: 'mould',
};

/** A group without any is a kind of work itself. */
export const worksOf = (group: ApplyModuleEntity): Module[] => (group.sonModules?.length ? group.sonModules : [group]);
const areaOf = ({ sonModules }: ApplyModuleEntity) =>
  (sonModules ?? []).map(({ moduleCode }) => areas[moduleCode ?? '']).find(Boolean);

/** Turns one kind of work of a group on or off, or all of them. What is chosen in other areas then no longer is. */
export function toggle(groups: ApplyModuleEntity[], group: ApplyModuleEntity, works = worksOf(group)) {
  const isChosen = !works.every(({ selectFlag }) => selectFlag);
  for (const work of works) work.selectFlag = isChosen;
  if (!isChosen) return;
  for (const work of groups.filter((other) => areaOf(other) !== areaOf(group)).flatMap(worksOf)) work.selectFlag = false;
}

const chosenIn = (group: ApplyModuleEntity) =>
  worksOf(group)
    .filter(({ selectFlag }) => selectFlag)
    .map(({ moduleCode, moduleName }) => ({ code: moduleCode ?? '', name: moduleName ?? '' }));
export const chosenModules = (groups: ApplyModuleEntity[] | null) => (groups ?? []).flatMap(chosenIn);

export const chosenAreas = (groups: ApplyModuleEntity[] | null) =>
  new Set((groups ?? []).filter((group) => chosenIn(group).length).flatMap((group) => areaOf(group) ?? []));

/** What the scope of a document can be made of: anything, only machines, or only moulds. Of `unqualified` products, products count alone. */
export function scopeRule(groups: ApplyModuleEntity[] | null): 'unqualified' | 'machine' | 'mould' | undefined {
  for (const group of groups ?? []) {
    const codes = chosenIn(group).map(({ code }) => code);
    if (codes.includes('UnQuality')) return 'unqualified';
    if (codes.includes('Inspection')) return undefined;
    const area = areaOf(group);
    if (codes.length && area && area !== 'production') return area;
  }
  return undefined;
}
