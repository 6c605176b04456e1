/*
 * Shows yesterday's plant figures as two columns of items around a health badge. Everything comes
 * from the one total, which is null until it has loaded; the layout is then drawn at once, with
 * empty figures and no texts about the change. Item sets a figure above its captions and leaves
 * the splitting of number and unit to Figure.
 */
import good from 'assets/images/report/fair.svg';
import excellent from 'assets/images/report/good.svg';
import bad from 'assets/images/report/poor.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import type { ReportTotalDataEntity } from '@/entity/work/ReportTotalDataEntity';
import { S } from '@/resources/S';
import style from './ReportHomeHead.module.css';

interface Props {
  total: ReportTotalDataEntity | null;
}

const Badge = ({ total }: Props) => {
  // The image names follow the grade, not the file: good draws fair.svg and excellent draws
  // good.svg.
  const grades: Record<string, [ring: string, color: string | undefined, text: string]> = {
    1: [excellent, style.excellent, S.loaded.excellent_label],
    0: [good, style.good, S.loaded.good_label],
    '-1': [bad, style.bad, S.loaded.bad_label],
  };
  // Without a total, or with a level not listed, the badge takes the excellent ring but no text or
  // colour, so it names no grade.
  const [ring, color, text] = grades[total?.level ?? ''] ?? [excellent, '', ''];
  return (
    <div class={style.badge}>
      <DvIcon class={style.ring} src={ring} />
      <span class={color}>{text}</span>
      <b class={style.index}>{total?.healthRate}</b>
      <span>{S.loaded.production_health_label}</span>
    </div>
  );
};

/** A figure with its unit, as in 86.5% or 20h, in smaller type. */
const Figure = ({ value }: { value: string }) => {
  // '86.5%' splits into '86.5' and '%', '20h' into '20' and 'h'. The last character is taken, so
  // the unit must stand at the end; without one, unit is empty and the slice keeps the whole
  // value.
  const unit = /[%h]/.test(value) ? value.slice(-1) : '';
  return (
    <b class={style.figure}>
      {value.slice(0, value.length - unit.length)}
      {unit && <small> {unit}</small>}
    </b>
  );
};

const Item = ({ title, value = '', content }: { title: string; value?: string; content: string }) => (
  <div class={style.item}>
    <Figure value={value} />
    <span class={style.content}>{content}</span>
    <span class={style.title}>{title}</span>
  </div>
);

/** How the plant did yesterday. */
export const ReportHomeHead = ({ total }: Props) => {
  const texts = S.loaded;
  // Just '1' reads as a fall; any other vary, null included, reads as an increase.
  const change = (vary: string | null, difference: string) =>
    (vary === '1' ? texts.down_from_the_previous_day : texts.increase_over_the_previous_day)(difference);
  return (
    <div class={style.head}>
      <div class={style.column}>
        <Item
          title={texts.report_yesterday_label}
          value={total?.yesterdayMacRate}
          content={texts.report_exceed_label(total ? total.macRateBeyond : '-')}
        />
        <Item
          title={texts.yesterday_good_product_rate}
          value={total?.yesterdayNonDefectiveRate}
          content={total ? change(total.yesterdayNonDefectiveRateVary, total.yesterdayNonDefectiveRateDiff) : ''}
        />
      </div>
      <Badge total={total} />
      <div class={`${style.column} ${style.right}`}>
        <Item
          title={texts.capacity_achievement_rate_yesterday}
          value={total?.yesterdayGoalRate}
          content={total ? change(total.yesterdayGoalRateVary, total.yesterdayGoalRateDiff) : ''}
        />
        <Item
          title={texts.report_yesterday_rate_label}
          value={total?.yesterdayProductionRate}
          content={texts.report_standard_label}
        />
      </div>
    </div>
  );
};
