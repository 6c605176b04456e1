/*
 * Keeps the list of auxiliary machines for one machine up to date and decides which of them belong
 * on the chosen tab. The list is read again every 15 seconds and whenever the user returns from a
 * page opened on top, such as the settings page. Changing the tab asks the server for nothing: it
 * sets the index and redraws, and stands() sorts the records already held.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { AuxiliaryEntity } from '@/entity/auxiliary/AuxiliaryEntity';
import { AuxiliaryMacApi } from '@/network/api/AuxiliaryMacApi';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import { goAuxiliarySetPage } from '@/router/MachineRoute';
import { Kind } from '../auxiliaryKinds';

/** Each has a tab; all others share the last one. */
const kinds: (string | null)[] = [Kind.manipulator, Kind.plates, Kind.heater, Kind.chiller];

/** What works beside a machine, as it is at this moment. */
export class AuxiliariesController extends DvPageController<{ machineId: string }> implements Acting {
  readonly rights = new Rights(this, 'deviceManageOther');
  readonly auxiliaries = new OneRecord(this, () =>
    AuxiliaryMacApi.getAuxiliaryMachineList({ machineId: this.getArgOrParams('machineId') || null }),
  );
  tab = 0;
  /** A manipulator and magnetic plates have nothing to set. */
  readonly set: Action<AuxiliaryEntity> = {
    text: S.loaded.renovate_scan_set,
    right: 'set',
    // Kinds outside the known codes, and a missing kind, fit as well, since two are excluded by
    // name.
    fits: ({ kind }) => kind !== Kind.manipulator && kind !== Kind.plates,
    open: async (auxiliary) => void (await goAuxiliarySetPage(auxiliary)),
  };

  override onInit() {
    this.every(15_000, () => void this.reload());
  }
  override didPopNext() {
    void this.reload();
  }
  reload() {
    return this.auxiliaries.refresh();
  }

  showTab(tab: number) {
    this.tab = tab;
    this.update();
  }
  stands({ kind }: AuxiliaryEntity) {
    // The index in kinds is the index of the tab, so their order must match the titles on the
    // page. A chiller, '5', is found at 3 and stands on tab 3; a dryer, '7', gives -1 and so goes
    // to tab 4, which is kinds.length.
    const place = kinds.indexOf(kind);
    return this.tab === (place < 0 ? kinds.length : place);
  }
}
