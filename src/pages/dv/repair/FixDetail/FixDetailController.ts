import deleteIcon from 'assets/images/common/delete.svg';
import { flagOrFalse } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { FixBaseInfoEntity } from '@/entity/repair/FixBaseInfoEntity';
import type { Target } from '@/entity/Target';
import { RepairApi, processChange } from '@/network/api/RepairApi';
import type { Acting, Action } from '@/page_kit/action/Action';
import { ModuleDocuments } from '@/page_kit/record/ModuleDocuments';
import { S } from '@/resources/S';
import { type FixDetailArgs, goFixApplyPage } from '@/router/RepairRoute';
import { followProcess } from '../followProcess';

const twins = {
  device: { title: 'device_fix_detail', moduleCode: 'EqFix', documentsOf: 'machineId' },
  mold: { title: 'mold_fix_detail', moduleCode: 'MdFix', documentsOf: 'mouldId' },
} as const;
/** The server's name for orders that have ended. */
const ended = 'End';

/** What the parts of a repair's page know of it. */
export interface ShownRepair {
  target: Target;
  fixRecordId: string | null;
  processType: string | null;
  /** Another area shows it. */
  readOnly: boolean;
  /** Told each time the order has been read. */
  onRead?: (order: FixBaseInfoEntity) => void;
}

/** An order to repair something: what is known of it, and what was done with it. */
export class FixDetailController extends DvPageController<FixDetailArgs> implements Acting {
  readonly repair: ShownRepair = {
    target: this.route.name.startsWith('/FixMac') ? 'device' : 'mold',
    fixRecordId: this.getArgOrParams('fixRecordId') ?? null,
    processType: this.getArgOrParams('processType') ?? null,
    readOnly: this.getArgOrParams('readOnly', flagOrFalse) ?? false,
    onRead: (order) => this.lookForDocuments(order),
  };
  private readonly twin = twins[this.repair.target];
  readonly title = S.loaded[this.twin.title];
  /** Whoever has asked for the repair can do this with an order that was revoked. */
  private isRevoked = this.getArgOrParams('couldCancel') === '1' && this.getArgOrParams('isCancel') === '1';
  private readonly documents = new ModuleDocuments(this, this.twin.moduleCode, this.repair.target === 'mold');

  /** Whoever still works on the order is offered the documents about the machine or the mould. */
  private lookForDocuments({ objId }: FixBaseInfoEntity) {
    const page = this.getArg('fixPage');
    if (page && page !== ended) void this.documents.lookFor({ [this.twin.documentsOf]: objId });
  }

  get menu(): Action[] {
    const { target, fixRecordId: recordId, processType } = this.repair;
    return [
      {
        text: S.loaded.delete,
        icon: deleteIcon,
        fits: () => this.isRevoked,
        question: S.loaded.fix_sure_delete,
        closes: true,
        run: async () => {
          const response = await this.send(RepairApi.delete(target, { recordId, processType }), { expected: [processChange] });
          return followProcess(response, () => this.route.close(false));
        },
      },
      this.documents.action,
    ];
  }

  get actions(): Action[] {
    const { target, fixRecordId: recordId, processType } = this.repair;
    return [
      {
        text: S.loaded.re_submit,
        fits: () => this.isRevoked,
        open: async () => {
          const isHandedIn = await goFixApplyPage(target, { recordId, processType });
          if (isHandedIn) this.isRevoked = false; // it is on its way again
          return isHandedIn;
        },
      },
    ];
  }

  async reload() {
    this.update();
    return true;
  }
}
