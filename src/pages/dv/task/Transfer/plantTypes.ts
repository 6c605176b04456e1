/*
 * Holds for each plant type how its task is read, which form rows come of it and which request
 * hands it on. The transfer controller takes one entry of plantTypes and calls open, which loads
 * the task and passes it to the parts function of that plant. In these functions the machine row
 * and the times refer to each other: a chosen machine asks for the start, and the reckoning reads
 * the machine row again whenever it is needed. The callbacks may therefore name constants declared
 * further down, provided that none of them runs before those are set.
 */
import type { AssyTaskDetailEntity, CncTaskDetailEntity, ImmTaskDetailEntity } from '@/entity/task/TaskDetailEntity';
import type { ApiRequest, Values } from '@/network/Api';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';
import { TaskTransferApi } from '@/network/api/TaskTransferApi';
import { choose, numbered } from '@/page_kit/form/choose';
import { CustomColumns } from '@/page_kit/form/CustomColumns';
import { CustomFields } from '@/page_kit/form/CustomFields';
import type { AskingPage } from '@/page_kit/Questions';
import { mouldAndMachine } from '@/page_kit/task/mouldAndMachine';
import { momentOf } from '@/page_kit/task/taskTimes';
import { S } from '@/resources/S';
import type { ChosenDevice, ChosenMold } from '@/router/ChooseRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { detail, type Rows, select, type SelectRow, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { leftOf, transferTimes } from './transferRows';

/** What a plant type says of the task that is handed on, and the rows that only its form has. */
export interface TransferParts {
  task: ImmTaskDetailEntity | CncTaskDetailEntity | AssyTaskDetailEntity;
  /** The machine that the task leaves, … */
  origin: string | null;
  /** … the one that gets it, … */
  machine: SelectRow<ChosenDevice>;
  /**
   * Set by moulding plants only. Without it, the question before sending is about the machine
   * alone.
   */
  mould?: SelectRow<ChosenMold>;
  /** … how it is to make the product, … */
  means?: Rows;
  /** … and when. */
  times: ReturnType<typeof transferTimes>;
  /** The remarks so far, which go on with the task. */
  notes: (string | null)[];
  /** Below the remarks. */
  more?: Rows;
  /** To read, below what all plant types tell of the task. */
  facts?: Rows;
}

/**
 * The outputs offered for choice, as text from "1" to "99".
 */
const outputs = Array.from({ length: 99 }, (_, i) => String(i + 1));

function immParts(page: AskingPage, task: ImmTaskDetailEntity): TransferParts {
  const t = S.loaded;
  const { productId } = task;
  const { mould, output, machine, insert } = mouldAndMachine(page, {
    productId: () => productId,
    record: {
      mouldId: task.mouldId,
      mouldName: numbered(task.mouldName, task.moldCustomizedStatus),
      output: task.output ?? '0',
      moldInsert: task.moldInsert,
    },
    keys: { machine: 'targetMacId' },
    takesFirstMachine: true,
    // These three callbacks use times, which is declared below because it needs the rows that come
    // from here.
    onMould: () => times.readEnd(),
    onMachine: ({ id }) => times.readStart(id),
    onOutput: () => times.readEnd(),
  }).rows;
  const times = transferTimes(page, {
    start: { key: 'planStartTime' },
    end: { key: 'plaFinishTime' },
    // A function and not a fixed object, so that each reckoning takes the mould, output and
    // machine as they stand at that moment. The quantity is what is left: with 500 planned and 120
    // finished it is "380".
    reckonedFrom: (): Values => ({
      partId: productId ?? '',
      qty: leftOf(task),
      moldId: mould.value?.id ?? '',
      output: output.value ?? '',
      workOrderId: '',
      machineId: machine.value?.id,
    }),
  });
  times.end.value = null; // until the server says when

  const chooseMould = choose.mould(() => ({ relProductId: productId, isShowCustomStatus: true }));
  // The mould row comes ready made from mouldAndMachine; this form gives it its own keys and its
  // own way to choose.
  mould.key = ['moldId', 'mouldName'];
  // The name gets its status in the same way as the task's own mould above, so both read alike. If
  // nothing is chosen, that result is passed on unchanged.
  mould.choose = async () => {
    const chosen = await chooseMould();
    return chosen && { ...chosen, name: numbered(chosen.name, chosen.moldCustomizedStatus) };
  };
  const chooseOutput = async () => {
    const chosen = await DvDialog.showListDialog(outputs);
    if (!chosen) return;
    // The value is put straight into the row, so asking for the new end and redrawing the page
    // have to follow here. Closing the dialog without a choice leaves the old output in place.
    Object.assign(output, { value: chosen.item, touched: true });
    times.readEnd();
    page.update();
  };
  output.buttons = [{ text: t.select, onTap: chooseOutput }];

  const customs = new CustomFields(page, 'planCustomColumn');
  customs.show(task.customVo, false);
  return {
    task,
    origin: task.machineName,
    machine,
    mould,
    means: { mould, output },
    times,
    notes: [task.planNotes],
    more: { insert, customs },
    facts: {
      mouldNo: detail(t.mold_no, task.mouldNo),
      mouldName: detail(t.mold_name, task.mouldName),
      remark: detail(t.remarks, task.realPlanNote),
    },
  };
}

/** When the task was to be made so far. It shows, and is not sent as a new time until the server or the user has said so. */
function earlierMoment(text: string | null) {
  const moment = momentOf(text);
  // Where there is no moment, none is made up. Otherwise this is a copy with only the id emptied,
  // so the text still shows.
  return moment && { ...moment, id: null };
}

function cncParts(page: AskingPage, task: CncTaskDetailEntity): TransferParts {
  const t = S.loaded;
  const machine = select<ChosenDevice>('', choose.machine({ isOnlyChooseMonitor: true }), {
    key: 'targetMacId',
    // Only a chosen machine asks for a start; an emptied row does not.
    onChange: (chosen) => chosen && times.readStart(chosen.id),
  });
  const times = transferTimes(page, {
    start: { key: ['planStartTime', 'taskStartTime'], value: earlierMoment(task.taskStartTime) },
    end: { key: ['plaFinishTime', 'taskCompTime'], value: earlierMoment(task.taskCompTime) },
    // The same fields as for a moulding task, but mould and output stay empty and the procedure
    // stands in as the work order. The part is the product if there is one, or else the task's own
    // partId.
    reckonedFrom: (): Values => ({
      partId: task.productId ?? task.partId ?? '',
      qty: leftOf(task),
      moldId: '',
      output: '',
      workOrderId: task.procedureId ?? '',
      machineId: machine.value?.id,
    }),
  });
  const program = select(t.program_name, choose.program(), {
    key: ['programId', 'programName'],
    value: storedChoice(task.programName, task.programId),
  });
  const columns = new CustomColumns(page, 'custom');
  // Not waited for: the parts are returned while the columns are still loading, so the form does
  // not depend on that answer to open.
  void columns.load(task);
  return {
    task,
    origin: task.machineName,
    machine,
    means: { program },
    times,
    notes: [task.taskNote],
    more: { columns },
    facts: {
      processType: detail(t.work_order_type_label, task.processType),
      procedureName: detail(t.procedure_name, task.procedureName),
      procedureNo: detail(t.procedure_no, task.procedureNo),
      remark: detail(t.remarks, task.taskNote),
    },
  };
}

function assemblyParts(page: AskingPage, task: AssyTaskDetailEntity): TransferParts {
  const { processRouteId, processTaskId, workCenterId } = task;
  // The work centre of the task goes along to the chooser. The key differs from the other two
  // plant types, whose forms go to another request.
  const machine = select<ChosenDevice>('', choose.machine({ isOnlyChooseMonitor: true, relDataId: workCenterId }), {
    key: 'machineId',
    onChange: (chosen) => chosen && times.readStart(chosen.id),
  });
  // The moments are taken whole here, with the id that earlierMoment empties for the CNC form.
  const times = transferTimes(page, {
    start: { key: 'taskStartTime', value: momentOf(task.taskStartTime) },
    end: { key: 'taskCompTime', value: momentOf(task.taskCompTime) },
    // An assembly task is reckoned by its process route and process task instead of by part, mould
    // and output.
    reckonedFrom: (): Values => ({
      processRouteId: processRouteId ?? '',
      processTaskId: processTaskId ?? '',
      qty: leftOf(task),
      workCenterMergeId: '',
      machineId: machine.value?.id,
    }),
  });
  // The optional parts are left out: spreading undefined in rowsOf adds no rows. With no notes,
  // the remark begins with the text that names where the task came from.
  return { task, origin: task.machineName, machine, times, notes: [] };
}

type Load = <Task>(request: ApiRequest<Task>) => Promise<Task | null>;
/** How a plant type reads a task, makes its form and hands it on. */
const plantType = <Task>(
  read: (taskNo: string) => ApiRequest<Task>,
  partsOf: (page: AskingPage, task: Task) => TransferParts,
  handOn: (values: Values) => ApiRequest<unknown>,
) => ({
  // If the task cannot be loaded, the empty result is handed back and no rows are made; the
  // controller then leaves its form unset.
  async open(page: AskingPage, taskNo: string, load: Load) {
    const task = await load(read(taskNo));
    return task && partsOf(page, task);
  },
  handOn,
});

/**
 * The controller looks up an entry by AccountUtils.getSystemType(), so the keys must be the values
 * which that returns. Moulding and CNC tasks are handed on by the same request, assembly tasks by
 * their own.
 */
export const plantTypes = {
  IMM: plantType(TaskDetailApi.immTaskDetailInfo, immParts, TaskTransferApi.taskForwarding),
  CNC: plantType(TaskDetailApi.cncTaskDetailInfo, cncParts, TaskTransferApi.taskForwarding),
  ASSEMBLY: plantType(TaskDetailApi.assyTaskDetailInfo, assemblyParts, TaskTransferApi.transferProduceTask),
};
