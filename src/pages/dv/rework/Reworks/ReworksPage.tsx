import number from 'assets/images/mac/ic_shebeibh_12_black.png';
import code from 'assets/images/remake/ic_chanpinshuliang.png';
import step from 'assets/images/remake/ic_gongxu.png';
import result from 'assets/images/remake/ic_jieguo_12_black.png';
import quantity from 'assets/images/remake/ic_suliang_12_black.png';
import time from 'assets/images/remake/ic_time_12_black.png';
import reason from 'assets/images/remake/ic_yuanying__12_black.png';
import noPicture from 'assets/images/remake/pic_jinshu_yuanjiao_44.png';
import { buttonsOf } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { inPairs } from '@/page_kit/task/factLines';
import { ReworkState, ReworkWay } from '@/router/ReworkRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { ReworksController } from './ReworksController';

function ReworkCard({ row, tab, controller }: CardProps<ReworksController>) {
  const product: [string, string] =
    row.inputMode === ReworkWay.byCode ? [code, row.productCode ?? ''] : [quantity, row.repairNum ?? ''];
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
