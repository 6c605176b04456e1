import { DvPageController } from '@/core_kit/pages/DvPageController';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import { type Acting, perform } from '@/page_kit/action/Action';
import type { OneRecord } from '@/page_kit/record/OneRecord';
import type { AppRightsArgs } from '@/router/OrganisationRoute';
import { ownRightsQuestion } from '../ownRights';

/** What can be allowed, as its switch shows it. */
interface Permit {
  id: string | null;
  name: string | null;
  isOn: boolean;
}

/** A page of switches that say what a person may do in the app. Each is saved at once. */
export abstract class RightSwitches extends DvPageController<AppRightsArgs> implements Acting {
  protected readonly personId = this.getArg('pid') ?? null;
  abstract readonly record: OneRecord<unknown>;

  reload() {
    return this.record.refresh();
  }
  /** A tap says what is to be, whatever has been read since. */
  stillOffers() {
    return true;
  }

  /** The switch moves at once, and goes back when the server refuses. */
  toggle(permit: Permit, category: string) {
    const { id, name, isOn } = permit;
    const show = (shown: boolean) => {
      permit.isOn = shown;
      this.update();
    };
    const run = async () => {
      show(!isOn);
      const response = await this.send(OrganisationApi.openOrClosePermission(this.personId, category, id, !isOn));
      if (response.code !== '1') show(isOn);
      return response;
    };
    const question = isOn ? ownRightsQuestion([this.personId]) : undefined;
    perform(this, { text: name ?? '', question, run, done: '' }, permit);
  }
}
