/*
 * Lists the repairs of one mould as cards. Before the list itself, the controller asks how the
 * plant handles repairs now; it keeps that processType and sends it with the list requests and to
 * the page that a tap opens. Which page that is depends on the repair: one entered without a
 * process opens as a record, another as a repair in its process.
 */
import type { FixListEntity } from '@/entity/fix/FixListEntity';
import { FixApi } from '@/network/api/FixApi';
import { type Action, perform } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { repairCard } from '@/page_kit/record/repairCard';
import { goFixDetailPage, goFixRecordPage } from '@/router/DeviceFixRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import type { MouldHistory } from './MouldHistoryPage';

/** The plant had no process for repairs when this one was entered. */
const wasEntered = ({ processAtCreationTime }: FixListEntity) => processAtCreationTime === '0';
/** Who may see the history of a mould sees its repairs. */
const asHistory = { headers: { button: 'moldResumeAuditor' } };

class RepairsController extends ListController<FixListEntity, object, MouldHistory> {
  readonly title = '';
  /** How the plant repairs its moulds now. */
  private processType: string | null = null;
  readonly lists = new RecordLists<FixListEntity>(this, (pageIndex) => this.ask(pageIndex));

  private async ask(pageIndex: number) {
    const question = { moldId: this.outer!.mouldId, dataType: '0' };
    // Once a value is there, later pages skip this request. An answer without one leaves null, and
    // the next page asks again. It has to be awaited first, because the list request below carries
    // the result.
    this.processType ??= (await this.send(FixApi.getFixProcess('mold', question), asHistory)).data?.processType ?? null;
    const { processType } = this;
    return this.send(FixApi.getFixList('mold', 'End', { ...question, processType, pageIndex, callType: '1' }));
  }

  readonly detail: Action<FixListEntity> = {
    text: '',
    open: (repair) => {
      const { recordId } = repair;
      const { processType } = this;
      // Goes by the process at the time the repair was entered, not by today's: with '0' there it
      // opens the record page, whatever processType says now.
      if (wasEntered(repair)) return goFixRecordPage('mold', { recordId, processType }, true);
      return goFixDetailPage('mold', { fixRecordId: recordId, processType, readOnly: true });
    },
  };
}

const RepairCard = ({ row, controller }: CardProps<RepairsController>) => (
  <DvCard
    {...repairCard(row, 'mold', true)}
    stamp={row.isCnacel === '1' && <DvPrintImage type="withdraw" />}
    onTap={() => perform(controller, controller.detail, row)}
  />
);

export const RepairsPart = listPage(RepairsController, RepairCard);
