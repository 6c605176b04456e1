import { entity, text } from '@/core_kit/json/entity';
import { Api, type RequestOptions } from '../Api';

const showLoading = true;
const showLoadingDelay = 0;

/** What the app says of itself, and what the user tells it. */
export const AboutApi = {
  getAppSynopsis: (options?: RequestOptions) => Api.get('v2/GET/getAppSynopsis', entity({ logo: text, content: text }), options),

  feedback: (contentsViews: string, images: string | null, options?: RequestOptions) =>
    Api.post('v2/POST/feedback', undefined, { form: { contentsViews, images }, showLoading, showLoadingDelay, ...options }),

  /** Both passwords as their MD5 digests. */
  onlyModifyPassword: (password: string, oldPassword: string, options?: RequestOptions) =>
    Api.post('v1/POST/onlyModifyPassword', undefined, {
      form: { password, oldPassword },
      showLoading,
      showLoadingDelay,
      ...options,
    }),
};
