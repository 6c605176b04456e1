import { minifySync, type Plugin, type Rolldown } from 'vite';

/**
 * Runs in the head of the page, before any script has come: sends the requests that the first card waited for last time
 * (src/network/askAhead.ts), and has the texts of the user's language loaded beside the scripts.
 */
function startAhead(texts: Record<string, string>) {
  const token = localStorage.getItem('key');
  const asked: Record<string, Promise<Response>> = (window.askedAhead = {});
  const requests = token ? JSON.parse(localStorage.getItem('start_requests') ?? '{}') : {};
  for (const request of Object.values<string>(requests)) {
    const url = request.replace('{key}', token!);
    asked[url] = fetch(url);
    asked[url].catch(() => {}); // whoever takes the answer hears of it
  }
  const link = document.createElement('link');
  link.rel = 'modulepreload';
  link.href = texts[localStorage.getItem('language')!] ?? texts.zh!;
  document.head.append(link);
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
      return { html: inline, tags: [script] };
    },
  },
});
