import { Navigator } from '@/core_kit/pages/Navigator';
import type { MeterEntity } from '@/entity/energy/EnergyNetworkEntity';
import type { Choice } from '@/ui_kit/DvForm/DvFormEntity';

/** What supplies energy: water with electricity, compressed air, or material. */
export type SupplyType = 'WEM' | 'ACM' | 'AM';

export const goEnergyManagerPage = () => Navigator.push('/EnergyManagerPage');

export interface EnergyNodeArgs {
  /** None for a new one. */
  nodeId?: string | null;
  /** None for a meter. */
  supplyType?: SupplyType;
  /** It is a part of a system, and no system itself. */
  isUnit?: boolean;
}
export const goSmartMeter = (nodeId?: string) => Navigator.push('/SmartMeter', { nodeId });
export const goGasEditManage = (args: EnergyNodeArgs) => Navigator.push('/GasEditManage', args);

export interface EnergyAreaArgs {
  area: MeterEntity;
}
export const goRegion = (area: MeterEntity) => Navigator.push('/EnergyEditArea', { area });
/** The meter that measures the whole of an area. */
export const goEnergySelectElectricity = (nodeId: string | null) =>
  Navigator.push('/EnergySelectElectricity', { nodeId }) as Promise<Choice | undefined>;

/** The node above a meter. */
export const goParentDirectory = () => Navigator.push('/ParentDirectory') as Promise<Choice | undefined>;

export interface MeterDataArgs {
  /** What a node can report; else which machine a meter measures, where one without an id stands for none. */
  isDataAddress: boolean;
  /** Of the node; a meter unless given. */
  type?: string;
}
export type DataAddress = Choice & { energyType?: string | null };
export const goMeterDataAddress = (args: MeterDataArgs) =>
  Navigator.push('/MeterDataAddress', args) as Promise<DataAddress | undefined>;
