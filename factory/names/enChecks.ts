import type { Draft } from '../store/checkItems';
import { itemsIn, resultsOf } from './items';
import type { Names } from './Names';

const { judged, measured, sampled } = itemsIn({
  good: 'OK',
  wrong: 'Not OK',
  within: (lower, upper, unit) => `${lower} to ${upper} ${unit}`.trimEnd(),
  bySample: 'Look at every piece of the sample',
});
const colours: Draft = {
  content: 'Color',
  kind: '0',
  options: ['Matches the color plate', 'Slightly yellow', 'Slightly red', 'Out of tolerance'],
};

const packing = (standard: string) => judged('Packaging and labels', { standard, needsPicture: true });

export const enChecks: Names['checks'] = {
  machineCare: [
    judged('Replace the hydraulic oil filter', {
      standard: 'Switch off, release the pressure, then open; check the seal ring',
      needsPicture: true,
    }),
    judged('Remove scale from the oil cooler'),
    measured('Tie bar load deviation', '%', [0, 5]),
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
    { content: 'Open issues', kind: '1' },
  ],
  product: [
    judged('No flash', {
      standard: 'Compare with the limit sample under standard light',
      standardPic: '31,77',
      needsPicture: true,
    }),
    measured('Outer diameter', 'mm', [24.9, 25.1]),
    sampled('Visual sample', ['Good', 'Scratched', 'Sink marks']),
    {
      ...measured('Wall thickness, three points', 'mm', [1.9, 2.1]),
      resultType: 'multi',
      results: resultsOf(['Top', 'Middle', 'Bottom']),
    },
    { content: 'Assembly', items: [judged('Snap fit'), measured('Insertion force', 'N', [12, 20])] },
    colours,
    { content: 'Remarks', kind: '1' },
  ],
  craft: [{ content: 'Process parameters', kind: '100', standard: 'As recommended' }],
  mouldCare: [
    judged('Strip the mold and clean the cavities'),
    judged('Replace ejector pins and springs', { needsPicture: true }),
    measured('Guide pillar clearance', 'mm', [0, 0.05]),
    { content: 'Descale the cooling lines', kind: '0', options: ['Clear', 'Partly blocked', 'Blocked, needs repair'] },
    { content: 'Open issues', kind: '1' },
  ],
  machine: [
    judged('Safety gate interlock', { standard: 'Clamping stops at once when the gate opens, and goes on only after a reset' }),
    judged('Emergency stop', { needsPicture: true, customs: [{ title: 'Reset by', value: '', type: '0' }] }),
    measured('Hydraulic oil temperature', '℃', [30, 55]),
    {
      content: 'Appearance of the hydraulic oil',
      kind: '0',
      options: ['Clear', 'Slightly cloudy', 'Cloudy', 'Contains particles'],
      standard: 'Compare with the sample bottle',
    },
    {
      content: 'Lubrication',
      items: [judged('Oil film on the tie bars'), judged('Oil pump runs'), measured('Oil level', 'mm', [20, 80])],
    },
    { content: 'Anything else seen', kind: '1' },
  ],
  mould: [
    judged('Parting line clean'),
    judged('Ejector pins and slides move freely', { needsPicture: true }),
    measured('Cooling water flow', 'L/min', [6, 12]),
    { content: 'Water couplings', kind: '0', options: ['Tight', 'Slight leak', 'Leaking, stop the machine'] },
    { content: 'Remarks', kind: '1' },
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
    {
      ...measured('Melt flow of three bags', 'g/10min', [18, 24]),
      resultType: 'multi',
      results: resultsOf(['First', 'Middle', 'Last']),
    },
    {
      content: 'Papers',
      items: [
        judged('Material certificate'),
        judged('Environmental report'),
        measured('Net weight of a bag', 'kg', [24.9, 25.1]),
      ],
    },
    colours,
    { content: 'Remarks', kind: '1' },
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
    { content: 'Remarks', kind: '1' },
  ],
  metal: [
    packing('No dents, heat number matches the certificate'),
    measured('Hardness', 'HB', [160, 230]),
    sampled('Visual sample', ['Good', 'Rusty', 'Cracked']),
    {
      ...measured('Deviation of size, three points', 'mm', [0, 0.4]),
      resultType: 'multi',
      results: resultsOf(['Front', 'Middle', 'End']),
    },
    {
      content: 'Papers',
      items: [judged('Material certificate'), judged('Ultrasonic test report'), measured('Deviation of weight', '%', [0, 2])],
    },
    { content: 'Remarks', kind: '1' },
  ],
  part: [
    packing('Undamaged, part numbers match the delivery note'),
    judged('Function test', { standard: 'Works like the approved sample' }),
    sampled('Visual sample', ['Good', 'Scratched', 'Deformed']),
    {
      ...measured('Deviation of size, three pieces', 'mm', [0, 0.1]),
      resultType: 'multi',
      results: resultsOf(['First', 'Middle', 'Last']),
    },
    {
      content: 'Papers',
      items: [judged('Test report of the maker'), judged('Environmental report'), judged('Pieces in a box as labeled')],
    },
    judged('Trial fit', { standard: 'Fits its counterpart without force or play' }),
    { content: 'Remarks', kind: '1' },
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
