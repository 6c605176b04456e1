import { at, svg, icon, pale } from './styles.ts';

const box =
  (radius: number) =>
  (fill: string, edge: string, mark = '') =>
    svg(
      16,
      16,
      `<rect width="14" height="14" x="1" y="1" fill="${fill}" stroke="${edge}" rx="${radius}"/><path fill="none" stroke="#fff" stroke-linecap="round" stroke-linejoin="round" stroke-width="1.500" d="${mark}"/>`,
    );

export const roundBox = box(7);
export const squareBox = box(3);

/** A ring with a dot in it. */
export const radio = (colour: string) =>
  svg(16, 16, `<circle cx="8" cy="8" r="7" fill="#fff" stroke="${colour}"/><circle cx="8" cy="8" r="3.500" fill="${colour}"/>`);

export const tick = 'M4.500 8.200l2.500 2.500 4.500-5';
export const dash = 'M5 8h6';

/** The plus or minus of a stepper. */
export const step = (sign: 'plus' | 'minus', colour: string) =>
  svg(32, 26, `<rect width="32" height="26" fill="#f0f3fa" rx="3"/>${at(7, 4, 0.375, icon(sign, colour))}`);

/** The ring of a seal with its verdict in the middle. */
export const seal = (verdict: string, colour: string) =>
  svg(
    44,
    44,
    `<g fill="none" stroke="${colour}" opacity=".85" transform="rotate(-15 22 22)"><circle cx="22" cy="22" r="20" stroke-width="2"/><circle cx="22" cy="22" r="16.500" stroke-dasharray="2 2"/></g>` +
      at(12, 12, 0.42, icon(verdict, colour, `${colour}33`)),
  );

/** Bars of a signal, `strength` of four filled. */
export const signal = (strength: number, colour: string) =>
  svg(
    16,
    16,
    [0, 1, 2, 3]
      .map(
        (n) =>
          `<rect width="2.500" height="${4 + n * 3}" x="${1 + n * 3.8}" y="${11 - n * 3}" fill="${n < strength ? colour : pale}" rx="1"/>`,
      )
      .join(''),
  );
