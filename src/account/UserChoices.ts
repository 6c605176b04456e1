import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { AccountUtils } from './AccountUtils';

const { getString, getBool, setString, setBool } = DvSpUtil;
const taskShowTypeKey = () => `taskShowType_${AccountUtils.getSystemType()}`;
const keyPerUser = (name: string) =>
  `${name}_${AccountUtils.getSystemType()}_${AccountUtils.getUserId()}_${AccountUtils.getFactoryId()}_${AccountUtils.getServerIp()}`;

const keyOfFunctions = () => keyPerUser('home_functions');
const keyOfWorkFunctions = () => keyPerUser('work_functions');

/** A tab of a machine's page, beside the machine's detail. */
export interface FunctionEntity {
  id: string;
  enable: boolean;
}

/** What the user has chosen on this phone for the plant type, or the factory, that he works in. */
export const UserChoices = {
  /** How task lists look. */
  getTaskShowType: () => getString(taskShowTypeKey(), '2')!,
  setTaskShowType: (type: string) => setString(taskShowTypeKey(), type),

  /** How the user last counted what he reported: "0" by quantity, "1" by weight, "2" by package. */
  getReportMode: () => getString(`ReportMode${AccountUtils.getSystemType()}`),
  setReportMode: (mode: string) => setString(`ReportMode${AccountUtils.getSystemType()}`, mode),

  /** The tabs of a machine's page as the user arranged them; null when he has not. */
  getFunctions: () =>
    (JSON.parse(getString(keyOfFunctions()) ?? 'null') as Partial<FunctionEntity>[] | null)?.map(
      ({ id = '', enable }): FunctionEntity => ({ id, enable: enable ?? true }),
    ) ?? null,
  /** `version` is that of the app, which may know more tabs than an earlier one. */
  setFunctions(functions: FunctionEntity[], version: string) {
    setString(keyOfFunctions(), JSON.stringify(functions));
    setString(keyPerUser('home_functions_version'), version);
  },
  /** Whether a machine's page shows the tab of its tasks. It does as long as the user has not arranged the tabs. */
  isTaskFunctionEnable() {
    const functions = UserChoices.getFunctions();
    return !functions || (functions.find(({ id }) => id === '2')?.enable ?? false);
  },

  /** What the server granted of the workbench when a machine's page was last opened: ids joined by commas. */
  setWorkFunctions: (ids: string | null) => setString(keyOfWorkFunctions(), ids),
  getWorkFunctionEnable: (id: string) => (getString(keyOfWorkFunctions()) ?? '').split(',').includes(id),

  /** Whether the user has entered the partner's raw-material trading. */
  isRawMaterialLogin: () => getBool('rawMaterialLogin'),
  setRawMaterialLogin: (login: boolean) => setBool('rawMaterialLogin', login),
};
