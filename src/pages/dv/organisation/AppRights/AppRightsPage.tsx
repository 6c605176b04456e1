/*
 * Shows a person's app rights as groups with a switch each, followed by the modules of the group;
 * a group without modules shows its switch alone. A group switch goes to the inherited toggle,
 * which changes the group object it is given, redraws and sends the request. A tap on a module
 * opens the settings of that module for the same person. An answer without groups shows the empty
 * view.
 */
import { page } from '@/core_kit/pages/page';
import { OrganisationApi, PermitCategory } from '@/network/api/OrganisationApi';
import { perform } from '@/page_kit/action/Action';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { goAppPermissionsSetting } from '@/router/OrganisationRoute';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';
import { DvSwitcherItemView } from '@/ui_kit/DvSwitcherItemView/DvSwitcherItemView';
import { RightSwitches } from './RightSwitches';
import style from './AppRights.module.css';

class AppRightsController extends RightSwitches {
  /**
   * The base class sets personId, and its fields are initialised before this one, so the request
   * can rely on it.
   */
  readonly record = new OneRecord(this, () => OrganisationApi.getAppPermit(this.personId));

  openModule(id: string | null) {
    // The action holds the module id in its closure, so no row is needed and undefined is passed.
    perform(this, { text: '', open: () => goAppPermissionsSetting(this.personId, id) }, undefined);
  }
}

/** What a person may do in the app: groups of rights, and the modules in each. */
export const AppRightsPage = page(AppRightsController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.app_permissions} />}>
    <PulledRecordView record={controller.record}>
      {(groups) =>
        groups.length > 0 ? (
          groups.map((group) => (
            <section key={group.id}>
              <div class={style.head}>
                <DvSwitcherItemView
                  title={group.name ?? ''}
                  value={group.isOn}
                  onChange={() => controller.toggle(group, PermitCategory.group)}
                />
              </div>
              {group.modules?.map(({ id, name, permits }) => (
                <DvSelectItemView key={id} title={name ?? ''} value={permits} onTap={() => controller.openModule(id)} />
              ))}
            </section>
          ))
        ) : (
          <DvEmptyView />
        )
      }
    </PulledRecordView>
  </DvScaffold>
));
