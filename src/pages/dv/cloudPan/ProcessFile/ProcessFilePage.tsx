/*
 * Shows one document as a form that can only be read. RecordView hands over the record of the
 * controller, and rowsOf() turns it into rows, leaving out or hiding those that do not apply to
 * the plant type or to the document. The head bar takes its menu from the same controller.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { page } from '@/core_kit/pages/page';
import type { ProcessFileDetailEntity } from '@/entity/cloudPan/ProcessFileDetailEntity';
import { AttachmentApi } from '@/network/api/AttachmentApi';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvAttachmentView } from '@/ui_kit/DvAttachmentView/DvAttachmentView';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { detail, type DvFormEntity, header, own } from '@/ui_kit/DvForm/DvFormEntity';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { kindsHere } from '../applicability';
import { chosenModules } from '../ApplyModules/applyModules';
import { ProcessFileController } from './ProcessFileController';

/** What the server has joined by commas can be broken into lines. */
const listed = (names: string | (string | null)[] | null) =>
  (typeof names === 'string' ? names.split(',') : (names ?? [])).join(', ');
/**
 * Null and an empty list both give an empty text, so callers need not check first.
 */
const namesOf = (all: { name: string | null }[] | null) => listed((all ?? []).map(({ name }) => name));

function rowsOf(document: ProcessFileDetailEntity): DvFormEntity[] {
  const t = S.loaded;
  const { linkFile, scope, openFlag } = document;
  const isImm = AccountUtils.isImmMode();
  const refuse = () => DvToast.showError(t.no_permission_to_view_file_hint);
  // Without permission a file is still listed, but opening it shows the refusal instead. The
  // address is a function, so it is built only when asked for.
  const files = (linkFile ?? []).map(({ fileName, attachFileId, docId }) => ({
    fileName,
    address: () => AttachmentApi.downloadTdDocAttachment(attachFileId, docId),
    open: document.havingPermission ? undefined : refuse,
  }));
  // The order here is the order of the rows. With no scope a single header stands without a
  // number; two scopes give headers ending in (1) and (2), each followed by a row for each kind
  // from kindsHere(). That row reads the field made of the kind and 'Name'. Roles and users appear
  // only when the document is not public.
  return [
    detail(t.title, document.title),
    detail(t.is_public, openFlag ? t.yes : t.no, { hidden: !isImm }),
    detail(t.category, document.cateName),
    detail(t.applicable_module, namesOf(chosenModules(document.moduleCodes)), { hidden: !isImm }),
    files.length ? own(() => <DvAttachmentView title={t.upload_file_label} files={files} />) : detail(t.upload_file_label, null),
    ...(scope?.length ? [] : [header(t.applicable_scope_label)]),
    ...(scope ?? []).flatMap((one, place) => [
      header(`${t.applicable_scope_label}(${place + 1})`),
      ...kindsHere().map(([kind, title]) => detail(title, listed(one[`${kind}Name`]))),
    ]),
    ...(openFlag
      ? []
      : [
          header(t.see_permission_label),
          detail(t.role_label, namesOf(document.permissRole)),
          detail(t.user, namesOf(document.permissUser)),
        ]),
    detail(t.author_label, document.author),
    detail(t.version_info, document.version),
    detail(t.remarks, document.note),
  ];
}

/**
 * The menu is read at each drawing, so its entries appear once the document has arrived.
 */
export const ProcessFilePage = page(ProcessFileController, ({ controller }) => (
  <DvScaffold
    head={<DvHeadBar title={S.loaded.document_details} actions={<ActionMenu page={controller} actions={controller.menu} />} />}
  >
    <RecordView record={controller.document}>
      {(document) => <DvForm readOnly page={controller} rows={rowsOf(document)} />}
    </RecordView>
  </DvScaffold>
));
