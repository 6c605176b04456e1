import { entity, text } from '@/core_kit/json/entity';
import { Api } from '../Api';
import { atOnce } from './atOnce';

/** What the app says of itself, and what the user tells it. */
export const AboutApi = {
  getAppSynopsis: () => Api.get('v2/GET/getAppSynopsis', entity({ logo: text, content: text })),

  feedback: (contentsViews: string, images: string | null) =>
    Api.post('v2/POST/feedback', undefined, { form: { contentsViews, images }, ...atOnce }),

  /** Both passwords as their MD5 digests. */
  onlyModifyPassword: (password: string, oldPassword: string) =>
    Api.post('v1/POST/onlyModifyPassword', undefined, {
      form: { password, oldPassword },
      ...atOnce,
    }),
};
