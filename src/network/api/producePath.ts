import type { Path } from '../Api';

/** Where an operation about plans, tasks and what is produced is found: moulding plants have it under another path than the others. */
export const producePath = (operation: string, imm = 'v2'): Path => ({
  imm: `${imm}/${operation}`,
  other: `nimbra_cnc_produce_task/v1/{type}/${operation}`,
});
