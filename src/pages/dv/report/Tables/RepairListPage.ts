/*
 * Binds `RepairListController` to the shared table layout, with nothing drawn above it.
 */
import { RepairListController } from './RepairListController';
import { tablePage } from './tablePage';

export const RepairListPage = tablePage(RepairListController);
