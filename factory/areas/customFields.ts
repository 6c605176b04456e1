/*
 * Tells the forms which extra columns the plant uses and what values two of the later answers fill
 * in. customFields builds its table anew from the names in the store at each call, so the titles
 * come in whatever language those names are in. The handlers look a form up by codeClass, and a
 * form that is not in the table gets an empty list rather than a refusal. The oldest handler reads
 * the same table but answers values in place of titles.
 */
import { get } from '../area';
import type { Names } from '../names/Names';

/** The fields that the plant has added to its forms, by the name of the form. */
export const customFields = ({ fields }: Names): Record<string, { key: string; type: string; [more: string]: unknown }[]> => ({
  equipmentCustomColumn: [
    { key: 'custom1', name: fields.asset, type: '1', enabled: '1' },
    { key: 'custom2', name: fields.stopMinutes, type: '2', enabled: '1' },
    { key: 'custom3', name: fields.photo, type: '4', enabled: '1' },
  ],
  machineInfoCustomColumn: [
    { key: 'custom1', name: fields.asset, type: '0', enabled: '1', isRequired: '1' },
    { key: 'custom2', name: fields.power, type: '2', enabled: '1' },
  ],
  equipmentInfoCustomColumn: [{ key: 'custom1', name: fields.asset, type: '0', enabled: '1' }],
  moldCustomColumn: [{ key: 'custom1', name: fields.mouldAsset, type: '1', enabled: '1' }],
  moldInfoCustomColumn: [
    { key: 'custom1', name: fields.asset, type: '0', enabled: '1', isRequired: '1' },
    { key: 'custom2', name: fields.pressure, type: '2', enabled: '1' },
  ],
  moldTestCustomColumn: [
    { key: 'custom1', name: fields.mouldAsset, type: '1', enabled: '1' },
    { key: 'custom2', name: fields.wish, type: '0', enabled: '1' },
  ],
  planCustomColumn: [
    { key: 'custom1', name: fields.grade, type: '3', enabled: '1', isRequired: '1', values: [{ '1': 'A' }, { '2': 'B' }] },
  ],
  defectiveCustomColumn: [{ key: 'custom1', name: fields.partNo, type: '1', enabled: '1', isRequired: '1' }],
  reportCustomColumn: [{ key: 'custom1', name: fields.partNo, type: '1', enabled: '1', isRequired: '1' }],
  machineStopCustomColumn: [
    { key: 'custom1', name: fields.asset, type: '1', enabled: '1' },
    { key: 'custom2', name: fields.lostOutput, type: '2', enabled: '1' },
  ],
  productInfoCustomColumn: [
    { key: 'custom1', name: fields.partNo, type: '0', enabled: '1', isRequired: '1' },
    { key: 'custom2', name: fields.shelfLife, type: '2', enabled: '1' },
  ],
  techCustomColumn: [
    { key: 'custom1', name: fields.dryingTemperature, type: '2', enabled: '1', isRequired: '1' },
    { key: 'custom2', name: fields.resin, type: '0', enabled: '1' },
    {
      key: 'custom3',
      name: fields.dryingWay,
      type: '3',
      enabled: '1',
      values: [{ value: fields.hotAir }, { value: fields.dryAir }],
    },
  ],
  unqualifiedCustomColumn: [{ key: 'custom1', name: fields.team, type: '0', enabled: '1' }],
});

/**
 * The v2 answer is a single object and not a list, and it has titles for columns 1 and 3 only.
 * When viewType is sent empty, the && gives that empty value back instead of the titles.
 */
export default [
  get('v3/GET/getCustomViewSettingsItemTitle', ({ store, need }) => customFields(store.names)[need('codeClass')] ?? []),
  // Some forms have ten columns instead, of which the plant uses those that have a title.
  get(
    'v2/GET/getCustomViewSettingsItemTitle',
    ({ store: { names }, need }) =>
      need('viewType') && { customTitle1: names.fields.drawing, customTitle3: names.fields.packing },
  ),
  get('v1/GET/getCustomValueContent', ({ store, need, params }) => {
    // Columns of another type are left out here: machineStopCustomColumn has custom1 of type 1 and
    // custom2 of type 2, so only custom1 gets a value.
    const quoted = (customFields(store.names)[need('codeClass')] ?? []).filter(({ type }) => type === '1');
    // The first id that was sent wins, in the order machine, mould, product. taskNo is asked for
    // only when none of the three is there, and ?? lets an empty string count as sent.
    const about = params.machineId ?? params.moldId ?? params.productId ?? need('taskNo');
    // The value depends on the id alone, so all the columns answered in one call have the same
    // one: machineId M7 gives ZC-M7.
    return quoted.map(({ key, type }) => ({ key, type, value: `ZC-${about}` }));
  }),
];
