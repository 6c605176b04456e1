import { Navigator } from '@/core_kit/pages/Navigator';
import type { RepairFeedBackEntity } from '@/entity/afterSales/RepairFeedBackEntity';
import type { ContactEntity, RepairUserEntity } from '@/entity/afterSales/RepairUserEntity';

// The partner firm's after-sales service. `goRepairPage` opens its first page.

export interface NewOrderArgs {
  /** What the service is asked for: "0" a repair, "1" a commissioning, "2" a maintenance. */
  type: string;
  /** Who asks, if that is known already. */
  company?: RepairUserEntity;
}
/** True when the service was asked. */
export const goRepairOperateManagePage = (args: NewOrderArgs) =>
  Navigator.push('/RepairOperateManagePage', args) as Promise<true | undefined>;

/** Lets the user ask to be taken for a contact of a company; true when he has done so. */
export const goRepairAttestationPage = () => Navigator.push('/RepairAttestationPage') as Promise<true | undefined>;
/** The companies that the user is bound to, and whom the service can speak to there. True when something was changed. */
export const goRepairManagerPage = (companies?: RepairUserEntity[] | null) =>
  Navigator.push('/RepairManagerPage', { companies }) as Promise<true | undefined>;
export interface ChangeCompanyArgs {
  /** Lets go of a company, or makes another one the present one. */
  type: 'unbind' | 'change';
  /** The present one first. */
  companies: RepairUserEntity[];
}
export const goRepairCompayOperatePage = (args: ChangeCompanyArgs) =>
  Navigator.push('/RepairCompayOperatePage', args) as Promise<true | undefined>;
export const goRepairAddContactPage = (companyId: string) =>
  Navigator.push('/RepairAddContactPage', { companyId }) as Promise<true | undefined>;
/** Lets the user choose a contact of the present company. */
export async function goRepairLinkPersonPage(title?: string) {
  const [contact] = ((await Navigator.push('/RepairLinkPersonPage', { title })) as ContactEntity[] | undefined) ?? [];
  return contact;
}

export const goRepairServiceRecordPage = () => Navigator.push('/RepairServiceRecordPage');
export const goRepairDetailPage = (recordId: string | null) => Navigator.push('/RepairDetailPage', { recordId });
export interface EvaluateArgs {
  recordId: string | null;
  /** What the service did: "4" is a complaint, the others are those of `NewOrderArgs`. */
  type: string | null;
}
export const goRepairEvaluatePage = (args: EvaluateArgs) =>
  Navigator.push('/RepairEvaluatePage', args) as Promise<true | undefined>;

export const goRepairFeedbackPage = (company?: RepairUserEntity) => Navigator.push('/RepairFeedbackPage', { company });
export const goRepairHistoryPage = () => Navigator.push('/RepairHistoryPage');
export const goRepairFeedbackDetailPage = (feedback: RepairFeedBackEntity) =>
  Navigator.push('/RepairFeedbackDetailPage', { feedback });

export const goRepairBuyPage = () => Navigator.push('/RepairBuyPage');
export const goRepairBuyAddPage = () => Navigator.push('/RepairBuyAddPage') as Promise<true | undefined>;
/** What spare parts would cost; true when the user has decided. */
export const goRepairBuyDetailPage = (purchaseId: string | null) =>
  Navigator.push('/RepairBuyDetailPage', { purchaseId }) as Promise<true | undefined>;
