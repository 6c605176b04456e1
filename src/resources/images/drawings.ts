/*
 * Composes the larger drawings from strings of SVG shapes. Machines, parts and auxiliaries are
 * bare fragments in a space of 64 by 64, without an svg element, so that they can be scaled and
 * nested; thing, photoless, hall and guide set such a fragment on a canvas. The portraits are
 * whole pictures already, and emptyList has a larger space of its own. Later shapes cover earlier
 * ones, so the order within a string matters. As hall and guide fill with url(#a), a fragment
 * placed in them must not define that id.
 */
import { at, blue, cover, svg, gradient, green, icon, red, sky, white, yellow } from './styles.ts';

// The few tones of all drawings.
const edge = blue;
/**
 * The main surfaces of machines and parts, and also the ring and handle on the empty list, which
 * change along with it.
 */
const body = '#6d88c6';
/**
 * Details on top of body, and the grey text lines in guide as well.
 */
const light = '#cfdaf0';
/**
 * The palest tone, for windows and panels that lie on body; guide uses it for the phone's screen.
 */
const shine = '#eef2fa';

// What a plant has and makes, each 64 by 64.

export const injectionMachine =
  `<path fill="${edge}" d="M3 44h58v7a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3z"/>` +
  `<rect width="30" height="27" x="5" y="17" fill="${body}" rx="3"/><rect width="20" height="17" x="10" y="22" fill="${shine}" rx="1"/>` +
  `<path fill="${edge}" d="M12 25h7v11h-7zM21 25h7v11h-7z"/><path fill="${light}" d="M35 32l3-2h12v8H38l-3-2z"/>` +
  `<path fill="${body}" d="M50 26h9v18h-9z"/><path fill="${yellow}" d="M37 12h14l-4 9v9h-6v-9z"/><circle cx="54.500" cy="31" r="2" fill="${green}"/>`;

/**
 * The tool's tip ends at 26.5, 29: two units above the yellow block, whose top is at 31, and over
 * its middle, as the block runs from 20 to 33. Move both together.
 */
export const cncMachine =
  `<path fill="${edge}" d="M10 50h9v5h-9zM45 50h9v5h-9z"/><rect width="52" height="43" x="6" y="9" fill="${body}" rx="4"/>` +
  `<rect width="31" height="31" x="11" y="14" fill="${shine}" rx="2"/>` +
  `<path fill="${edge}" d="M22 14h9v9h-2l-2.500 6-2.500-6h-2z"/>` +
  `<path fill="${yellow}" d="M20 31h13v6H20z"/><path fill="${light}" d="M14 37h25v5H14z"/>` +
  `<rect width="9" height="12" x="45" y="16" fill="${light}" rx="1"/><circle cx="49.500" cy="34" r="2" fill="${green}"/>` +
  `<path stroke="${edge}" stroke-linecap="round" stroke-width="2" d="M47 41h5"/>`;

/**
 * The arm bends at 14, 27 and 28, 14, where the two circles sit, so a changed bend needs its
 * circle moved too. The gripper ends at 32, the top of the yellow block. The dots on the belt are
 * strokes of almost no length whose round caps make them 5 wide.
 */
export const assemblyLine =
  `<g fill="none" stroke-linecap="round" stroke-linejoin="round"><path stroke="${body}" stroke-width="5" d="M14 41V27l14-13 12 8"/>` +
  `<path stroke="${edge}" stroke-width="3" d="M40 22v5m-5 5v-3q0-2 2-2h6q2 0 2 2v3"/></g>` +
  `<path fill="${edge}" d="M8 36h12v6H8z"/><circle cx="14" cy="27" r="4" fill="${edge}"/><circle cx="28" cy="14" r="4" fill="${edge}"/>` +
  `<path fill="${yellow}" d="M33 32h14v10H33z"/><path fill="${shine}" d="M38 32h4v4h-4z"/>` +
  `<rect width="56" height="12" x="4" y="42" fill="${edge}" rx="6"/>` +
  `<path stroke="${light}" stroke-linecap="round" stroke-width="5" d="M11 48h.01M25 48h.01M39 48h.01M53 48h.01"/>`;

/**
 * Both halves mirror each other about x = 32, with a gap from 26 to 38. The yellow bars come
 * first, so that the halves hide their ends and they show only in the gap.
 */
export const mould =
  `<path stroke="${yellow}" stroke-linecap="round" stroke-width="4" d="M22 16h20M22 48h20"/>` +
  `<path fill="${edge}" d="M5 8h6v48H5zM53 8h6v48h-6z"/><path fill="${body}" d="M11 11h15v42H11zM38 11h15v42H38z"/>` +
  `<path fill="${light}" d="M26 22v20c-9 0-9-20 0-20zM38 22v20c9 0 9-20 0-20z"/>`;

/** Turned and milled: a flange with its bolt holes. */
export const metalPart =
  `<circle cx="32" cy="35" r="23" fill="${edge}"/><circle cx="32" cy="31" r="23" fill="${body}"/>` +
  `<circle cx="32" cy="31" r="11" fill="${light}"/><circle cx="32" cy="31" r="6" fill="${edge}"/>` +
  `<path stroke="${shine}" stroke-linecap="round" stroke-width="5" d="M32 14h.01M49 31h.01M32 48h.01M15 31h.01"/>`;

/** Moulded: a housing that still has its sprue. */
export const plasticPart =
  `<path stroke="${yellow}" stroke-linecap="round" stroke-width="4" d="M32 7v8"/>` +
  `<rect width="52" height="38" x="6" y="18" fill="${edge}" rx="9"/><rect width="52" height="34" x="6" y="14" fill="${body}" rx="9"/>` +
  `<rect width="30" height="18" x="17" y="22" fill="${light}" rx="3"/>` +
  `<path stroke="${shine}" stroke-linecap="round" stroke-width="3" d="M24 27v8M32 27v8M40 27v8"/>` +
  `<path stroke="${edge}" stroke-linecap="round" stroke-width="4" d="M12 20h0M52 20h0M12 42h0M52 42h0"/>`;

/** Put together from parts: a packed block. */
export const assembledPart =
  `<path fill="${light}" d="M32 8l22 12-22 12L10 20z"/><path fill="${body}" d="M10 20l22 12v25L10 45z"/>` +
  `<path fill="${edge}" d="M54 20L32 32v25l22-12z"/><path fill="${yellow}" d="M25 12l7-4 22 12-7 4z"/>` +
  `<path fill="${shine}" d="M15 33l8 4.500v6L15 39z"/>`;

/**
 * The rim's ellipse reaches from 12 to 52, exactly the width of the body's upper edge at 18; if
 * one is resized, the other must follow.
 */
export const bucket =
  `<path fill="none" stroke="${yellow}" stroke-width="3" d="M14 20q18 22 36 0"/><path fill="${body}" d="M12 18h40l-5 36q-15 5-30 0z"/>` +
  `<ellipse cx="32" cy="18" fill="${edge}" rx="20" ry="7"/><ellipse cx="32" cy="19" fill="${light}" rx="16" ry="4.500"/>` +
  `<path fill="${shine}" d="M22 34h20l-1 12H23z"/>`;

/** A machine that serves another: a cabinet on feet that wears the sign of what it does. */
const cabinet = (sign: string, colour: string, top = '') =>
  `${top}<path fill="${edge}" d="M15 52h8v6h-8zM41 52h8v6h-8z"/><rect width="42" height="38" x="11" y="16" fill="${body}" rx="4"/>` +
  `<rect width="26" height="26" x="16" y="21" fill="${shine}" rx="2"/>${at(18.5, 23.5, 0.44, icon(sign, colour))}` +
  `<path stroke="${light}" stroke-linecap="round" stroke-width="3" d="M47.500 24h.01M47.500 31h.01"/><circle cx="47.500" cy="41" r="2" fill="${green}"/>`;

/**
 * Ends at 16, where the cabinet's body begins. Whatever is passed as top has to reach down to
 * there, or it floats.
 */
const hopper = `<path fill="${yellow}" d="M20 4h24l-7 12H27z"/>`;

/**
 * In a cabinet the sign shrinks from 48 to about 21 units and runs from 18.5 to 39.6, which
 * centres it in the panel between 16 and 42.
 */
export const mouldHeater = cabinet('thermometer', red);
export const chiller = cabinet('snowflake', sky);
export const dryer = cabinet('tabler:propeller', blue, hopper);
/**
 * The pipe rises from the cabinet at 45, crosses to 59 and comes down beside it. The cabinet's
 * right side is at 53, so the pipe stays visible although it is drawn first.
 */
export const centralDryer = cabinet(
  'wind',
  blue,
  hopper + `<path fill="none" stroke="${edge}" stroke-width="4" d="M45 16V8h14v46"/>`,
);
/**
 * At half size the magnet is 24 wide and spans 20 to 44. It comes last because it overlaps the
 * plates, which leave only 22 to 42 free, by two units on each side.
 */
export const magneticPlates =
  `<path fill="${edge}" d="M6 8h10v48H6zM48 8h10v48H48z"/><path fill="${body}" d="M16 14h6v36h-6zM42 14h6v36h-6z"/>` +
  at(20, 20, 0.5, icon('magnet', red, yellow));
/**
 * The gripper's peak at 44, 30 meets the middle of the yellow arm's lower end, so the two have to
 * move together.
 */
export const manipulator =
  `<path fill="${edge}" d="M6 48h24v8H6z"/><path fill="${body}" d="M13 12h10v36H13z"/><path fill="${edge}" d="M10 8h46v8H10z"/>` +
  `<path fill="${yellow}" d="M40 16h8v14h-8z"/><path fill="none" stroke="${edge}" stroke-linecap="round" stroke-linejoin="round" stroke-width="4" d="M36 42v-8l8-4 8 4v8"/>`;

/** A thing alone, on whatever lies behind it. */
export const thing = (content: string) => svg(64, 64, content);

/** A thing on a tile with round corners, in place of a photo. */
export const photoless = (content: string, back = '#f1f4fb') =>
  svg(64, 64, `<rect width="64" height="64" fill="${back}" rx="4"/>${at(8, 8, 0.75, content)}`);

/** A thing in its hall, in place of a wide photo. */
export const hall = (height: number, content: string) => {
  // At a height of 90 the thing keeps its 64 units; at 180 it is drawn 128 wide. The width of the
  // hall stays 414 throughout.
  const scale = height / 90;
  // The thing is raised by 53 of its own units, so its lowest part stands just below this line, on
  // the shadow. With a height of 90 the floor is at 72 and the thing starts at 19.
  const floor = height * 0.8;
  // Only relative steps, so that the same outline can follow two different starting points. The
  // windows run from 16 to 126 and from 288 to 398, which leaves 16 free at either side of the
  // 414.
  const glass = `h110v${height * 0.4}h-110z`;
  return cover(
    414,
    height,
    `${gradient('#dce5f6', '#eef2fb')}<path fill="url(#a)" d="M0 0h414v${height}H0z"/><path fill="#fff9" d="M16 16${glass}M288 16${glass}"/>` +
      `<path fill="#cdd8ed" d="M0 ${floor}h414v${height}H0z"/><ellipse cx="207" cy="${floor + scale * 2}" fill="#aebcdc" rx="${scale * 36}" ry="${scale * 3}"/>` +
      at(207 - 32 * scale, floor - 53 * scale, scale, content),
  );
};

/**
 * Laid out for 154 by 154, the canvas that common.ts gives it, so it doesn't fit the helpers made
 * for fragments of 64. The handle begins about 14 from the ring's centre, within the ring's
 * stroke, so that the two join.
 */
export const emptyList =
  `<ellipse cx="77" cy="100" fill="#f0f2f7" rx="52" ry="8"/>` +
  `<path fill="#e6ecf8" d="M49 26h42l14 14v52a4 4 0 0 1-4 4H49a4 4 0 0 1-4-4V30a4 4 0 0 1 4-4z"/><path fill="${light}" d="M91 26l14 14H93a2 2 0 0 1-2-2z"/>` +
  `<path stroke="#b9c8e8" stroke-linecap="round" stroke-width="4" d="M56 46h24M56 57h34M56 68h18"/>` +
  `<circle cx="97" cy="78" r="13" fill="#fff" fill-opacity=".8" stroke="${body}" stroke-width="4"/>` +
  `<path stroke="${body}" stroke-linecap="round" stroke-width="5" d="M107 88l9 9"/>` +
  `<path stroke="${light}" stroke-linecap="round" stroke-width="3" d="M34 44v8m-4-4h8M120 50v6m-3-3h6M35 76h.01"/>`;

/**
 * Paints from back to front: ground, behind, coat, neck, head, hair. The hair must be drawn for a
 * head of radius 12 around 32, 27.
 */
const portrait = (back: string, hair: string, coat: string, behind = '') =>
  svg(
    64,
    64,
    `<path fill="${back}" d="M0 0h64v64H0z"/>${behind}<path fill="${coat}" d="M8 64c0-13 9-20 24-20s24 7 24 20z"/>` +
      `<path fill="#ffd0b0" d="M26 36h12v9q-6 7-12 0z"/><circle cx="32" cy="27" r="12" fill="#ffdcc4"/><path fill="#3b4256" d="${hair}"/>`,
  );

/**
 * home.ts has the same outline of hair in its own picture of a man; change both if they are to
 * stay alike.
 */
export const man = portrait('#dbe5f8', 'M19 27c-2-13 6-17 13-17s15 4 13 17l-3-7q-10 2-15-2-3 6-5 5z', blue);
/**
 * The shape behind the head spans 17 to 47 while the head spans 20 to 44, so long hair shows at
 * both sides. The coat then covers its lower end.
 */
export const woman = portrait(
  '#fde5e3',
  'M19 29c-2-14 6-19 13-19s15 5 13 19q-3-4-5-11-8 5-17 4-3 3-4 7z',
  '#d9706b',
  '<path fill="#3b4256" d="M17 26c0-22 30-22 30 0v20H17z"/>',
);

/** A page of the introduction: what the app shows, held in a phone. */
export const guide = (sign: string, content: string, from: string, to: string) =>
  cover(
    414,
    736,
    `${gradient(from, to)}<path fill="url(#a)" d="M0 0h414v736H0z"/><circle cx="360" cy="120" r="150" fill="#fff1"/><circle cx="40" cy="600" r="190" fill="#fff1"/>` +
      `<rect width="214" height="420" x="100" y="134" fill="#fff" rx="28"/><rect width="194" height="400" x="110" y="144" fill="${shine}" rx="20"/>` +
      `<rect width="170" height="150" x="122" y="190" fill="#fff" rx="12"/>${at(151, 209, 1.75, content)}` +
      [360, 414, 468]
        .map(
          (y, n) =>
            `<rect width="170" height="44" x="122" y="${y}" fill="#fff" rx="10"/><circle cx="146" cy="${y + 22}" r="11" fill="${[green, yellow, sky][n]}" opacity=".85"/><path stroke="${light}" stroke-linecap="round" stroke-width="7" d="M170 ${y + 22}h${[96, 70, 84][n]}"/>`,
        )
        .join('') +
      `<circle cx="314" cy="176" r="42" fill="${yellow}"/>${at(287, 149, 1.125, icon(sign, white, '#fff5'))}`,
  );
