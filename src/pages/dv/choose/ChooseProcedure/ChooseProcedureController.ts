/*
 * Gets all procedures with one request and offers them as a single list, while the route's
 * arguments say which are already chosen or ignored.
 */
import type { ProcedureEntity } from '@/entity/choose/ProcedureEntity';
import { ChooseProcessApi } from '@/network/api/ChooseProcessApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ChooseProcedureArgs } from '@/router/ChooseRoute';

/** Lets the user choose one or several steps of production. */
export class ChooseProcedureController extends PickerController<ProcedureEntity, ChooseProcedureArgs> {
  readonly title = this.getArg('title') ?? S.loaded.choose_procedure;
  /**
   * Only a missing argument falls back to single choice; an explicit false is kept by ?? and
   * allows several.
   */
  override readonly isSingle = this.getArg('isSingleChoose') ?? true;
  private readonly procedures = new ChoiceList<ProcedureEntity>(this, {
    // These are the same three texts that a row of the page shows.
    texts: ({ name, no, type }) => [name, no, type],
    chosen: this.getArg('chosenData'),
    ignored: this.getArg('ignoreData'),
  });
  readonly lists = [this.procedures];

  protected load() {
    return this.ask(ChooseProcessApi.getProcedureList(), (procedures) => this.procedures.offer(procedures));
  }
}
