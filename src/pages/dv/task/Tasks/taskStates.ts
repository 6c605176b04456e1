/** The states of the tasks that are listed: waiting for production, in production, produced. */
export type TaskType = '1' | '2' | '3';
export const waiting = '1';
export const inProduction = '2';
export const produced = '3';
