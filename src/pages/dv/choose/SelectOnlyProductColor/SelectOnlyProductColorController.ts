/*
 * Keeps two lists, the product's colours and the others, and closes the route with one colour. The
 * first list is put together from added and known, so whatever changes added must offer both
 * again. Made-up colours come first.
 */
import type { ProductColorEntity } from '@/entity/choose/ProductColorEntity';
import { ChooseProductApi } from '@/network/api/ChooseProductApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { OnlyProductColorArgs } from '@/router/ProductRoute';
import { addColor } from '../addColor';

/** Lets the user choose a colour: those of the product, the factory's others, or one that he makes up. */
export class SelectOnlyProductColorController extends PickerController<ProductColorEntity, OnlyProductColorArgs> {
  readonly title = S.loaded.select_product_color;
  readonly own = new ChoiceList<ProductColorEntity>(this);
  readonly others = new ChoiceList<ProductColorEntity>(this);
  readonly lists = [this.own, this.others];
  /** The form keeps these: they are changed in place. */
  private readonly added = this.getArg('addColors') ?? [];
  /**
   * Kept from the last load, so that add and remove can rebuild the list without asking the
   * server.
   */
  private known: ProductColorEntity[] = [];

  protected load() {
    const request = ChooseProductApi.getColorTheProductAssociation(this.getArg('productId'));
    return this.ask(request, ({ productColors, otherColors }) => {
      this.known = productColors ?? [];
      this.others.offer(otherColors ?? []);
      this.own.offer([...this.added, ...this.known]);
    });
  }

  searchAll(text: string) {
    // Both lists take the same text, so the page can read it from either.
    for (const list of this.lists) this.search(list, text);
  }

  async add() {
    // The rows of both lists go along, so the new colour is made in view of all those offered.
    const color = await addColor(this.lists.flatMap(({ rows }) => rows));
    if (!color) return;
    this.added.unshift(color);
    // The search is cleared first, or the new colour could be hidden by it.
    this.searchAll('');
    this.own.offer([...this.added, ...this.known]);
  }

  remove(color: ProductColorEntity) {
    // The place is found by identity, so the very object held in added must come in, not a copy.
    // Taking b from added [b, a] with known [c] leaves [a, c].
    this.added.splice(this.added.indexOf(color), 1);
    this.own.offer([...this.added, ...this.known]);
  }

  protected override finish([color]: readonly ProductColorEntity[]) {
    this.route.close(color);
  }
}
