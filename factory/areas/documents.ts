/*
 * Makes a web page as the preview of an office file, stores it among the cloud's objects and
 * answers with its address. The page is built from the file name and fixed figures, not from the
 * contents of the file.
 */
import { Answer, open } from '../area';
import { inLanguage } from '../words';

/** What an office file looks like once it is a web page. */
const sheet = (fileName: string, [barrel, pressure, time]: string[]) => `<!doctype html><meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<style>body { margin: 16px; font: 16px sans-serif } td { padding: 6px 12px; border: 1px solid #ccc }</style>
<h1>${fileName.replaceAll('<', '&lt;')}</h1>
<table><tr><td>${barrel}</td><td>210 °C</td></tr><tr><td>${pressure}</td><td>95 MPa</td></tr><tr><td>${time}</td><td>4.5 s</td></tr></table>`;

export default [
  open.post('/nimbra/framework/base/attachmentManage/previewUrl', (call) => {
    const { need, cloud, origin } = call;
    // The address must be sent, but its value is not used.
    need('fileUrl');
    // The number of objects stored so far names the page: with 12 of them it becomes 12.html.
    // Storing it raises the count, so the next preview gets another name as long as no object is
    // removed.
    const path = `/oss/documents/${cloud.objects.size}.html`;
    const page = sheet(need('fileName'), inLanguage(call, ['料筒温度', '射出压力', '保压时间']));
    cloud.objects.set(path, { type: 'text/html; charset=utf-8', bytes: new TextEncoder().encode(page) });
    return new Answer({ statusCode: '200', data: { url: origin + path } });
  }),
];
