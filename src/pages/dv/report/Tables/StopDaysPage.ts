/*
 * Binds `StopDaysController` to the shared table layout, with nothing drawn above it.
 */
import { StopDaysController } from './StopDaysController';
import { tablePage } from './tablePage';

export const StopDaysPage = tablePage(StopDaysController);
