/*
 * Keeps uploaded files in the cloud's objects and hands them out by id. An id that was never
 * uploaded still gets an answer: original makes up a PDF or a picture for it.
 */
import { type Call, get, post, refuse } from '../area';
import type { StoredObject } from '../Cloud';
import { pdf } from '../pdf';
import { draw } from '../pictures';
import { documents } from '../store/documents';

/**
 * The prefix separates attachments from other entries in the same map, such as the partner's files
 * under "/oss/partner/". Saving and loading must both use it.
 */
export const keyOf = (id: string) => `attachment ${id}`;

/** What records name from the start: the pages of a document, else a picture. */
function original({ store, params }: Call, id: string): StoredObject {
  const files = documents(store).all.find((one) => one.id === params.docId)?.files;
  // A file name like "manual.pdf" gives the title "manual". An unknown document, an unknown file
  // or another ending gives no title, and the picture below is drawn.
  const [, title] = /^(.+)\.pdf$/.exec(files?.find(({ attachFileId }) => attachFileId === id)?.fileName ?? '') ?? [];
  if (title) return { type: 'application/pdf', bytes: new TextEncoder().encode(pdf(title)) };
  // The same id leads to the same picture: 12 gives 636 % 360 = 276. An id that is not a number
  // falls back to 0.
  return draw(`/drawn/mould/${(Number(id) * 53 || 0) % 360}.png`)!;
}

/** Files that the factory's own server keeps. */
export default [
  post('v1/POST/saveAttachment', async ({ need, files, cloud }) => {
    need('moduleName');
    const file = files[0] ?? refuse('请选择文件');
    // Counts all stored objects, not just attachments, so ids may skip numbers.
    const attachmentID = String(9000 + cloud.objects.size);
    cloud.objects.set(keyOf(attachmentID), {
      type: file.type,
      name: file.name,
      bytes: new Uint8Array(await file.arrayBuffer()),
    });
    return { attachmentID, attachmentName: file.name, attachmentType: file.type, fileSize: file.size };
  }),

  get('{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}/GET/downloadTdDocAttachment', (call) => {
    const id = call.need('attachFileId');
    const { type, bytes } = call.cloud.objects.get(keyOf(id)) ?? original(call, id);
    // The type is the one sent with the upload, so the sandbox policy keeps a page opened directly
    // in the browser from running scripts.
    return new Response(bytes, { headers: { 'content-type': type, 'content-security-policy': 'sandbox' } });
  }),
];
