import { Navigator } from '@/core_kit/pages/Navigator';
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import type { ProcessMaterialEntity } from '@/entity/consulting/ProcessMaterialEntity';

export const goProcessConsultHistoryPage = () => Navigator.push('/goProcessConsultHistoryPage');
export const goProcessConsultDetailPage = (processId: string | null) =>
  Navigator.push('/ProcessConsultDetailPage', { processId });

export const goProcessSelectMaterialPage = () =>
  Navigator.push('/ProcessSelectMaterialPage') as Promise<ProcessMaterialEntity | undefined>;
export const goProcessSelectProductPage = () => Navigator.push('/ProcessSelectProductPage') as Promise<ProductEntity | undefined>;

/** The chat with the service about a question; without an address, the one that is there for all. */
export const goProcessConsultCustomerServicePage = (url: string | null | undefined) =>
  Navigator.push('/ProcessConsultCustomerServicePage', { url });
