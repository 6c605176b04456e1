/*
 * Draws a spot check as a card, both in the lists and on the check's own page. Target decides the
 * mark before the number and the default picture; the rest comes from the task, such as the tags,
 * the facts and the stamp of a wasted check. What concerns ticks and taps is passed on to DvCard
 * untouched.
 */
import machine from 'assets/images/marks/machine.svg';
import machineNo from 'assets/images/marks/machineNumber.svg';
import mouldNo from 'assets/images/marks/mouldNumber.svg';
import person from 'assets/images/marks/person.svg';
import template from 'assets/images/marks/template.svg';
import time from 'assets/images/marks/time.svg';
import wrong from 'assets/images/records/abnormal.svg';
import type { ComponentChildren, ComponentProps } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import type { SpotCheckTaskEntity } from '@/entity/check/SpotCheckTaskEntity';
import type { Target } from '@/entity/Target';
import { CheckProgress } from '@/page_kit/conclusion/CheckProgress';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import style from './SpotCheckCard.module.css';

/**
 * Just these three props of DvCard are open to the caller; the card works out the others from the
 * task.
 */
interface Props extends Pick<ComponentProps<typeof DvCard>, 'ticked' | 'onTap' | 'onHold'> {
  target: Target;
  task: SpotCheckTaskEntity;
  /** How much is done: only of a check that has begun, and not ended. */
  showsProgress?: boolean;
  /** After the name. */
  children?: ComponentChildren;
}

/** The plant's word for a shift without "shift". */
export const ShiftTag = ({ shift }: { shift: string | null }) => {
  // Keeps what stands before the first 班: '早班' gives '早', and a text without that character stays
  // whole. Null, an empty text or '班' alone gives no tag.
  const text = shift?.split('班')[0];
  return text ? <DvTagView text={text} color="var(--active)" /> : null;
};

/** A spot check: of what, by which template, and how far it has come. */
export function SpotCheckCard({ target, task, showsProgress, children, ...card }: Props) {
  const { machineName, produceDate, lastProsecutor, checkTime } = task;
  const isMould = target === 'mold';
  // Each inner list is a row of pairs, a mark and its text. An empty machine name is made null, so
  // that it counts as missing.
  const facts: ComponentProps<typeof DvCard>['facts'] = [
    [
      [template, task.templateName],
      [machine, machineName || null],
    ],
  ];
  // Who checked and when take the place of produceDate. One of the two is enough for that: with a
  // lastProsecutor but no checkTime, produceDate is still left out.
  if (lastProsecutor || checkTime) {
    facts.push([
      [person, lastProsecutor],
      [time, checkTime],
    ]);
  } else if (produceDate) facts.push([[time, produceDate]]);
  // The passed-on props stand first, so they can't replace what is set here.
  return (
    <DvCard
      {...card}
      title={task.name}
      picture={task.picture}
      pictures={task.pictures}
      noPicture={isMould ? DefaultPicUtil.getDefaultMoldPic() : DefaultPicUtil.getDefaultMacPic()}
      tags={
        <>
          {children}
          {task.isError && <DvIcon src={wrong} class={style.wrong} />}
          {task.reviewType === '1' && <DvTagView text={S.loaded.pass_text} color="var(--work)" />}
          <ShiftTag shift={task.checkType} />
        </>
      }
      number={[isMould ? mouldNo : machineNo, task.number]}
      facts={facts}
      stamp={task.wasted && <DvPrintImage type="waste" />}
    >
      {showsProgress && <CheckProgress done={task.qtyInspected} all={task.totalQtyTestItems} />}
    </DvCard>
  );
}
