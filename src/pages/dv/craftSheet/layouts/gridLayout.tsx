import type { SheetEntity } from '@/entity/craftSheet/SheetCells';
import { S } from '@/resources/S';
import { DvCellGrid, type GridCell, type GridRow } from '@/ui_kit/DvCellGrid/DvCellGrid';
import type { CraftSheetController } from '../CraftSheetController';
import { nameOf, parameterAt } from '../parameterAt';
import type { SheetCell, SheetRow } from './rows';
import type { SheetLayout, SheetSource } from './SheetLayout';
import { toBackup } from './toBackup';

/** What the names of the shown unit's sections end in. */
export type Unit = '' | '_B';

export interface Grid<Sheet extends SheetEntity> extends Pick<
  SheetLayout<Sheet>,
  'machineType' | 'operation' | 'itemKey' | 'record'
> {
  sections: object;
  rows: (sheet: Sheet, unit: Unit) => SheetRow[];
  /** Where a movement begins or ends, whatever the machine reports. */
  zeros?: string[];
  /** Parameters that are always what another one is. */
  follows?: Record<string, string>;
  /** Machines differ in what they have: parameters that this one lacks are locked. */
  hasLocked?: boolean;
  hasUnits?: boolean;
  /** Before all others that follow. */
  tidy?: (sheet: Sheet, source: SheetSource) => void;
}

const customsInARow = 8;

/** The plant's own parameters: their names, and below them their values. */
function rowsOfPlant({ customOptions }: SheetEntity, cellOf: (cell: SheetCell) => GridCell): GridRow[] {
  const { custom, param_name, param_value } = S.loaded;
  const rows: GridRow[] = [{ title: { text: custom, isHeading: true }, cells: [] }];
  for (let from = 0; from < customOptions!.length; from += customsInARow) {
    const some = customOptions!.slice(from, from + customsInARow);
    rows.push(
      { title: { text: param_name }, cells: some.map(({ title }, at) => ({ kind: 'title', at, text: title })) },
      { title: { text: param_value }, cells: some.map((_, at) => cellOf({ at, path: `customOptions.${from + at}` })) },
    );
  }
  return rows;
}

/** A sheet whose parameters stand in a grid that we know. */
export function gridLayout<Sheet extends SheetEntity>(grid: Grid<Sheet>): SheetLayout<Sheet> & Grid<Sheet> {
  const { zeros = [], follows = {}, hasLocked, hasUnits } = grid;
  const sections = Object.keys(grid.sections);

  /** The parameters that nobody types, and what they have to be. */
  const fixedIn = (sheet: Sheet) => [
    ...zeros.map((path) => ({ parameter: parameterAt(sheet, path), value: '0.0' })),
    ...Object.entries(follows).map(([path, source]) => ({
      parameter: parameterAt(sheet, path),
      value: parameterAt(sheet, source)?.value ?? null,
    })),
  ];

  function drawCell(
    { title, icon, path, text, isFixed, ...place }: SheetCell,
    sheet: Sheet,
    page: CraftSheetController,
  ): GridCell {
    if (title) return { ...place, kind: 'title', text: S.loaded[title], icon, isHeading: Boolean(icon) };
    if (!path) return { ...place, kind: 'fixed', text };
    const parameter = parameterAt(sheet, path);
    const isOpen = !isFixed && !zeros.includes(path) && !(path in follows);
    const kind = hasLocked && parameter?.disabled ? 'disabled' : isOpen ? 'value' : 'fixed';
    const canEdit = page.isEditMode && parameter && kind === 'value';
    return {
      ...place,
      kind,
      text: parameter?.value,
      ...(canEdit && { label: nameOf(parameter), onTap: () => void page.edit(path) }),
    };
  }

  return {
    ...grid,
    tidy(sheet, source) {
      // An item that is tidy has been saved: it holds what somebody has typed, also where the machine reports nothing.
      if (source === 'item' && fixedIn(sheet).every(({ parameter, value }) => !parameter || parameter.value === value)) return;
      grid.tidy?.(sheet, source);
      for (const { parameter, value } of fixedIn(sheet)) if (parameter) parameter.value = value;
    },
    followersOf: (path) => Object.keys(follows).filter((follower) => follows[follower] === path),
    isNumber: (path) => !path.startsWith('customOptions'),
    toBackup: (sheet) =>
      hasUnits ? [toBackup(sheet, sections, '_A'), toBackup(sheet, sections, '_B')] : toBackup(sheet, sections),
    View({ sheet, controller, top }) {
      const cellOf = (cell: SheetCell) => drawCell(cell, sheet, controller);
      const rows = grid.rows(sheet, controller.unit).map(({ title, icon, cells }): GridRow => ({
        title: { text: title && S.loaded[title], icon, isHeading: Boolean(icon) },
        cells: cells.map(cellOf),
      }));
      return (
        <>
          {top}
          <DvCellGrid rows={sheet.customOptions?.length ? [...rows, ...rowsOfPlant(sheet, cellOf)] : rows} />
        </>
      );
    },
  };
}
