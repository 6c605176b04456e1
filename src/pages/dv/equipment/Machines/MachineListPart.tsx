/*
 * Draws the rows of the archive list, each with picture, name and number, and a tap performs the
 * controller's detail action. Where a row can have a box, it also shows how well that box is
 * heard.
 */
import none from 'assets/images/records/signal0.svg';
import weakest from 'assets/images/records/signal1.svg';
import weak from 'assets/images/records/signal2.svg';
import good from 'assets/images/records/signal3.svg';
import best from 'assets/images/records/signal4.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvIcon } from '@/core_kit/DvIcon';
import type { DeviceHomeMonitorEntity } from '@/entity/equipment/MachineArchiveEntities';
import { perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { ArchiveRow } from '@/page_kit/picker/ArchiveRow';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { MachineListController } from './MachineListController';
import style from './MachineListPart.module.css';

/**
 * The levels run downwards: '0' is the best signal and '3' the weakest.
 */
const icons: Record<string, string> = { '0': best, '1': good, '2': weak, '3': weakest };

/** How well the box of a machine is heard; of a level that nobody knows there is no picture. */
function Signal({ machine, hasText }: { machine: DeviceHomeMonitorEntity; hasText: boolean }) {
  const { signalLevel, signalStrength } = machine;
  // A strength of '0%' outweighs the level: level '0' with '0%' gives the empty picture, as does a
  // missing level. Level '2' with '40%' gives the weak one, and a level such as '7' finds nothing,
  // so no icon is drawn.
  const icon = signalLevel && signalStrength !== '0%' ? icons[signalLevel] : none;
  return (
    <span class={style.signal}>
      {icon && <DvIcon src={icon} class={style.icon} />}
      {hasText && (signalStrength || '0%')}
    </span>
  );
}

const Row = ({ row, controller }: CardProps<MachineListController>) => {
  // The signal appears for monitored rows outside assembly plants and for other devices inside
  // them, which is why the two flags have to differ. The percentage is written only beside
  // monitored machines.
  const { isMonitored, detail } = controller;
  return (
    <ArchiveRow
      imgKey={row.picUrl}
      noPicture={DefaultPicUtil.getDefaultMacPic()}
      name={row.name}
      text={row.no}
      onTap={() => perform(controller, detail, row)}
    >
      {/* Lines have no box; in assembly plants the devices beside them do. */}
      {isMonitored !== AccountUtils.isAssembleMode() && <Signal machine={row} hasText={isMonitored} />}
    </ArchiveRow>
  );
};

export const MachineListPart = listPage(MachineListController, Row);
