import { AccountUtils } from '@/account/AccountUtils';
import { S } from '@/resources/S';

/** What the workshop of a plant type is called. */
export function getSystemTypeName(type: string | null) {
  if (AccountUtils.isCncMode(type)) return S.loaded.cnc_work_shop;
  return AccountUtils.isAssembleMode(type) ? S.loaded.assy_work_shop : S.loaded.imm_work_shop;
}
