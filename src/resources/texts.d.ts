// Made at build time from l10n/, see build/texts.ts.
declare module 'texts:*' {
  const table: Partial<import('./l10n/zh').Texts>;
  export default table;
}
declare module 'texts:later' {
  export type Part = 'next' | 'rest';
  export const readTexts: (part: Part, language: string) => Promise<Partial<import('./l10n/zh').Texts>>;
}
