import type { ServicedMachineEntity } from '@/entity/afterSales/ServicedMachineEntity';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import { codeRow } from '@/page_kit/form/codeRow';
import { Following } from '@/page_kit/form/Following';
import type { AskingPage } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import type { EditRow } from '@/ui_kit/DvForm/DvFormEntity';

/** Finds a machine by the code on it. The code itself is not sent: the machine that shows is meant, until another one is found. */
export class MachineSearch {
  machine?: ServicedMachineEntity;
  readonly row: EditRow;

  constructor(page: AskingPage, show: (machine: ServicedMachineEntity) => void, rest: Partial<EditRow> = {}) {
    const search = new Following(page, {
      rows: () => [],
      ask: AfterSalesApi.deviceScanInfo,
      take: (machine) => {
        this.machine = machine;
        show(machine);
      },
    });
    this.row = codeRow(page, S.loaded.bk_device_code, {
      hint: S.loaded.repair_code_msg,
      clearable: true,
      ...rest,
      follow: search.follow,
    });
  }
}
