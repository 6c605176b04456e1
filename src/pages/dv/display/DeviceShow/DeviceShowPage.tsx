/*
 * Draws a switch for each machine and two buttons that turn all of them on or off. The list gets
 * its rows from the controller's paged list, and shared hands the controller to the rows, so that
 * a switch can call show on it. A switch draws what its row holds, so a value that the controller
 * puts back shows up at the next drawing.
 */
import { page } from '@/core_kit/pages/page';
import type { DeviceShowEntity } from '@/entity/display/DeviceShowEntity';
import { listProps } from '@/page_kit/list/listProps';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSmallButton } from '@/ui_kit/DvSmallButton/DvSmallButton';
import { DvSwitcherItemView } from '@/ui_kit/DvSwitcherItemView/DvSwitcherItemView';
import { DeviceShowController } from './DeviceShowController';
import style from './DeviceShowPage.module.css';

/**
 * The flag is text: '1' is on, and anything else, null included, is off. A machine without a name
 * gets an empty title.
 */
const MachineRow = ({ row, controller }: { row: DeviceShowEntity; controller: DeviceShowController }) => (
  <DvSwitcherItemView title={row.machineName ?? ''} value={row.show === '1'} onChange={(shown) => controller.show(row, shown)} />
);

/** Which machines the machine list shows. */
export const DeviceShowPage = page(DeviceShowController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.show_device_set} />}>
    <div class={style.tools}>
      <DvSmallButton onTap={() => controller.showAll(true)}>{S.loaded.chosen_all}</DvSmallButton>
      <DvSmallButton onTap={() => controller.showAll(false)}>{S.loaded.chosen_none}</DvSmallButton>
    </div>
    <DvSelfLoadingList
      {...listProps(controller.machines)}
      rows={controller.machines.rows}
      rowKey="machineId"
      row={MachineRow}
      shared={{ controller }}
    />
  </DvScaffold>
));
