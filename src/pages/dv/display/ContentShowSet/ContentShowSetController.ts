import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ContentEntity } from '@/entity/home/ContentShowEntity';
import { DisplaySettingsApi } from '@/network/api/DisplaySettingsApi';
import { S } from '@/resources/S';

/** So many fields fit into the middle of a card, … */
const most = 6;
/** … and so many are offered before the user asks for all. */
const offered = 12;

class ContentShowSetState {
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
}

const isChosen = ({ isSelected }: ContentEntity) => isSelected === '1';

export class ContentShowSetController extends DvPageController {
  readonly state = new ContentShowSetState();

  /** The names of the chosen fields, in the order in which they are offered. */
  get summary() {
    const names = this.state.T2.filter(isChosen).map(({ name }) => name);
    return names.join() || 'T2';
  }

  get hasMore() {
    return this.state.T2.length > offered;
  }

  get shown() {
    return this.state.isExpanded ? this.state.T2 : this.state.T2.slice(0, offered);
  }

  override onInit() {
    void this.load();
  }

  async load() {
    const { code, msg, data } = await this.send(DisplaySettingsApi.homePageMachineListSetGet());
    this.state.failure = code === '1' ? undefined : msg;
    if (code !== '1') return this.update();
    const { T1, T2, T3 } = data ?? {};
    const fields = T2 ?? [];
    for (const field of fields) if (Number(field.sort) > most) field.isSelected = '0';
    const order = fields.filter((field) => isChosen(field) && Number(field.sort)).sort((a, b) => Number(a.sort) - Number(b.sort));
    Object.assign(this.state, { isLoaded: true, T1: T1 ?? [], T2: fields, T3: T3 ?? [], order });
    this.update();
  }

  toggleMore() {
    this.state.isExpanded = !this.state.isExpanded;
    this.update();
  }

  toggle(field: ContentEntity) {
    const { state } = this;
    const chosen = isChosen(field);
    if (!chosen && state.T2.filter(isChosen).length >= most) return DvToast.showNormal(S.loaded.show_up_to_fields);
    field.isSelected = chosen ? '0' : '1';
    state.order = chosen ? state.order.filter((other) => other !== field) : [...state.order, field];
    this.update();
  }

  reset() {
    for (const field of this.state.T2) field.isSelected = '0';
    this.state.order = [];
    this.update();
  }

  async save() {
    const { isLoaded, T1, T3, order } = this.state;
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
