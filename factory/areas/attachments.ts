import { get, post, refuse } from '../area';
import { draw } from '../pictures';

export const keyOf = (id: string) => `attachment ${id}`;

/** Files that the factory's own server keeps. Those that records name from the start are drawn pictures. */
export default [
  post('v1/POST/saveAttachment', async ({ need, files, cloud }) => {
    need('moduleName');
    const file = files[0] ?? refuse('请选择文件');
    const attachmentID = String(9000 + cloud.objects.size);
    cloud.objects.set(keyOf(attachmentID), {
      type: file.type,
      name: file.name,
      bytes: new Uint8Array(await file.arrayBuffer()),
    });
    return { attachmentID, attachmentName: file.name, attachmentType: file.type, fileSize: file.size };
  }),

  get('{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}/GET/downloadTdDocAttachment', ({ need, cloud }) => {
    const id = need('attachFileId');
    const { type, bytes } = cloud.objects.get(keyOf(id)) ?? draw(`/drawn/mould/${(Number(id) * 53 || 0) % 360}.png`)!;
    return new Response(bytes, { headers: { 'content-type': type, 'content-security-policy': 'sandbox' } });
  }),
];
