import { DvToast } from '@/core_kit/DvToast';
import { S } from '@/resources/S';
import { ScanCodeUtils } from './ScanCodeUtils';
import { ScanParseUtil } from './ScanParseUtil';

/** Has the user scan the mould that a task begins with, if any. False when he has not, or when it is another one: then he has been told. */
export async function scansMould(mouldId: string | null, refusal = S.loaded.qrcode_non_conformance_task_hint) {
  if (!mouldId) return true;
  const code = await ScanCodeUtils.scanText({ thing: true });
  if (code === null) return false;
  const isRight = ScanParseUtil.parseMold(code) === mouldId;
  if (!isRight) DvToast.showNormal(refusal);
  return isRight;
}
