import type { Field } from '@/core_kit/json/entity';
import { settings } from '@/core_kit/settings';
import { Api, parameters } from './Api';

const address = async () => `${(await settings()).partnerFiles}fileForSF/uploadLayUiFile`;

/** Brings a file to the partner firm's file service, which is told in headers who asks. */
export const upload = <T>(body: FormData, reader?: Field<T>) =>
  Api.post(address(), reader, { body, headers: Object.fromEntries(parameters()), timeout: 0 });
