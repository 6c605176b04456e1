/*
 * Draws one report as a tile, in a compact form or as a wide banner. Both forms sit in Tile, which
 * passes the entry to ArrangeTile, so a tap opens the report, or while arranging the mark toggles
 * it. Texts and pictures are found by appId, while value, reportDate and level are what the
 * controller has copied from the server onto the entry.
 */
import falls from 'assets/images/report/falling.svg';
import stays from 'assets/images/report/level.svg';
import rises from 'assets/images/report/rising.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import type { ReportSortEntity } from '@/entity/work/ReportSortEntity';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { ArrangeTile } from '../Arrange/ArrangeTile';
import { ReportConfig } from './ReportConfig';
import type { ReportHomeController } from './ReportHomeController';
import { reportOf } from './reports';
import style from './ReportCells.module.css';

interface Props {
  entry: ReportSortEntity;
  controller: ReportHomeController;
}

/**
 * Object keys are strings, so a level of -1 finds '-1'; a level with no key here gives undefined,
 * and the cell leaves the mark out.
 */
const trends: Record<string, string> = { 1: rises, 0: stays, '-1': falls };

/** Says of which month the latest report is, such as `2024-05-31`. */
function monthText({ reportDate }: ReportSortEntity) {
  // From '2024-05-31' the slice takes '05' and parseInt makes it 5, without the leading zero; an
  // empty date gives NaN, which ends as an empty text.
  const month = parseInt(reportDate.slice(5, 7));
  return month ? phrase(String(month), S.loaded.monthly_report_generated) : '';
}

const Tile = ({ entry, controller, class: own, children }: Props & { class?: string; children: ComponentChildren }) => (
  <ArrangeTile
    controller={controller}
    entry={entry}
    title={reportOf(entry).title}
    class={`${style.tile} ${own} ${controller.isEdit ? style.edited : ''}`}
    markClass={style.mark}
    onTap={() => controller.open(entry)}
  >
    {children}
  </ArrangeTile>
);

export const ReportCell = ({ entry, controller }: Props) => {
  const { picture, title } = reportOf(entry);
  const isMonthly = entry.appId in ReportConfig;
  const trend = trends[entry.level];
  return (
    <Tile entry={entry} controller={controller} class={style.cell}>
      <DvIcon class={style.icon} src={picture} />
      <span class={style.text}>
        <b class={style.title}>{title}</b>
        <span class={style.figures}>
          {(isMonthly && monthText(entry)) || entry.value}{' '}
          {isMonthly && <span class={style.check}>{S.loaded.go_check_label}</span>}
          {trend && <DvIcon class={style.trend} src={trend} />}
        </span>
      </span>
    </Tile>
  );
};

/** A monthly report that has the width for itself. */
export const ReportBanner = ({ entry, controller }: Props) => {
  // The entry must have a key in ReportConfig, or the call fails on undefined; the page draws
  // banners from analysisEntries, which the controller fills by that same key.
  const { blackTxt, blueTxt, maxIcon } = ReportConfig[entry.appId]!();
  return (
    <Tile entry={entry} controller={controller} class={style.banner}>
      <span class={style.text}>
        <b class={style.headline}>
          {blackTxt}
          <span class={style.blue}>{blueTxt}</span>
        </b>
        <span class={style.figures}>
          {monthText(entry)} <span class={style.pill}>{S.loaded.go_check_label}</span>
        </span>
      </span>
      <DvIcon class={style.picture} src={maxIcon} />
    </Tile>
  );
};
