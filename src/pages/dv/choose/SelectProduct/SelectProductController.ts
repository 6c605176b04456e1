/*
 * Offers the products in one indexed list and closes the route with the one chosen. Arguments may
 * set the title, leave products out and narrow the request by mould or by filterBom. The list is
 * filled by load; a choice comes back through finish.
 */
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import { ChooseProductApi } from '@/network/api/ChooseProductApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { SelectProductArgs } from '@/router/ProductRoute';

/** Lets the user choose one product out of all. */
export class SelectProductController extends PickerController<ProductEntity, SelectProductArgs> {
  readonly title = this.getArg('title') ?? S.loaded.select_product;
  private readonly products = new ChoiceList<ProductEntity>(this, {
    hasIndex: true,
    // The server's value becomes a plain yes or no.
    isRelated: ({ associatedMold }) => Boolean(associatedMold),
    ignored: this.getArg('ignoreData'),
  });
  readonly lists = [this.products];

  protected load() {
    const isFilterBom = this.getArg('isFilterBom');
    // Three cases: undefined stays undefined, true becomes '1' and false '0'. Leaving the argument
    // out is therefore not the same as passing false.
    const filterBom = isFilterBom === undefined ? undefined : isFilterBom ? '1' : '0';
    const request = ChooseProductApi.getSelectProductList({ mouldId: this.getArg('mouldId'), filterBom });
    return this.ask(request, (products) => this.products.offer(products));
  }

  protected override finish([product]: readonly ProductEntity[]) {
    this.route.close(product);
  }
}
