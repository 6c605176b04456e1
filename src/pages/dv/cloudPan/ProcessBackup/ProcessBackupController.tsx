/*
 * Saves the parameters of one machine as a backup, with a name, a folder, pictures, and the
 * products, moulds and machines they are for. The rows are filled from the header and the page
 * arguments, and the name buttons add to what was typed. Saving keeps a fixed order: check the
 * form, settle whether an older backup is replaced, collect the values, send. A step that yields
 * nothing ends it before any backup is sent.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { toMinute } from '@/core_kit/dates';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { CloudPanApi } from '@/network/api/CloudPanApi';
import type { Action } from '@/page_kit/action/Action';
import { several } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { goChooseProcessFolderPage, type ProcessBackupArgs } from '@/router/CloudPanRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { type Choice, edit, own, pictures, radio, select } from '@/ui_kit/DvForm/DvFormEntity';
import { rootFolder } from '../addFolder';
import { applicabilityRows } from '../applicability';
import { NameTags } from './NameTags';

/**
 * The number and name joined by an underscore, without what is missing: '12' and 'Cup' give
 * '12_Cup', null and 'Cup' give 'Cup', and two nulls give ''.
 */
const numbered = (no: string | null | undefined, name: string | null | undefined) => [no, name].filter(Boolean).join('_');

/** Keeps the parameters of a machine, for the products and moulds with which it works so. */
export class ProcessBackupController extends FormController<ProcessBackupArgs> {
  readonly title = this.getArg('isSystem') ? S.loaded.save_label : S.loaded.upload_text;
  private readonly header = this.getArg('otherInfo');
  /**
   * Must stand below `header`, since fields are set in the order in which they are written and
   * newForm() reads it.
   */
  readonly form = this.newForm();

  readonly actions: Action[] = [
    { text: S.loaded.save_label, done: S.loaded.backup_success, closes: true, run: () => this.save() },
  ];

  private newForm() {
    const t = S.loaded;
    const { header } = this;
    // The header goes before the page arguments, and id and name come from the same source, so
    // that they are not mixed.
    const machine = header?.machineId
      ? { id: header.machineId, name: header.machineName }
      : { id: this.getArg('machineId') ?? null, name: this.getArg('machineName') ?? null };
    // What is known of the current work, by kind. Entries may have a null id here; they are
    // dropped when the rows are made.
    const known: Record<string, Choice[]> = {
      product: (header?.product ?? []).map(({ productId: id, productName: name }) => ({ id, name })),
      machine: [machine],
      mould: [{ id: header?.mouldId ?? null, name: header?.mouldName ?? null }],
    };
    const {
      product,
      mould,
      machine: machines,
    } = applicabilityRows((kind) => several((known[kind] ?? []).filter(({ id }) => id)), {
      machines: { forWho: 'submitCurrentWork', onlyChooseSameConnectWay: header?.connectWay === '5' ? '5' : null },
    });

    const name = edit(t.title, {
      key: 'fileName',
      required: true,
      missing: t.file_name_not_empty,
      hint: t.backup_cur_work_input_hint,
      multiline: true,
      maxLines: 6,
    });
    return {
      name,
      tags: own(() => (
        <NameTags
          tags={this.nameTags}
          onChoose={(text) => {
            // The text goes after what is there already: '' and 'M1' give 'M1', and then 'Cup'
            // gives 'M1_Cup'. Without the filter, an empty name would start with an underscore.
            name.value = [name.value, text].filter(Boolean).join('_');
            this.update();
          }}
        />
      )),
      product: Object.assign(product!, { key: 'productId' }),
      mould: Object.assign(mould!, { key: 'moldId' }),
      machine: Object.assign(machines!, { key: 'deviceId' }),
      folder: select(t.backup_to_label, goChooseProcessFolderPage, { key: 'folderId', value: rootFolder() }),
      isPublic: radio(
        t.is_public,
        [
          { id: '1', name: t.yes },
          { id: '0', name: t.no },
        ],
        { key: 'isPublic', value: '1' },
      ),
      images: pictures(t.image_upload, 'processBackup', { key: 'newImages' }),
    };
  }

  /** Nobody knows whether the parameters are kept: the sheet that they were typed into must not close. */
  override lookAgain() {
    this.route.outcome = undefined;
    return super.lookAgain();
  }

  /** What the name is mostly made of. */
  private get nameTags(): [title: string, text: string][] {
    const t = S.loaded;
    const { header } = this;
    const [product] = header?.product ?? [];
    // Built anew at each reading, so the upload date is the current minute. Of several products
    // only the first gives its name, and what is unknown becomes ''.
    return [
      [t.mac_name, header?.machineName ?? ''],
      [t.product_name, numbered(product?.productNo, product?.productName)],
      [t.mold_name, numbered(header?.mouldNo, header?.mouldName)],
      [t.upload_person, AccountUtils.getUsername() ?? ''],
      [t.upload_date, toMinute(new Date())],
    ];
  }

  private async save() {
    if (!(await this.isComplete())) return undefined;
    const place = await this.askForPlace();
    // The values are collected only once the place is settled, so a user who leaves the question
    // has caused no more work.
    const values = place && (await this.collect());
    if (!values) return undefined;
    const form = {
      ...values,
      ...place,
      moldQty: this.header?.moldQty,
      submitDeviceId: this.getArg('machineId'),
      macType: this.getArg('machineType'),
      paramSetId: this.getArg('paramSetId'),
      params: JSON.stringify(this.getArg('processData')),
    };
    return this.send(CloudPanApi.backUp(form, S.loaded.backup_failed));
  }

  /** Where there is a backup for the same things already, the new one can take its place. Nothing when the user has left the question. */
  private async askForPlace() {
    const t = S.loaded;
    const place = { ifCover: '0', backupId: null };
    const [machineIds, productIds, moldIds] = [this.form.machine, this.form.product, this.form.mould].map(
      ({ value }) => value?.id,
    );
    // With no machine, product or mould chosen there is nothing to compare, and the backup is
    // added as a new one without asking the server.
    if (!machineIds && !productIds && !moldIds) return place;
    const answer = await untilBack(this.send(CloudPanApi.findSame({ machineIds, productIds, moldIds })));
    if (!answer) return undefined;
    const { data } = answer;
    // With several matches there is no single backup to replace, so the only choice is to add
    // another or to stop.
    if (data?.isMoreThenOne) {
      const question = t.exist_more_same_apply_scope_process_param_hint;
      return (await DvDialog.showConfirmDialog(question, { rightBtnText: t.public_add })) ? place : undefined;
    }
    if (!data?.isRepeat) return place;
    const isNew = await DvDialog.showConfirmDialog(t.exist_same_apply_scope_process_param_hint, {
      leftBtnText: t.cover,
      rightBtnText: t.un_cover,
    });
    // The answer has three outcomes: false is the left button and replaces the backup found, true
    // adds a new one, and undefined is passed on, so that save() stops.
    return isNew === false ? { ifCover: '1', backupId: data.backupId } : isNew && place;
  }
}
