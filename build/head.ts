import { minifySync, type Plugin, type Rolldown } from 'vite';

/**
 * Runs in the head of the page, before any script has come: has the browser load the texts of the user's language, and send the requests
 * that the first card waited for last time (src/network/askAhead.ts). When a weak network keeps a script away, the page loads again as soon
 * as the server can be reached: in a phone's host shell the user has no button for that.
 */
function startAhead(texts: Record<string, string>) {
  const load = (rel: string, href: string, as = '') => {
    const link = document.createElement('link');
    Object.assign(link, { rel, as, href, crossOrigin: 'anonymous' });
    document.head.append(link);
  };
  const token = location.hash ? null : localStorage.getItem('key');
  const requests = token ? JSON.parse(localStorage.getItem('start_requests') ?? '{}') : {};
  for (const request of Object.values<string>(requests))
    load('preload', request.replace('key={key}', `${new URLSearchParams({ key: token! })}`), 'fetch');
  const again = () => {
    if (!document.body.childElementCount) fetch('').then(() => location.reload(), wait);
  };
  const wait = () => setTimeout(again, 2000);
  addEventListener('error', ({ target }) => (target as HTMLLinkElement).rel || wait(), true);
  load('modulepreload', texts[localStorage.getItem('language')!] ?? texts.zh!);
}

/** Where the texts of the first screen lie, by language. */
const startTexts = (files: Rolldown.OutputBundle) =>
  Object.fromEntries(
    Object.values(files).flatMap((file) => {
      const [, language] = /texts:start\/(\w+)$/.exec((file.type === 'chunk' && file.facadeModuleId) || '') ?? [];
      return language ? [[language, file.fileName]] : [];
    }),
  );

/** Lets the first screen come in as few steps as a slow network allows: the styles lie in the page itself, and all else starts at once. */
export const head = (): Plugin => ({
  name: 'head',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle }) {
      if (!bundle) return;
      const script = {
        tag: 'script',
        children: minifySync('head.js', `(${startAhead})(${JSON.stringify(startTexts(bundle))})`).code,
        injectTo: 'head-prepend' as const,
      };
      const inline = html.replace(/<link rel="stylesheet"[^>]*href="\.?\/([^"]+)">/g, (_, name: string) => {
        const styles = bundle[name] as Rolldown.OutputAsset;
        return `<style>${styles.source.toString().trim()}</style>`;
      });
      return { html: inline.replace(/\n\s*/g, ' '), tags: [script] };
    },
  },
});
