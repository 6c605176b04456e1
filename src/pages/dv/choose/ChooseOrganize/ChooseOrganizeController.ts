/*
 * Offers up to three lists on one page and closes it with one answer for each list that was
 * offered. People come from one request, roles and departments together from another, and a
 * request goes out only if the wanted types call for it. The types also set the order of the
 * lists.
 */
import type { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import { ChooseOrganizeApi } from '@/network/api/ChooseOrganizeApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ChooseDataType, ChooseOrganizeArgs, ChosenOrganize } from '@/router/ChooseRoute';

const all: ChooseDataType[] = ['user', 'role', 'department'];
/**
 * These keys serve both chosenData and the result, so a result can be passed in again as the
 * earlier choice.
 */
const fields = { user: 'users', role: 'roles', department: 'departments' } as const;

/** Lets the user choose people, roles and departments. */
export class ChooseOrganizeController extends PickerController<OrganizeEntity, ChooseOrganizeArgs> {
  readonly title = this.getArg('title') ?? S.loaded.choose_organize_data;
  override readonly isSingle = false;
  private readonly choices = {
    user: this.listOf('user', S.loaded.choose_user),
    role: this.listOf('role', S.loaded.choose_role),
    department: this.listOf('department', S.loaded.choose_department),
  };
  /**
   * An empty array counts like a missing one: both show all three lists.
   */
  private readonly types = this.getArg('dataTypes')?.length ? this.getArg('dataTypes')! : all;
  readonly lists = this.types.map((type) => this.choices[type]);

  private listOf(type: ChooseDataType, title: string) {
    return new ChoiceList<OrganizeEntity>(this, {
      title,
      texts: ({ name, phone }) => [name, phone],
      chosen: this.getArg('chosenData')?.[fields[type]],
    });
  }

  protected load() {
    const { user, role, department } = this.choices;
    const people = () => this.ask(ChooseOrganizeApi.getAllPeoples(), (found) => user.offer(found));
    const others = () =>
      this.ask(ChooseOrganizeApi.getOrganizeList(0), ({ company }) => {
        role.offer(company?.organize?.role ?? []);
        department.offer(company?.organize?.branch ?? []);
      });
    // A request that is not needed leaves false here, which Promise.all takes as settled. With
    // ['role'] only the second request is sent.
    return Promise.all([this.types.includes('user') && people(), this.types.some((type) => type !== 'user') && others()]);
  }

  override confirm() {
    // A list that was not offered is left out, so its key is missing from the result instead of
    // holding an empty choice.
    const known = this.types.filter((type) => this.choices[type].isOffered);
    const chosen = known.map((type) => [fields[type], this.choices[type].answer]);
    this.route.close(Object.fromEntries(chosen) as ChosenOrganize);
  }
}
