/*
 * Draws each passage of the history as a card holding a read-only form, whose rows the controller
 * has already built.
 */
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { ProductHistoryController } from './ProductHistoryController';

const PassageCard = ({ row, controller }: CardProps<ProductHistoryController>) => (
  <article>
    <DvForm readOnly page={controller} rows={row.rows} />
  </article>
);

export const ProductHistoryPage = listPage(ProductHistoryController, PassageCard);
