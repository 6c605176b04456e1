import { uploadTransport } from '@/core_kit/http/uploadTransport';
import type { Field } from '@/core_kit/json/entity';
import { Api, type Path, type RequestOptions } from './Api';

/** Brings files to a server, however long that takes, as long as it gets on. `cancelToken` ends it, as it does any request. */
export const upload = <T>(
  path: Path | Promise<Path>,
  body: FormData | Promise<FormData>,
  reader?: Field<T>,
  options?: RequestOptions,
) =>
  Api.post(path, reader, {
    body,
    isRepeatable: true,
    transport: uploadTransport(),
    ...options,
  });
