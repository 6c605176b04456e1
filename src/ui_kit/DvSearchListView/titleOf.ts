/** What an entry is called: itself, or its title. */
export const titleOf = (item: unknown) =>
  typeof item === 'string' ? item : ((item as { title?: string | null } | null)?.title ?? '');
