/*
 * Turns a columns controller into a list page, with a `Line` for each record and `Titles` above
 * them. Both take their grid from `layout`, which keeps cells below their titles. A tap ticks the
 * line while the controller is ticking, and performs its `open` action otherwise.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { Page } from '@/core_kit/pages/page';
import { perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import type { ColumnsController } from './ColumnsController';
import style from './columnsPage.module.css';

type Controller = ColumnsController<any, any>;

/**
 * Shares of 64 and 90 become `minmax(0, 64fr) minmax(0, 90fr)`. Each line is a grid of its own, so
 * without the minimum of 0 a long text could widen its column in one line alone. The box for ticks
 * takes an extra track in front.
 */
const layout = ({ columns, isTicking }: Controller) => ({
  gridTemplateColumns: `${isTicking ? 'auto ' : ''}${columns.map(({ share }) => `minmax(0, ${share}fr)`).join(' ')}`,
});

/** The titles, where there is something below them. */
const Titles = ({ controller }: { controller: Controller }) =>
  controller.lists.get('')!.rows.length > 0 ? (
    <div class={`${style.line} ${style.titles}`} style={layout(controller)}>
      {controller.isTicking && <i class={style.tick} />}
      {controller.columns.map(({ title, align }) => (
        <span key={title} style={{ textAlign: align }}>
          {title}
        </span>
      ))}
    </div>
  ) : null;

function Line({ row, controller }: CardProps<Controller>) {
  const { columns, open, ticks, isTicking } = controller;
  // False when not ticking; spreading false adds no attributes.
  const tick = isTicking && ({ role: 'checkbox', 'aria-checked': ticks!.has(row) } as const);
  return (
    <DvInkWell
      {...tick}
      class={style.line}
      style={layout(controller)}
      onTap={() => (tick ? ticks!.toggle(row) : perform(controller, open, row))}
    >
      {tick && <DvCheckBox value={ticks!.has(row)} class={style.tick} />}
      {columns.map(({ title, align, draw }) => (
        <span key={title} style={{ textAlign: align }}>
          {draw(row)}
        </span>
      ))}
    </DvInkWell>
  );
}

/** A list in columns below their titles. */
export const columnsPage = <C extends Controller>(Controller: Page<C>['Controller']) =>
  listPage<C>(Controller, Line, undefined, Titles);
