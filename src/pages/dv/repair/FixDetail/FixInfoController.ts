/*
 * Reads one repair order and turns it into the rows of a form. For a mould it first makes sure
 * that the process type is known, because the query for the order carries it and the choice of
 * rows depends on it. The type is written into the repair object that was passed in, so whoever
 * else holds that object sees it too.
 */
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import type { FixBaseInfoEntity } from '@/entity/repair/FixBaseInfoEntity';
import { RepairApi } from '@/network/api/RepairApi';
import { RepairFormApi } from '@/network/api/RepairFormApi';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { Questions } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import { detail, type DvFormEntity, header, pictures } from '@/ui_kit/DvForm/DvFormEntity';
import type { ShownRepair } from './FixDetailController';

/** Orders of the simple process are neither checked nor assigned. */
const simple = '1';
const photos = (title: string, keys: string | null) =>
  pictures(title, '', { hideCount: true, readOnly: true, value: BoxUploadUtil.stored(keys) });

/** All that is known of a repair order: a part of its page, and of a mould's trial. */
export class FixInfoController extends DvPageController {
  readonly questions = new Questions(this);
  order?: FixBaseInfoEntity;
  rows: DvFormEntity[] = [];
  /** What the server said when it did not give the order. */
  failure: string | null = null;

  constructor(
    route: Route,
    readonly repair: ShownRepair,
  ) {
    super(route);
  }

  /**
   * An arrow field, so the page can hand it on as a bare callback and it still finds its
   * controller. A failed read leaves the order and rows of an earlier success in place.
   */
  readonly refresh = async () => {
    const { target, fixRecordId, readOnly, onRead } = this.repair;
    // Only a mould without a process type needs this extra request. If that yields no type, the
    // order is not asked for; readProcess has then already stored the message and updated the
    // page.
    if (target === 'mold' && !this.repair.processType && !(await this.readProcess())) return;
    // The process type is taken from repair here instead of being destructured above, since the
    // step before may just have set it.
    const query = { fixRecordId, processType: this.repair.processType };
    const { code, data, msg } = await this.send(RepairFormApi.getFixRecordBaseInfo(target, query, readOnly));
    // Stored after a success as well, so a message here does not by itself mean failure; the page
    // looks at order first.
    this.failure = msg;
    if (code === '1' && data) {
      this.order = data;
      this.rows = this.rowsOf(data);
      onRead?.(data);
    }
    this.update();
  };

  /** Whoever opens a mould's repair from elsewhere may not know how the plant repairs. */
  private async readProcess() {
    const { data, msg } = await this.send(RepairApi.getFixProcess('mold', { dataType: '0' }), { showLoading: true });
    this.repair.processType = data?.processType ?? null;
    this.failure = msg;
    this.update();
    return this.repair.processType;
  }

  private rowsOf(order: FixBaseInfoEntity): DvFormEntity[] {
    const t = S.loaded;
    // The target changes only labels in these rows. A machine and a mould fill the same fields,
    // such as objName and number.
    const isMachine = this.repair.target === 'device';
    // Created anew for each order, so the rows hold no fields of an earlier answer.
    const customs = new CustomFields(this, '');
    customs.show(order.customs);
    // One custom field with a moduleName is enough to show the product number. Without customs
    // this is undefined, and the row is left out.
    const isAboutProduct = order.customs?.some(({ moduleName }) => moduleName);
    // These eleven rows are left out when the process type is '1'. Any other value shows them,
    // including the null that a machine's repair may carry, as refresh looks up a missing type
    // only for moulds.
    const checkedAndAssigned = [
      header(t.fix_audit_info),
      detail(t.check_person_text, order.checkMan),
      detail(t.fix_audit_result, order.checkResult),
      detail(t.fix_review_memo, order.checkNote),

      header(t.fix_allocation_info),
      detail(t.fix_assigned, order.assignMan),
      detail(t.fix_return_or_not, order.isExit),
      detail(t.fix_return_reason, order.backReason),
      detail(t.fix_repairman, order.assignFixMan),
      detail(t.fix_claim_repair, order.isAcceptAssign),
      detail(t.fix_reason_msg, order.refuseReason),
    ];
    return [
      header(t.fix_info),
      detail(isMachine ? t.mac_name : t.mold_name, order.objName),
      detail(isMachine ? t.equipment_number : t.mold_no, order.number),
      detail(t.apply_person_label, order.applyMan),
      detail(t.fix_time, order.applyTime),
      detail(t.fix_person, order.recommendFixMan),
      detail(t.fault_location, order.applyErrorObj),
      detail(t.problem_type, order.questionType),
      detail(t.remarks, order.applyErrorView),
      photos(t.fix_photos, order.applyFixImg),

      ...(this.repair.processType === simple ? [] : checkedAndAssigned),

      header(t.fix_maintenance),
      detail(t.fix_status, order.fixStatus),
      detail(t.fix_main_person, order.mainFixMan),
      detail(t.fix_help_person, order.helpFixMan?.map(({ name }) => name).join()),
      detail(isMachine ? t.fix_faulty_mac : t.fix_fault_mold, order.objName),
      detail(t.fault_location, order.fixObj),
      detail(t.problem_type, order.fixQuestionType),
      detail(t.fix_fault_start_time, order.badStartTime),
      detail(t.fix_expected_time, order.completionTime),
      detail(t.anticipated_finish_time, order.estimateTime),
      detail(t.fix_start_time, order.fixStartTime),
      detail(t.fix_end_time, order.fixEndTime),
      detail(t.fix_results, order.fixResult),
      detail(t.fix_content, order.fixProcessDesc),
      detail(t.fix_order, order.fixNum),
      detail(t.fix_costs, order.cost),
      detail(t.spare_part_use, order.sparePartInformation),
      detail(t.remarks, order.note),
      photos(t.picture, order.imgNote),
      ...(isAboutProduct ? [detail(t.product_no, order.productNum)] : []),
      customs,

      header(t.confirm_info),
      detail(t.fix_confirm_person, order.checkPerson),
      detail(t.confirm_time, order.checkTime),
    ];
  }
}
