import done from 'assets/images/common/done.svg';
import current from 'assets/images/common/radioChosen.svg';
import ahead from 'assets/images/common/unticked.svg';
import { Fragment } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { whenIdle } from '@/core_kit/whenIdle';
import type { DeviceFlowStatusEntity } from '@/entity/device/DeviceFlowEntity';
import { S } from '@/resources/S';
import style from './FlowStatusBar.module.css';

const icons: Record<string, string | undefined> = { 1: done, 2: current };

/** In some languages the steps are wider than the screen. To measure them can wait until the page has been drawn. */
const bringIntoView = (step: HTMLElement | null) =>
  void whenIdle(() => step?.scrollIntoView({ block: 'nearest', inline: 'center' }));

/** How far the tasks in production have come in the plant's quality control. */
export function FlowStatusBar({ status }: { status: DeviceFlowStatusEntity }) {
  const { die_change, bk_debug, first_check, inspection_label } = S.loaded;
  const steps = [
    { name: die_change, state: status.changeMoldStatus },
    { name: bk_debug, state: status.debugStatus },
    { name: first_check, state: status.firstCheckStatus },
    { name: inspection_label, state: status.inspectionCheckStatus },
  ].filter(({ state }) => state !== '-1');
  return (
    <div class={style.bar}>
      {steps.map(({ name, state }, index) => (
        <Fragment key={name}>
          {index > 0 && <i class={style.line} />}
          <span class={style.step} {...(state === '2' && { 'aria-current': 'step', ref: bringIntoView })}>
            <DvIcon src={icons[state ?? ''] ?? ahead} class={style.icon} />
            {name}
          </span>
        </Fragment>
      ))}
    </div>
  );
}
