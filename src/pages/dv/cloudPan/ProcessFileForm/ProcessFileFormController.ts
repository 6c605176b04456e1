/*
 * Fills in a new document or changes an existing one, depending on whether there is a craftId. The
 * rows are built from an empty entity or from the one the server sends, and some depend on each
 * other: the modules limit the scope, and publicity decides whether readers are needed. Saving
 * waits for uploads, asks about a title already in use, and then adds or edits.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { ApplyModuleEntity } from '@/entity/cloudPan/ApplyModuleEntity';
import { ProcessFileDetailEntity, ScopeEntity } from '@/entity/cloudPan/ProcessFileDetailEntity';
import { ProcessFileApi } from '@/network/api/ProcessFileApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { FormFiles } from '@/page_kit/form/FormFiles';
import { S } from '@/resources/S';
import { goChooseOrganizePage } from '@/router/ChooseRoute';
import {
  goChooseProcessFileApplyModulePage,
  goChooseProcessFileApplyScopePage,
  goChooseProcessFileCategoryPage,
} from '@/router/CloudPanRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { type Choice, choiceOf, clear, edit, radio, select } from '@/ui_kit/DvForm/DvFormEntity';
import { DvFormUtil } from '@/ui_kit/DvForm/DvFormUtil';
import { chosenAreas, chosenModules } from '../ApplyModules/applyModules';

/** A row has no room for all that was chosen, and says only that something was. */
const marked = <T extends object>(value: T, isChosen: boolean): T & Choice => ({
  ...value,
  ...(choiceOf(isChosen ? S.loaded.selectCount : null) ?? { id: null, name: null }),
});
/**
 * Groups count as chosen only when chosenModules() finds a module in them. Otherwise the id is
 * null, which the scope row relies on to see that modules are still to be chosen.
 */
const modulesOf = (groups: ApplyModuleEntity[] | null) => marked({ groups }, chosenModules(groups).length > 0);
const scopeOf = (scopes: ScopeEntity[] | null) => marked({ scopes }, Boolean(scopes?.length));
/** People and roles. */
type Readers = Record<'users' | 'roles', Choice[]>;
/**
 * One person or one role is enough for the row to count as filled.
 */
const readersOf = ({ users, roles }: Readers) => marked({ users, roles }, users.length + roles.length > 0);
/**
 * Ids joined by commas, without empty ones: '3', null and '5' give '3,5'. An empty list gives
 * null, not ''.
 */
const idsOf = (all: Choice[]) => all.flatMap(({ id }) => id || []).join() || null;

/** A scope as the server takes it: only with what this plant type has. */
function sentScope(scope: ScopeEntity) {
  // Keys are compared by how they start, after ScopeEntity.write has given them the server's
  // names. In Imm mode those starting with 'procedure' are dropped, elsewhere those starting with
  // 'mold'.
  const foreign = AccountUtils.isImmMode() ? 'procedure' : 'mold';
  return Object.fromEntries(Object.entries(ScopeEntity.write(scope) as object).filter(([key]) => !key.startsWith(foreign)));
}

/** Writes a document down, or changes one. */
export class ProcessFileFormController extends FormController<{ craftId: string | null }> {
  private readonly craftId = this.getArgOrParams('craftId') ?? null;
  readonly title = this.craftId ? S.loaded.edit_file : S.loaded.new_file;
  /**
   * Undefined until an existing document has been read, and it stays so when the reading yields
   * nothing. A new document has its rows at once.
   */
  form?: ReturnType<typeof this.rowsOf>;

  readonly actions: Action[] = [{ text: S.loaded.save_label, done: '', closes: true, run: () => this.save() }];

  override onInit() {
    if (this.craftId) void this.read();
    else this.form = this.rowsOf(ProcessFileDetailEntity.read({}));
  }
  private async read() {
    const document = await this.load(ProcessFileApi.getDetail(this.craftId));
    if (!document) return;
    this.form = this.rowsOf(document);
    // The rows come after the page was first drawn, so it has to be drawn again.
    this.update();
  }

  private rowsOf(document: ProcessFileDetailEntity) {
    const t = S.loaded;
    const isImm = AccountUtils.isImmMode();
    const yesOrNo = [
      { id: '1', name: t.yes },
      { id: '0', name: t.no },
    ];

    const title = edit(t.title, { key: 'title', value: document.title, required: true, missing: t.please_input_title_hint });
    const isPublic = radio(t.is_public, yesOrNo, {
      key: 'openFlag',
      value: document.openFlag ? '1' : '0',
      required: true,
      hidden: !isImm,
      tip: t.add_work_file_public_hint,
    });
    const category = select(t.category, goChooseProcessFileCategoryPage, {
      key: ['', 'categoryName'],
      value: choiceOf(document.cateName, document.categoryId ?? undefined),
      required: true,
      missing: t.please_choose_category_hint,
    });
    const files = new FormFiles(this, t.upload_file_label, 'processFile', 'objectKey', true);
    files.keep(document.linkFile);

    const scope = select(
      t.applicable_scope_label,
      async ({ value }) => {
        // `modules` is declared further down. That works because this runs on a tap, when all rows
        // exist; reading it while the rows are being built would throw.
        const applyModule = modules.value!.groups;
        // In Imm mode the scope depends on the modules, so these must be chosen first. Elsewhere
        // the modules row is hidden and is not asked for.
        if (isImm && !modules.value!.id) return void DvToast.showNormal(t.please_select_the_applicable_module_first);
        const scopes = await goChooseProcessFileApplyScopePage({ applyModule, chosenData: value?.scopes ?? null });
        return scopes && scopeOf(scopes);
      },
      {
        value: scopeOf(document.scope),
        required: true,
        missing: t.please_input_applicable_scope_hint,
        send: (value) => ({ scope: (value?.scopes ?? []).map(sentScope) }),
      },
    );
    const modules = select(
      t.applicable_module,
      async ({ value }) => {
        const before = value!.groups;
        const groups = await goChooseProcessFileApplyModulePage(before);
        if (!groups) return undefined;
        // A scope in an area that is no longer chosen speaks of other things.
        const areas = chosenAreas(groups);
        // Only an area that is lost clears the scope: going from areas A and B to B clears it,
        // going from A to A and B keeps it.
        if ([...chosenAreas(before)].some((area) => !areas.has(area))) clear(scope);
        return modulesOf(groups);
      },
      {
        value: modulesOf(document.moduleCodes),
        required: true,
        hidden: !isImm,
        missing: t.please_select_the_applicable_module,
        // Only the codes of the chosen modules are sent, joined by commas, or null when there are
        // none.
        send: (value) => ({
          moduleCodes:
            chosenModules(value!.groups)
              .map(({ code }) => code)
              .join() || null,
        }),
      },
    );
    const readers = select(
      t.see_permission_label,
      async ({ title: name, value }) => {
        const before = value!;
        const all = await goChooseOrganizePage({ title: name, dataTypes: ['user', 'role'], chosenData: before });
        return all && readersOf({ ...before, ...all }); // a kind that could not be read stays as it was
      },
      {
        value: readersOf({ users: document.permissUser ?? [], roles: document.permissRole ?? [] }),
        required: true,
        // A function, so that it follows the radio row as the user changes it: a public document
        // needs no list of readers.
        absent: () => isPublic.value === '1',
        missing: t.please_choose_user_and_role_hint,
        // One row fills two fields, users and roles apart, each null when nobody of that kind was
        // chosen.
        send: (value) => ({ permissUser: idsOf(value!.users), permissRole: idsOf(value!.roles) }),
      },
    );
    return {
      title,
      isPublic,
      category,
      modules,
      files,
      scope,
      readers,
      author: edit(t.author_label, { key: 'author', value: document.author }),
      version: edit(t.version_info, { key: 'version', value: document.version }),
      note: edit(t.remarks, { key: 'note', value: document.note, multiline: true }),
    };
  }

  private async save() {
    const { title, category, files } = this.form!;
    // Nothing is sent while a file is uploading. The notice about it comes only when title and
    // category are filled in.
    if (files.all.some(({ state }) => state === 'uploading')) {
      // A large file takes minutes: the user is told, and goes on with the rest.
      if (DvFormUtil.isComplete(this, [title, category])) DvToast.showNormal(S.loaded.current_has_uploading_file_hint);
      return undefined;
    }
    return this.submit(async (values) => {
      const { craftId } = this;
      // The craftId goes along with the title; it is null for a new document.
      const known = await untilBack(this.send(ProcessFileApi.isTitleKnown(title.value!, craftId)));
      if (!known) return undefined;
      // A title already in use does not forbid saving, but the user has to confirm it. An answer
      // that never came has ended the save one line above.
      if (known.data && !(await DvDialog.showConfirmDialog(S.loaded.exist_same_process_file_name_hint))) return undefined;
      // The craftId decides again, as it did for the page title: with one the document is changed,
      // without one it is added.
      return this.send(craftId ? ProcessFileApi.edit({ ...values, craftId }) : ProcessFileApi.add(values));
    });
  }
}
