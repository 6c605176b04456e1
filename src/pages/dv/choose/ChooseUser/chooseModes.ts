import { ChooseUserApi } from '@/network/api/ChooseUserApi';
import type { ChooseMode } from '@/router/ChooseRoute';

interface Mode {
  /** What the server calls the purpose; other lists use the same codes. */
  code: string;
  getUsers: (typeof ChooseUserApi)[keyof typeof ChooseUserApi];
  /** The order of the server's list has a meaning. */
  keepsOrder?: boolean;
  /** With the person goes the time when the work should be done. */
  asksForTime?: boolean;
}

const mouldFixers = { code: '2', getUsers: ChooseUserApi.getMoldMaintenanceStaff };
const machineFixers = { code: '2', getUsers: ChooseUserApi.getMaintenanceStaff };
const executors = (code: string) => ({ code, getUsers: ChooseUserApi.getAllExecutorWithLink });
const people = (code: string) => ({ code, getUsers: ChooseUserApi.getAllPersonWithLink });

export const chooseModes: Record<ChooseMode, Mode> = {
  FIX_MOLD: mouldFixers,
  FIX_DEVICE: machineFixers,
  FIX_MOLD_CONFIRM: people('0'),
  FIX_DEVICE_CONFIRM: people('1'),
  FIX_MOLD_ALLOCATION: { ...mouldFixers, asksForTime: true },
  FIX_DEVICE_ALLOCATION: { ...machineFixers, asksForTime: true },
  REPORT_WORK: { ...people('2'), keepsOrder: true },
  REPORT_CNC_WORK: { ...people('5'), keepsOrder: true },
  MAINTENANCE_DEVICE: people('3'),
  MAINTENANCE_MOLD: people('4'),
  UNQUALIFIED: people('6'),
  CALL: people('7'),
  UNQUALIFIED_EXECUTOR: executors('0'),
  CALL_EXECUTOR: executors('1'),
  TEXT_MOLD_EXECUTOR: executors('2'),
  MAC_MAINTENANCER: executors('3'),
  MOLD_MAINTENANCER: executors('4'),
  QUALITY_CHECK_EXECUTOR: executors('5'),
  INCOMING_CHECK_EXECUTOR: executors('6'),
  MOLD_ALLOCATION: people('8'),
};
