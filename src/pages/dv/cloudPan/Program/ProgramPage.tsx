/*
 * Shows one program: its facts once they are loaded, and its text below. The file id from the
 * route drives both the request for the record and the choice of a machine to send the program to.
 * The same `OneRecord` feeds the title, the facts and the text, so the details are declared in one
 * place.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { ProgramText } from '@/page_kit/record/ProgramText';
import { S } from '@/resources/S';
import { goChooseDevicePage } from '@/router/ChooseRoute';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { ProgramFacts } from './ProgramFacts';

/** A program for CNC machines. */
class ProgramController extends DvPageController<{ fileName: string | null; fileId: string | null }> {
  private readonly fileId = this.getArgOrParams('fileId') ?? null;
  readonly program = new OneRecord(this, () => TaskDetailApi.getProgramDetail(this.fileId));

  /**
   * A name that came with the route wins, so the head bar need not wait for the request. Without
   * one the title is empty until the record brings `programFileName`.
   */
  get title() {
    return this.getArg('fileName') ?? this.program.data?.programFileName ?? '';
  }

  /** The page on which a machine is chosen also sends the program there. */
  readonly distribute = () =>
    goChooseDevicePage({
      title: S.loaded.choose_distribute_device,
      isShowUnderRepair: false,
      relDataId: this.fileId,
      forWho: 'programDistribute',
    });
}

/**
 * `ProgramFacts` needs a whole record and so waits for `data`; `ProgramText` is given the record
 * holder itself and is there from the start.
 */
export const ProgramPage = page(ProgramController, ({ controller: { title, program, distribute } }) => (
  <DvScaffold
    head={
      <DvHeadBar
        title={title}
        actions={<DvHeadButton onTap={() => void distribute()}>{S.loaded.distribute_text}</DvHeadButton>}
      />
    }
  >
    {program.data && <ProgramFacts program={program.data} />}
    <ProgramText program={program} />
  </DvScaffold>
));
