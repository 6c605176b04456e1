/*
 * Runs the page of one inspection sheet: loads it, moves between its pieces, adds and deletes
 * them, and ends the inspection. Loading starts from the item list, whose refresh runs read(): the
 * sheet comes first, because it names the pieces, and then the items of one piece. nextPlace is
 * the piece asked for and place the one that shows, so they differ while an answer is awaited.
 * Adding and deleting only point nextPlace elsewhere through turnTo(), and the next refresh brings
 * the items. A save in the head rereads the sheet alone.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { flag, int } from '@/core_kit/json/entity';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { InspectionSheetEntity } from '@/entity/inspection/InspectionSheetEntity';
import type { ApiRequest } from '@/network/Api';
import { InspectionApi } from '@/network/api/InspectionApi';
import type { ApiResponse } from '@/network/ApiResponse';
import { type Acting, type Action, catchUp, perform } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { CheckItems } from '@/page_kit/conclusion/CheckItems';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { ModuleDocuments } from '@/page_kit/record/ModuleDocuments';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { inspectionTabs, type QualityCheckAddArgs, type QualityCheckDetailArgs } from '@/router/InspectionRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { isAboutCraft, kindOfSheet } from '../inspectionKinds';
import { inspectionCheck } from './inspectionCheck';
import { InspectionHead } from './InspectionHead';
import { newSheetRows } from './newSheetRows';
import { sheetMenu } from './sheetMenu';

const inspected = Number(inspectionTabs.inspected);

/** The sheet of an inspection: one that was just made, or one from a list. Whatever is filled in saves itself. */
export class InspectionSheetController extends DvPageController<QualityCheckDetailArgs & QualityCheckAddArgs> implements Acting {
  readonly isNew = this.route.name.startsWith('/QualityCheckAddPage');
  readonly rights = new Rights(this, 'qualityCheck');
  readonly checkId = this.getArgOrParams('checkId') ?? '';
  /**
   * Comes from the route, or is 0 without one. Later only end() changes it, so reading the sheet
   * anew never opens an ended one again.
   */
  private status = this.getArgOrParams('checkStatus', int) ?? 0;
  private readonly isGivenToEdit = this.getArgOrParams('hasEditPermission', flag) ?? true;
  private readonly isReading = this.getArgOrParams('readMode', flag) ?? false;
  sheet: InspectionSheetEntity | null = null;
  /**
   * Numbers the reads as they are sent, so that readSheet() can tell a late answer from a newer
   * one.
   */
  private reads = 0;
  /** Of the answer that the sheet is from. */
  private readAs = 0;
  /** The place of the piece whose items show, and of the one whose items are asked for. */
  place = 0;
  private nextPlace = 0;
  /** The items that another piece is to take the place of: nobody writes on them any more. */
  private left?: CheckItemEntity[];
  readonly documents = new ModuleDocuments(this, 'Inspection');
  /** The document that was looked at last: it stays at hand. */
  file?: { fileName: string; url: string };

  readonly autoSave = new AutoSave(this);
  readonly head = new InspectionHead(this, {
    onSaved: () => void this.readSheet(),
    reload: () => this.reload(),
    hasFixed: true,
  });
  readonly items = new CheckItems(
    this,
    inspectionCheck(this),
    async () => {
      const answer = await this.read();
      // When a turn to an added or remaining piece fails to load, the old rows must not stay: they
      // belong to the piece that was left. The empty array is another object than left, so the
      // turn is over as well. After showPiece() no such turn is marked, and a failure leaves the
      // rows alone.
      if (answer.code !== '1' && this.isTurning) {
        this.items.list.rows = [];
        this.place = Math.min(this.nextPlace, this.pieces.length - 1);
      }
      return answer;
    },
    () => void this.readSheet(),
  );

  get hasEnded() {
    return this.status === inspected;
  }
  get canEdit() {
    // The order counts: an ended sheet is closed whatever the rights say, a new one goes by the
    // user's rights, and one from a list by what the route passed on. Reading mode closes it only
    // together with IMM mode.
    if (this.hasEnded) return false;
    if (this.isNew) return this.rights.granted.has('edit');
    return this.isGivenToEdit && !(this.isReading && AccountUtils.isImmMode());
  }
  get title() {
    const { add_now, detail_label } = S.loaded;
    return this.isNew ? add_now : phrase(this.sheet ? kindOfSheet(this.sheet.checkType).name : '', detail_label);
  }

  get pieces() {
    return this.sheet?.pieces ?? [];
  }
  /**
   * Goes by nextPlace, not by place, so that a request sent during a turn is for the piece to
   * come. It is null as long as no sheet has been read.
   */
  get pieceId() {
    return this.pieces[this.nextPlace]?.inspectionRecordId ?? null;
  }
  /** Where pieces are inspected one by one. */
  get hasPieces() {
    return !AccountUtils.isImmMode() && !isAboutCraft(this.sheet?.checkType ?? null);
  }

  override onInit() {
    if (this.isNew) void this.rights.warn('edit');
  }
  override onBack() {
    return this.autoSave.leave();
  }

  reload() {
    const renewal = this.items.refresh();
    // The rows in view are those of the piece that was left, so the page waits here until the new
    // ones have come. The caller gets the renewal itself, not this wait.
    if (this.isTurning) void untilBack(renewal);
    return renewal;
  }
  lookAgain() {
    return this.reload();
  }

  private async readSheet() {
    const take = this.head.expect();
    const read = ++this.reads;
    const response = await this.send(InspectionApi.getInspectionDetails(this.checkId));
    const { data } = response;
    // Answers can overtake each other. If read 2 is answered before read 1, readAs is 2, and the
    // answer to 1 is older than what shows, so it changes nothing here.
    if (response.code !== '1' || !data || read < this.readAs) return response;
    this.readAs = read;
    this.sheet = data;
    if (data.invalid === '1' && !this.isNew) this.end();
    take(data);
    if (this.top) this.top.machine.value = { id: data.machineId, name: data.machineName };
    const { productId, machineId, mouldId, taskNo } = data;
    void this.documents.lookFor({ productId, machineId, mouldId, taskNo });
    this.update();
    return response;
  }

  private async read(): Promise<ApiResponse<CheckItemEntity[]>> {
    const { data, ...response } = await this.readSheet();
    // A sheet without pieces keeps its code '1' and gives an empty list, so it does not count as a
    // failure.
    if (response.code !== '1' || !data || !this.pieces.length) return { ...response, data: [] };
    // A colleague may have deleted pieces: with place 3 asked for and 3 pieces left, it becomes 2.
    // This has to happen before getItems(), which takes pieceId from nextPlace.
    this.nextPlace = Math.min(this.nextPlace, this.pieces.length - 1);
    const place = this.nextPlace;
    const items = await this.send(this.items.check.getItems!(null));
    // This also drops what comes after Back: with 0 showing and 1 asked for, Back sets nextPlace
    // to 0 again, and the answer for 1 no longer fits.
    if (place !== this.nextPlace) return { ...items, code: '0', data: null }; // the user wants to see another piece
    if (items.code === '1') this.place = place;
    return items;
  }

  /** Shows the items of another piece. Until they have come, all stays as it is, and Back gives up the wait. */
  readonly showPiece = async (place: number) => {
    this.nextPlace = place;
    const isShown = await untilBack(this.items.list.refresh());
    if (!isShown) this.nextPlace = this.place;
    return isShown;
  };
  /**
   * Remembers the very array that shows. isTurning compares by identity, so it turns false by
   * itself once the list holds another one.
   */
  private turnTo(place: number) {
    this.left = this.items.list.rows;
    this.nextPlace = place;
  }
  private get isTurning() {
    return this.items.list.rows === this.left;
  }
  /** After a lost answer, the sheet shows whether a piece was added, or is gone: nobody need be asked before he goes on. */
  private async sendPiece<T>(request: ApiRequest<T>) {
    const response = await this.send(request);
    if (!response.mayHaveArrived) return response;
    this.route.outcome = true;
    // Gives undefined, so that the callers stop before turnTo(): whether there is a piece to turn
    // to is not known yet.
    return void catchUp(this);
  }
  readonly addPiece = () => {
    const run = async () => {
      const response = await this.sendPiece(InspectionApi.addPiece(this.checkId));
      if (response?.code !== '1') return response;
      if (!response.data) return void DvToast.showNormal(S.loaded.add_failed);
      // pieces is still the old list here: with 3 of them at 0 to 2, the new one will be at 3.
      // read() brings the place back into range should it be too high.
      this.turnTo(this.pieces.length);
      return response;
    };
    perform(this, { text: S.loaded.add_now, done: '', run }, undefined); // the new piece says it
  };
  readonly deletePiece = () => {
    const { delete: text, confirm_to_delete_cur_record } = S.loaded;
    // The button in PieceBar is disabled below two pieces, and without a sheet there are none, so
    // the sheet is there by now.
    const question = confirm_to_delete_cur_record.replace('%s', kindOfSheet(this.sheet!.checkType).name);
    const { pieceId } = this; // a colleague may take out another one meanwhile
    const run = async () => {
      const response = await this.sendPiece(InspectionApi.deletePiece(this.checkId, pieceId));
      if (response?.code !== '1') return response;
      this.items.conclusions.forget(this.items.list.rows);
      // Leads to the last piece that remains: of 3 pieces, 2 are left at 0 and 1, and 3 - 2 is 1.
      this.turnTo(this.pieces.length - 2);
      return response;
    };
    perform(this, { text, question, done: '', run }, undefined);
  };

  readonly top = this.isNew ? newSheetRows(this) : undefined;

  get menu(): Action[] {
    return this.sheet && !this.isReading ? sheetMenu(this, this.sheet) : [];
  }
  async openDocuments() {
    const file = await this.documents.open();
    if (file && !this.isNew) this.file = file;
    this.update();
  }
  readonly openFile = () => void FilePreviewUtil.previewFile(this.file!.fileName, this.file!.url);
  readonly closeFile = () => {
    this.file = undefined;
    this.update();
  };
  /** From now on it only shows. */
  end() {
    // canEdit and foot follow from the status, so this alone closes the fields and takes the
    // finishing button away.
    this.status = inspected;
    this.autoSave.stop();
    this.update(); // nothing is typed any more that would be lost
  }

  get foot(): Action[] {
    const { completeInspection, finish_first_inspection_success } = S.loaded;
    if (!this.sheet || !this.canEdit) return [];
    const done = phrase(finish_first_inspection_success, kindOfSheet(this.sheet.checkType).name);
    return [{ text: completeInspection, done, closes: true, run: () => this.finish() }];
  }
  private async finish() {
    const { inspection_conclusion_save_failed_hint, confirm_to_finish_cur_task } = S.loaded;
    // The steps go from cheap to final: first what is missing, which needs no request, then the
    // pending saves, then the question. The inspection is ended only after all three, and stopping
    // at one of them gives undefined.
    const { fault } = this.head;
    if (fault) return void DvToast.showNormal(fault);
    if (!(await this.autoSave.complete(inspection_conclusion_save_failed_hint))) return undefined;
    const question = confirm_to_finish_cur_task.replace('%s', kindOfSheet(this.sheet!.checkType).name);
    return (await DvDialog.showConfirmDialog(question)) ? this.send(InspectionApi.endThisInspection(this.checkId)) : undefined;
  }
}
