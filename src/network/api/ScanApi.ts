import { QrRecordEntity } from '@/entity/scan/QrRecordEntity';
import { ScanDeviceDetailEntity } from '@/entity/scan/ScanDeviceDetailEntity';
import { Api } from '../Api';

const quietly = { showErrorMsg: false };

/** What scanned codes stand for, and the logins that they ask for. */
export const ScanApi = {
  findByQR: (code: string) => Api.get('v1/GET/findByQR', QrRecordEntity, { query: { QRCodeReplacement: code }, ...quietly }),

  scanCodeGetMacId: (machineId: string | null, machineType: string | null) =>
    Api.get('v2/GET/scanCodeGetMacId', ScanDeviceDetailEntity, { query: { machineId, macType: machineType }, ...quietly }),

  /** Logs in, or authorises, the terminal of a single machine that shows this code. */
  loginTerminal: (content: string) => Api.post('v2/POST/onepieceSweeperLoginOrAuthorization', undefined, { form: { content } }),

  /** Tells the web page that shows this code that a phone has read it, … */
  setWebLoginCodeStatus: (uuid: string | undefined) =>
    Api.post('v2/POST/setWebLoginCodeStatus', undefined, { form: { uuid }, showLoading: true, ...quietly }),
  /** … signs the user in there, … */
  webLoginByCode: (uuid: string | undefined) =>
    Api.post('v2/POST/webLoginByCode', undefined, { form: { uuid }, showLoading: true, ...quietly }),
  /** … or takes it back. */
  deleteWebLoginCodeStatus: (uuid: string | undefined) =>
    Api.post('v2/POST/deleteWebLoginCodeStatus', undefined, { form: { uuid }, ...quietly }),
};
