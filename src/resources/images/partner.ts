/*
 * Builds finished SVG text while the module loads, keyed by picture name, in two tables that are
 * merged into one for `table.ts` to spread into `pictureTable`. Icon names and colours go through
 * the helpers of `styles.ts` at once, so a name that no icon set knows throws during import
 * instead of leaving an empty picture. The two large grounds are drawn by hand, as is the speech
 * bubble, whose paths use the coordinates of their own view box.
 */
import {
  at,
  blue,
  cover,
  gradient,
  green,
  grey,
  icon,
  line,
  pale,
  soft,
  solid,
  svg,
  tile,
  tileColours,
  white,
  type Pictures,
} from './styles.ts';

/**
 * These fill the squares that `tile` draws behind a white icon: `tile('tool', orange)` gives a 48
 * by 48 square in #f79a3e, with the icon scaled by 0.625 to 30 and set 9 from each edge.
 */
const { azure, coral, indigo, orange, violet } = tileColours;

/** The machine maker's after-sales service. */
const repair: Pictures = {
  'partner/ground.svg': cover(
    414,
    298,
    `${gradient('#2f4785', '#5f80d4', 'y2="1"')}<path fill="url(#a)" d="M0 0h414v298H0z"/><circle cx="370" cy="60" r="120" fill="#fff1"/><circle cx="60" cy="290" r="130" fill="#fff1"/>`,
  ),
  'partner/feedbackGround.svg': svg(
    145,
    118,
    `<path fill="#fff" d="M22 22h74a8 8 0 0 1 8 8v36a8 8 0 0 1-8 8H50L34 88V74H22a8 8 0 0 1-8-8V30a8 8 0 0 1 8-8z"/><path stroke="#b9c8e8" stroke-linecap="round" stroke-width="6" d="M30 40h56M30 55h36"/>` +
      `<path fill="#ffb84d" d="M84 58h42a7 7 0 0 1 7 7v26a7 7 0 0 1-7 7h-4v11l-12-11H84a7 7 0 0 1-7-7V65a7 7 0 0 1 7-7z"/><path stroke="#fff" stroke-linecap="round" stroke-width="7" d="M92 78h.01M105 78h.01M118 78h.01"/>`,
  ),

  // The service home
  'partner/service.svg': line('headset', white),
  'partner/address.svg': line('local-two', white),
  'partner/company.svg': line('building-one', white),
  'partner/certified.svg': solid('protect', '#ffc25c'),
  'partner/add.svg': line('plus', white),
  'partner/right.svg': line('right', white),
  'partner/repairTile.svg': tile('tool', orange),
  'partner/maintenanceTile.svg': tile('setting-config', azure),
  'partner/feedbackTile.svg': tile('comment', violet),
  'partner/purchaseTile.svg': tile('shopping-cart', coral),
  'partner/ordersTile.svg': tile('transaction-order', indigo),
  'partner/serviceTile.svg': tile('headset', azure),
  'partner/serviceChosen.svg': soft('headset', blue),
  'partner/serviceTab.svg': line('headset', grey),
  // The personal page and the companies
  'partner/orders.svg': line('transaction-order', blue),
  'partner/feedback.svg': line('comment', blue),
  'partner/unbind.svg': line('unlink', '#262626'),
  'partner/switch.svg': line('switch', '#262626'),
  'partner/awaitsCertification.svg': solid('protect', '#faad14'),
  'partner/uncertified.svg': solid('protect', pale),
  'partner/isCertified.svg': solid('protect', '#73d13d'),
  // Spare parts
};

/** The trade in raw materials. */
const rawMaterial: Pictures = {
  'partner/succeeded.svg': svg(
    56,
    56,
    `<circle cx="28" cy="28" r="28" fill="${green}"/>${at(10, 10, 0.75, icon('check', white))}`,
  ),
  'partner/offers.svg': line('chart-line', grey),
  'partner/offersChosen.svg': line('chart-line', blue),
  'partner/favourites.svg': line('star', grey),
  'partner/favouritesChosen.svg': soft('star', blue),
  'partner/trades.svg': soft('cooperative-handshake', blue),
  'partner/addresses.svg': soft('local-two', blue),
  'partner/pendingOrders.svg': soft('transaction-order', blue),
  'partner/filter.svg': line('filter', grey),
};

/**
 * Keys must differ between the two tables, since a later spread silently replaces an earlier
 * entry. The `partner/` prefix keeps them apart from those of `records`, `report` and `work` in
 * the common table.
 */
export const partner: Pictures = { ...repair, ...rawMaterial };
