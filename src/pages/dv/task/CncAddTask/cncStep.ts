import type { ProcedureEntity } from '@/entity/choose/ProcedureEntity';
import type { ProcedureListEntity } from '@/entity/task/ProcedureListEntity';
import { ChooseDeviceApi } from '@/network/api/ChooseDeviceApi';
import { choose } from '@/page_kit/form/choose';
import { Following } from '@/page_kit/form/Following';
import type { AskingPage } from '@/page_kit/Questions';
import { assignedPiecesRow, piecesOf } from '@/page_kit/task/piecesRow';
import { programRow } from '@/page_kit/task/programRow';
import { taskTimes } from '@/page_kit/task/taskTimes';
import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';
import { type Choice, edit, select, type SelectRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import type { Planned } from '../taskSteps/plannedProduct';

type Procedure = Pick<ProcedureEntity, 'id' | 'name' | 'type'>;
interface Options {
  plan: Planned;
  /** As the route has it; without a route the user says what is done. */
  procedure?: ProcedureListEntity;
  /** When the step before it is done, where one follows the other. */
  earliest: () => Choice | null | undefined;
  /** Its times may have changed, and when it is done. */
  onTimes: (isEndNew: boolean) => unknown;
}

/** One step of a product through a CNC plant: what is done, on which machine, with which program and when. */
export type CncStep = ReturnType<typeof cncStep>;
export function cncStep(page: AskingPage, { plan, procedure: known, earliest, onTimes }: Options) {
  const t = S.loaded;
  const procedure = select<Procedure>(t.procedure_name, known ? null : choose.procedure(), {
    key: 'workOrderId',
    required: true,
    value: known ? { id: known.procedureId, name: known.procedureName, type: known.procedureType } : null,
    onChange: (chosen) => chosen && takeProcedure(chosen),
    isUnsettled: () => fitting.hasFailed,
  });
  const kind = edit(t.work_order_type_label, { readOnly: true, value: known?.procedureType ?? null });
  const machine: SelectRow<ChosenDevice> = select<ChosenDevice>(
    t.task_device_label,
    () => choose.machine({ isOnlyChooseMonitor: true, relDataId: procedure.value?.id })(),
    {
      key: 'deviceId',
      required: true,
      onChange: (chosen) => chosen && takeMachine(chosen),
      isUnsettled: () => !machine.touched, // nobody has asked when a proposed one is free
    },
  );
  const quantity = assignedPiecesRow({
    key: 'allocCount',
    formatter: notMoreThanPlanned,
    onChange: () => readEnd(),
  });
  const times = taskTimes(page, {
    start: { key: 'taskStartTime' },
    end: { key: 'taskEndTime' },
    reckonedFrom,
    earliest,
    onChange: onTimes,
  });
  const use = () => ({ productId: plan.productId, machineId: machine.value?.id, procedureId: procedure.value?.id });
  const program = programRow(page, use, { key: 'productProgram' });
  const note = edit(t.task_desc_label, { key: 'taskNote', multiline: true });

  /** The step makes all pieces, until the user says otherwise. */
  function takeAll() {
    quantity.value = plan.pieces === null ? null : String(plan.pieces);
    showLimit();
  }
  function showLimit() {
    quantity.unit = plan.pieces === null ? null : t.can_assign_count_label(plan.pieces);
  }
  function notMoreThanPlanned(text: string, caret?: number) {
    const typed = decimal()(text, caret);
    return plan.pieces !== null && Number(typed) > plan.pieces ? String(plan.pieces) : typed;
  }
  function reckonedFrom() {
    const pieces = piecesOf(quantity);
    if (!plan.productId || pieces === null) return undefined;
    return {
      partId: plan.productId,
      qty: pieces,
      workOrderId: procedure.value?.id,
      processRouteId: plan.routeId,
      machineId: machine.value?.id,
    };
  }
  /** Nothing takes no time. */
  function readEnd() {
    if (piecesOf(quantity) === null) suggest(times.end, times.start.value);
    times.readEnd();
  }
  const fitting = new Following(page, {
    rows: () => [machine],
    ask: (procedureId) => ChooseDeviceApi.getDeviceListChoose('CNC', procedureId),
    take({ monitor }) {
      const [only, ...others] = monitor ?? [];
      if (!only || others.length) return;
      suggest(machine, only);
      void program.read();
    },
    isProposal: true,
  });
  /** Takes the machine for the step, if there is only one. */
  const readMachine = () => fitting.follow(procedure.value?.id);

  // What was chosen for another step or another machine gives way to what fits this one.
  function takeProcedure({ type }: Procedure) {
    kind.value = type;
    machine.touched = program.row.touched = false;
    void page.questions.after([readMachine()], readEnd);
    void program.read();
  }
  function takeMachine({ id }: ChosenDevice) {
    program.row.touched = false;
    void program.read();
    times.readStart(id);
  }
  const rows = { procedure, kind, quantity, machine, start: times.start, end: times.end, program: program.row, note };
  if (known) takeAll();
  else showLimit();
  return { rows, upper: [procedure, kind, machine, quantity], readMachine, takeAll, readEnd };
}
