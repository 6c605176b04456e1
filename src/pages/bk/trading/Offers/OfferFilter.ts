/*
 * Holds three groups of options for narrowing the offers, and what is chosen in each. toggle and
 * reset change the choices, and query turns them into ids for a request. The options of two groups
 * come later than the object itself: categories are handed in through offer, and brands are read
 * for the chosen category. After changes draw is called, which does nothing as long as no view has
 * set it.
 */
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CategoryEntity } from '@/entity/trading/OfferEntity';
import { TradingApi } from '@/network/api/TradingApi';
import { Questions } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import type { Choice } from '@/ui_kit/DvForm/DvFormEntity';

/** Options that stand together. */
export interface Group {
  title: string;
  options: Choice[];
  chosen: string[];
  /** Several can be chosen. */
  isOpen?: boolean;
}

/** Which offers the user wants to see. His choice stays as long as he trades. */
export class OfferFilter {
  readonly priceTypes: Group = {
    title: S.loaded.price_type,
    options: [
      { id: '1', name: S.loaded.one_price },
      { id: '2', name: S.loaded.float_price },
    ],
    chosen: [],
  };
  readonly categories: Group = { title: S.loaded.variety, options: [], chosen: [] };
  readonly brands: Group = { title: S.loaded.item_brand, options: [], chosen: [], isOpen: true };
  /**
   * query takes the groups apart by position, so a changed order here would send ids under the
   * wrong names.
   */
  readonly groups = [this.priceTypes, this.categories, this.brands];
  private readonly questions: Questions;
  /** Set by the view. */
  draw = () => {};

  constructor(page: DvPageController) {
    this.questions = new Questions(page);
  }

  get query() {
    const [priceType = null, categoryId = null, brandId = null] = this.groups.map(({ options, chosen }) => {
      // The ids follow the order of the options and not that of the taps, and a chosen id that is
      // no longer among the options drops out. With options 1, 2 and 3, choosing 3 and then 1
      // gives '1,3'. Nothing chosen gives null.
      const ids = options.map(({ id }) => id).filter((id) => chosen.includes(id!));
      return ids.join() || null;
    });
    return { priceType, categoryId, brandId };
  }

  offer(categories: CategoryEntity[]) {
    this.categories.options = categories;
    this.draw();
    this.readBrands();
  }

  toggle(group: Group, id: string) {
    // Without isOpen the others are dropped: tapping b while a is chosen leaves b alone, and
    // tapping b again leaves nothing. With isOpen, a stays in both cases.
    const others = group.isOpen ? group.chosen.filter((other) => other !== id) : [];
    group.chosen = group.chosen.includes(id) ? others : [...others, id];
    if (group === this.categories) this.changeBrands();
    this.draw();
  }

  readonly reset = () => {
    for (const group of this.groups) group.chosen = [];
    this.changeBrands();
    this.draw();
  };

  /** Another category has other brands. */
  private changeBrands() {
    this.brands.chosen = [];
    this.readBrands();
  }
  /** Also when the user looks for them, and they have not come. */
  readBrands() {
    const request = TradingApi.getBrandList(this.query.categoryId);
    void this.questions.ask('brands', request, (brands) => {
      this.brands.options = brands;
      this.draw();
    });
  }
}
