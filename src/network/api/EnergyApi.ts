import { text } from '@/core_kit/json/entity';
import { DataAddressEntity, MeteredMachineEntity, ParentEntries, SummaryMeterEntity } from '@/entity/energy/energyChoices';
import { EnergyNetworkEntity } from '@/entity/energy/EnergyNetworkEntity';
import { EnergyNodeEntity } from '@/entity/energy/EnergyNodeEntity';
import { listOrNone } from '@/entity/fields';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';

const path = (operation: string) => `nimbra_equ_rinfo/v1/${operation}`;

/** What measures or supplies energy in a plant: the same for all plant types. */
export const EnergyApi = {
  getEnergyCategoryMenu: () => Api.get(path('GET/getEnergyCategoryMenu'), EnergyNetworkEntity),

  getEnergyOrganization: (organId: string | null) =>
    Api.get(path('GET/getEnergyOrganization'), EnergyNodeEntity, { query: { organId } }),
  /** What a new node of this type would be called. */
  getEquipmentNameByAuxiliaryType: (auxiliaryType: string) =>
    Api.get(path('GET/getEquipmentNameByAuxiliaryType'), text, { query: { auxiliaryType } }),
  insertEnergyOrganization: (form: Values) => Api.post(path('POST/insertEnergyOrganization'), undefined, { form, ...atOnce }),
  editEnergyOrganization: (organId: string, form: Values) =>
    Api.post(path('POST/editEnergyOrganization'), undefined, { form: { organId, ...form }, isRepeatable: true, ...atOnce }),
  deleteEnergyOrganization: (organId: string | null) =>
    Api.post(path('POST/deleteEnergyOrganization'), undefined, { form: { organId }, ...atOnce }),

  // What nodes are connected with.
  getElectCatalog: () => Api.get(path('GET/getElectCatalog'), ParentEntries),
  /** What a node of this type can report. */
  getPlatformEnergyType: (auxiliaryType: string) =>
    Api.get('v1/GET/getPlatformEnergyType', listOrNone(DataAddressEntity), { query: { auxiliaryType } }),
  getEquipmentListByRelative: () => Api.get(path('GET/getEquipmentListByRelative'), listOrNone(MeteredMachineEntity)),

  /** The meters of an area. */
  getRelativeEquipmentOption: (organId: string | null) =>
    Api.get(path('GET/getRelativeEquipmentOption'), SummaryMeterEntity.list, { query: { organId } }),
  editEquipmentArea: (form: Values) =>
    Api.post(path('POST/editEquipmentArea'), undefined, { form, isRepeatable: true, ...atOnce }),
};
