/*
 * Builds the rows for a smart meter, new or stored, from the rows shared by all nodes and those
 * that only a meter has. Three rows hang together: the kind of access decides whether a data
 * address has to be chosen, and the chosen address brings the model with it. The order of the
 * returned object is apart from the order in which the rows are made.
 */
import type { EnergyNodeEntity } from '@/entity/energy/EnergyNodeEntity';
import { choose } from '@/page_kit/form/choose';
import type { AskingPage } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import { type DataAddress, goMeterDataAddress, goParentDirectory } from '@/router/EnergyRoute';
import { clear, edit, gap, select, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { fixed, nodeRows } from './nodeRows';

const type = 'EM';

/** The form of a smart meter. */
export function meterRows(page: AskingPage, node?: EnergyNodeEntity) {
  const t = S.loaded;
  const { name, proposeName, isOnline, box, notes } = nodeRows(page, node);
  // A stored meter has its name already, so only a new one asks for a proposal.
  if (!node) proposeName(type);

  const accesses = [
    { id: '0', name: t.no },
    { id: '1', name: t.zoduvo },
  ];
  // Has to be made before reports, which asks is4G at once for its value. Its onChange names
  // reports and model, which are made further down, so it must not run before they exist. An
  // access type that is not in the list, or a new meter, starts with the first entry, '0'.
  const access = select(t.fourG, choose.entry(accesses), {
    value: accesses.find(({ id }) => id === node?.accessType) ?? accesses[0],
    required: true,
    send: (choice) => ({ accessType: choice?.id }),
    // Both depend on the access, so a choice made for the old one must not stay.
    onChange: (): void => clear(reports, model),
  });
  /** Such a meter says by itself what it reports. */
  const is4G = (): boolean => access.value?.id === '1';
  const reports = select<DataAddress>(t.dataAddress, () => goMeterDataAddress({ isDataAddress: true, type }), {
    value: is4G() ? null : storedChoice(node?.typeName, node?.typeId),
    // A function and not a fixed value, because the answer changes with the access while the form
    // is open.
    required: () => !is4G(),
    readOnly: is4G,
    send: (choice) => ({ typeId: choice?.id, typeName: choice?.name }),
    // The model cannot be typed; it follows the address and is emptied with it.
    onChange: (choice) => (model.value = choice?.energyType ?? null),
  });
  // Overrides the rule that a fixed row must have a value, since with access '1' no address is
  // chosen that could supply one.
  const model = fixed(t.equipmentModel, node?.energyType, { key: 'energyType', required: () => !is4G() });
  return {
    type: fixed(t.equipmentType, t.smartElectMeter, { send: () => ({ auxiliaryType: type }) }),
    name,
    isOnline,
    box,
    address: edit(t.meterAddress, { key: 'ipAddress', required: true }),
    access,
    reports,
    parent: select(t.parentDirectory, goParentDirectory, {
      value: node ? { id: node.parentId, name: node.parentName } : null,
      required: true,
      // Only the id is sent; the name just labels the row.
      send: (parent) => ({ parentId: parent?.id }),
    }),
    model,
    gap: gap(),
    ratio: edit(t.mutualInductanceRatio, { key: 'mutualInductanceRatio', value: node ? null : '1' }),
    machine: select(t.deviceBinding, () => goMeterDataAddress({ isDataAddress: false }), {
      key: ['relativeEquipmentId', 'relativeEquipmentName'],
    }),
    ...notes,
  };
}
