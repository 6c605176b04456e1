import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { type DvFormEntity, groups, type GroupsRow, own, type Rows } from '@/ui_kit/DvForm/DvFormEntity';

/** A step that a product takes through the plant, as a form asks for it. */
interface Step {
  rows: Rows;
  /** Those of its rows that stand together, below the bar that leads from step to step. */
  upper: DvFormEntity[];
}

/** The steps of a form. One shows at a time, and the rest of its rows stand further down, among those of the whole task. */
export class Steps<S extends Step> {
  private readonly byRows = new Map<Rows, S>();
  readonly row: GroupsRow;

  constructor(title: string, { make, ...rest }: Partial<Omit<GroupsRow, 'make'>> & { make?: () => S }) {
    this.row = groups(title, [] as Rows[], {
      ...rest,
      rowsOf: (rows) => this.byRows.get(rows)!.upper,
      make: make && (() => this.rowsOf(make())),
    });
  }

  get all(): S[] {
    return this.row.value.map((rows) => this.byRows.get(rows)!);
  }
  get shown(): S | undefined {
    return this.all[this.row.shown];
  }
  set(steps: S[]) {
    Object.assign(this.row, { shown: 0, value: steps.map((step) => this.rowsOf(step)) });
  }
  /** The steps before and after this one, as long as it is there itself. */
  around(step: S): { before?: S; after?: S } {
    const place = this.all.indexOf(step);
    return place < 0 ? {} : { before: this.all[place - 1], after: this.all[place + 1] };
  }

  /** Where more rows of the shown step stand. They are checked and sent with the step. */
  further(page: DvPageController, rowsOf: (step: S) => DvFormEntity[], blank?: S) {
    for (const row of blank ? rowsOf(blank) : []) row.readOnly = true;
    return own((readOnly) => {
      const step = this.shown ?? blank;
      return <div>{step && <DvForm page={page} rows={rowsOf(step)} readOnly={readOnly} />}</div>;
    });
  }

  private rowsOf(step: S) {
    this.byRows.set(step.rows, step);
    return step.rows;
  }
}
