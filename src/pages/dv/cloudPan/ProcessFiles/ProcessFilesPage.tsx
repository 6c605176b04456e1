/*
 * Draws a list of files in which a tap opens one. Each row goes through `perform` with the
 * controller's `open`, and the line handed to `listPage` as its third piece names the current
 * grouping and lets the user choose another.
 */
import product from 'assets/images/marks/product.svg';
import time from 'assets/images/marks/time.svg';
import { perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { OrderLine } from '@/page_kit/list/OrderLine';
import { FileRow } from '@/page_kit/record/FileRow';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { ProcessFilesController } from './ProcessFilesController';

/**
 * A row without a `fileId` draws nothing. Where there is no product name an empty element takes
 * its place, so that the time stays the second child.
 */
const Row = ({ row, controller }: CardProps<ProcessFilesController>) =>
  row.fileId && (
    <FileRow name={row.fileName} aside={row.person} onTap={() => perform(controller, controller.open, row)}>
      {row.productName ? <DvIconTagView icon={product} text={row.productName} /> : <i />}
      <DvIconTagView icon={time} text={row.time} />
    </FileRow>
  );

const Grouping = ({ controller }: { controller: ProcessFilesController }) => (
  <OrderLine hasMany hint={controller.title} order={controller.grouping.name} onTap={() => void controller.chooseGrouping()} />
);

export const ProcessFilesPage = listPage(ProcessFilesController, Row, Grouping);
