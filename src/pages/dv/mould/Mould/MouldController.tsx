/*
 * Shows one mould, edits it or adds a new one, all through a single set of rows. The route's name
 * decides whether the mould is new: a stored one is read from the server and begins read-only, a
 * new one begins as an open form. The record and the possible states are asked for side by side,
 * and nameStatus joins them whichever comes first. The menu works while the form is closed, the
 * save action while it is open; a successful update closes the form again.
 */
import deleteIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import historyIcon from 'assets/images/common/resume.svg';
import noPicture from 'assets/images/home/mould.svg';
import { flagOrFalse } from '@/core_kit/json/entity';
import { CustomEntity } from '@/entity/CustomEntity';
import type { MoldRecordEntity } from '@/entity/mould/MoldArchiveEntities';
import { MouldArchiveApi } from '@/network/api/MouldArchiveApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { choose } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { fill } from '@/page_kit/form/fill';
import { FormController } from '@/page_kit/form/FormController';
import { tagsRow } from '@/page_kit/form/tagsRow';
import { lookUp } from '@/page_kit/lookUp';
import { filesRow } from '@/page_kit/record/filesRow';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import {
  goClassManagePage,
  goMoldFixtureManagePage,
  goMoldResumeManagePage,
  goMoldStatusManagePage,
  type MoldEditArgs,
} from '@/router/MouldRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { type Choice, edit, type EditRow, gap, own, pictures, select } from '@/ui_kit/DvForm/DvFormEntity';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';
import { decimal, TextInputFormatUtils } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/**
 * The group id for no particular category. A new mould starts with it, and a stored mould that has
 * it gets the group's name from the app's texts.
 */
const noGroup = '0';

const count = { input: 'numeric', formatter: TextInputFormatUtils.numbers } as const;
const measure = { input: 'decimal', formatter: decimal() } as const;
/** What older records hold in this row may be no number. */
const pure = (title: string, rest: Partial<EditRow>) =>
  edit(title, {
    ...rest,
    // Gives false when all is well and the message otherwise. An empty text passes, and so does
    // "-12.5"; "12 mm" does not, because of the space and the letters.
    check: (text) => Boolean(text) && !/^-?[\d.]+$/.test(text!) && phrase(title, S.loaded.input_num),
  });
const must = (title: string, rest: Partial<EditRow>) =>
  edit(title, { ...rest, required: true, missing: S.loaded.public_input_hint(title) });

/** A mould of the archive: all that is known of it, which "Edit" turns into a form; and the same form for a new one. */
export class MouldController extends FormController<MoldEditArgs> {
  /**
   * Has to stay above title and readOnly: field initialisers run in order, and both read it.
   */
  private readonly isNew = this.route.name.startsWith('/MoldAddManagePage');
  private readonly mouldId = this.getArgOrParams('mouldId') ?? null;
  /**
   * Leaves editing as the only entry of the menu.
   */
  private readonly onlyEdit = this.getArgOrParams('onlyEdit', flagOrFalse) ?? false;
  readonly title = this.isNew ? S.loaded.mold_add : S.loaded.mold_detail;
  override readonly rights = new Rights(this, 'moldManage');
  override readOnly = !this.isNew;
  /** What a mould can be. */
  private statuses: Choice[] = [];
  /**
   * One object for the life of the page. Each call of rowsOf puts this same object among the rows,
   * so a rebuilt form keeps the fields that are loaded.
   */
  private readonly customs = new CustomFields(this, 'moldInfoCustomColumn');
  /** What the server holds of the plant's own fields. */
  private savedCustoms: CustomEntity[] | null = null;
  /**
   * Undefined until the record has come, and again when a later reading brings none; the menu
   * stays empty meanwhile.
   */
  form?: ReturnType<MouldController['rowsOf']>;

  override onInit() {
    // Neither request waits for the other. A new mould needs no states yet: they are asked for
    // when the user taps the status row.
    if (!this.isNew) {
      void this.readMould();
      this.readStatuses();
      return;
    }
    // A new mould has nothing to wait for, so the rows are there at once and the plant's own
    // fields join them when loaded.
    this.form = this.rowsOf();
    void this.customs.load();
  }

  /**
   * Replaces the whole form by what the server holds, and tells whether there was a record.
   */
  private async readMould() {
    const mould = await this.load(MouldArchiveApi.getMoldDetails(this.mouldId));
    this.savedCustoms = mould?.customVo ?? null;
    this.customs.show(this.savedCustoms, false);
    this.form = mould ? this.rowsOf(mould) : undefined;
    // Needed even without a mould: it finds no status row then, but its update call still redraws
    // the page.
    this.nameStatus();
    return mould !== null;
  }
  /**
   * Reading again builds new rows, which would throw away what the user has typed; so it is done
   * only while the form is closed.
   */
  override lookAgain() {
    return this.readOnly ? this.readMould() : super.lookAgain();
  }
  private readStatuses() {
    void this.questions.propose('statuses', MouldArchiveApi.getMoldStatusNew(this.mouldId), ({ status }) => {
      this.statuses = status ?? [];
      this.nameStatus();
    });
  }
  /** The record only knows its code. */
  private nameStatus() {
    const row = this.form?.status;
    // A value { id: 'a', name: null } becomes the choice whose id is 'a'. With no match, as when
    // the states have not come yet, the value stays as it is, so calling this twice does no harm.
    if (row) row.value = this.statuses.find(({ id }) => id === row.value?.id) ?? row.value;
    this.update();
  }

  /**
   * Without a mould the spreads of undefined add nothing, so the rows on past use, remaining life,
   * tools and files exist for a stored mould only. The status handlers are fields set further
   * down: this must not be called from a field initialiser above them.
   */
  private rowsOf(mould?: MoldRecordEntity) {
    const t = S.loaded;
    const length = { ...measure, unit: 'mm' };
    const rows = {
      pictures: pictures(t.public_upload, 'MoldManage', {
        key: 'images',
        headPicture: noPicture,
        value: BoxUploadUtil.stored(mould?.allMoldPic),
      }),
      no: must(t.mold_no, { key: 'moldNo' }),
      name: must(t.mold_name, { key: 'moldName' }),
      cavities: must(t.output, { key: 'output', ...count }),
      gap: gap(),
      group: select(t.mold_category, () => goClassManagePage('mould'), {
        key: ['groupId', 'groupName'],
        value: mould ? null : { id: noGroup, name: t.all_mold },
      }),
      status: select(t.status, this.isNew ? this.chooseStatus : this.changeStatus, {
        value: mould?.status ? { id: mould.status, name: null } : null,
        // The id goes out if there is one, else the name. With neither, the form carries no status
        // at all, which is what changeStatus relies on when it returns nulls.
        send: (status) => (status?.id || status?.name ? { status: status.id || status.name } : {}),
      }),
      models: edit(t.models, { key: 'applicableModel' }),
      size: edit(t.mold_size, { key: 'moldSize' }),
      customer: edit(t.customer, { key: 'customer' }),
      cycle: edit(t.standard_cycle, { key: 'standardPeriod', ...measure, unit: t.seconds }),
      firstUse: select(t.begin_use, choose.day(), { key: 'beginUse' }),
      ...(mould && {
        timeOfUse: edit(t.computer_time, { key: 'totalOnboardTime', readOnly: true }),
        lastUse: edit(t.last_use_time, { key: 'lastOperateTime', readOnly: true }),
      }),
      shots: pure(t.worknum, { key: 'worknum', ...count, unit: t.mou }),
      life: pure(t.lifecycle, { key: 'lifecycle', ...count, unit: t.mou }),
      ...(mould && { lifeLeft: edit(t.mold_life, { key: 'remainingDieLife', ...count, unit: t.mou }) }),
      weight: edit(t.mold_weight, { key: 'moldWeight', ...measure, unit: t.kg }),
      clamping: edit(t.clamp_tons, { key: 'clampTons', ...measure, unit: t.tons }),
      length: edit(t.mold_length, { key: 'moldLength', ...length }),
      width: edit(t.mold_width, { key: 'moldWidth', ...length }),
      thickness: edit(t.mold_thick, { key: 'moldThick', ...length }),
      ejection: pure(t.tora_trip, { key: 'toraTrip', ...length }),
      opening: pure(t.kai_mo_trip, { key: 'openTrip', ...length }),
      runner: pure(t.water_weight, { key: 'waterWeight', ...measure, unit: t.g }),
      drawing: edit(t.drawing_no, { key: 'drawingNo' }),
      cores: tagsRow(this, t.mold_insert_label, {
        value: (mould?.mouren?.split(',') ?? []).filter(Boolean).map((name) => ({ name })),
        // A dialog left empty or dismissed gives undefined, not a tag without a name.
        add: async () => {
          const name = await DvDialog.showInputDialog(t.mold_add_cavity);
          return name ? { name } : undefined;
        },
        // The names travel as one string parted by commas: tags A and B go out as "A,B". Reading
        // splits it again and drops empty pieces, so "A,,B" gives two tags.
        send: (cores) => ({ mouren: cores.map(({ name }) => name).join() }),
      }),
      supplier: edit(t.mold_supplier, { key: 'moldSupplier' }),
      code: edit(t.mold_bar, { key: 'moldBar' }),
      place: edit(t.deposit_position_text, { key: 'location' }),
      note: edit(t.remarks, { key: 'comments', multiline: true }),
      ...(mould && {
        tools: own(() => (
          <DvSelectItemView title={t.mold_install_tools} onTap={() => void goMoldFixtureManagePage(mould.moldInstallTools)} />
        )),
        files: filesRow(t.mold_attachment, filesOf(mould)),
      }),
      customs: this.customs,
    };
    fill(rows, mould ?? {});
    // Comes after fill, so that the app's name for this group stands and not the one in the
    // record.
    if (mould?.groupId === noGroup) rows.group.value = { id: noGroup, name: t.all_category };
    return rows;
  }

  /** A new mould begins in one of the states that the server offers. */
  private readonly chooseStatus = async () => {
    // A list that has come is kept for later taps. An empty or failed answer leaves it empty, and
    // the next tap asks again.
    if (!this.statuses.length) this.statuses = (await lookUp(this, MouldArchiveApi.getMoldStatus()))?.data ?? [];
    return choose.entry(this.statuses)();
  };
  /** One that is there can be in several; they are kept at once, whatever becomes of the form. */
  private readonly changeStatus = async () => {
    // Three results are possible: a state, true when it changed but the new one is not known here,
    // or an empty value when nothing was changed.
    const status = await goMoldStatusManagePage(this.mouldId);
    // Set here and not on saving, since the server has the new state even if the form is never
    // sent.
    if (status) this.route.outcome = true;
    // Where only the server knows it, the old one must not go out with the form.
    return status === true ? { id: null, name: null } : status;
  };

  override get menu(): Action[] {
    // The texts are renamed because delete is a reserved word and edit would hide the imported
    // function of that name.
    const { public_record, edit: change, delete: remove, mold_delete_msg } = S.loaded;
    // Nothing is offered before the record is there, nor while the form is open, when the save
    // action takes over.
    if (!this.form || !this.readOnly) return [];
    const editing: Action = { text: change, right: 'edit', does: () => this.edit() };
    if (this.onlyEdit) return [editing];
    return [
      { text: public_record, icon: historyIcon, right: 'resume', open: () => goMoldResumeManagePage(this.mouldId) },
      { ...editing, icon: editIcon },
      {
        text: remove,
        icon: deleteIcon,
        right: 'delete',
        question: mold_delete_msg,
        closes: true,
        run: () => this.send(MouldArchiveApi.deleteMold(this.mouldId)),
      },
    ];
  }
  /**
   * Opens the form on the rows already shown; only the plant's own fields are loaded anew, with
   * the values last read or saved.
   */
  private edit() {
    this.readOnly = false;
    void this.customs.load(this.savedCustoms);
    this.update();
  }

  /**
   * Saving a new mould closes the page; a stored one stays on it and turns read-only.
   */
  get actions(): Action[] {
    return this.readOnly ? [] : [{ text: S.loaded.save_label, closes: this.isNew, run: () => this.save() }];
  }
  private save() {
    return this.submit(async (values) => {
      const form = filled(values, this.storedRecord);
      if (this.isNew) return this.send(MouldArchiveApi.addMold(form));
      const response = await this.send(MouldArchiveApi.updateMoldInfo(this.mouldId, form));
      // With any other code the form stays open, with what was typed still in it.
      if (response.code === '1') {
        // Must be renewed before the form can be opened again, or edit would load the plant's
        // fields with their values from before this save.
        this.savedCustoms = CustomEntity.list.read(this.customs.records);
        this.readOnly = true;
      }
      // The answer goes back to submit whatever its code, as it does for a new mould.
      return response;
    });
  }
}

/**
 * Brings the attachments into the shape that filesRow takes. A missing list gives no files, and an
 * empty fileName falls back to attachmentName. Standing below the class does not matter, as it is
 * called only once the module has been set up.
 */
const filesOf = ({ attachmentList }: MoldRecordEntity) =>
  (attachmentList ?? []).map(({ attachmentID: attachFileId, attachmentName, fileName }) => ({
    attachFileId,
    fileName: fileName || attachmentName,
    imgKey: null,
  }));
