/*
 * Offers one list made of the colours users have made up, followed by the known ones. The known
 * ones come from the product, or from the general colour options when no product is given. Every
 * change to added goes through offer, which rebuilds the list. The route closes with copies whose
 * isSelect tells what was ticked.
 */
import type { ProductColorEntity } from '@/entity/choose/ProductColorEntity';
import { ChooseProductApi } from '@/network/api/ChooseProductApi';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ChoiceList, chosenByIds } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ProductColorArgs } from '@/router/ProductRoute';
import { addColor } from '../addColor';

/** Lets the user choose several colours, and make up new ones. */
export class SelectProductColorController extends PickerController<ProductColorEntity, ProductColorArgs> {
  readonly title = S.loaded.select_product_color;
  override readonly isSingle = false;
  /**
   * Must stand before colors, whose starting ticks are read from it. Changes replace the array, so
   * the caller's own stays as it was.
   */
  private added = this.getArg('addColors') ?? [];
  private known: ProductColorEntity[] = [];
  private readonly colors = new ChoiceList<ProductColorEntity>(this, {
    chosen: [...this.added.filter(({ isSelect }) => isSelect), ...chosenByIds(this.getArg('defaultColorIds'))],
  });
  readonly lists = [this.colors];

  protected load() {
    const productId = this.getArg('productId');
    if (productId) {
      const request = ChooseProductApi.getColorTheProductAssociation(productId);
      return this.ask(request, ({ productColors }) => this.offer(productColors ?? []));
    }
    // Options have another shape, so they are turned into colours that are neither made up nor
    // selected.
    return this.ask(DropDownApi.getNormalDropdownOption(DropType.colors), (items) =>
      this.offer(items.map(({ titleId: id, title: name }) => ({ id, name, isAdded: false, isSelect: false }))),
    );
  }

  private offer(known: ProductColorEntity[]) {
    // Remembered so that add and remove can offer the list again without a request.
    this.known = known;
    this.colors.offer([...this.added, ...known]);
  }

  async add() {
    const color = await addColor(this.colors.rows);
    if (!color) return;
    this.added = [color, ...this.added];
    // An old search could otherwise hide the new colour.
    this.colors.search('');
    this.offer(this.known);
    // Whoever makes up a colour gets it ticked at once.
    this.colors.ticks.toggle(color);
  }

  remove(color: ProductColorEntity) {
    // Compares by identity, so an equal copy would not be taken out.
    this.added = this.added.filter((other) => other !== color);
    this.offer(this.known);
  }

  /** What was made up comes back even if it is not chosen: the form keeps it for the next time. */
  override confirm() {
    const { rows, ticks } = this.colors;
    // Copies are made, so the rows keep their own isSelect. With A known and ticked, B known and
    // unticked, and C made up and unticked, the result is A with true and C with false.
    const result = rows.map((color) => ({ ...color, isSelect: ticks.has(color) }));
    this.route.close(result.filter(({ isSelect, isAdded }) => isSelect || isAdded));
  }
}
