/*
 * Puts three lists of the organisation into tabs, each an EntriesPart that learns its kind from
 * the tab's outer data, and adds a search bar that leads to a page of its own. The account's mode
 * decides the tabs: in Imm mode production users take the place of departments. The controller
 * counts in round how often the lists must be built anew, and the view makes that count a part of
 * each tab's key.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import { ListTabs } from '@/page_kit/list/ListTabs';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { goOrgSearchList } from '@/router/OrganisationRoute';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import type { EntriesTab } from './EntriesController';
import { EntriesPart } from './EntriesPart';

class OrganisationController extends ListTabs<EntriesTab> {
  /**
   * people and roles must be initialised before tabs, which uses both: roles come last in Imm mode
   * and second otherwise.
   */
  private readonly people = { kind: 'person' as const, title: S.loaded.user_manage };
  private readonly roles = { kind: 'role' as const, title: S.loaded.role_manage };
  readonly tabs = AccountUtils.isImmMode()
    ? [this.people, { kind: 'productionUser' as const, title: S.loaded.product_user }, this.roles]
    : [this.people, this.roles, { kind: 'department' as const, title: S.loaded.department_manage }];
  /** How often all lists have begun anew. */
  round = 0;

  /** Looks through all tabs, on a page of its own. What was changed there may stand on any of them. */
  readonly find = async () => {
    // An undefined result leaves the lists as they are; any other result begins them anew.
    if ((await goOrgSearchList()) === undefined) return;
    this.round++;
    this.update();
  };
}

/** Who works in the firm, and as what. */
export const OrganisationPage = page(OrganisationController, ({ controller }) => {
  // When round goes from 0 to 1, the key of each part changes, so a new part is mounted instead of
  // the old one being updated.
  const { titles, shown, shownActions, show, round, find } = controller;
  return (
    <DvScaffold
      head={<DvHeadBar title={S.loaded.org_manage} actions={shownActions} onBack={NavigateNativeUtil.closeNativePage} />}
    >
      <DvTabBarPageView
        canSwipe={false} // a swipe opens a row
        titles={titles}
        value={shown}
        onChange={show}
        page={(tab, isShown) => (
          <PartView
            key={`${round} ${tab}`}
            whole={controller}
            load={() => ({ EntriesPart })}
            context={controller.outerOf(tab)}
            shown={isShown}
          />
        )}
      >
        <DvSearchBar onTap={() => void find()} />
      </DvTabBarPageView>
    </DvScaffold>
  );
});
