/*
 * Posts the name and address of a file to the document server from the settings and takes the
 * viewing address from its answer.
 */
import { Http } from '@/core_kit/http/Http';
import { settings } from '@/core_kit/settings';

interface Answer {
  statusCode?: string;
  data?: { url?: string };
}

/** Where the document service shows a file; nothing when it cannot. */
export async function onlineAddress(fileName: string, fileUrl: string, signal: AbortSignal) {
  try {
    const { documentServer } = await settings();
    const { status, body } = await Http.send({
      method: 'POST',
      url: `${documentServer}framework/base/attachmentManage/previewUrl`,
      body: new URLSearchParams({ fileName, fileUrl }),
      signal,
    });
    const answer: Answer | null = status === 200 ? JSON.parse(body) : null;
    // The answer carries a status of its own, a string, besides that of HTTP; both must be 200.
    return answer?.statusCode === '200' ? answer.data?.url : undefined;
  } catch {
    // An abort is passed on as an error, so that the caller stops too; other failures become
    // undefined.
    signal.throwIfAborted();
    return undefined;
  }
}
