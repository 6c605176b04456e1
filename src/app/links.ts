import type { Page } from '@/core_kit/pages/page';

type File = Promise<Record<string, Page>>;
/** Loads the file of a page, which exports the page and nothing else. Not so for a `link` that says too little for it. */
export type OpenPage = (link?: URLSearchParams) => File | undefined;

/** A page that has nothing to show unless a link names this. */
export const needs =
  (id: string, open: () => File): OpenPage =>
  (link) =>
    link && !link.get(id) ? undefined : open();

/** A page that shows what another one hands it, or changes somebody or something that only the other one names: no link from a stranger opens it. */
export const fromInside =
  (open: () => File): OpenPage =>
  (link) =>
    link ? undefined : open();
