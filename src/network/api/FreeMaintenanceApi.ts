import { entity, named, text } from '@/core_kit/json/entity';
import { FreeRequestDetailEntity, FreeRequestEntity } from '@/entity/maintenance/FreeRequestEntity';
import { Api, type Values } from '../Api';

const Uploaded = entity({ path: text });
/** Whose machine it is. */
const Customer = entity({
  accountName: text,
  accountAlias: text,
  accountAddress: text,
  registrationAddressName: text,
  machineId: named('machineID', text),
});

/** The partner firm maintains machines for nothing, if the plant asks for it. */
export const FreeMaintenanceApi = {
  /** `state` "0" in service, "1" done. */
  getRequests: (state: string, phone: string) =>
    Api.get('v1/GET/getFreeMaintenanceList', FreeRequestEntity.list, { query: { state, phone } }),
  getRequest: (caseID: string | null) =>
    Api.get('v1/GET/getFreeMaintenanceDetails', FreeRequestDetailEntity, { query: { caseID } }),
  findMachine: (machineNumber: string) =>
    Api.get('v1/GET/getDeviceScanInfo', Customer, { query: { machineNumber }, showLoading: true }),
  /** Tells the firm of pictures in the object store, whose keys are joined by commas. */
  registerPictures: (file: string) => Api.post('v1/POST/uploadFile', Uploaded, { form: { file }, showLoading: true }),
  submit: (form: Values) => Api.post('v1/POST/caseSubmit', undefined, { form, showLoading: true }),
};
