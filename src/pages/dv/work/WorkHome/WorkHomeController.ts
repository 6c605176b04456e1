import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { PackageInfo } from '@/core_kit/PackageInfo';
import type { ReportSortEntity } from '@/entity/work/ReportSortEntity';
import { WorkApi } from '@/network/api/WorkApi';
import { S } from '@/resources/S';
import { ArrangeController } from '../Arrange/ArrangeController';
import { EntryOrder } from '../EntryOrder';
import { definitionsOf, sections } from './functions';
import { WorkConfig } from './WorkConfig';

export class WorkHomeController extends ArrangeController {
  qtyToBeProcessed = 0;
  /** What the user may use of each section, in his order; empty until the server has said it. */
  lists: ReportSortEntity[][] = sections.map(() => []);

  protected get entries() {
    return this.lists.flat();
  }

  override onInit() {
    this.reload();
  }

  /** The tab was chosen or left: what the user may use is asked for at each choice, … */
  override cover(covered: boolean) {
    super.cover(covered);
    if (!covered) void this.readFunctions();
  }
  /** … but not after the page of a function: a failure here would look like one of what was done there. */
  override didPopNext() {
    void this.readQty();
  }

  /** Functions that the server withholds at the moment are kept as well, as new ones. */
  protected save() {
    sections.forEach((section, i) => {
      EntryOrder.save(WorkConfig.keyOf(section.name, this.owner), this.lists[i]!, definitionsOf(section));
    });
    DvSpUtil.setString(WorkConfig.keyOfSaveVersion(this.owner), PackageInfo.version);
  }

  readonly reload = () => {
    void this.readFunctions();
    void this.readQty();
  };

  private async readQty() {
    const { code, data } = await this.send(WorkApi.getProcessQty());
    if (code !== '1' || !data) return;
    this.qtyToBeProcessed = data.qtyToBeProcessed;
    this.update();
  }

  protected forget() {
    this.qtyToBeProcessed = 0;
    this.lists = sections.map(() => []);
  }

  private async readFunctions() {
    this.forgetOldFactory();
    const isKnown = this.entries.length > 0;
    const { code, msg, data } = await this.send(WorkApi.getTableAppSort(), { showLoading: !isKnown });
    this.failure = code === '1' || isKnown ? undefined : msg;
    this.update();
    if (code !== '1' || !data || data.workAppIdSort === null || data.manageAppIdSort === null) return;
    if (this.isEdit && this.entries.length) return; // what he is arranging stays under his hands
    this.show(data.workAppIdSort.split(','), data.manageAppIdSort.split(','));
  }

  private show(workAppIds: string[], manageAppIds: string[]) {
    const { owner } = this;
    const versionKey = WorkConfig.keyOfSaveVersion(owner);
    const isNewVersion = DvSpUtil.getString(versionKey) !== PackageInfo.version;
    this.isEdit = false;
    this.lists = sections.map((section) => {
      const key = WorkConfig.keyOf(section.name, owner);
      const definitions = definitionsOf(section);
      const kept = EntryOrder.read(key);
      const entries = kept.length && isNewVersion ? EntryOrder.save(key, kept, definitions) : kept;
      const granted = section.isManage ? manageAppIds : workAppIds;
      return (entries.length ? entries : definitions).filter(({ appId }) => granted.includes(appId));
    });
    if (isNewVersion) DvSpUtil.setString(versionKey, PackageInfo.version);
    if (!this.entries.length) this.failure = S.loaded.not_permission;
    this.update();
  }
}
