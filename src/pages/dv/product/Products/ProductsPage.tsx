/*
 * Shows each product as a row with its picture, name and number, and joins these rows to their
 * controller as a page.
 */
import { perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { ArchiveRow } from '@/page_kit/picker/ArchiveRow';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { ProductsController } from './ProductsController';

/**
 * The tap goes through `perform` with the controller's action, so what opening means stays in the
 * controller.
 */
const ProductRow = ({ row, controller }: CardProps<ProductsController>) => (
  <ArchiveRow
    imgKey={row.picUrl}
    pictures={row.allProductPic}
    noPicture={DefaultPicUtil.getDefaultProductPic()}
    name={row.name}
    text={row.no}
    onTap={() => perform(controller, controller.detail, row)}
  />
);

export const ProductsPage = listPage(ProductsController, ProductRow);
