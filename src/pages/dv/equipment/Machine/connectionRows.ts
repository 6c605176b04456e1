import type { MachineRecordEntity } from '@/entity/equipment/MachineArchiveEntities';
import { EquipmentApi } from '@/network/api/EquipmentApi';
import { choose } from '@/page_kit/form/choose';
import { lookUp } from '@/page_kit/lookUp';
import { S } from '@/resources/S';
import { goModelSelectionPage, goOpcSelectMacTypePage } from '@/router/EquipmentRoute';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import {
  type Choice,
  choiceOf,
  clear,
  type DvFormEntity,
  select,
  type SelectRow,
  storedChoice,
} from '@/ui_kit/DvForm/DvFormEntity';
import { chosen } from './archiveRows';
import { boxRows } from './boxRows';
import type { MachineForm } from './MachineKind';

/** How the data of a machine come, as the server names it. */
export const Way = { net: '0', serial: '1', io: '2', none: '3', plc: '4', opc: '5' } as const;

interface Model extends Choice {
  /** Of a machine whose data come by OPC. */
  typeId?: string | null;
}

/** Who makes a controller, or which one it is. */
interface ControllerPart {
  id: string | null;
  title: string;
  children?: ControllerPart[];
}

interface Plant {
  isCnc: boolean;
  /** Further rows that say nothing of a machine that is not connected. */
  follows?: () => DvFormEntity[];
}

/** How a moulding or CNC machine is connected, and what depends on that: its box, its controller and its model. */
export function connectionRows(
  page: MachineForm,
  machine: MachineRecordEntity | undefined,
  { isCnc, follows = () => [] }: Plant,
) {
  const t = S.loaded;
  const byNet = { id: Way.net, name: t.net_label };
  const ways: Choice[] = [
    byNet,
    { id: Way.serial, name: t.com_label },
    { id: Way.io, name: 'I/O' },
    { id: Way.plc, name: 'PLC' },
    { id: Way.opc, name: 'OPC' },
    { id: Way.none, name: t.not_net_label },
  ];
  const stored = machine?.connectWay ? (ways.find(({ id }) => id === machine.connectWay) ?? byNet) : null;
  const offered = ways.filter(({ id }) => !isCnc || id !== Way.opc);

  const is = (...ways: string[]) => ways.includes(way.value?.id ?? '');
  const hasNone = () => is(Way.none);
  const box = boxRows(page, machine, { key: 'acquisitionCode', hidden: hasNone });

  let before = stored?.id;
  const way = chosen(t.connect_way_label, 'connectWay', stored, choose.entry(offered), {
    required: true,
    onChange(now) {
      if ([now?.id, before].includes(Way.opc)) clear(model); // these have models of their own
      before = now?.id;
      if (is(Way.plc, Way.none)) clear(maker, controller);
      if (!hasNone()) return;
      box.remove();
      clear(model, ...follows());
    },
  });

  const chooseModel = async (): Promise<Model | undefined> => {
    if (!is(Way.opc)) return choiceOf(await goModelSelectionPage()) ?? undefined;
    const chosenModel = await goOpcSelectMacTypePage();
    return chosenModel && { id: chosenModel.name, name: chosenModel.name, typeId: chosenModel.id };
  };
  const model = select<Model>(t.mac_type_label, chooseModel, {
    value: machine?.machineType ? { id: machine.machineType, name: machine.machineType, typeId: machine.typeId } : null,
    hidden: hasNone,
    required: !isCnc,
    send: (value) => ({ machineType: value?.name, typeId: value?.typeId }),
  });

  // Moulding plants send the ids of these two, CNC plants their names.
  const part = (id?: string | null, name?: string | null) => storedChoice(name, isCnc ? name : id);
  /** One sheet chooses both; a maker may have no types. */
  const chooseController = async () => {
    const answer = await lookUp(page, EquipmentApi.getDeviceController());
    if (!answer) return undefined;
    const title = t.choose_controller_factory_and_type_label;
    const makers: ControllerPart[] = (answer.data ?? []).map((one) => ({ ...one, children: one.children ?? [] }));
    const value = [maker.value?.name, controller.value?.name];
    const found = await DvBottomSheetManager.showLinkagePicker(makers, { title, columnCount: 2, value });
    if (!found) return undefined;
    [maker.value, controller.value] = [part(found[0]?.id, found[0]?.title), part(found[1]?.id, found[1]?.title)];
    page.update();
    return undefined;
  };
  const hasNoController = { hidden: () => is(Way.plc, Way.none), required: () => !is(Way.opc) };
  const maker = chosen(
    t.controller_company_label,
    'controllerVendor',
    part(machine?.controllerVendorId, machine?.controllerVendor),
    chooseController,
    hasNoController,
  );
  const controller: SelectRow = chosen(
    t.controller_type_label,
    'controllerType',
    part(machine?.controllerTypeId, machine?.controllerType),
    chooseController,
    hasNoController,
  );
  return { is, way, box, model, maker, controller };
}
