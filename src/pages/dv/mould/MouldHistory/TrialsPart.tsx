/*
 * Lists the trials of one mould and opens the one that is tapped. The controller first finds out
 * how the plant runs its trials and keeps that in flow; the list request and the detail page both
 * get it as moldTestMode. While it is unknown, both use trialFlowOf(null) in its place.
 */
import type { MoldTrialEntity } from '@/entity/trial/MoldTrialEntity';
import { type TrialFlow, trialFlowOf, TrialState } from '@/entity/trial/trialStates';
import { TrialApi } from '@/network/api/TrialApi';
import { type Action, perform } from '@/page_kit/action/Action';
import type { History } from '@/page_kit/history/History';
import { ListController } from '@/page_kit/list/ListController';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { TrialCard } from '@/page_kit/record/TrialCard';
import { goMoldTrialDetailTabPage } from '@/router/TrialRoute';

class TrialsController extends ListController<MoldTrialEntity, object, History> {
  readonly title = '';
  /** How the plant tries its moulds out, once that is known. */
  private flow?: TrialFlow;
  readonly lists = new RecordLists<MoldTrialEntity>(this, (pageIndex) => this.ask(pageIndex));

  private async ask(pageIndex: number) {
    if (!this.flow) {
      const { code, data } = await this.send(TrialApi.getMoldTestMode());
      // Only an answer with code '1' is kept. After any other, flow stays undefined: the list is
      // still asked for, with the fallback, and the next page tries again.
      if (code === '1') this.flow = trialFlowOf(data);
    }
    const moldTestMode = this.flow ?? trialFlowOf(null);
    const question = { moldId: this.outer!.id, dataType: '0', trialType: TrialState.all };
    return this.send(TrialApi.getMoldTrialList({ ...question, pageIndex, moldTestMode }));
  }

  readonly detail: Action<MoldTrialEntity> = {
    text: '',
    // The ids and processType come from the trial itself, while the mode is the plant's present
    // one.
    open: ({ recordId, fixId, processType }) =>
      goMoldTrialDetailTabPage({
        recordId,
        fixId,
        processType,
        type: TrialState.ended,
        moldTestMode: this.flow ?? trialFlowOf(null),
      }),
  };
}

const Card = ({ row, controller }: CardProps<TrialsController>) => (
  <TrialCard trial={row} state={TrialState.ended} onTap={() => perform(controller, controller.detail, row)} />
);

export const TrialsPart = listPage(TrialsController, Card);
