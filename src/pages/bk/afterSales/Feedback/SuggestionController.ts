/*
 * Collects a suggestion about a machine, with pictures if there are some, and sends it as one
 * request. Finding the machine by its code fills three read-only rows, which are there for the
 * user to see. On submitting, file takes the machine's details from the search itself, the text
 * from the form's values and the pictures from their own row.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import type { Action } from '@/page_kit/action/Action';
import { filled } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { keysOf } from '@/page_kit/form/uploadBy';
import { S } from '@/resources/S';
import { edit, type FormValues, gap } from '@/ui_kit/DvForm/DvFormEntity';
import { MachineSearch } from '../MachineSearch';
import { partnerPictures } from '../partnerPictures';

/** Says what could be better about a machine. */
export class SuggestionController extends FormController {
  /** The page around it has one. */
  readonly title = '';
  /**
   * Like pictures below, this is set up before form, which takes its row. The callback reads form
   * only when it is called, so it must not be called before the fields are all there.
   */
  private readonly search = new MachineSearch(
    this,
    ({ machineModel, dateOfProduction, serviceAgenciesName }) => {
      const { model, madeOn, agency } = this.form;
      model.value = machineModel;
      madeOn.value = dateOfProduction;
      agency.value = serviceAgenciesName;
    },
    { required: true, missing: S.loaded.repair_scan_edit_msg },
  );
  /**
   * Kept as a field so that file can read the uploaded keys from it directly.
   */
  private readonly pictures = partnerPictures(S.loaded.bk_attachment);
  readonly form = {
    code: this.search.row,
    model: edit(S.loaded.bk_device_model, { readOnly: true }),
    madeOn: edit(S.loaded.bk_production_date, { readOnly: true }),
    agency: edit(S.loaded.bk_service_organization, { readOnly: true }),
    text: edit(S.loaded.bk_memo, {
      key: 'hlhjy',
      required: true,
      missing: S.loaded.repair_remark,
      hint: S.loaded.repair_content,
      multiline: true,
    }),
    gap: gap(),
    pictures: this.pictures,
  };
  readonly actions: Action[] = [{ text: S.loaded.confirm, closes: true, run: () => this.submit((values) => this.file(values)) }];

  private file(values: FormValues) {
    const { machine } = this.search;
    const paths = keysOf(this.pictures.value);
    // Without a machine this has no fields, and spreading it below adds nothing to the request.
    const ofMachine = machine && {
      fwjg: machine.serviceAgenciesId,
      khmc: machine.companyId,
      khdz: machine.address,
      zzfc: machine.plant,
      ipd: machine.ipd,
      ccbm: machine.listingId,
      jqxh: machine.machineModel,
    };
    // Values from the form come after the machine's fields and win where a key is the same. The
    // pictures go out as one JSON string, such as ["a","b"] for two keys, or as null when there
    // are none.
    return this.send(
      AfterSalesApi.bkFeedbackInfoSubmit({
        caseStatus: '未派工',
        source: '3',
        phone: AccountUtils.getPhone(),
        ...filled({ ...ofMachine, ...values }),
        scwdfwq: paths.length ? JSON.stringify(paths) : null,
      }),
    );
  }
}
