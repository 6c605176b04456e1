/*
 * Spells out, in English, the check items for products, machines, molds, incoming goods and
 * sheets, as plain Draft objects. The builders from itemsIn supply the usual shape and wording,
 * the helpers and constants add what several lists share, and enChecks puts it all in order under
 * the keys of Checks. The lists are built once, while the module loads, so a constant must stand
 * above the list that uses it. A shared item is the very same object in each list that holds it:
 * whoever wants to change one for a single list has to copy it first.
 */
import type { Draft } from '../store/checkItems';
import { itemsIn } from './items';
import type { Checks } from './Names';

/**
 * The builders close over these words and do not use this, so they can be taken out of the
 * returned object. judged('Oil pump runs') gives kind '4', the options OK and Not OK, and required
 * true; its second argument is spread last and so overrides any of these. measured sets no
 * required at all, while sampled takes it over from judged.
 */
const { judged, measured, sampled, atPlaces } = itemsIn({
  good: 'OK',
  wrong: 'Not OK',
  // measured calls this to write the standard next to the limits: 0.5 and 0.7 with MPa become "0.5
  // to 0.7 MPa". Text and limits come from the same pair and so cannot drift apart. trimEnd drops
  // the space that a blank unit would leave behind.
  within: (lower, upper, unit) => `${lower} to ${upper} ${unit}`.trimEnd(),
  bySample: 'Look at every piece of the sample',
});
/**
 * Opens the lists of resin, pigment, metal and part. The title and the demand for a picture stay
 * the same, and only the standard tells what to look for in that kind of goods.
 */
const packing = (standard: string) => judged('Packaging and labels', { standard, needsPicture: true });

/**
 * One object for the machine lists of all three plant types. The second argument adds a picture
 * and an extra entry, Reset by, to what judged sets; as it names no options, OK and Not OK remain.
 */
const emergencyStop = judged('Emergency stop', { needsPicture: true, customs: [{ title: 'Reset by', value: '', type: '0' }] });
/**
 * Shared by CNC and ASSEMBLY; the IMM list has the temperature of the hydraulic oil in this place.
 */
const airPressure = measured('Air pressure', 'MPa', [0.5, 0.7]);
/**
 * A group: it has no kind of its own, as each entry of items brings one. It is a function because
 * the film sits elsewhere on each machine, on the tie bars for IMM and on the ways for CNC; each
 * call makes a new group.
 */
const lubrication = (film: string): Draft => ({
  content: 'Lubrication',
  items: [judged(film), judged('Oil pump runs'), measured('Oil level', 'mm', [20, 80])],
});
/**
 * Comes last in the machine list of each plant type.
 */
const onSite: Draft = { content: 'Anything else seen', kind: '1' };

/**
 * Has to stand above commonCare, whose array reads it at once while the module loads; below it,
 * the import would fail with a ReferenceError. The care of molds ends with it too.
 */
const openIssues: Draft = { content: 'Open issues', kind: '1' };
/** What ends the maintenance of every machine. */
const commonCare: Draft[] = [
  {
    content: 'Condition of the grease',
    kind: '0',
    options: ['Good', 'Slightly discolored', 'Black, replace', 'Contains metal chips'],
    standard: 'Compare a sample with the color card',
  },
  {
    content: 'Electrical cabinet',
    items: [judged('Tighten the terminals'), judged('Clean the cooling fan'), measured('Cabinet temperature', '℃', [10, 40])],
  },
  openIssues,
];

/**
 * Opens the product list of each plant type, and the caller names only the flaw to look for.
 * Standard, standardPic and the demand for a picture are the same for all of them, so a change
 * here reaches all three lists.
 */
const appearance = (content: string) =>
  judged(content, {
    standard: 'Compare with the limit sample under standard light',
    standardPic: '31,77',
    needsPicture: true,
  });
/**
 * Used for IMM products and for resin. Written out without judged, it leaves required unset,
 * unlike the choices that sampled builds.
 */
const colors: Draft = {
  content: 'Color',
  kind: '0',
  options: ['Matches the color plate', 'Slightly yellow', 'Slightly red', 'Out of tolerance'],
};
/**
 * Closes the product lists and those of mould, resin, pigment, metal and part. The trial list ends
 * with its own Suggestions instead.
 */
const remarks: Draft = { content: 'Remarks', kind: '1' };

/**
 * machineCare, product and machine are split by plant type, the other keys hold one list each. A
 * preset has to repeat one of the options letter for letter, as Easy does for Demolding. atPlaces
 * keeps the unit and limits of the item it wraps and adds one result for each place, with the ids
 * '1', '2' and '3' for three. In whole, n starts at 0 and the names at 1: n = 0 gives Bearing 1, n
 * = 1 to 3 give Fastening points 2 to 4, n = 4 gives Bearing 5, so 320 entries hold 80 bearings
 * and 240 fastening points.
 */
export const enChecks: Checks = {
  machineCare: {
    IMM: [
      judged('Replace the hydraulic oil filter', {
        standard: 'Switch off, release the pressure, then open; check the seal ring',
        needsPicture: true,
      }),
      judged('Remove scale from the oil cooler'),
      measured('Tie bar load deviation', '%', [0, 5]),
      ...commonCare,
    ],
    CNC: [
      judged('Clean the coolant tank', { standard: 'Drain it, remove all chips, then refill', needsPicture: true }),
      judged('Clean the strainer of the coolant pump'),
      measured('Spindle runout', 'mm', [0, 0.01]),
      ...commonCare,
    ],
    ASSEMBLY: [
      judged('Tension the conveyor belt', {
        standard: 'Lock out the power first; the empty belt must run straight',
        needsPicture: true,
      }),
      judged('Replace the air filter'),
      measured('Belt speed deviation', '%', [0, 5]),
      ...commonCare,
    ],
  },
  product: {
    IMM: [
      appearance('No flash'),
      measured('Gate vestige', 'mm', [0, 0.3]),
      sampled('Visual sample', ['Good', 'Scratched', 'Sink marks']),
      atPlaces(measured('Deviation of wall thickness, three points', 'mm', [0, 0.1]), ['Top', 'Middle', 'Bottom']),
      { content: 'Trial fit', items: [judged('Fits its counterpart'), measured('Gap', 'mm', [0, 0.3])] },
      colors,
      remarks,
    ],
    CNC: [
      appearance('No burrs, edges chamfered'),
      measured('Surface roughness Ra', 'μm', [0, 3.2]),
      sampled('Visual sample', ['Good', 'Scratched', 'Tool marks']),
      atPlaces(measured('Deviation of size, three points', 'mm', [0, 0.02]), ['Front', 'Middle', 'End']),
      { content: 'Holes', items: [judged('Go/no-go gauge'), measured('Deviation of position', 'mm', [0, 0.1])] },
      { content: 'Cleanliness', kind: '0', options: ['Clean', 'Oily', 'Chips left', 'Rust spots'] },
      remarks,
    ],
    ASSEMBLY: [
      appearance('No scratches, even gaps'),
      measured('Gap between the shells', 'mm', [0, 0.5]),
      sampled('Function sample', ['Good', 'No power', 'Noisy']),
      atPlaces(measured('Torque of three screws', 'N·m', [0.4, 0.6]), ['First', 'Second', 'Third']),
      { content: 'Power-on test', items: [judged('Switches and buttons'), measured('Standby power', 'W', [0, 0.5])] },
      { content: 'Label', kind: '0', options: ['Clear and straight', 'Slightly crooked', 'Blurred', 'Wrong model'] },
      remarks,
    ],
  },
  craft: [{ content: 'Process parameters', kind: '100', standard: 'As recommended' }],
  mouldCare: [
    judged('Strip the mold and clean the cavities'),
    judged('Replace ejector pins and springs', { needsPicture: true }),
    measured('Guide pillar clearance', 'mm', [0, 0.05]),
    { content: 'Descale the cooling lines', kind: '0', options: ['Clear', 'Partly blocked', 'Blocked, needs repair'] },
    openIssues,
  ],
  machine: {
    IMM: [
      judged('Safety gate interlock', { standard: 'Clamping stops at once when the gate opens, and goes on only after a reset' }),
      emergencyStop,
      measured('Hydraulic oil temperature', '℃', [30, 55]),
      {
        content: 'Appearance of the hydraulic oil',
        kind: '0',
        options: ['Clear', 'Slightly cloudy', 'Cloudy', 'Contains particles'],
        standard: 'Compare with the sample bottle',
      },
      lubrication('Oil film on the tie bars'),
      onSite,
    ],
    CNC: [
      judged('Door interlock', { standard: 'The spindle stops at once when the door opens, and starts only after a reset' }),
      emergencyStop,
      airPressure,
      {
        content: 'Coolant',
        kind: '0',
        options: ['Milky and even', 'Much tramp oil', 'Separated', 'Dark, smells bad'],
        standard: 'Let a sample settle, then look at it',
      },
      lubrication('Oil film on the ways'),
      onSite,
    ],
    ASSEMBLY: [
      judged('Light curtain', { standard: 'The line stops at once when it is interrupted, and goes on only after a reset' }),
      emergencyStop,
      airPressure,
      {
        content: 'Conveyor belt',
        kind: '0',
        options: ['Runs smoothly', 'Slightly off center', 'Slips', 'Damaged edge'],
        standard: 'Let it run one empty round',
      },
      {
        content: 'Stations',
        items: [judged('ESD grounding'), judged('Scanners read'), measured('Light on the benches', 'lx', [500, 1000])],
      },
      onSite,
    ],
  },
  mould: [
    judged('Parting line clean'),
    judged('Ejector pins and slides move freely', { needsPicture: true }),
    measured('Cooling water flow', 'L/min', [6, 12]),
    { content: 'Water couplings', kind: '0', options: ['Tight', 'Slight leak', 'Leaking, stop the machine'] },
    remarks,
  ],
  trial: [
    judged('Final verdict', { options: ['Passed', 'Failed'] }),
    judged('Appearance of the part', { options: ['Good', 'Flash', 'Sink marks'] }),
    judged('Demolding', { options: ['Easy', 'Difficult'], preset: 'Easy' }),
    measured('Part weight', 'g', [10, 80]),
    { content: 'Gate vestige', kind: '0', options: ['None', 'Slight, can be trimmed', 'Rework the gate', 'Repair the mold'] },
    { content: 'Process parameters', kind: '100', standard: 'Keep the parameters of the trial' },
    { content: 'Suggestions', kind: '1' },
  ],
  resin: [
    packing('Undamaged, labels match the delivery note'),
    measured('Moisture', '%', [0, 0.2]),
    sampled('Visual sample', ['Good', 'Off color', 'Contaminated']),
    atPlaces(measured('Melt flow of three bags', 'g/10min', [18, 24]), ['First', 'Middle', 'Last']),
    {
      content: 'Papers',
      items: [
        judged('Material certificate'),
        judged('Environmental report'),
        measured('Net weight of a bag', 'kg', [24.9, 25.1]),
      ],
    },
    colors,
    remarks,
  ],
  pigment: [
    packing('Sealed, color number matches the delivery note'),
    measured('Color difference ΔE of the test plate', '', [0, 1]),
    sampled('Test plates', ['Good', 'Off color', 'Specks']),
    {
      content: 'Papers',
      items: [
        judged('Test report of the maker'),
        judged('Environmental report'),
        measured('Net weight of a pack', 'kg', [0.99, 1.01]),
      ],
    },
    remarks,
  ],
  metal: [
    packing('No dents, heat number matches the certificate'),
    measured('Hardness', 'HB', [160, 230]),
    sampled('Visual sample', ['Good', 'Rusty', 'Cracked']),
    atPlaces(measured('Deviation of size, three points', 'mm', [0, 0.4]), ['Front', 'Middle', 'End']),
    {
      content: 'Papers',
      items: [judged('Material certificate'), judged('Ultrasonic test report'), measured('Deviation of weight', '%', [0, 2])],
    },
    remarks,
  ],
  part: [
    packing('Undamaged, part numbers match the delivery note'),
    judged('Function test', { standard: 'Works like the approved sample' }),
    sampled('Visual sample', ['Good', 'Scratched', 'Deformed']),
    atPlaces(measured('Deviation of size, three pieces', 'mm', [0, 0.1]), ['First', 'Middle', 'Last']),
    {
      content: 'Papers',
      items: [judged('Test report of the maker'), judged('Environmental report'), judged('Pieces in a box as labeled')],
    },
    judged('Trial fit', { standard: 'Fits its counterpart without force or play' }),
    remarks,
  ],
  deliverySheet: [
    measured('Warehouse temperature', '℃', [5, 35]),
    { content: 'Inspect again by', kind: '7' },
    { content: 'Delivery note', kind: '6' },
  ],
  sheet: [
    measured('Humidity in the workshop', '%', [40, 70]),
    judged('Packed in', { options: ['Cartons', 'Plastic crates'], required: false }),
  ],
  whole: Array.from({ length: 320 }, (_, n): Draft =>
    n % 4 ? judged(`Fastening point ${n + 1}`) : measured(`Bearing ${n + 1} temperature`, '℃', [20, 70]),
  ),
};
