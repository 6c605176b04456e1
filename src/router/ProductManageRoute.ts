/*
 * Opens the product list, or one product with its edit flags and a callback.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

export const goProductRecordListPage = () => Navigator.push('/ProductRecordListPage');

export interface ProductDetailArgs {
  productId: string;
  /**
   * No default is set here: a flag left out stays undefined for the page.
   */
  canEdit?: boolean;
  onlyEdit?: boolean;
  /** Called after the product was changed. */
  refreshBlock?: () => void;
}
export const goProductDetailPage = (args: ProductDetailArgs) => Navigator.push('/ProductDetailPage', args);
