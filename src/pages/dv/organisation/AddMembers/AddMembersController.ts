/*
 * Offers all people in one list that allows several choices, and gives the chosen ones the role
 * whose id came as sectionId. load fills the list, refusal has the message for an empty choice,
 * and finish sends a single request for everybody.
 */
import type { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import { ChooseOrganizeApi } from '@/network/api/ChooseOrganizeApi';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';

/** Gives people a role. */
export class AddMembersController extends PickerController<OrganizeEntity, { sectionId: string }> {
  readonly title = S.loaded.select_personnel;
  override readonly isSingle = false;
  private readonly people = new ChoiceList<OrganizeEntity>(this, {
    hasIndex: true,
    findsAsOffered: true,
    texts: ({ name, phone }) => [name, phone],
  });
  readonly lists = [this.people];

  protected load() {
    return this.ask(ChooseOrganizeApi.getAllPeoples(), (people) => this.people.offer(people));
  }

  protected override refusal(chosen: readonly OrganizeEntity[]) {
    return chosen.length ? undefined : S.loaded.please_choose_person_first;
  }

  protected override finish(people: readonly OrganizeEntity[]) {
    // The ids travel as one comma-separated text: the people 4 and 7 become 4,7.
    const ids = people.map(({ id }) => id).join();
    void this.tell(OrganisationApi.batchMobile('role', ids, this.getArg('sectionId') ?? null, ''));
  }
}
