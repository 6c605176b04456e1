import type { ApiRequest } from './Api';
import type { ApiResponse } from './ApiResponse';

/** The same request, with an answer as its callers need it. */
export const convert = <T, U>(request: ApiRequest<T>, change: (response: ApiResponse<T>) => ApiResponse<U>): ApiRequest<U> => ({
  send: async (options) => change(await request.send(options)),
});

/** A list that the server leaves out has no entries. */
export const orNone = <T>(request: ApiRequest<T[]>) =>
  convert(request, ({ data, ...response }) => ({ ...response, data: data ?? [] }));
