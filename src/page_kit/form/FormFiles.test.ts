/*
 * Checks the life of a form's files from picking to sending or removal, with the picker and the
 * object store replaced by mocks. An upload stays open until the test calls its entry in `end`, so
 * the states in between can be seen. Uploads are counted from zero in each test, and `end[n]`
 * belongs to `upload.mock.calls[n]`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { DvFile } from '@/core_kit/host/FilePickerNativeUtil';
import { OssNativeUtil } from '@/core_kit/host/OssNativeUtil';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { S } from '@/resources/S';
import { DvFilePicker } from '@/ui_kit/DvFilePicker';
import { Questions } from '../Questions';
import { FormFiles } from './FormFiles';
import { sizeText } from './FormFilesView';

const max = 20 * 1024 * 1024;
class Page extends DvPageController {
  readonly questions = new Questions(this);
}
let page: Page;
let files: FormFiles;
/** Ends the upload that began at this place. */
let end: ((isThere: boolean) => void)[];
const states = () => files.all.map(({ state }) => state);
const pick = (...picked: DvFile[]) => {
  vi.spyOn(DvFilePicker, 'chooseFile').mockResolvedValueOnce(picked);
  return files.add();
};
const upload = vi.spyOn(OssNativeUtil, 'uploadSingleFile');
const remove = vi.spyOn(OssNativeUtil, 'ossDelete').mockResolvedValue(true);

beforeEach(() => {
  end = [];
  upload.mockReset().mockImplementation(() => new Promise((done) => end.push(done)));
  // Only the calls are forgotten here; the answer `true` set above stays.
  remove.mockClear();
  // `check` returns these texts, so distinct values show which of its two complaints was made.
  S.loaded.upload_work_file_exist_failed_hint = 'failed';
  S.loaded.please_upload_one_work_file_hint = 'none';
  page = new Page({ name: '/', args: null, params: {}, close() {} });
  files = new FormFiles(page, '', 'processFile', 'objectKey', true);
});

test('the form waits for its files, and is told of one that did not arrive until it has', async () => {
  expect(files.check()).toBe('none');
  // Exactly `max` bytes are still allowed, since only a larger size is refused.
  await pick(
    { fileName: 'a.pdf', filePath: '/a', fileLength: max, mime: 'application/pdf' },
    { fileName: 'b.png', filePath: '/b', fileLength: 5, mime: 'image/png' },
  );
  const settled = vi.fn();
  void page.questions.settled().then(settled);
  end[0]!(true);
  // The state changes some promise steps after the upload has ended, so it has to be waited for.
  await vi.waitFor(() => expect(states()).toEqual(['uploaded', 'uploading']));
  expect(settled).not.toHaveBeenCalled();
  end[1]!(false);
  await vi.waitFor(() => expect(settled).toHaveBeenCalled());
  expect(files.check()).toBe('failed');

  // Another try is a third upload, hence `end[2]`, though the file keeps its place in the list and
  // the `ossKey` of its first try.
  files.upload(files.all[1]!);
  end[2]!(true);
  await page.questions.settled();
  // `false` means that nothing is wrong: the files have all arrived, and the required list is not
  // empty.
  expect(files.check()).toBe(false);
  expect(files.send().objectKey).toEqual([
    { imgKey: upload.mock.calls[0]![0], fileName: 'a.pdf', fileType: '1', fileSize: max },
    { imgKey: upload.mock.calls[2]![0], fileName: 'b.png', fileType: '0', fileSize: 5 },
  ]);
});

test('a file that is too large, or that the phone can’t give, never goes out', async () => {
  // The first is one byte over the limit. The second has no path, so it starts as uploading with
  // size 0 and fails before the store is called.
  await pick({ fileName: 'a.pdf', filePath: '/a', fileLength: max + 1 }, { fileName: 'b.pdf' });
  await page.questions.settled();
  expect(states()).toEqual(['tooLarge', 'failed']);
  expect(upload).not.toHaveBeenCalled();
});

test('a removed file leaves the store, unless a record may refer to it', async () => {
  // `keep` does not check sizes: a file of a record counts as uploaded even above the limit. It
  // has no `filePath`, which is why removing it leaves the store alone.
  files.keep([{ fileName: 'old.pdf', fileType: null, fileSize: max + 1, imgKey: 'old', attachFileId: null }]);
  await pick({ fileName: 'new.pdf', filePath: '/new' });
  end[0]!(true);
  await page.questions.settled();
  const [old, fresh] = files.all;
  files.remove(old!);
  files.remove(fresh!);
  expect(files.all).toEqual([]);
  expect(remove.mock.calls).toEqual([[upload.mock.calls[0]![0]]]);

  await pick({ fileName: 'sent.pdf', filePath: '/sent' });
  end[1]!(true);
  await page.questions.settled();
  // `send` marks the files as named before any answer is known, so the removal below must not
  // delete this one. The single call counted at the end is that for new.pdf.
  files.send(); // the answer may be lost
  files.remove(files.all[0]!);
  expect(remove).toHaveBeenCalledOnce();
});

test('sizes are cut, not rounded', () => {
  // 5000 / 1024 is about 4.9 and gives 4KB; 1,572,864 bytes are 1.5 MB and give 1MB.
  expect([0, 1023, 5000, 1_572_864, 3_221_225_472].map(sizeText)).toEqual(['0B', '1023B', '4KB', '1MB', '3GB']);
});
