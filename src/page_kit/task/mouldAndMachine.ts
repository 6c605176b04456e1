import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { S } from '@/resources/S';
import type { ChosenDevice, ChosenMold } from '@/router/ChooseRoute';
import { type Choice, choiceOf, clear, edit, select, suggest, type SelectRow, type When } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { choose } from '../form/choose';
import { Following } from '../form/Following';
import type { AskingPage } from '../Questions';

/** As far as a record holds it already. */
interface Made {
  mouldId?: string | null;
  mouldName?: string | null;
  mouldNo?: string | null;
  output?: string | null;
  moldPosition?: string | null;
  moldInsert?: string | null;
  /** The machines that the mould fits. */
  machineType?: string | null;
  machineId?: string | null;
  machineName?: string | null;
  connectWay?: string | null;
}
interface Options {
  productId: () => string | null | undefined;
  record?: Made;
  /** What the rows are sent as, where requests differ. */
  keys?: Partial<typeof usualKeys>;
  /** Of several machines that the mould runs on, the first will do; else only a single one is filled in. */
  takesFirstMachine?: boolean;
  /** Neither mould nor machine can be chosen any more. */
  locked?: When;
  /** The user has chosen another mould, and all that is known of it stands in the rows. */
  onMould?: () => unknown;
  /** He has chosen another machine. */
  onMachine?: (machine: ChosenDevice) => unknown;
  /** He has said how many pieces the mould gives at a time. */
  onOutput?: () => unknown;
}
const usualKeys = { mould: 'moldId', output: 'output', machine: 'machineId', position: 'moldPosition', insert: 'moldInsert' };
/** A machine that is not connected works without a mould. */
const notConnected = '3';
export const worksWithoutMould = (machine: ChosenDevice | null) => machine?.connectWay === notConnected;

const coresOf = (detail?: { cores: string | null }) => (detail?.cores ?? '').split(',').flatMap((core) => choiceOf(core) ?? []);

/** With which mould, on which machine: what the server knows of the one fills in the other, unless the user has. */
export function mouldAndMachine(page: AskingPage, options: Options) {
  const { productId, record = {}, takesFirstMachine, locked, onMould, onMachine, onOutput } = options;
  const keys = { ...usualKeys, ...options.keys };
  const t = S.loaded;
  const absent = (): boolean => worksWithoutMould(rows.machine.value);
  const chooseCore = async (): Promise<Choice | undefined> => {
    const { please_maintain_the_mold_file_data, please_select_a_mold } = t;
    if (!mould.value) return void DvToast.showNormal(please_select_a_mold);
    await untilBack(details.follow(mould.value.id));
    const cores = coresOf(details.answer);
    if (details.answer && !cores.length) DvToast.showNormal(please_maintain_the_mold_file_data);
    return choose.entry(cores)();
  };
  const mould: SelectRow<ChosenMold> = select<ChosenMold>(
    t.mold_name,
    choose.mould(() => ({ relProductId: productId(), isShowCustomStatus: true })),
    {
      key: keys.mould,
      required: true,
      readOnly: locked,
      absent,
      value: record.mouldId ? { id: record.mouldId, name: record.mouldName ?? null, no: record.mouldNo } : null,
      onChange: (chosen) => chosen && takeMould(chosen),
      isUnsettled: () => [details, given, fitting].some(({ hasFailed }) => hasFailed),
    },
  );
  const machine: SelectRow<ChosenDevice> = select<ChosenDevice>(
    t.task_device_label,
    () => choose.machine({ isOnlyChooseMonitor: true, relDataId: mould.value?.id })(),
    {
      key: keys.machine,
      required: true,
      readOnly: locked,
      touched: Boolean(record.machineId), // the task's machine is no proposal
      value: record.machineId ? { id: record.machineId, name: record.machineName ?? null, connectWay: record.connectWay } : null,
      onChange: (chosen) => chosen && takeMachine(chosen),
      isUnsettled: () => !machine.touched, // nobody has asked when a proposed one is free
    },
  );
  const rows = {
    mould,
    output: edit(t.one_mold_output_label, {
      key: keys.output,
      required: true,
      absent,
      value: record.output,
      input: 'decimal',
      formatter: decimal(),
      onChange: () => onOutput?.(),
    }),
    machine,
    position: edit(t.mold_location_label, { key: keys.position, absent, value: record.moldPosition }),
    insert: select(t.mold_insert_label, chooseCore, { key: keys.insert, absent, value: choiceOf(record.moldInsert) }),
    models: edit(t.models, { readOnly: true, absent, value: record.machineType }),
  };

  const details = new Following(page, {
    first: record.mouldId,
    rows: () => [rows.position, rows.insert, rows.models],
    ask: TaskFormApi.getMoldDetails,
    take(detail) {
      const [core, ...others] = coresOf(detail);
      if (detail.location) suggest(rows.position, detail.location); // what the task says itself stays where the archive says nothing
      suggest(rows.models, detail.applicableModel);
      if (core && !others.length) suggest(rows.insert, core);
    },
    isNeeded: () => false,
  });
  /** How many pieces of the product the mould gives. */
  const madeWith = (mouldId?: string | null) => (mouldId && productId() ? `${mouldId} ${productId()}` : null);
  const given = new Following(page, {
    first: madeWith(record.mouldId),
    rows: () => [rows.output],
    ask: () => TaskFormApi.getMoldProductOutput(mould.value!.id, productId()),
    take: (output) => suggest(rows.output, output),
  });
  const fitting = new Following(page, {
    rows: () => [machine],
    ask: TaskFormApi.getDeviceListOfMold,
    take([first, ...others]) {
      if (first && (!others.length || takesFirstMachine)) suggest(machine, first);
    },
    isProposal: true,
  });
  const readMould = () => details.follow(mould.value?.id);
  const readOutput = () => given.follow(madeWith(mould.value?.id));

  /** All that the server knows of the mould. What follows from it needs no more than output and machine. */
  function followMould() {
    void readMould();
    void page.questions.after([readOutput(), fitting.follow(mould.value?.id)], () => onMould?.());
  }
  function takeMould(chosen: ChosenMold) {
    if (productId() && !chosen.associatedProduct) DvToast.showNormal(t.mold_and_product_not_relative_hint);
    followMould();
    if (chosen.output) suggest(rows.output, chosen.output);
  }
  function takeMachine(chosen: ChosenDevice) {
    if (absent()) {
      clear(mould);
      void readMould();
      void readOutput();
      void fitting.follow();
    }
    void onMachine?.(chosen);
  }
  const readMouldOfProduct = (mayHaveOthers: boolean) =>
    void page.questions.ask(
      mould,
      TaskFormApi.getMoldListOfProduct(productId()),
      ([first, ...others]) => {
        if (!first || (others.length && !mayHaveOthers) || mould.value || absent()) return;
        suggest(mould, first);
        followMould();
        suggest(rows.output, first.output);
        page.update();
      },
      { isNeeded: () => !mould.value && !absent() },
    );
  return {
    rows,
    readMould,
    readOutput,
    /** After another product was chosen: takes its mould, if it has only one, … */
    readOnlyMould: () => readMouldOfProduct(false),
    /** … or the first of them. */
    readFirstMould: () => readMouldOfProduct(true),
  };
}
