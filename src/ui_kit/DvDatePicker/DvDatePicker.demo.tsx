/*
 * Opens the pickers for dates, periods and linked wheels from sample values, and sets one range
 * picker straight on a page. The sheets are asked for inside `open`, so the lower bound "from now
 * on" is read when that runs, not when the module loads. What the sheets answer is not used here;
 * only the picker on the page keeps its range.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DemoOpener } from '../DemoOpener';
import { DvBottomSheetManager } from '../DvBottomSheet/DvBottomSheetManager';
import { DvDateRangePicker } from './DvDateRangePicker';

/**
 * Months count from 0, so 2 is March.
 */
const start = new Date(2024, 2, 5, 8, 30);
const end = new Date(2024, 2, 12, 17);

/**
 * The second wheel follows the first: Oval leaves it empty, and confirming then gives one item
 * instead of two.
 */
const makers = [
  { title: 'Nordhal', children: [{ title: 'NH-500' }, { title: 'NH-900 Pro' }] },
  { title: 'Tekumi', children: [{ title: 'T31i' }] },
  { title: 'Oval', children: [] },
];

/**
 * A component of its own, as the picker needs its range handed back after every turn. `end` is
 * also the upper bound.
 */
function OnPage() {
  const [range, setRange] = useState({ start, end });
  return <DvDateRangePicker label={S.loaded.time_range} value={range} onChange={setRange} maxDateTime={end} />;
}

export default {
  'a day, a month, a year': () => (
    <>
      <DemoOpener text="2024-03-05" open={() => DvBottomSheetManager.showDatePicker({ value: start })} />
      <DemoOpener text="2024-03" open={() => DvBottomSheetManager.showDatePicker({ value: start, unit: 'month' })} />
      <DemoOpener
        text="2024"
        open={() =>
          DvBottomSheetManager.showDatePicker({
            value: start,
            unit: 'year',
            units: [
              { unit: 'month', name: S.loaded.by_month },
              { unit: 'year', name: S.loaded.by_year },
            ],
          })
        }
      />
    </>
  ),
  'a moment, to the second, from now on': () => (
    <DemoOpener
      text="08:30:00"
      open={() => DvBottomSheetManager.showDateTimePicker({ unit: 'second', minDateTime: new Date() })}
    />
  ),
  'a period, in days or to the minute': () => (
    <>
      <DemoOpener text="2024-03-05 …" open={() => DvBottomSheetManager.showDateRangePicker({ start, end })} />
      <DemoOpener
        text="08:30 …"
        open={() => DvBottomSheetManager.showDateTimeRangePicker({ start, end, hint: S.loaded.info_module_time_label })}
      />
    </>
  ),
  'linked wheels': () => (
    <DemoOpener
      text={S.loaded.choose_controller_factory_and_type_label}
      open={() => DvBottomSheetManager.showLinkagePicker(makers, { columnCount: 2 })}
    />
  ),
  'a period on a page': OnPage,
};
