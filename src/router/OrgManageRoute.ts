import { Navigator } from '@/core_kit/pages/Navigator';
import type { OrgAreaEntity } from '@/entity/orgManage/OrgAreaEntity';

/** Lets the user choose a dialling code; nothing when he leaves without one. */
export const goUserAreaPage = (title?: string) =>
  Navigator.push('/UserAreaPage', { title }) as Promise<OrgAreaEntity | undefined>;
export const goOrgManageHome = () => Navigator.push('/OrgManageHome');
