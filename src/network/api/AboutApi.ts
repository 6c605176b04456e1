import { entity, text } from '@/core_kit/json/entity';
import { Api } from '../Api';

const showLoading = true;
const showLoadingDelay = 0;

/** What the app says of itself, and what the user tells it. */
export const AboutApi = {
  getAppSynopsis: () => Api.get('v2/GET/getAppSynopsis', entity({ logo: text, content: text })),

  feedback: (contentsViews: string, images: string | null) =>
    Api.post('v2/POST/feedback', undefined, { form: { contentsViews, images }, showLoading, showLoadingDelay }),

  /** Both passwords as their MD5 digests. */
  onlyModifyPassword: (password: string, oldPassword: string) =>
    Api.post('v1/POST/onlyModifyPassword', undefined, {
      form: { password, oldPassword },
      showLoading,
      showLoadingDelay,
    }),
};
