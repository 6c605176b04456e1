/*
 * Draws one call as a card whose buttons and executor line depend on the tab it is listed under.
 * The controller's actions, looked up by tab, become the buttons, while choosing executors goes
 * through perform with an action made for the same tab. A tap on the card opens the call's
 * details.
 */
import machine from 'assets/images/marks/machineNumber.svg';
import person from 'assets/images/marks/person.svg';
import remark from 'assets/images/marks/remark.svg';
import time from 'assets/images/marks/time.svg';
import type { CallState } from '@/network/api/CallApi';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import type { CardProps } from '@/page_kit/list/listPage';
import { Executors } from '@/page_kit/record/Executors';
import { goCallDetail } from '@/router/CallRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { chooseExecutors } from './callActions';
import type { CallController } from './CallController';

/**
 * Under 'finished' the foot is false, so no executors can be chosen there.
 */
export const CallCard = ({ row: call, tab, controller }: CardProps<CallController>) => (
  <DvCard
    title={call.callTypeName}
    facts={[
      [
        [machine, call.machineName ?? ''],
        [time, call.dateTime ?? ''],
      ],
      [
        [person, call.operator ?? ''],
        [remark, call.callNotes ?? ''],
      ],
    ]}
    onTap={() => goCallDetail(call.id)}
    foot={
      tab !== 'finished' && <Executors record={call} onTap={() => perform(controller, chooseExecutors(controller, tab), call)} />
    }
    buttons={buttonsOf(controller, controller.actions[tab as CallState], call)}
  />
);
