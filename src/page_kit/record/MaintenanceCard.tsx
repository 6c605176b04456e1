import number from 'assets/images/marks/machineNumber.svg';
import plan from 'assets/images/marks/schedule.svg';
import wrong from 'assets/images/records/abnormal.svg';
import type { ComponentProps } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import type { MaintenanceTaskEntity } from '@/entity/maintenance/MaintenanceTaskEntity';
import type { Target } from '@/entity/Target';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { DefaultPicUtil } from './DefaultPicUtil';
import style from './MaintenanceCard.module.css';

/** What lists and the page of a maintenance both know of it. */
type Head = Pick<
  MaintenanceTaskEntity,
  'name' | 'number' | 'picture' | 'pictures' | 'plan' | 'isManual' | 'auditStatus' | 'wasted' | 'isError' | 'systemType'
>;
interface Props extends Pick<ComponentProps<typeof DvCard>, 'facts' | 'onTap' | 'children'> {
  target: Target;
  record: Head;
  /** Whether something was found wrong, and whether it was approved or declared void. */
  showsOutcome: boolean;
  /** Says of each whether somebody or the plan has asked for it, and not only of the rare ones. */
  showsOrigin?: boolean;
}

/** A maintenance: of what, and by which plan. */
export const MaintenanceCard = ({ target, record, showsOutcome, showsOrigin, facts = [], ...card }: Props) => (
  <DvCard
    {...card}
    title={record.name}
    picture={record.picture}
    pictures={record.pictures}
    noPicture={
      target === 'mold' ? DefaultPicUtil.getDefaultMoldPic() : DefaultPicUtil.getDefaultMacPic(record.systemType ?? undefined)
    }
    tags={
      <>
        {showsOutcome && record.isError && <DvIcon src={wrong} class={style.wrong} />}
        {showsOutcome && record.auditStatus === '1' && <DvTagView text={S.loaded.pass_text} color="var(--work)" />}
        {record.isManual && <DvTagView text={S.loaded.by_hand} color={showsOrigin ? 'var(--idle)' : 'var(--active)'} />}
        {showsOrigin && !record.isManual && <DvTagView text={S.loaded.by_system} color="var(--active)" />}
      </>
    }
    number={[number, record.number]}
    facts={[[[plan, record.plan]], ...facts]}
    stamp={showsOutcome && record.wasted && <DvPrintImage type="waste" />}
  />
);
