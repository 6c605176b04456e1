import type { NodeEntity, Section, SheetEntity } from '@/entity/craftSheet/SheetCells';

/** Values by their names, in groups. */
type Backup = Record<string, Record<string, string>>;

function add(backup: Backup, cell: NodeEntity | null, name: string | null | undefined, unit: string) {
  if (!cell?.bigType || !name) return;
  (backup[cell.bigType + unit] ??= {})[name] = cell.value ?? '';
}

/** What a backup keeps of a sheet with these sections; with two injection units, of one of them with what both share. */
export function toBackup(sheet: SheetEntity, sections: string[], unit: '' | '_A' | '_B' = '') {
  const unused = sheet.smartMode ? ['combinedModel', 'openMold'] : ['smartCloseModel', 'smartOpenModel'];
  const isWanted = (name: string) => (unit === '_B' ? !sections.includes(`${name}_B`) : !name.endsWith('_B'));
  const backup: Backup = {};
  for (const name of sections.filter((one) => isWanted(one) && !unused.includes(one))) {
    const section = (sheet as unknown as Record<string, Section | null>)[name];
    for (const cell of Object.values(section ?? {})) add(backup, cell, cell?.chName, unit);
  }
  for (const cell of sheet.customOptions ?? []) add(backup, cell, cell.title, unit);
  return backup;
}
