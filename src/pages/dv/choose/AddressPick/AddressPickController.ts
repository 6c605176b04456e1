import { finds } from '@/core_kit/finds';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { dropTrembleFromNow } from '@/core_kit/pages/tremble';
import type { AddressPickArgs } from '@/router/ChooseRoute';
import { areasWithin, countries, inlandAreas, inlandDepth, pathTo, type Area } from './areas';

/** Lets the user choose an address step by step, or find a part of it. */
export class AddressPickController extends DvPageController<AddressPickArgs> {
  private readonly isInlandOnly = Boolean(this.getArg('isInlandOnly'));
  private readonly countries = countries();
  /** Unknown until the user has said. */
  isInland: boolean | undefined = this.isInlandOnly || undefined;
  /** What is chosen so far: a province, then a city in it. */
  path: Area[] = [];
  searchText = '';

  get areas() {
    const here = this.isInland ? areasWithin(this.path) : this.countries;
    if (!this.searchText) return here;
    const all = this.isInland && !this.path.length ? inlandAreas : here;
    return all.filter(({ name }) => finds(this.searchText, [name]));
  }

  start(isInland: boolean) {
    this.isInland = isInland;
    this.update();
  }

  search(text: string) {
    this.searchText = text;
    this.update();
  }

  readonly choose = (area: Area) => {
    const path = this.isInland ? pathTo(area) : [area];
    if (path.length === (this.isInland ? inlandDepth : 1)) this.route.close(path.map(({ name }) => name));
    else this.goTo(path);
  };

  goTo(path: Area[]) {
    this.path = path;
    this.searchText = '';
    dropTrembleFromNow(); // other areas lie under the finger
    this.update();
  }

  /** One step up, if there is one. */
  override onBack() {
    if (this.path.length) this.goTo(this.path.slice(0, -1));
    else if (this.isInland === undefined || this.isInlandOnly) return true;
    else {
      this.isInland = undefined;
      this.search('');
    }
    return false;
  }
}
