import { S } from '@/resources/S';

/** What users call a plant type. */
export const getSystemTypeName = (type: string | null) =>
  type === 'CNC' ? S.loaded.cnc_work_shop : type === 'ASSEMBLY' ? S.loaded.assy_work_shop : S.loaded.imm_work_shop;
