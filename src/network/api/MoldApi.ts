import { ScanMoldDetailEntity } from '@/entity/scan/ScanMoldDetailEntity';
import { Api } from '../Api';

export interface MoldMovement {
  mouldId: string;
  /** "0" into the store, "1" out of it. */
  stockType: '0' | '1';
  remark?: string;
  position?: string;
}

export const MoldApi = {
  /** The mould whose code was scanned. */
  scanCodeGetMold: (mouldId: string) =>
    Api.get('v2/GET/scanCodeGetMold', ScanMoldDetailEntity, { query: { moldId: mouldId }, showErrorMsg: false }),

  moldInStockAndOutStock: ({ mouldId, ...movement }: MoldMovement) =>
    Api.post('v2/POST/moldInStockAndOutStock', undefined, { form: { moldId: mouldId, ...movement }, showLoading: true }),
};
