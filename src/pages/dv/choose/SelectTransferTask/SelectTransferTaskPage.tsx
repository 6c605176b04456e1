/*
 * Shows the tasks of SelectTransferTaskController as cards, with a save button at the foot. A tap
 * on a card only changes its tick; the choice leaves the page when the button calls save.
 */
import noPicture from 'assets/images/common/plasticPartPhoto.svg';
import { page } from '@/core_kit/pages/page';
import { type CardProps, ListView } from '@/page_kit/list/ListView';
import { factLines } from '@/page_kit/task/factLines';
import { S } from '@/resources/S';
import { DvBottomButton } from '@/ui_kit/DvBottomButton/DvBottomButton';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { SelectTransferTaskController } from './SelectTransferTaskController';

/**
 * A missing colour or name simply drops out of the title: "red" and "cap" give "[redcap]", and
 * without a colour "[cap]" remains.
 */
const Task = ({ row, controller: { ticks } }: CardProps<SelectTransferTaskController>) => (
  <DvCard
    title={`[${row.color ?? ''}${row.name ?? ''}]`}
    picture={row.productPic}
    pictures={row.allProductPic}
    noPicture={noPicture}
    facts={factLines(row.taskListContent)}
    ticked={ticks.has(row)}
    onTap={() => ticks.toggle(row)}
  />
);

export const SelectTransferTaskPage = page(SelectTransferTaskController, ({ controller }) => (
  <DvScaffold
    head={<DvHeadBar title={controller.title} />}
    foot={<DvBottomButton text={S.loaded.save_label} onTap={() => controller.save()} />}
  >
    <ListView controller={controller} card={Task} />
  </DvScaffold>
));
