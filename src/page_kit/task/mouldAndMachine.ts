import { DvToast } from '@/core_kit/DvToast';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { S } from '@/resources/S';
import type { ChosenDevice, ChosenMold } from '@/router/ChooseRoute';
import { choiceOf, clear, edit, select, suggest, type SelectRow, type When } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { choose } from '../form/choose';
import type { AskingPage } from '../LookUps';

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

/** With which mould, on which machine: what the server knows of the one fills in the other, unless the user has. */
export function mouldAndMachine(page: AskingPage, options: Options) {
  const { productId, record = {}, takesFirstMachine, locked, onMould, onMachine, onOutput } = options;
  const keys = { ...usualKeys, ...options.keys };
  const t = S.loaded;
  let cores: string[] = [];
  let mouldId = record.mouldId ?? null;

  const absent = (): boolean => worksWithoutMould(rows.machine.value);
  const chooseCore = async () => {
    if (cores.length) return choose.entry(cores.map((core) => ({ id: core, name: core })))();
    DvToast.showNormal(rows.mould.value ? t.please_maintain_the_mold_file_data : t.please_select_a_mold);
    return undefined;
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
    },
  );
  const machine: SelectRow<ChosenDevice> = select<ChosenDevice>(
    t.task_device_label,
    () => choose.machine({ isOnlyChooseMonitor: true, relDataId: mould.value?.id })(),
    {
      key: keys.machine,
      required: true,
      readOnly: locked,
      value: record.machineId ? { id: record.machineId, name: record.machineName ?? null, connectWay: record.connectWay } : null,
      onChange: (chosen) => chosen && takeMachine(chosen),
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

  /** `fillsCore`: the only core is the one to use. */
  const readMould = (fillsCore = true) => {
    if (!mould.value?.id) return Promise.resolve();
    return page.lookUps.propose(mould, page.send(TaskFormApi.getMoldDetails(mould.value.id)), (detail) => {
      cores = detail.cores?.split(',') ?? [];
      suggest(rows.position, detail.location);
      if (fillsCore && cores.length === 1) suggest(rows.insert, choiceOf(cores[0]));
      rows.models.value = detail.applicableModel;
      page.update();
    });
  };
  const readOutput = () => {
    if (!mould.value?.id || !productId()) return Promise.resolve();
    const request = page.send(TaskFormApi.getMoldProductOutput(mould.value.id, productId()));
    return page.lookUps.ask(rows.output, request, (output) => {
      suggest(rows.output, output);
      page.update();
    });
  };
  const readMachine = () => {
    if (!mould.value?.id || machine.value) return Promise.resolve();
    return page.lookUps.ask(machine, page.send(TaskFormApi.getDeviceListOfMold(mould.value.id)), ([first, ...others]) => {
      if (!first || (others.length && !takesFirstMachine) || machine.value) return;
      machine.value = first;
      page.update();
    });
  };
  /** All that the server knows of the mould. What follows from it needs no more than output and machine. */
  const follow = () => {
    void readMould();
    void page.lookUps.after([readOutput(), readMachine()], () => onMould?.());
  };

  function takeMould(chosen: ChosenMold) {
    if (chosen.id !== mouldId) clear(rows.insert);
    mouldId = chosen.id;
    cores = [];
    clear(rows.output, rows.position);
    rows.output.value = chosen.output ?? null;
    if (productId() && !chosen.associatedProduct) DvToast.showNormal(t.mold_and_product_not_relative_hint);
    follow();
  }
  function takeMachine(chosen: ChosenDevice) {
    if (absent()) {
      clear(mould, rows.output, rows.position, rows.insert, rows.models);
      mouldId = null;
      cores = [];
    }
    void onMachine?.(chosen);
  }
  const readMouldOfProduct = (mayHaveOthers: boolean) =>
    void page.lookUps.ask(mould, page.send(TaskFormApi.getMoldListOfProduct(productId())), ([first, ...others]) => {
      if (!first || (others.length && !mayHaveOthers) || mould.value || absent()) return;
      mould.value = first;
      mouldId = first.id;
      rows.output.value = first.output;
      follow();
      page.update();
    });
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
