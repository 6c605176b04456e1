/*
 * Runs the list of products: it loads them, lets the user search them by name or number, and opens
 * one or adds another. The helpers for loading and rights are given the controller itself, while
 * search and letters only get functions that read a row.
 */
import addIcon from 'assets/images/partner/add.svg';
import { ProductEntity } from '@/entity/choose/ProductEntity';
import { ProductApi } from '@/network/api/ProductApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { Letters } from '@/page_kit/list/Letters';
import { ListController } from '@/page_kit/list/ListController';
import { PhoneCopy } from '@/page_kit/list/PhoneCopy';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { PhoneSearch } from '@/page_kit/list/Search';
import { S } from '@/resources/S';
import { goAddProductPage, goProductDetailPage } from '@/router/ProductRoute';

/** All products of the factory. */
export class ProductsController extends ListController<ProductEntity> {
  readonly title = S.loaded.product_record;
  override readonly rights = new Rights(this, 'productManage');
  override readonly search = new PhoneSearch<ProductEntity>(({ name, no }) => [name, no]);
  override readonly letters = new Letters<ProductEntity>('id', ({ name }) => name);
  /**
   * The request is made inside the function, so each load sends a fresh one.
   */
  readonly lists = new RecordLists<ProductEntity>(this, () => this.send(ProductApi.getProductList()), undefined, {
    copy: new PhoneCopy('product', ProductEntity),
  });

  readonly detail: Action<ProductEntity> = {
    text: S.loaded.prdouct_detail,
    // Only the id goes along, not the row that was tapped.
    open: ({ id }) => goProductDetailPage({ productId: id }),
  };
  override get menu(): Action[] {
    return [{ text: S.loaded.add_product, icon: addIcon, right: 'add', open: goAddProductPage }];
  }
}
