/*
 * Shows one module of a person's app rights: a switch for the whole module, then one for each
 * single right. All of them call the inherited toggle with the object that was drawn, and the
 * category sent along tells the two uses apart. toggle flips isOn of that one object, so it does
 * not by itself move the other switches. When the answer has no single rights, the empty view also
 * takes the place of the module switch.
 */
import { page } from '@/core_kit/pages/page';
import { OrganisationApi, PermitCategory } from '@/network/api/OrganisationApi';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSwitcherItemView } from '@/ui_kit/DvSwitcherItemView/DvSwitcherItemView';
import { RightSwitches } from './RightSwitches';
import style from './AppRights.module.css';

class ModuleRightsController extends RightSwitches {
  /**
   * Person and module together pick the record; without a moduleId the request is made with null.
   */
  readonly record = new OneRecord(this, () => OrganisationApi.getModulePermit(this.personId, this.getArg('moduleId') ?? null));
}

/** What a person may do in one module: all of it, or single rights. */
export const ModuleRightsPage = page(ModuleRightsController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.app_permissions} />}>
    <PulledRecordView record={controller.record}>
      {(module) =>
        module.permits?.length ? (
          <>
            <div class={style.head}>
              <DvSwitcherItemView
                title={module.name ?? ''}
                value={module.isOn}
                onChange={() => controller.toggle(module, PermitCategory.module)}
              />
            </div>
            {module.permits.map((permit) => (
              <DvSwitcherItemView
                key={permit.id}
                title={permit.name ?? ''}
                value={permit.isOn}
                onChange={() => controller.toggle(permit, PermitCategory.right)}
              />
            ))}
          </>
        ) : (
          <DvEmptyView />
        )
      }
    </PulledRecordView>
  </DvScaffold>
));
