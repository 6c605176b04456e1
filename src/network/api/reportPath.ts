import type { Path } from '../Api';

/** Where a report is found: as for `producePath`. */
export const reportPath = (operation: string, imm = 'v2', other = 'v1'): Path => ({
  imm: `${imm}/${operation}`,
  other: `nimbra_cnc_report_handle/${other}/{type}/${operation}`,
});
