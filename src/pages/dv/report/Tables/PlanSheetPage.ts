/*
 * Makes the table page for planned or completed pieces.
 */
import { PlanSheetController } from './PlanSheetController';
import { tablePage } from './tablePage';

export const PlanSheetPage = tablePage(PlanSheetController);
