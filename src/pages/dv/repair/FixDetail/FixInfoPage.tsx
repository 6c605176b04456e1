/*
 * Displays a repair order as a picture of what is repaired and a form with its details. The list
 * component gets no rows of its own: it is handed refresh to call, and the form is passed as its
 * empty content. As long as there is no order, that content is the failure message, whose retry
 * runs the same refresh.
 */
import assemblyLine from 'assets/images/common/assemblyHall.svg';
import cncMachine from 'assets/images/common/cncHall.svg';
import mouldingMachine from 'assets/images/common/injectionHall.svg';
import noMould from 'assets/images/home/mould.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { page } from '@/core_kit/pages/page';
import type { FixBaseInfoEntity } from '@/entity/repair/FixBaseInfoEntity';
import type { Target } from '@/entity/Target';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { ListFailure } from '@/page_kit/ListFailure';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { DvImagePreviewPic } from '@/ui_kit/DvImagePreviewPic/DvImagePreviewPic';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { DvRollSwipe } from '@/ui_kit/DvRollSwipe/DvRollSwipe';
import { FixInfoController } from './FixInfoController';
import style from './FixInfoPage.module.css';

/** What is repaired. */
function Pictures({ target, order }: { target: Target; order: FixBaseInfoEntity }) {
  // A mould can have several stored pictures to swipe through, a machine is shown with one.
  if (target === 'mold') return <DvRollSwipe pictures={BoxUploadUtil.stored(order.allMoldPic)} noPicture={noMould} />;
  // An order without a system type takes that of the account. ASSEMBLY and CNC have default
  // pictures of their own; any other type, for example IMM, falls through to the moulding machine.
  const type = order.systemType || AccountUtils.getSystemType();
  const noMachine = { ASSEMBLY: assemblyLine, CNC: cncMachine }[type] ?? mouldingMachine;
  return <DvImagePreviewPic imgKey={order.picUrl} noPicture={noMachine} class={style.machine} />;
}

export const FixInfoPage = page(FixInfoController, ({ controller }) => {
  const { repair, order, rows, failure, refresh } = controller;
  return (
    <div class={style.info}>
      <DvSelfLoadingList
        rows={[]}
        row={() => null}
        onRefresh={refresh}
        empty={
          order ? (
            <div>
              <DvForm readOnly page={controller} rows={rows} />
            </div>
          ) : (
            <ListFailure reason={failure} onRetry={() => void refresh()} />
          )
        }
      >
        {order && <Pictures target={repair.target} order={order} />}
      </DvSelfLoadingList>
    </div>
  );
});
