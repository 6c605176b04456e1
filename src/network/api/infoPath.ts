import type { Path } from '../Api';

/** Where an operation about machines, and about what the plant has written down, is found: as for `producePath`. */
export const infoPath = (operation: string, imm = 'v2', other = 'v1'): Path => ({
  imm: `${imm}/${operation}`,
  other: `nimbra_cnc_info_manage/${other}/{type}/${operation}`,
});
