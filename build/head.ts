import type { Plugin } from 'vite';

/**
 * Runs in the head of the page, before any script has come: sends the requests that the first card waited for last time
 * (src/network/askAhead.ts), and has the texts of the user's language loaded beside the scripts.
 */
function head(texts: Record<string, string>) {
  const token = localStorage.getItem('key');
  if (token) {
    const asked: Record<string, Promise<Response>> = (window.askedAhead = {});
    for (const request of Object.values<string>(JSON.parse(localStorage.getItem('start_requests') ?? '{}'))) {
      const url = request.replace('{key}', token);
      asked[url] = fetch(url);
      asked[url].catch(() => {}); // whoever takes the answer hears of it
    }
  }
  const link = document.createElement('link');
  link.rel = 'modulepreload';
  link.href = texts[localStorage.getItem('language') ?? ''] ?? texts.zh!;
  document.head.append(link);
}

export const startAhead = (): Plugin => ({
  name: 'start-ahead',
  transformIndexHtml: {
    order: 'post',
    handler(_html, { bundle }) {
      const texts = Object.values(bundle ?? {}).flatMap((chunk) => {
        const language = chunk.type === 'chunk' && /texts:start\/(\w+)$/.exec(chunk.facadeModuleId ?? '')?.[1];
        return language ? [[language, `./${chunk.fileName}`]] : [];
      });
      if (!bundle) return;
      return [{ tag: 'script', children: `(${head})(${JSON.stringify(Object.fromEntries(texts))})`, injectTo: 'head-prepend' }];
    },
  },
});
