/*
 * Reads one record about unqualified products and turns it into read-only sections, beside a list
 * of what has happened to it. refresh carries the data: it loads the record, builds the rows,
 * hands the plant's fields and the documents what they need, and then redraws. The buttons and the
 * menu are worked out on each access from handleType, isRevoke and the record, so both are empty
 * until a record has been read.
 */
import deleteIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import { int } from '@/core_kit/json/entity';
import type { DateLineEntity } from '@/entity/DateLineEntity';
import type { ProductDefectiveDetailEntity as Detail } from '@/entity/unqualified/UnqualifiedEntities';
import { UnqualifiedApi } from '@/network/api/UnqualifiedApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { PagedList } from '@/page_kit/list/PagedList';
import { filesRow } from '@/page_kit/record/filesRow';
import { ModuleDocuments } from '@/page_kit/record/ModuleDocuments';
import { S } from '@/resources/S';
import {
  goAgainEditUnqualifiedPage,
  goEditUnqualifiedPage,
  goUnqualifiedVerdictDetailPage,
  type UnqualifiedDetailArgs,
} from '@/router/UnqualifiedRoute';
import { detail, type DvFormEntity, own, type Rows, section } from '@/ui_kit/DvForm/DvFormEntity';
import { DefectOutcomes } from '../DefectOutcomes';
import { State } from '../State';

/** Products that are not as they should be, with all that was decided and done about them. */
export class UnqualifiedDetailController extends FormController<UnqualifiedDetailArgs> {
  readonly title = S.loaded.deal_with_unqualified_detail_text;
  override readonly rights = new Rights(this, 'unqualified');
  override readOnly = true;
  private readonly unqualifiedId = this.getArgOrParams('unqualifiedId') ?? '';
  /**
   * Comes from whoever opened the page and not from the record, so reading the record again does
   * not change it. It is compared with the codes in State, and is empty where none was given.
   */
  private readonly handleType = this.getArgOrParams('handleType') ?? '';
  /**
   * A link carries text, and Boolean('0') would be true, so its parameter goes through int first.
   */
  private readonly isRevoke = Boolean(this.getArg('isRevoke') ?? int.read(this.getParams('isRevoke')));
  private readonly customs = new CustomFields(this, 'unqualifiedCustomColumn');
  private record?: Detail;
  private readonly documents = new ModuleDocuments(this, 'UnQuality');
  form?: Rows;
  /**
   * The request names only the record, no page.
   */
  readonly events = new PagedList<DateLineEntity>(
    () => this.send(UnqualifiedApi.processInfo(this.unqualifiedId)),
    () => this.update(),
  );

  override reload() {
    return this.refresh();
  }

  get actions(): Action[] {
    if (!this.isRevoke || !this.record) return [];
    return [{ text: S.loaded.re_submit, right: 'edit', does: () => void goAgainEditUnqualifiedPage(this.unqualifiedId) }];
  }
  override get menu(): Action[] {
    const { handleType, record } = this;
    const { edit, delete: remove, delete_success } = S.loaded;
    if (!record) return [];
    // An entry whose condition fails is false and is filtered out below. State '0' gives editing
    // and the documents, '1' to '3' the documents alone. '4' gives at most the deletion, and only
    // if isRevoke is set and the user is the applicant. An empty handleType gives nothing.
    const actions: (Action | false)[] = [
      handleType === State.toReview && {
        text: edit,
        icon: editIcon,
        right: 'edit',
        open: () => goEditUnqualifiedPage(this.unqualifiedId),
      },
      handleType !== '' && handleType !== State.ended && this.documents.action,
      handleType === State.ended &&
        this.isRevoke &&
        record.isApplyUser === '1' && {
          text: remove,
          icon: deleteIcon,
          question: S.loaded.sure_to_delete_the_apply_of_unqualified_product,
          done: delete_success,
          closes: true,
          run: () => this.send(UnqualifiedApi.deleteProductDefective(this.unqualifiedId)),
        },
    ];
    return actions.filter((action) => action !== false);
  }

  /**
   * An arrow function, so the page can pass it on by itself and it still finds its controller.
   * After a failed load it returns false and leaves the former record and rows in place.
   */
  readonly refresh = async () => {
    const record = await this.load(UnqualifiedApi.productDefectiveDetail(this.unqualifiedId));
    if (!record) return false;
    this.record = record;
    this.form = this.rowsOf(record);
    // The rows already contain this same customs object, so filling it after rowsOf is enough.
    this.customs.show(record.customs);
    // Not waited for: the record is drawn without the documents having been found.
    void this.documents.lookFor({ productId: record.productId });
    this.update();
    return true;
  };

  private rowsOf(record: Detail): Rows {
    const t = S.loaded;
    const { checkInfo, analyseInfo, confirmInfo } = record;
    // Keys the rows by their index, so three rows become 0, 1 and 2. Such keys keep ascending
    // order in an object, and rows with equal titles do not overwrite each other.
    const listed = (rows: DvFormEntity[]): Rows => Object.fromEntries(rows.entries());
    const defects = record.defectiveDetail ?? [];
    const product = [
      detail(t.product_no, record.productNum),
      detail(t.type_spec, record.spec),
      detail(t.material_no, record.materialNo),
      detail(t.material_name, record.materialName),
      detail(t.mac_name, record.machineName),
      detail(t.mold_no, record.moldNum),
      detail(t.mold_name, record.mouldName),
      detail(t.task_qty, record.orderNum),
      detail(t.customer, record.customerName),
    ];
    // The defects are spread in right after the line that counts them: two defects give a total of
    // 2 and then two rows.
    const base = [
      detail(t.ng_product_tracking_number, record.unqualifiedNo),
      detail(t.ng_product_tracking_type, record.unqualifiedTypeDesc),
      detail(t.product_name, record.productName),
      section(t.product_info, listed(product), { open: false }),
      detail(t.defective_goods_detail_label, t.total_count_tiao_format.replace('%s', String(defects.length))),
      ...defects.map(({ defective, defectiveNum }) => detail(defective, String(defectiveNum ?? ''))),
      detail(t.produce_date, record.produceDate),
      detail(t.shift_label, record.tour),
      detail(t.duty_part, record.department),
      detail(t.remarks, record.remark),
      detail(t.create_bad_record_label, record.isRecord === '1' ? t.yes : t.no),
      detail(t.plan_no, record.planNo),
      filesRow(t.picture, record.linkFile),
      this.customs,
    ];
    // Without a resultContentId this is the falsy value itself, and spreading that at the end adds
    // no section. The analysis and the confirmation work the same way.
    const review = checkInfo?.resultContentId && [
      detail(checkInfo.resultName, checkInfo.resultContent),
      own(() => <DefectOutcomes defects={checkInfo.unqualifiedDefectiveDetailModels ?? []} />),
      detail(t.remarks, checkInfo.resultRemark),
      filesRow(t.picture, checkInfo.linkFile),
      ...(checkInfo.otherConclusion ?? []).map(({ conclusionId, conclusionName, conclusionContent }) =>
        detail(conclusionName, conclusionContent || '-', {
          // The whole list goes along with the id of the tapped conclusion.
          onTap: () =>
            void goUnqualifiedVerdictDetailPage({ conclusionId, itemList: checkInfo.otherConclusion ?? [], isCanEdit: false }),
        }),
      ),
    ];
    // One of the two texts is enough for the section to show.
    const analysis = (analyseInfo?.reason || analyseInfo?.measures) && [
      detail(t.reason_analysis, analyseInfo.reason),
      detail(t.preventive_measure, analyseInfo.measures),
    ];
    const confirmation = confirmInfo?.confirmUserId && [
      detail(t.confirm_result_label, confirmInfo.confirmResult),
      detail(t.confirm_person, confirmInfo.confirmUserName),
      detail(t.confirm_time, confirmInfo.confirmTime),
    ];
    // The base section is there for every record, the other three only when their part was filled.
    return {
      base: section(t.fix_base_info, listed(base)),
      ...(review && { review: section(t.check_info, listed(review)) }),
      ...(analysis && { analysis: section(t.analysis_info, listed(analysis)) }),
      ...(confirmation && { confirmation: section(t.confirm_info, listed(confirmation)) }),
    };
  }
}
