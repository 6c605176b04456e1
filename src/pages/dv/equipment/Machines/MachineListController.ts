/*
 * Holds the logic of a list in the archive, which is either that of the monitored machines or
 * lines, or that of the other devices. The surrounding tab says which, and rights, letters,
 * search, the part of the answer that is read and the page that opens all follow from it. The kind
 * of plant decides the wording and who does the searching.
 */
import addIcon from 'assets/images/partner/add.svg';
import { AccountUtils } from '@/account/AccountUtils';
import type { DeviceHomeMonitorEntity } from '@/entity/equipment/MachineArchiveEntities';
import { type Archive, EquipmentApi } from '@/network/api/EquipmentApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { Letters } from '@/page_kit/list/Letters';
import { ListController, type OuterPage } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { ScanSearch } from '@/page_kit/list/ScanSearch';
import { PhoneSearch } from '@/page_kit/list/Search';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { type DeviceDetailArgs, goMonitorDeviceAddAndDetailPage, goOtherDeviceAddAndDetailPage } from '@/router/EquipmentRoute';
import { MonitoredRights } from '../MonitoredRights';

type Machine = DeviceHomeMonitorEntity;

/** The page around the list, and which list it is. */
export interface MachinesTab extends OuterPage {
  archive: Archive;
}

/** One of the two lists of the archive. */
export class MachineListController extends ListController<Machine, object, MachinesTab> {
  readonly title = '';
  /**
   * The tab has to be given, as outer is read without a check. Rights, letters and hasLines are
   * initialised from this field, so it has to stand before them.
   */
  readonly isMonitored = this.outer!.archive === 'monitored';
  override readonly rights = this.isMonitored ? new MonitoredRights(this) : new Rights(this, 'deviceManageOther');
  /**
   * Only the other devices are grouped by the letters of their names.
   */
  override readonly letters = this.isMonitored ? undefined : new Letters<Machine>('id', ({ name }) => name);
  private readonly hasLines = this.isMonitored && AccountUtils.isAssembleMode();
  // In moulding plants the server looks for a text, else the phone does.
  override readonly search = AccountUtils.isImmMode()
    ? new ScanSearch('keyword')
    : new PhoneSearch<Machine>(({ name, no, model }) => [name, no, this.isMonitored ? model : null]);
  /**
   * One answer carries both lists, so each tab picks its own: 'monitor' or 'other'. The remaining
   * fields of the answer are passed on unchanged, and a missing list becomes an empty one. Without
   * a keyword an empty text is sent.
   */
  readonly lists = new RecordLists<Machine>(this, async () => {
    const { data, ...answer } = await this.send(EquipmentApi.getDeviceList(this.query.keyword ?? ''));
    return { ...answer, data: data?.[this.isMonitored ? 'monitor' : 'other'] ?? [] };
  });

  override lastLine(count: number) {
    return phrase(String(count), this.hasLines ? S.loaded.format_product_line_count : S.loaded.format_device_count);
  }

  /**
   * Both detail and menu go through here, so a stored machine and a new one open the same page;
   * only isAdd and machineId differ.
   */
  private openPage(machine: DeviceDetailArgs) {
    const open = this.isMonitored ? goMonitorDeviceAddAndDetailPage : goOtherDeviceAddAndDetailPage;
    return open(AccountUtils.getSystemType(), machine);
  }
  readonly detail: Action<Machine> = {
    text: '',
    open: ({ id }) => this.openPage({ isAdd: false, machineId: id }),
  };
  override get menu(): Action[] {
    return [
      {
        text: this.hasLines ? S.loaded.addProductionLine : S.loaded.addMonitorDevice,
        icon: addIcon,
        right: 'add',
        // Granted rights can grow after the first drawing: MonitoredRights may put 'add' there
        // once the server has answered, and then updates the page.
        fits: () => this.rights.granted.has('add'),
        open: () => this.openPage({ isAdd: true, machineId: null }),
      },
    ];
  }
}
