import { FilePickerNativeUtil } from '@/core_kit/host/FilePickerNativeUtil';
import { toUrl } from '@/core_kit/toUrl';
import { parameters, type PostOptions, type Values } from './Api';

/** The values as one JSON object, the common parameters among them: for operations that read no forms. */
export function json(own: Record<string, unknown> = {}): PostOptions {
  const given = Object.entries(own).filter(([, value]) => value !== null && value !== undefined);
  const body = JSON.stringify({ ...Object.fromEntries(parameters()), ...Object.fromEntries(given) });
  return { body, headers: { 'content-type': 'application/json' } };
}

/** The values as a form that can hold files, the common parameters among them. */
export function multipart(own: Values, files: Record<string, File>): FormData {
  const form = new FormData();
  for (const [name, value] of parameters(own)) form.append(name, value);
  for (const [name, file] of Object.entries(files)) form.append(name, file, file.name);
  return form;
}

/** A file that the phone's picker or camera gave, by its path. */
export async function fileAt(filePath: string) {
  const reply = await fetch(await toUrl(filePath));
  if (!reply.ok) throw new Error(`The phone has no ${filePath} any more`);
  const content = await reply.blob();
  const name = FilePickerNativeUtil.nameOf(filePath);
  const extension = /\.\w+$/.test(name) ? '' : `.${content.type.split('/')[1] ?? 'jpg'}`;
  return new File([content], name + extension, { type: content.type });
}
