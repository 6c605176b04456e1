/*
 * Draws the machine and the period of a `MachineFilter` and passes taps back to it, without any
 * state of its own. The filter updates its page after a change, and the bar is then drawn with the
 * new values.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import type { MachineFilter } from './MachineFilter';
import style from './MachineFilterBar.module.css';

/** Above a list of records: whose they are on the left, from when to when on the right. */
export function MachineFilterBar({ filter }: { filter: MachineFilter }) {
  // `query` formats both moments as requests take them, so the bar shows the very texts that are
  // sent.
  const { machine, options, query, isPeriodOpen } = filter;
  const { start_time_label, end_time_label } = S.loaded;
  return (
    <div class={style.bar}>
      <div class={style.machine}>
        <PullDownMenu
          columns={[{ title: machine.name, options, chosenId: machine.titleId, onChange: (option) => filter.choose(option) }]}
        />
      </div>
      <div class={`${style.period} ${isPeriodOpen ? style.open : ''}`}>
        <DvInkWell title={start_time_label} onTap={() => filter.setTimeRange('start')}>
          {query.startTime}
        </DvInkWell>
        ~
        <DvInkWell title={end_time_label} onTap={() => filter.setTimeRange('end')}>
          {query.endTime}
        </DvInkWell>
      </div>
    </div>
  );
}
