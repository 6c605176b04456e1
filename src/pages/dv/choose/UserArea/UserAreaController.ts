import type { OrgAreaEntity } from '@/entity/organisation/OrgAreaEntity';
import { ChooseOrganizeApi } from '@/network/api/ChooseOrganizeApi';
import { ChoiceList, type Choosable } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';

/** Some countries share a code. */
type Area = OrgAreaEntity & Choosable;

/** Lets the user choose the dialling code of a phone number; also before he has signed in. */
export class UserAreaController extends PickerController<Area, { title?: string }> {
  readonly title = this.getArg('title') ?? S.loaded.orange_select_area;
  private readonly areas = new ChoiceList<Area>(this, {
    hasIndex: true,
    findsAsOffered: true,
    texts: ({ country, code }) => [country, code],
  });
  readonly lists = [this.areas];

  protected load() {
    return this.ask(ChooseOrganizeApi.getAreaCodeSmsSupport(), (areas) =>
      this.areas.offer(areas.map((area) => ({ ...area, id: null, name: area.country }))),
    );
  }

  protected override finish([area]: readonly Area[]) {
    this.route.close(area);
  }
}
