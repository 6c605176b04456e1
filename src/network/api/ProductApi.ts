/*
 * Builds the requests that list, read, add, change and delete products; `{type}` stands literally
 * in each path handed to `Api`.
 */
import { ProductEntity } from '@/entity/choose/ProductEntity';
import { ProductRecordEntity } from '@/entity/product/ProductRecordEntity';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';

type Id = string | null;

/** The archive of products. */
export const ProductApi = {
  /** All of them at once. */
  getProductList: () => Api.get('v4/{type}/GET/getProductList', ProductEntity.list),
  productDetails: (productId: Id) => Api.get('v4/{type}/GET/productDetails', ProductRecordEntity, { query: { productId } }),
  addProducts: (form: Values) => Api.post('v4/{type}/POST/addProducts', undefined, { form, ...atOnce }),
  // Marked repeatable, since the same values sent twice leave the same product. A `productId`
  // within `form` overrides the argument, being spread after it.
  updateProductInfo: (productId: Id, form: Values) =>
    Api.post('v4/{type}/POST/updateProductInfo', undefined, { form: { productId, ...form }, isRepeatable: true, ...atOnce }),
  deleteProduct: (productId: Id) => Api.post('v4/{type}/POST/deleteProduct', undefined, { form: { productId }, ...atOnce }),
};
