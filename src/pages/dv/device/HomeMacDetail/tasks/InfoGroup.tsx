/*
 * Draws a caption, the group's rows and, if there are folded rows, a button that shows or hides
 * them. Whether the group is unfolded is stored on the group record and not in the component,
 * which lets keepPlace copy it to the next snapshot.
 */
import fold from 'assets/images/common/down.svg';
import settings from 'assets/images/home/settings.svg';
import { DrawnLater } from '@/core_kit/DrawnLater';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { ChildEntity, GroupEntity } from '@/entity/device/HomeMacDetailEntity';
import { S } from '@/resources/S';
import type { HomeMacDetailController } from '../HomeMacDetailController';
import { arrangeInfo } from './arrangeInfo';
import { Caption } from './Caption';
import { InfoRow } from './InfoRow';
import style from './InfoGroup.module.css';

interface Props {
  controller: HomeMacDetailController;
  group: GroupEntity;
  taskNo: string | null;
}

/** So many rows are drawn at once; on a long screen, the others follow a moment later. */
const inSight = 6;

/** Information about a task under one caption; some of it shows once the group is unfolded. */
export function InfoGroup({ controller, group, taskNo }: Props) {
  const { titleId, title, isExpand } = group;
  // The lists showChilds and moreChilds come before childs and hideChilds. Even an empty one wins,
  // since only null or undefined falls through.
  const rows = group.showChilds ?? group.childs ?? [];
  const folded = group.moreChilds ?? group.hideChilds ?? [];
  const { machineId } = controller;
  const draw = (row: ChildEntity, i: number) => <InfoRow key={i} row={row} machineId={machineId} taskNo={taskNo} />;
  const toggle = () => {
    // The record is changed before update(), so that the redraw finds the new value.
    group.isExpand = !isExpand;
    controller.update();
  };
  // Of eight rows, six are drawn at once and two go through DrawnLater. Its key makes it start
  // afresh when the task changes.
  return (
    <section class={style.group}>
      <Caption text={title}>
        {titleId === '生产信息' && (
          <DvInkWell
            class={style.settings}
            aria-label={S.loaded.task_information_sorting}
            onTap={() => void arrangeInfo(controller)}
          >
            <DvIcon src={settings} />
          </DvInkWell>
        )}
      </Caption>
      <div role="list">
        {rows.slice(0, inSight).map(draw)}
        <DrawnLater key={taskNo}>{rows.slice(inSight).map(draw)}</DrawnLater>
        {isExpand && folded.map(draw)}
      </div>
      {folded.length > 0 && (
        <DvInkWell class={style.fold} aria-expanded={isExpand} aria-label={title ?? ''} onTap={toggle}>
          <DvIcon src={fold} />
        </DvInkWell>
      )}
    </section>
  );
}
