/*
 * Lists the free maintenance requests that belong to the user's phone number, in two tabs whose
 * ids go to the server as the state asked for. The same route serves both ways into the form: a
 * card passes an id, the add action passes none.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { FreeRequestEntity } from '@/entity/maintenance/FreeRequestEntity';
import { FreeMaintenanceApi } from '@/network/api/FreeMaintenanceApi';
import type { Action } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { goFreeRequestPage } from '@/router/ServiceRoute';

/** What the user has asked the partner firm to maintain. */
export class FreeRequestsController extends ListController<FreeRequestEntity> {
  readonly title = S.loaded.free_maintain;
  private readonly tabs = [
    { id: '0', title: S.loaded.in_service },
    { id: '1', title: S.loaded.finish_maintenance },
  ];
  /**
   * The first argument is ignored, as the request takes no page. The phone number is read anew at
   * each load.
   */
  readonly lists = new RecordLists<FreeRequestEntity>(
    this,
    (_, state) => this.send(FreeMaintenanceApi.getRequests(state, AccountUtils.getPhone() ?? '')),
    () => this.tabs,
    { isRestless: true },
  );
  override readonly add: Action = { text: S.loaded.maintenance_request, open: () => goFreeRequestPage() };
}
