import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { goDeviceShowPage } from '@/router/HomeRoute';
import { EmptyView } from '@/ui_kit/DvEmptyView/EmptyView';
import style from './AllHidden.module.css';

/** Says that the user has hidden every machine, and leads to where he can show them again. */
export const AllHidden = () => (
  <EmptyView text={S.loaded.all_device_no_show}>
    <DvInkWell class={style.again} onTap={goDeviceShowPage}>
      {S.loaded.setup_again}
    </DvInkWell>
  </EmptyView>
);
