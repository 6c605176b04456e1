import type { FixListEntity } from '@/entity/repair/FixListEntity';
import { EquipmentApi } from '@/network/api/EquipmentApi';
import { RepairApi } from '@/network/api/RepairApi';
import { goFixDetailPage, goFixRecordPage } from '@/router/RepairRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { type Action, perform } from '../action/Action';
import { ListController } from '../list/ListController';
import { type CardProps, listPage } from '../list/listPage';
import { RecordLists } from '../list/RecordLists';
import { repairCard } from '../record/repairCard';
import { type History, onlyFirstPage } from './History';

/** The plant had no process for repairs when this one was entered. */
const wasEntered = ({ processAtCreationTime }: FixListEntity) => processAtCreationTime === '0';
/** By the simple process, as most plants. */
const simple = '1';
/** Who may see the history of a mould sees its repairs. */
const asHistory = { headers: { button: 'moldResumeAuditor' } };

class RepairsController extends ListController<FixListEntity, object, History> {
  readonly title = '';
  /** How the plant repairs such things now. */
  private processType: string | null = null;
  readonly lists = new RecordLists<FixListEntity>(this, (pageIndex) =>
    this.outer!.target === 'mold' ? this.askOfMould(pageIndex) : this.askOfMachine(pageIndex),
  );

  private async askOfMould(pageIndex: number) {
    const question = { moldId: this.outer!.id, dataType: '0' };
    this.processType ??= (await this.send(RepairApi.getFixProcess('mold', question), asHistory)).data?.processType ?? null;
    const { processType } = this;
    return this.send(RepairApi.getFixList('mold', 'End', { ...question, processType, pageIndex, callType: '1' }));
  }
  private async askOfMachine(pageIndex: number) {
    this.processType ??= (await this.send(RepairApi.getFixProcess('device'))).data?.processType ?? null;
    return onlyFirstPage(await this.send(EquipmentApi.getMachineEndDeviceList(this.outer!.id, pageIndex)));
  }

  readonly detail: Action<FixListEntity> = {
    text: '',
    open: (repair) => {
      const { recordId } = repair;
      const { target } = this.outer!;
      // Where the server has not said it, the page of a mould's repair asks by itself.
      const processType = this.processType ?? (target === 'device' ? simple : null);
      if (wasEntered(repair)) return goFixRecordPage(target, { recordId, processType, readOnly: true });
      return goFixDetailPage(target, { fixRecordId: recordId, processType, readOnly: true });
    },
  };
}

const RepairCard = ({ row, controller }: CardProps<RepairsController>) => (
  <DvCard
    {...repairCard(row, controller.outer!.target, true)}
    stamp={row.isCnacel === '1' && <DvPrintImage type="withdraw" />}
    onTap={() => perform(controller, controller.detail, row)}
  />
);

/** The repairs of a machine or a mould that have ended. */
export const RepairsPart = listPage(RepairsController, RepairCard);
