import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ContentEntity } from '@/entity/display/ContentShowEntity';
import { DisplaySettingsApi } from '@/network/api/DisplaySettingsApi';
import { S } from '@/resources/S';

/** So many fields fit into the middle of a card, … */
const most = 6;
/** … and so many are offered before the user asks for all. */
const offered = 12;

const isChosen = ({ isSelected }: ContentEntity) => isSelected === '1';

export class ContentShowSetController extends DvPageController {
  /** Until the server has answered there is nothing to save. */
  isLoaded = false;
  /** It could not; what it said of that, if anything. */
  failure?: string | null;
  T1: ContentEntity[] = [];
  T2: ContentEntity[] = [];
  T3: ContentEntity[] = [];
  /** The chosen fields for the middle of the card, in the user's order. */
  order: ContentEntity[] = [];
  isExpanded = false;

  /** The names of the chosen fields, in the order in which they are offered. */
  get summary() {
    const names = this.T2.filter(isChosen).map(({ name }) => name);
    return names.join() || 'T2';
  }

  get hasMore() {
    return this.T2.length > offered;
  }

  get shown() {
    return this.isExpanded ? this.T2 : this.T2.slice(0, offered);
  }

  override onInit() {
    void this.load();
  }

  async load() {
    const { code, msg, data } = await this.send(DisplaySettingsApi.homePageMachineListSetGet());
    this.failure = code === '1' ? undefined : msg;
    if (code !== '1') return this.update();
    this.isLoaded = true;
    this.T1 = data?.T1 ?? [];
    this.T2 = data?.T2 ?? [];
    this.T3 = data?.T3 ?? [];
    for (const field of this.T2) if (Number(field.sort) > most) field.isSelected = '0';
    const chosen = this.T2.filter((field) => isChosen(field) && Number(field.sort));
    this.order = chosen.sort((a, b) => Number(a.sort) - Number(b.sort));
    this.update();
  }

  toggleMore() {
    this.isExpanded = !this.isExpanded;
    this.update();
  }

  toggle(field: ContentEntity) {
    const chosen = isChosen(field);
    if (!chosen && this.T2.filter(isChosen).length >= most) return DvToast.showNormal(S.loaded.show_up_to_fields);
    field.isSelected = chosen ? '0' : '1';
    this.order = chosen ? this.order.filter((other) => other !== field) : [...this.order, field];
    this.update();
  }

  reset() {
    for (const field of this.T2) field.isSelected = '0';
    this.order = [];
    this.update();
  }

  async save() {
    const { isLoaded, T1, T3, order } = this;
    if (!isLoaded) return;
    const ids = order.map(({ itemId }) => itemId).join();
    await this.once(async () => {
      const { code } = await DisplaySettingsApi.homePageMachineListShowSet(T1[0]?.itemId, ids, T3[0]?.itemId).send();
      if (code !== '1') return;
      DvToast.showNormal(S.loaded.setting_success);
      this.route.close('goBack'); // to the machine list, which reads its machines again
    });
  }
}
