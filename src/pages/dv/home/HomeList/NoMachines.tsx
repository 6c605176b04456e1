import { DvInkWell } from '@/core_kit/DvInkWell';
import { Loading } from '@/core_kit/overlay/Loading';
import { S } from '@/resources/S';
import { goDeviceShowPage } from '@/router/HomeRoute';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import type { HomeListController } from './HomeListController';
import style from './NoMachines.module.css';

/** Says why there are no machines, and leads out of it: they could not be read, or the user has hidden every one. */
export const NoMachines = ({ list }: { list: HomeListController }) =>
  list.isUnread ? (
    <DvEmptyView text={S.loaded.load_failed}>
      <DvInkWell class={style.again} onTap={() => list.refresh(true).finally(Loading.hold())}>
        {S.loaded.reload}
      </DvInkWell>
    </DvEmptyView>
  ) : (
    <DvEmptyView text={S.loaded.all_device_no_show}>
      <DvInkWell class={style.again} onTap={goDeviceShowPage}>
        {S.loaded.setup_again}
      </DvInkWell>
    </DvEmptyView>
  );
