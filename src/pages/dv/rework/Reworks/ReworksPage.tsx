/*
 * Draws a card for each repair record and joins it with `ReworksController` into the list page.
 * The record's input mode picks the first fact, the tab picks the others, and the buttons come
 * from the controller's actions for that tab.
 */
import noPicture from 'assets/images/common/metalPartPhoto.svg';
import quantity from 'assets/images/marks/amount.svg';
import number from 'assets/images/marks/machineNumber.svg';
import step from 'assets/images/marks/process.svg';
import code from 'assets/images/marks/productNumber.svg';
import reason from 'assets/images/marks/reason.svg';
import result from 'assets/images/marks/result.svg';
import time from 'assets/images/marks/time.svg';
import { buttonsOf } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { inPairs } from '@/page_kit/task/factLines';
import { ReworkState, ReworkWay } from '@/router/ReworkRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { ReworksController } from './ReworksController';

function ReworkCard({ row, tab, controller }: CardProps<ReworksController>) {
  // Each fact is an icon with its text. A rework entered by code shows that code; otherwise
  // `repairNum` stands in its place, so '12' shows beside the quantity icon.
  const product: [string, string] =
    row.inputMode === ReworkWay.byCode ? [code, row.productCode ?? ''] : [quantity, row.repairNum ?? ''];
  // Built once since both layouts use it: third for finished reworks, second otherwise.
  const when: [string, string] = [time, row.createTime ?? ''];
  return (
    <DvCard
      title={row.productName}
      number={[number, row.productNo]}
      picture={row.productPic}
      pictures={row.allProductPic}
      noPicture={noPicture}
      facts={inPairs(
        tab === ReworkState.finished
          ? [product, [step, row.happenProcessName ?? ''], when, [result, '']]
          : [product, when, [reason, row.repairReason ?? '']],
      )}
      buttons={buttonsOf(controller, controller.actionsIn(tab), row)}
    />
  );
}

/** The products that go back to be repaired, with a tab for each state. */
export const ReworksPage = listPage(ReworksController, ReworkCard);
