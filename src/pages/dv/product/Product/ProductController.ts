/*
 * Runs one form in two ways, told apart by the route name: empty and editable for a new product,
 * or filled from the server and read-only until "Edit". For a stored product, show keeps the
 * record and rebuilds the rows from it, both on opening and on each later reading. Saving a change
 * locks the form again and leaves the page open, while saving a new product closes it. The custom
 * fields are one object shared by all these states.
 */
import deleteIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import { flagOrFalse } from '@/core_kit/json/entity';
import { trueIfMissing } from '@/entity/fields';
import type { ProductRecordEntity } from '@/entity/product/ProductRecordEntity';
import type { RequestOptions } from '@/network/Api';
import { ProductApi } from '@/network/api/ProductApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import type { ProductDetailArgs } from '@/router/ProductRoute';
import type { Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { productRows } from './productRows';

/** A product of the archive: all that is known of it, which "Edit" turns into a form; and the same form for a new one. */
export class ProductController extends FormController<ProductDetailArgs> {
  private readonly isNew = this.route.name === '/AddProductPage';
  private readonly productId = this.getArgOrParams('productId') ?? null;
  /**
   * Without arguments a product can be edited and deleted; onlyEdit takes the deleting away.
   */
  private readonly canEdit = this.getArgOrParams('canEdit', trueIfMissing) ?? true;
  private readonly onlyEdit = this.getArgOrParams('onlyEdit', flagOrFalse) ?? false;
  readonly title = this.isNew ? S.loaded.add_product : S.loaded.prdouct_detail;
  override readonly rights = new Rights(this, 'productManage');
  /**
   * Rests on isNew, which therefore has to be initialised further up.
   */
  override readOnly = !this.isNew;
  private readonly customs = new CustomFields(this, 'productInfoCustomColumn');
  /**
   * Undefined until a record has been read, and again from the start of a reload until its answer
   * comes; edit checks this before it unlocks the form.
   */
  private product?: ProductRecordEntity;
  form?: Rows;

  override onInit() {
    if (!this.isNew) {
      // If loading brings no product, form stays undefined and the menu stays empty.
      void this.load(ProductApi.productDetails(this.productId)).then((product) => product && this.show(product));
      return;
    }
    this.form = { ...productRows(this), customs: this.customs };
    void this.customs.load();
  }

  private show(product: ProductRecordEntity) {
    this.product = product;
    this.customs.show(product.customVo, false);
    // The rows are made anew from the record, so whatever was typed into the earlier ones is
    // dropped.
    this.form = { ...productRows(this, product), customs: this.customs };
    this.update();
  }

  /** What the server has made of what was saved: new colours have ids, for instance. If it does not say, the next change begins with that. */
  override async reload() {
    // Cleared before the request, so that an answer without data leaves nothing outdated to edit.
    // The rows already on the page stay as they are.
    this.product = undefined;
    await this.readAgain({ showErrorMsg: false });
    return true;
  }
  private async readAgain(options?: RequestOptions) {
    const { data } = await this.send(ProductApi.productDetails(this.productId), options);
    if (data) this.show(data);
  }

  override get menu(): Action[] {
    const { edit, delete: remove, delete_product, delete_success } = S.loaded;
    if (!this.form || !this.readOnly || !this.canEdit) return [];
    const editing: Action = { text: edit, right: 'edit', does: () => this.edit() };
    if (this.onlyEdit) return [editing];
    return [
      { ...editing, icon: editIcon },
      {
        text: remove,
        icon: deleteIcon,
        right: 'delete',
        question: delete_product,
        done: delete_success,
        closes: true,
        run: () => this.send(ProductApi.deleteProduct(this.productId)),
      },
    ];
  }
  private async edit() {
    // Reached without a product when the last reload brought no data: it is read once more, this
    // time with a loading indicator.
    if (!this.product) await this.readAgain({ showLoading: true });
    // If that fails too, the page stays read-only.
    if (!this.product) return;
    this.readOnly = false;
    // The custom fields were only shown so far; now they are loaded for editing, with the stored
    // values.
    void this.customs.load(this.product.customVo);
    this.update();
  }

  get actions(): Action[] {
    const { save_label, save_success } = S.loaded;
    return this.readOnly ? [] : [{ text: save_label, done: save_success, closes: this.isNew, run: () => this.save() }];
  }
  private save() {
    return this.submit(async (values) => {
      if (this.isNew) return this.send(ProductApi.addProducts(values));
      const response = await this.send(ProductApi.updateProductInfo(this.productId, values));
      // With another code the form stays open for editing and keeps what was typed. The response
      // is handed back in either case.
      if (response.code === '1') {
        this.readOnly = true;
        this.update(); // even if it can't be read anew
      }
      return response;
    });
  }
}
