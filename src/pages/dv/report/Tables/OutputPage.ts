/*
 * Makes the output page and gives it the summary's chart.
 */
import { OutputController } from './OutputController';
import { SummaryChart } from './SummaryChart';
import { tablePage } from './tablePage';

export const OutputPage = tablePage(OutputController, SummaryChart);
