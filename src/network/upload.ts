import type { Field } from '@/core_kit/json/entity';
import { settings } from '@/core_kit/settings';
import { Api, parameters } from './Api';

/** Brings a file to the partner firm's file service, which is told in headers who asks. */
export async function upload<T>(body: FormData, reader?: Field<T>) {
  const { partnerFiles } = await settings();
  const headers = Object.fromEntries(parameters());
  return Api.post(`${partnerFiles}fileForSF/uploadLayUiFile`, reader, { body, headers, timeout: 0 });
}
