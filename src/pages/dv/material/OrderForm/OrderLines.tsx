/*
 * Draws the lines of an order form in which quantities are typed and lines removed. OrderedTasks
 * holds the data and forms the groups, by task or by material; the components here draw one
 * section for each group. What is typed goes straight into the material object of the line, so
 * there is no second copy to keep in step, and a redraw has to be asked for with
 * `tasks.page.update()` where something else depends on the change.
 */
import remove from 'assets/images/common/remove.svg';
import machine from 'assets/images/marks/machine.svg';
import plan from 'assets/images/marks/number.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { sumOf } from '@/page_kit/amount/decimals';
import { OrderLine } from '@/page_kit/list/OrderLine';
import { ListFailure } from '@/page_kit/ListFailure';
import { S } from '@/resources/S';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { TaskHeading } from '../TaskHeading';
import { said } from '../words';
import type { Line, OrderedTasks } from './OrderedTasks';
import style from '../lines.module.css';

interface Props {
  tasks: OrderedTasks<any>;
}
interface GroupProps extends Props {
  lines: Line[];
}

/** A material, with all that its tasks need of it. */
function MaterialHeading({ lines, tasks: { how } }: GroupProps) {
  // The lines of this group share a materialId, so the first can speak for all in name, number and
  // unit. Only the two amounts differ by task and are summed: quantities of 2 and 3 show as 5.
  const { material } = lines[0]!;
  const total = (field: 'open' | 'quantity') => sumOf(lines.map((line) => line.material[field]));
  return (
    <div class={style.heading}>
      <h2>
        {material.materialName} | {material.materialNo}
      </h2>
      <p class={style.wanted}>
        {said(how.openText, total('open'), material.unit)}
        <span>{said(how.quantityText, total('quantity'), material.unit)}</span>
      </p>
    </div>
  );
}

/** How much of a material the order is about for one task. */
function QuantityLine({ line, lines, tasks }: GroupProps & { line: Line }) {
  const { task, material } = line;
  const { openText, quantityText, canArrange } = tasks.how;
  // The last line of a group can't be removed. With `canArrange` its button stays, pale and
  // disabled; without it there is no button at all. By materials, a removed line may still be the
  // only one of its task, and then OrderedTasks takes the task out of the order.
  const isLast = lines.length < 2;
  // The line names what the heading of its group doesn't: the product by materials, the material
  // by tasks. The empty strings keep the word "null" out of the text and the labels.
  const name = tasks.isByMaterial
    ? `${task.productName ?? ''} | ${task.productNo ?? ''}`
    : `${material.materialName ?? ''} | ${material.materialNo ?? ''}`;
  return (
    <div class={style.line}>
      {(canArrange || !isLast) && (
        <DvInkWell
          guarded
          aria-label={`${S.loaded.delete} ${name}`}
          disabled={isLast}
          class={isLast ? style.pale : ''}
          onTap={() => tasks.remove(line)}
        >
          <DvIcon src={remove} />
        </DvInkWell>
      )}
      <div class={style.name}>
        {name}
        {tasks.isByMaterial && (
          <small class={style.facts}>
            <DvIconTagView icon={plan} text={task.planNo} />
            <DvIconTagView icon={machine} text={task.machineName} />
          </small>
        )}
        <small>{said(openText, material.open, material.unit)}</small>
      </div>
      <label class={style.typed}>
        {quantityText}
        <DvTextFiled
          type="decimal"
          label={`${quantityText} ${name}`}
          value={material.quantity}
          formatter={decimal()}
          class={style.quantity}
          onChange={(typed) => {
            // The object belongs to `tasks.all`, so this is also what gets sent. By tasks no other
            // part of these lines shows the amount, and no redraw is needed.
            material.quantity = typed;
            if (tasks.isByMaterial) tasks.page.update(); // the sum above
          }}
        />
        {material.unit}
      </label>
    </div>
  );
}

/** By what the lines stand. A tap changes it. */
function Arrangement({ tasks }: Props) {
  const { wl_info_label, list_show_mode_task, list_show_mode_material } = S.loaded;
  // Only the grouping changes. The material objects stay the same, so typed quantities survive the
  // switch.
  const change = () => {
    tasks.isByMaterial = !tasks.isByMaterial;
    tasks.page.update();
  };
  return (
    <OrderLine hint={wl_info_label} order={tasks.isByMaterial ? list_show_mode_material : list_show_mode_task} onTap={change} />
  );
}

/** The materials of an order with their quantities. */
export const OrderLines = ({ tasks }: Props) => (
  <div class={style.ground}>
    {tasks.how.canArrange && <Arrangement tasks={tasks} />}
    {tasks.all === null && <ListFailure reason={null} onRetry={() => void tasks.ask()} />}
    {tasks.groups.map((lines) => {
      const { task, material } = lines[0]!;
      // The lines inside are keyed by the material object itself: `groups` makes new Line objects
      // at each read, while the material stays the same one, so a field keeps its input across
      // redraws.
      return (
        <section key={tasks.isByMaterial ? material.materialId : task.taskNo}>
          {tasks.isByMaterial ? <MaterialHeading lines={lines} tasks={tasks} /> : <TaskHeading task={task} />}
          {lines.map((line) => (
            <QuantityLine key={line.material} line={line} lines={lines} tasks={tasks} />
          ))}
        </section>
      );
    })}
  </div>
);
