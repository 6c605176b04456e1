import { S } from '@/resources/S';
import { inspectionTabs } from '@/router/InspectionRoute';

interface InspectionKind {
  /** How sheets name it. */
  checkType: string;
  /** How requests name it. */
  inspectionType: string;
  /** Where its sheets wait, among `inspectionTabs`. */
  tab: string;
  name: string;
  /** On crowded cards. */
  shortName: string;
  color: string;
}

/** The kinds of inspections. What is none of the others is the last one. */
function inspectionKinds(): InspectionKind[] {
  const t = S.loaded;
  const { first, patrol, last, craft, other } = inspectionTabs;
  const kind = (tab: string, checkType: string, inspectionType: string, name: string, shortName: string, color: string) => ({
    tab,
    checkType,
    inspectionType,
    name,
    shortName,
    color,
  });
  return [
    kind(first, '0', '0', t.first_check, t.first_label, '#ff453a'),
    kind(patrol, '1', '1', t.inspection_label, t.patrol_label, '#ff9f0a'),
    kind(last, '3', '2', t.end_inspection_label, t.mo_label, '#b4baca'),
    kind(craft, '5', '5', t.work_art_check, t.work_art_label, '#34c759'),
    kind(other, '2', '3', t.other_inspection_label, t.other_label, '#0a84ff'),
  ];
}

const find = (fits: (kind: InspectionKind) => boolean) => inspectionKinds().find(fits) ?? inspectionKinds().at(-1)!;
export const kindOfSheet = (checkType: string | null) => find((kind) => kind.checkType === checkType);
/** Whether a sheet is about the workmanship, not about products. */
export const isAboutCraft = (checkType: string | null) => kindOfSheet(checkType).tab === inspectionTabs.craft;
export const kindOfTab = (tab: number) => find((kind) => kind.tab === String(tab));
