import { blue, green, yellow } from './styles';

// The things of a plant, each on a ground of 64 by 64, in the same few tones.
const body = '#6d88c6';
const edge = blue;
const light = '#cfdaf0';
const shine = '#eef2fa';

export const injectionMachine =
  `<path fill="${edge}" d="M5 44h54v7a3 3 0 0 1-3 3H8a3 3 0 0 1-3-3z"/>` +
  `<path stroke="${body}" stroke-width="2" d="M9 28h22M9 39h22"/>` +
  `<path fill="${body}" d="M8 22h6v22H8zM27 22h6v22h-6zM48 24h10v20H48z"/>` +
  `<path fill="${light}" d="M14 26h6v15h-6zM21 26h6v15h-6zM33 32l3-2h12v7H36l-3-2z"/>` +
  `<path fill="${yellow}" d="M36 12h14l-4 9v9h-6v-9z"/>` +
  `<circle cx="53" cy="30" r="2" fill="${green}"/>`;

export const cncMachine =
  `<path fill="${edge}" d="M10 50h9v5h-9zM45 50h9v5h-9z"/>` +
  `<rect width="52" height="43" x="6" y="9" fill="${body}" rx="4"/>` +
  `<rect width="31" height="31" x="11" y="14" fill="${shine}" rx="2"/>` +
  `<path fill="${edge}" d="M22 14h9v9h-2l-2.500 6-2.500-6h-2z"/>` +
  `<path fill="${yellow}" d="M20 31h13v6H20z"/><path fill="${light}" d="M14 37h25v5H14z"/>` +
  `<rect width="9" height="12" x="45" y="16" fill="${light}" rx="1"/>` +
  `<circle cx="49.500" cy="34" r="2" fill="${green}"/><path stroke="${edge}" stroke-linecap="round" stroke-width="2" d="M47 41h5"/>`;

export const assemblyLine =
  `<path stroke="${body}" stroke-linecap="round" stroke-linejoin="round" stroke-width="5" d="M14 41V27l14-13 12 8"/>` +
  `<path stroke="${edge}" stroke-linecap="round" stroke-linejoin="round" stroke-width="3" d="M40 22v5m-5 5v-3q0-2 2-2h6q2 0 2 2v3"/>` +
  `<g fill="${edge}"><circle cx="14" cy="27" r="4"/><circle cx="28" cy="14" r="4"/><path d="M8 36h12v6H8z"/></g>` +
  `<path fill="${yellow}" d="M33 32h14v10H33z"/><path fill="${shine}" d="M38 32h4v4h-4z"/>` +
  `<rect width="56" height="12" x="4" y="42" fill="${edge}" rx="6"/>` +
  `<g fill="${light}"><circle cx="11" cy="48" r="2.500"/><circle cx="25" cy="48" r="2.500"/><circle cx="39" cy="48" r="2.500"/><circle cx="53" cy="48" r="2.500"/></g>`;

/** Turned and milled: a flange with its bolt holes. */
export const metalPart =
  `<circle cx="32" cy="34" r="23" fill="${edge}"/><circle cx="32" cy="31" r="23" fill="${body}"/>` +
  `<circle cx="32" cy="31" r="11" fill="${light}"/><circle cx="32" cy="31" r="6" fill="${edge}"/>` +
  `<g fill="${shine}"><circle cx="32" cy="14" r="2.500"/><circle cx="49" cy="31" r="2.500"/><circle cx="32" cy="48" r="2.500"/><circle cx="15" cy="31" r="2.500"/></g>`;

/** Moulded: a plastic crate. */
export const plasticPart =
  `<path fill="${edge}" d="M11 26h42l-4 26a3 3 0 0 1-3 3H18a3 3 0 0 1-3-3z"/>` +
  `<path fill="${body}" d="M11 26h42l-3 20H14z"/><rect width="52" height="9" x="6" y="18" fill="${light}" rx="3"/>` +
  `<path stroke="${shine}" stroke-linecap="round" stroke-width="3" d="M23 33l1 13M32 33v13M41 33l-1 13"/>` +
  `<path stroke="${yellow}" stroke-linecap="round" stroke-width="3" d="M20 18q0-8 12-8t12 8"/>`;

/** Assembled: parts that make a block. */
export const assembledPart =
  `<path fill="${light}" d="M32 8l22 12-22 12L10 20z"/><path fill="${body}" d="M10 20l22 12v25L10 45z"/>` +
  `<path fill="${edge}" d="M54 20L32 32v25l22-12z"/><path fill="${yellow}" d="M25 12l7-4 22 12-7 4z"/>` +
  `<path fill="${shine}" d="M15 33l8 4.500v6L15 39z"/>`;

export const emptyList =
  `<ellipse cx="77" cy="100" fill="#f0f2f7" rx="52" ry="8"/>` +
  `<path fill="${shine}" d="M49 30h44l12 12v50a4 4 0 0 1-4 4H49a4 4 0 0 1-4-4V34a4 4 0 0 1 4-4z"/><path fill="${light}" d="M93 30l12 12H95a2 2 0 0 1-2-2z"/>` +
  `<path stroke="${light}" stroke-linecap="round" stroke-width="4" d="M56 48h24M56 59h36M56 70h20"/>` +
  `<circle cx="97" cy="79" r="13" fill="#fff" fill-opacity=".8" stroke="${body}" stroke-width="4"/>` +
  `<path stroke="${body}" stroke-linecap="round" stroke-width="5" d="M107 89l9 9"/>` +
  `<path stroke="${light}" stroke-linecap="round" stroke-width="3" d="M34 44v8m-4-4h8M118 52v6m-3-3h6"/><circle cx="36" cy="74" r="3" fill="${light}"/>`;

/** A head and shoulders, to be cut round. */
export const person = (ground: string, skin: string, hair: string, coat: string) =>
  `<path fill="${ground}" d="M0 0h64v64H0z"/><path fill="${coat}" d="M8 64c0-13 9-20 24-20s24 7 24 20z"/>` +
  `<path fill="${skin}" d="M26 36h12v9q-6 7-12 0z"/><circle cx="32" cy="27" r="12" fill="${skin}"/>${hair}`;
