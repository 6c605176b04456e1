import { DvToast } from '@/core_kit/DvToast';
import { OssNativeUtil } from '@/core_kit/host/OssNativeUtil';
import type { LinkFileEntity } from '@/entity/LinkFileEntity';
import { S } from '@/resources/S';
import { DvFilePicker } from '@/ui_kit/DvFilePicker';
import { holds, type OwnRow, type When } from '@/ui_kit/DvForm/DvFormEntity';
import type { AskingPage } from '../Questions';
import { Tools } from '../Tools';
import { FormFilesView } from './FormFilesView';

/** A file that was chosen on this page, or that the record had already. */
export interface FormFile {
  fileName: string | null;
  /** "0" is a picture. */
  fileType: string;
  /** In bytes, like `sentSize`. */
  fileSize: number;
  sentSize: number;
  state: 'uploading' | 'uploaded' | 'failed' | 'tooLarge';
  /** Where it lies on the phone. */
  filePath?: string;
  /** The key under which it is sent to the object store, at each try. */
  ossKey?: string;
  /** The same once it has arrived there. */
  imgKey: string | null;
  /** A record may refer to it: the form has gone out with it, whatever was heard of that. */
  isNamed?: boolean;
  /** Draws its line anew; set by the view. */
  draw?: () => void;
}

const maxCount = 8;
const maxSize = 20 * 1024 * 1024;
const extensions = 'txt html json doc docx xls xlsx ppt pptx pdf webp png jpeg jpg'.split(' ');

/**
 * Files that go up while the user fills in the rest of a form: one entry among its rows. Sending the form waits for them; of one that has
 * not arrived it says so.
 */
export class FormFiles implements OwnRow {
  readonly type = 'own';
  readonly value = undefined;
  all: FormFile[] = [];

  constructor(
    private readonly page: AskingPage,
    readonly title: string,
    /** Where they lie in the object store. */
    private readonly folder: string,
    readonly key: string,
    readonly required: When = false,
  ) {}

  readonly draw = (readOnly: boolean) => <FormFilesView row={this} readOnly={readOnly} />;

  /** Those of a record. */
  keep(files: LinkFileEntity[] | null) {
    this.all = (files ?? []).map(({ fileName, fileType, fileSize, imgKey }) => ({
      fileName,
      fileType: fileType ?? '1',
      fileSize: fileSize ?? 0,
      sentSize: 0,
      state: 'uploaded',
      imgKey,
    }));
  }

  check() {
    if (this.all.some(({ state }) => state !== 'uploaded')) return S.loaded.upload_work_file_exist_failed_hint;
    return holds(this.required) && !this.all.length && S.loaded.please_upload_one_work_file_hint;
  }

  send() {
    for (const file of this.all) file.isNamed = true;
    return {
      [this.key]: this.all.map(({ imgKey, fileName, fileType, fileSize }) => ({ imgKey, fileName, fileType, fileSize })),
    };
  }

  async add() {
    const left = maxCount - this.all.length;
    if (left <= 0) return DvToast.showNormal(S.loaded.max_upload_file_count_over_hint);
    for (const { fileName = null, filePath, fileLength: fileSize = 0, mime } of await DvFilePicker.chooseFile(left, extensions)) {
      const file: FormFile = {
        fileName,
        fileType: /^image\/(\*|png|jpeg|gif|webp)$/.test(mime ?? '') ? '0' : '1',
        fileSize,
        sentSize: 0,
        state: fileSize > maxSize ? 'tooLarge' : 'uploading',
        filePath,
        imgKey: null,
      };
      this.all.push(file);
      this.page.hasEdits = true;
      if (file.state === 'uploading') this.upload(file);
    }
    this.page.update();
  }

  readonly upload = (file: FormFile) => {
    Object.assign(file, { state: 'uploading', sentSize: 0 });
    file.draw?.();
    void this.page.questions.after([this.bring(file)], () => this.page.update());
  };

  private async bring(file: FormFile) {
    file.ossKey ??= Tools.createOssKey(this.folder, file.fileName ?? '');
    const onProgress = (sentSize: number, fileSize: number) => {
      Object.assign(file, { sentSize, fileSize });
      file.draw?.();
    };
    const upload = file.filePath && OssNativeUtil.uploadSingleFile(file.ossKey, file.filePath, onProgress).catch(() => false);
    Object.assign(file, (await upload) ? { state: 'uploaded', imgKey: file.ossKey } : { state: 'failed' });
  }

  /** What was uploaded here, nothing else refers to. */
  remove(file: FormFile) {
    this.all = this.all.filter((other) => other !== file);
    this.page.hasEdits = true;
    if (file.filePath && file.imgKey && !file.isNamed) void OssNativeUtil.ossDelete(file.imgKey);
    this.page.update();
  }
}
