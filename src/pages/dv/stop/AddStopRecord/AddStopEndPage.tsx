import start from 'assets/images/stop/ic_kaishishijian_12_black.png';
import person from 'assets/images/stop/ic_renyuan_12_black.png';
import duration from 'assets/images/stop/ic_shichang_12_back.png';
import reason from 'assets/images/stop/ic_yuanying__12_black.png';
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { type CardProps, ListView } from '@/page_kit/list/ListView';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { AddStopEndController } from './AddStopEndController';

const StopCard = ({ row, controller }: CardProps<AddStopEndController>) => (
  <DvCard
    title={row.machineName}
    facts={[
      [
        [start, row.startTime ?? ''],
        [reason, row.stopReason ?? ''],
      ],
      [
        [duration, row.stopDuration ?? ''],
        [person, row.stopPerson ?? ''],
      ],
    ]}
    buttons={buttonsOf(controller, [controller.end], row)}
  />
);

export const AddStopEndPage = page(AddStopEndController, ({ controller }) => (
  <ListView controller={controller} card={StopCard} />
));
