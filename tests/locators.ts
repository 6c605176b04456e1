import type { Page } from '@playwright/test';

// What a test finds on the page that shows. The pages below it and the other tabs stay in the document, so all but dialogs ask for what is
// visible.

const visible = { visible: true };
/** For a moment, one page slides over another, which it may replace, or away from it, as sheets do: only what stays is meant. */
export const front = (page: Page) => {
  const arriving = '*[contains(@class, "_arriving_")]';
  const others = `preceding-sibling::${arriving} or following-sibling::${arriving} or contains(@class, "_leaving_")`;
  return page.locator(`//body/*[not(${others})]`);
};

export const button = (page: Page, name: string | RegExp) =>
  front(page).getByRole('button', { name, exact: true }).filter(visible);
export const tab = (page: Page, name: string | RegExp) => front(page).getByRole('tab', { name }).filter(visible);
export const title = (page: Page, name: string) => front(page).getByRole('heading', { name, exact: true }).filter(visible);
/** The records of a list. */
export const rows = (page: Page) => front(page).getByRole('listitem').filter(visible);
/** A row of a form that is tapped, by its title: its name also says what has been chosen. */
export const row = (page: Page, title: string) => front(page).getByRole('button', { name: title }).filter(visible);
/** A text to fill in. */
export const field = (page: Page, name: string) => front(page).getByRole('textbox', { name, exact: true }).filter(visible);
export const dialog = (page: Page) => page.getByRole('dialog');
