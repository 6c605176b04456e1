import { entity, type Field, text } from '@/core_kit/json/entity';
import { Api } from '../Api';

/** How the sheets of one kind of machine are asked for. */
interface SheetKind<Sheet> {
  operation: string;
  itemKey: string;
  record: Field<Sheet>;
}
/** An inspection or a mould trial has items that are about the parameters of its machine. */
export type ItemArea = 'inspection/v2' | 'moldTest/v1';

/** What lies under the one name in an object. */
const under = <T>(key: string, field: Field<T>): Field<T | null> => ({
  read(json) {
    const value = (json as Record<string, unknown>)[key];
    return value === undefined || value === null ? null : field.read(value);
  },
  write: (value) => ({ [key]: value && field.write(value) }),
});

/** With which parameters a machine works. */
export const CraftSheetApi = {
  getMachineSheet: <S>({ operation, record }: SheetKind<S>, machineId: string) =>
    Api.get(`v2/GET/${operation}`, record, { query: { deviceId: machineId } }),
  /** `paramTime` says when the machine had them, if the system has made the backup. */
  getBackup: <S>({ operation, record }: SheetKind<S>, backupId: string, paramTime: string | null) =>
    Api.get(`v2/GET/${operation}`, record, { query: { backupId, paramTime } }),

  getItemSheet: <S>(area: ItemArea, itemId: string, { itemKey, record }: SheetKind<S>) =>
    Api.get(`${area}/GET/getManufactureParamsByItemId`, under(itemKey, record), { query: { itemId } }),
  /** The same from the machine, as it works now. */
  getNewItemSheet: <S>(itemId: string, { itemKey, record }: SheetKind<S>) =>
    Api.get('moldTest/v1/GET/getNewManufactureParams', under(itemKey, record), { query: { itemId } }),
  /** The whole sheet: sent twice, it is the same. */
  saveItemSheet: <S>(area: ItemArea, itemId: string, { itemKey, record }: SheetKind<S>, sheet: S) =>
    Api.post(`${area}/POST/saveItemManufactureParams`, entity({ itemId: text }), {
      form: { itemId, dataJson: JSON.stringify(under(itemKey, record).write(sheet)) },
      isRepeatable: true,
      showLoading: true,
    }),

  /** Has the machine send its parameters to the server, or calls that off. */
  requestMachineData: (machineId: string, cancel: '0' | '1') =>
    Api.post('v2/POST/requestServerBackBoxData', undefined, { form: { deviceId: machineId, cancel }, isRepeatable: true }),
  /** How far that has come. */
  getMachineDataStep: (machineId: string) =>
    Api.get('v2/GET/getServerBackupBoxDataFlowStatus', entity({ flowStatus: text }), {
      query: { deviceId: machineId },
      showErrorMsg: false,
    }),
};
