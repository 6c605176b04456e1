/*
 * Drives the page that shows, edits, saves and backs up process parameters. The route's flags
 * settle at construction whether it deals with a machine, a backup or an item, and title, menus
 * and requests follow from that. A sheet comes from the server or from a JSON copy handed over by
 * the page before; it is tidied if need be, gets the typed values put in and, for editing, the
 * plant's own rows. Typed values are listed apart from the sheet, so a newer sheet can take them
 * over, and are forgotten after saving, backing up or a confirmed leaving.
 */
import pictures from 'assets/images/cloudPan/showPictures.svg';
import upload from 'assets/images/cloudPan/upload.svg';
import { DvToast } from '@/core_kit/DvToast';
import { flag } from '@/core_kit/json/entity';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CustomEntity } from '@/entity/CustomEntity';
import type { ApiRequest } from '@/network/Api';
import { CraftSheetApi } from '@/network/api/CraftSheetApi';
import { CustomApi } from '@/network/api/CustomApi';
import { readResponse } from '@/network/ApiResponse';
import { convert } from '@/network/convert';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { mayDropEdits } from '@/page_kit/form/mayDropEdits';
import { lookUp } from '@/page_kit/lookUp';
import { DataCacheUtilsEx } from '@/page_kit/phone/DataCacheUtilsEx';
import { Questions } from '@/page_kit/Questions';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import { goProcessBackupPage, goProcessImagePage, goProcessPage, type ProcessArgs } from '@/router/CloudPanRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { customRows } from './customRows';
import type { Unit } from './layouts/gridLayout';
import { layoutOf } from './layouts/layoutOf';
import type { Sheet, SheetLayout, SheetSource } from './layouts/SheetLayout';
import { MachineSync } from './MachineSync/MachineSync';
import { nameOf, parameterAt } from './parameterAt';
import { type Typed, TypedValues } from './TypedValues';

/**
 * With which parameters a machine works, or did when somebody made a backup; or what an item of an inspection or a mould trial keeps of
 * them. They are changed in a copy, on a page of its own; those of an item at once.
 */
export class CraftSheetController extends DvPageController<ProcessArgs> implements Acting {
  /**
   * Has to be set first: the key of `typed` further down reads the layout's machine type.
   */
  readonly layout = layoutOf(this.route.name);
  private readonly dataId = this.getArgOrParams('dataId') ?? '';
  readonly isEditMode = this.getArgOrParams('isEditMode', flag) ?? false;
  readonly isBackup = this.getArgOrParams('isBackupProcess', flag) ?? false;
  /** The system has made the backup. */
  readonly isSystem = this.isBackup && (this.getArgOrParams('isSystem', flag) ?? false);
  /**
   * Stays null unless the system made the backup, even if the route carries a time.
   */
  private readonly paramTime = this.isSystem ? (this.getArgOrParams('paramTime') ?? null) : null;
  /**
   * The kinds exclude one another: a backup wins over an inspection, and an inspection over a
   * trial. With both isBackupProcess and isFromQualityCheck set, the page shows a backup.
   */
  readonly isInspection = !this.isBackup && (this.getArgOrParams('isFromQualityCheck', flag) ?? false);
  readonly isTrial = !this.isBackup && !this.isInspection && (this.getArgOrParams('isFromMoldTrial', flag) ?? false);
  readonly isItem = this.isInspection || this.isTrial;
  /**
   * Has a value for machines and backups too, but means something just for items; `request` and
   * the key of `typed` check isItem before they use it.
   */
  private readonly area = this.isInspection ? 'inspection/v2' : 'moldTest/v1';

  readonly sheet = new OneRecord<Sheet>(this, () => this.ask());
  /** A backup that somebody has made stays as it is. */
  private readonly canCopy = !this.isEditMode && !this.isItem && this.isBackup === this.isSystem;
  /**
   * The action that opens a copy is the one that names a right, so other kinds of page don't need
   * to ask for rights.
   */
  readonly rights = this.canCopy ? new Rights(this, 'workArtParams') : undefined;
  /** Reads a machine that is at work. */
  readonly sync =
    this.isEditMode || this.isItem || this.isBackup
      ? undefined
      : new MachineSync(this, this.dataId, () => this.sheet.refresh({ showLoading: true }));
  private readonly questions = new Questions(this);
  /**
   * The key holds machine type, id, backup flag and area, so that what was typed for one sheet
   * isn't offered for another with the same id.
   */
  private readonly typed = new TypedValues(
    DataCacheUtilsEx.newCacheKey('CraftSheet', this.layout.machineType, this.dataId, this.isBackup, this.isItem && this.area),
  );
  /** What the page was opened with, until it shows. */
  private copy = this.getArg('_data');
  /** The injection unit that shows, of two. */
  unit: Unit = '';
  showsHeader = false;

  override onInit() {
    // The page shows an inspection outside DvSelfLoadingView, so the reading has to be started
    // here.
    if (this.isInspection) void this.sheet.read();
    void this.sync?.takeUp();
  }

  override didPushNext() {
    this.sync?.hide(true);
  }
  override didPopNext() {
    this.sync?.hide(false);
  }

  /** Of the machine or the backup. */
  private get name() {
    // A backup without a title gets no name, rather than passing for the current sheet of its
    // machine.
    return this.getArg('title') ?? (this.isBackup ? null : this.sheet.data?.otherInfo?.machineName) ?? null;
  }
  get title() {
    const t = S.loaded;
    if (this.isSystem && this.isEditMode) return t.edit_process_parameters;
    if (this.isBackup) return this.name ?? t.current_process;
    return this.name ? t.who_current_process(this.name) : t.current_process;
  }

  /** In the head bar. */
  get menu(): Action[] {
    const t = S.loaded;
    const { isBackup, isSystem } = this;
    const { data } = this.sheet;
    if (!data) return [];
    // A backup made by somebody offers its pictures or nothing; the return keeps it away from the
    // editing actions below.
    if (isBackup && !isSystem) {
      return data.imgs ? [{ text: t.picture, icon: pictures, open: () => goProcessImagePage(data.imgs) }] : [];
    }
    // Comes before the actions that copy, save or back up, since an empty sheet has nothing for
    // them.
    if (this.layout.isEmpty?.(data)) return [];
    if (this.canCopy) return [{ text: isBackup ? t.save_as : t.edit, right: 'paramsUpload', open: () => this.openCopy(data) }];
    if (!this.isEditMode) return [];
    // A trial has its save button at the foot of the page, so the head bar has just the reading
    // from the machine.
    if (this.isTrial) return [{ text: t.update, does: this.readMachine }];
    if (this.isInspection) return [{ text: t.save_label, run: this.save }];
    return [
      isBackup ? { text: t.save_label, run: this.backUp } : { text: t.upload_to_cloud_disk, icon: upload, run: this.backUp },
    ];
  }

  /** At the foot of the page. */
  get actions(): Action[] {
    const { upload_to_cloud_disk, save_label } = S.loaded;
    const { data, failure } = this.sheet;
    // A failed reading counts as well: the buttons then appear, and a tap on them says why nothing
    // can be saved.
    const hasCome = data !== undefined || failure !== undefined;
    return this.isTrial && this.isEditMode && hasCome
      ? [
          { text: upload_to_cloud_disk, color: 'lineBlue', run: this.backUpTrial },
          { text: save_label, run: this.save },
        ]
      : [];
  }

  readonly reload = () => this.sheet.refresh();
  /** For who pulls the page down: what he has typed would go with the old sheet. */
  readonly readAnew = async () => {
    // The question is put only when something has been typed; with an empty list the reload starts
    // at once.
    if (!this.typed.list.length || (await DvDialog.showConfirmDialog(S.loaded.typed_params_dropped_hint))) await this.reload();
  };
  /** What was typed stays until the server has it for sure. */
  async lookAgain() {
    return true;
  }
  readonly turnUnit = () => {
    this.unit = this.unit ? '' : '_B';
    this.update();
  };
  readonly showHeader = (isShown: boolean) => {
    this.showsHeader = isShown;
    this.update();
  };

  /**
   * Hands the shown sheet to a new page as JSON text, written by the layout. The new page's `ask`
   * reads it back with the same layout, so its first showing needs no request.
   */
  private openCopy(sheet: Sheet) {
    const { layout, dataId, name: title, isBackup: isBackupProcess, isSystem, paramTime } = this;
    const _data = JSON.stringify(layout.record.write(sheet));
    return goProcessPage(layout.machineType, { dataId, title, isBackupProcess, isSystem, paramTime, isEditMode: true, _data });
  }

  private ask(): ApiRequest<Sheet> {
    const { copy, layout } = this;
    this.copy = undefined; // whoever pulls the page down wants to see what the server has
    if (copy) {
      const data = layout.record.read(JSON.parse(copy));
      // Dressed up as a response with code '1', the copy takes the same way through `take` as an
      // answer from the server. No tidy is passed here.
      return this.take({ send: async () => ({ ...readResponse({ code: '1' }), data }) });
    }
    return this.take(this.request(), layout.tidy);
  }
  private request(): ApiRequest<Sheet> {
    const { layout, dataId, area, paramTime } = this;
    if (this.isItem) return CraftSheetApi.getItemSheet(area, dataId, layout);
    return this.isBackup ? CraftSheetApi.getBackup(layout, dataId, paramTime) : CraftSheetApi.getMachineSheet(layout, dataId);
  }

  private take(request: ApiRequest<Sheet>, tidy?: SheetLayout['tidy']): ApiRequest<Sheet> {
    // Called before the answer is there, because this moment divides what was typed for the old
    // sheet from what belongs to the next.
    const takeIn = this.expect(tidy);
    return convert(request, (response) => {
      // With another code nothing is taken in, so what was typed is not forgotten after a failed
      // reading.
      if (response.code === '1') takeIn(response.data);
      return response;
    });
  }
  /** Gives what makes the next sheet ready to show. What was typed till now goes with the old one; what is typed since, the next takes over. */
  private expect(tidy?: SheetLayout['tidy'], source: SheetSource = this.isBackup ? 'backup' : this.isItem ? 'item' : 'machine') {
    // Must be noted now: by the time the answer comes, the record may already hold a sheet.
    const isFirst = !this.sheet.data;
    const forgetOld = isFirst ? undefined : this.typed.beginAnew();
    return (data: Sheet | null) => {
      // Say 5 was typed before a reload and 7 into another row while it ran: 5 is dropped here,
      // and 7 goes into the new sheet below.
      forgetOld?.();
      if (!data) return;
      // Tidying comes before the typed values, so that these have the last word.
      tidy?.(data, source);
      this.putTypedInto(data);
      if (!this.isEditMode) return;
      // With a tidy the fields are asked for in any case; without one, as for a copy, only when
      // the sheet has no custom rows yet.
      if (tidy || !data.customOptions?.length) this.askForCustomRows(data);
      if (isFirst) void this.offerKept();
    };
  }

  private askForCustomRows(sheet: Sheet) {
    // A sheet without this key, as opposed to one where it is null, has no place for custom rows.
    if (!('customOptions' in sheet)) return;
    const take = (fields: CustomEntity[]) => {
      const shown = this.sheet.data ?? sheet; // a newer one may have overtaken this one
      shown.customOptions = customRows(fields, shown.customOptions ?? null);
      // Repeated because a typed value may belong to a row that has just been added.
      this.putTypedInto(shown);
      this.update();
    };
    // A failure shows no message here. `isComplete` waits for this question before it checks the
    // rows.
    void this.questions.ask('customRows', CustomApi.getFields('techCustomColumn'), take, { showErrorMsg: false });
  }

  private putTypedInto(sheet: Sheet) {
    for (const { path, name, value } of this.typed.list) {
      const parameter = parameterAt(sheet, path);
      if (!parameter || nameOf(parameter) !== name) continue; // the sheet is another one by now
      // Followers get the same value as the parameter they depend on; one that the sheet lacks is
      // skipped.
      const followers = this.layout.followersOf?.(path).map((follower) => parameterAt(sheet, follower)) ?? [];
      for (const one of [parameter, ...followers]) if (one) one.value = value;
    }
  }

  readonly edit = async (path: string) => {
    const parameter = parameterAt(this.sheet.data!, path)!;
    // Noted before the dialog opens. If the sheet changes meanwhile, `putTypedInto` compares this
    // name and doesn't write to a different parameter at the same path.
    const name = nameOf(parameter);
    const value = await DvDialog.showInputDialog(S.loaded.please_input_param, {
      label: name ?? undefined,
      hint: parameter.value ?? '',
      ...(this.layout.isNumber?.(path) && { type: 'decimal', formatter: decimal() }),
    });
    // Undefined means that no value was given and changes nothing; an empty string is a value and
    // clears the parameter.
    if (value !== undefined) this.put({ path, name, value });
  };
  private put(...typed: Typed[]) {
    // The list comes first, since `putTypedInto` writes from it and not from the argument.
    this.typed.add(...typed);
    this.putTypedInto(this.sheet.data!);
    this.update();
  }

  /** After the phone has ended the app, or the login has expired, the user goes on where he was. */
  private async offerKept() {
    const kept = await this.typed.findKept();
    // The page may have been closed while the kept values were looked up.
    if (!kept.length || this.cancelToken.aborted) return;
    const isWanted = await DvDialog.showWhetherDialog(S.loaded.typed_params_kept_hint, { barrierDismissible: false });
    // Yes puts the values in and no drops them. Undefined does neither, so they stay kept.
    if (isWanted) this.put(...kept);
    else if (isWanted === false) this.typed.forgetKept();
  }

  /** Says which of the plant's rows is empty that may not be, once it is known which these are. */
  private async isComplete() {
    if (!(await untilBack(this.questions.settled()))) return false;
    // Blanks alone count as empty. Just the first such row is named, so with two missing the user
    // hears of the second at the next try.
    const missing = this.sheet.data?.customOptions?.find(({ isRequired, value }) => isRequired && !value?.trim());
    if (missing) DvToast.showNormal(S.loaded.public_input_hint(missing.title ?? ''));
    return !missing;
  }

  private async saveItem() {
    const { area, dataId, layout, sheet } = this;
    const response = await this.send(CraftSheetApi.saveItemSheet(area, dataId, layout, sheet.data!));
    if (response.code === '1') {
      // Leaves the item's id on the route as the outcome of this page.
      this.route.outcome = response.data?.itemId;
      // Comes after the code is known, so a failed save keeps what was typed.
      this.typed.forget();
      this.sheet.take(this.sheet.data!); // what is still being read does not know of it
    }
    return response;
  }
  private readonly save = async () => {
    if (!this.sheet.data) return void DvToast.showError(S.loaded.can_not_save_mold_trial_process_data_hint);
    if (!(await this.isComplete())) return undefined;
    const response = await this.saveItem();
    // A failed response goes back to whoever ran the action, and the page stays open with its
    // values.
    if (response.code !== '1') return response;
    this.finish();
    return undefined;
  };

  private readonly readMachine = async () => {
    const { update_mold_trial_process_data_hint: title, update_mold_trial_process_data_sub_hint: message } = S.loaded;
    if (!(await DvDialog.showConfirmDialog(message, { title }))) return;
    // The source is named because the page's own would be 'item', while these values come from the
    // machine. As in `take`, this has to precede the request.
    const takeIn = this.expect(this.layout.tidy, 'machine');
    const answer = await lookUp(this, CraftSheetApi.getNewItemSheet(this.dataId, this.layout));
    // Without an answer `takeIn` isn't called, so the old sheet and the typed values stay as they
    // were.
    if (!answer) return;
    // Makes the sheet ready before the record takes it, so it isn't shown without the typed
    // values.
    takeIn(answer.data);
    this.sheet.take(answer.data);
  };

  private readonly backUp = async () => {
    if (!(await this.isComplete())) return undefined;
    const { layout, isSystem } = this;
    const sheet = this.sheet.data!;
    const { otherInfo } = sheet;
    // A backup and an item have ids of their own.
    const machine = isSystem || this.isTrial ? otherInfo : { machineId: this.dataId, machineName: this.name };
    // Waits for the backup page. The connect way falls back to the layout's when the sheet names
    // none, and then to null.
    const isKept = await goProcessBackupPage({
      processData: layout.toBackup(sheet),
      otherInfo: otherInfo && { ...otherInfo, connectWay: otherInfo.connectWay ?? layout.connectWay ?? null },
      machineId: machine?.machineId ?? null,
      machineName: machine?.machineName ?? null,
      isSystem,
      machineType: layout.machineType,
      paramSetId: sheet.paramSetId ?? null,
    });
    // If nothing was kept, this page stays open and the typed values remain.
    if (isKept) this.finish();
    return undefined;
  };
  private readonly backUpTrial = async () => {
    const t = S.loaded;
    if (!this.sheet.data) return void DvToast.showError(t.can_not_upload_mold_trial_process_data_hint);
    if (!(await this.isComplete())) return undefined;
    // Changes are saved to the item first, so that the backup doesn't hold values the item lacks.
    // Without changes the backup begins directly.
    if (this.typed.list.length) {
      if (!(await DvDialog.showConfirmDialog(t.upload_mold_trial_process_data_hint))) return undefined;
      const response = await this.saveItem();
      if (response.code !== '1') return response;
    }
    return this.backUp();
  };

  private finish() {
    // Forgotten before closing, so that `onBack` would find an empty list and have nothing to ask.
    this.typed.forget();
    this.route.close();
  }

  override onBack() {
    // Gives true at once when nothing was typed, otherwise a promise of the user's answer.
    return !this.typed.list.length || this.mayForget();
  }
  private async mayForget() {
    const isWanted = await mayDropEdits();
    // Dropped on a yes alone; who stays on the page keeps the values.
    if (isWanted) this.typed.forget();
    return isWanted;
  }
}
