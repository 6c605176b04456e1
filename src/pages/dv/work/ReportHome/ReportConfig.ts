/*
 * Holds the picture and two-part headline for the banner of each monthly report; having a key here
 * is also what makes the tab treat a report as monthly.
 */
import enterprisePicture from 'assets/images/report/chartPaper.svg';
import systemPicture from 'assets/images/report/systemPaper.svg';
import { S } from '@/resources/S';

interface Banner {
  blackTxt: string;
  blueTxt: string;
  maxIcon: string;
}

/** The banners of the monthly reports, by the report's id. */
export const ReportConfig: Record<string, () => Banner> = {
  210: () => ({ blackTxt: S.loaded.enterprise_operate, blueTxt: S.loaded.analysis_report, maxIcon: enterprisePicture }),
  212: () => ({ blackTxt: S.loaded.by_kong_system, blueTxt: S.loaded.using_reports, maxIcon: systemPicture }),
};
