/*
 * Makes the table page for the maintenance of moulds.
 */
import { MouldUpkeepController } from './MouldUpkeepController';
import { tablePage } from './tablePage';

export const MouldUpkeepPage = tablePage(MouldUpkeepController);
