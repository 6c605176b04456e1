/*
 * Offers materials or products in one picker and closes the route with the one chosen. The name of
 * the route decides which: it sets the title, the request and the texts of each entry.
 */
import { ConsultingApi } from '@/network/api/ConsultingApi';
import type { Choosable } from '@/page_kit/picker/ChoiceList';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';

/** Lets the user choose the material or the product that his question is about. */
export class ChooseSubjectController extends PickerController<Choosable> {
  /**
   * Must stay the first field, as `title` reads it while the controller is made.
   */
  private readonly isMaterial = this.route.name.startsWith('/ProcessSelectMaterialPage');
  readonly title = this.isMaterial ? S.loaded.select_material : S.loaded.select_product;
  private readonly things = new ChoiceList<Choosable>(this, {
    hasIndex: true,
    findsAsOffered: true,
    // A material goes by its code.
    texts: ({ id, name, no = null }) => [name, this.isMaterial ? id : no],
  });
  readonly lists = [this.things];

  protected load() {
    const { getMaterials, getProducts } = ConsultingApi;
    const offer = (things: Choosable[]) => this.things.offer(things);
    return this.isMaterial ? this.ask(getMaterials(), offer) : this.ask(getProducts(), offer);
  }

  /**
   * Takes the first of the chosen things; an empty list would close the route with undefined.
   */
  protected override finish([thing]: readonly Choosable[]) {
    this.route.close(thing);
  }
}
