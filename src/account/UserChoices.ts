import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { AccountUtils } from './AccountUtils';

const { getString, getBool, setString, setBool } = DvSpUtil;
const taskShowTypeKey = () => `taskShowType_${AccountUtils.getSystemType()}`;
const keyPerUser = (name: string) =>
  [name, AccountUtils.getSystemType(), AccountUtils.getUserId(), AccountUtils.getFactoryId(), AccountUtils.getServerIp()].join(
    '_',
  );

/** What the user has chosen on this phone for the plant type, or the factory, that he works in. */
export const UserChoices = {
  /** How task lists look. */
  getTaskShowType: () => getString(taskShowTypeKey(), '2')!,
  setTaskShowType: (type: string) => setString(taskShowTypeKey(), type),

  /** How the user last counted what he reported: "0" by quantity, "1" by weight, "2" by package. */
  getReportMode: () => getString(`ReportMode${AccountUtils.getSystemType()}`),

  /** Where a machine's tabs are kept, with the app's version that last merged them, and the functions that the server grants. */
  keyOfFunctions: () => keyPerUser('home_functions'),
  keyOfFunctionsVersion: () => keyPerUser('home_functions_version'),
  keyOfWorkFunctions: () => keyPerUser('work_functions'),
  /** Whether a machine's home shows its tasks. */
  isTaskFunctionEnable() {
    const stored = getString(UserChoices.keyOfFunctions());
    if (!stored) return true;
    const tabs = JSON.parse(stored) as { id: string; enable: boolean }[];
    return tabs.find(({ id }) => id === '2')?.enable ?? false;
  },

  /** Whether the user has entered the partner's raw-material trading. */
  isRawMaterialLogin: () => getBool('rawMaterialLogin'),
  setRawMaterialLogin: (login: boolean) => setBool('rawMaterialLogin', login),
};
