/*
 * Draws one defect record as a card and joins that card to the list controller, from which
 * listPage builds the whole page. The card gets its row and the controller as props, and a tap
 * goes back to the controller's open by way of perform.
 */
import machine from 'assets/images/marks/machine.svg';
import step from 'assets/images/marks/process.svg';
import reason from 'assets/images/marks/reason.svg';
import note from 'assets/images/marks/remark.svg';
import time from 'assets/images/marks/time.svg';
import quantity from 'assets/images/records/defects.svg';
import pictures from 'assets/images/records/picture.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DefectListController } from './DefectListController';
import style from './DefectListPage.module.css';

/**
 * Process type and remarks turn into null when they are empty as well as when they are missing,
 * since || also catches ''. The other facts use ?? and so keep a place with ''. The picture tag
 * depends on row.images being truthy.
 */
const DefectCard = ({ row, controller }: CardProps<DefectListController>) => (
  <DvCard
    title={row.productName}
    tags={row.images && <DvIcon src={pictures} class={style.pictures} />}
    facts={[
      [
        [reason, row.rejectsReason ?? ''],
        [quantity, row.rejectsNumber ?? '', '#d0021b'],
      ],
      [
        [machine, row.machineName ?? ''],
        [time, row.entryTime ?? ''],
      ],
      [
        [step, row.processType || null],
        [note, row.remarks || null],
      ],
    ]}
    onTap={() => perform(controller, controller.open, row)}
  />
);

export const DefectListPage = listPage(DefectListController, DefectCard);
