/*
 * Lets the user narrow down the ended inspections by kind, inspector and period in a bottom sheet.
 * The sheet works on a copy of the filter it was given: taps change the copy and redraw the sheet,
 * and confirming hands the copy back to the caller. Inspectors and shifts are asked for when the
 * sheet appears, so their tags are empty until the answers come. A shift and a range of dates are
 * offered only for a period of the user's own.
 */
import { useEffect, useState } from 'preact/hooks';
import { AccountUtils } from '@/account/AccountUtils';
import { daysAgo } from '@/core_kit/dates';
import { DvToast } from '@/core_kit/DvToast';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { InspectionApi } from '@/network/api/InspectionApi';
import type { Questions } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import { DvDateRangePicker } from '@/ui_kit/DvDatePicker/DvDateRangePicker';
import { DvSelectTag } from '@/ui_kit/DvSelectTag/DvSelectTag';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { InspectedFilter, Period } from './InspectedFilter';
import style from './showInspectedFilter.module.css';

/**
 * An id of null is a real choice, which stands for all, as with the shifts.
 */
type Option = [id: string | null, name: string | null];
interface Props {
  questions: Questions;
  filter: InspectedFilter;
}

/** The kinds have other numbers here than anywhere else. */
function kinds(): Option[] {
  const { all, first_check, inspection_label, end_inspection_label, work_art_check, other_label } = S.loaded;
  return [
    ['0', all],
    ['1', first_check],
    ['2', inspection_label],
    ['4', end_inspection_label],
    ...(AccountUtils.isImmMode() ? [['5', work_art_check] as Option] : []),
    ['3', other_label],
  ];
}
function periods(): Option[] {
  const { current_shift_label, pre_shift_label, yesterday, custom } = S.loaded;
  return [
    [Period.thisShift, current_shift_label],
    [Period.lastShift, pre_shift_label],
    [Period.yesterday, yesterday],
    [Period.own, custom],
  ];
}

interface TagsProps {
  options: Option[];
  chosen?: string | null | string[];
  onChange: (id: string | null) => void;
}
function Tags({ options, chosen, onChange }: TagsProps) {
  // Turns chosen ids into places among the tags. An array gives several places and a single id the
  // first match: with the shifts, null finds the tag for all at place 0, while an undefined period
  // finds none, so no tag is marked.
  const places = options.flatMap(([id], place) => ([chosen].flat().includes(id!) ? place : []));
  return (
    <DvSelectTag
      wrap
      tags={options.map(([, name]) => name ?? '')}
      value={Array.isArray(chosen) ? places : places[0]}
      onChange={(place) => onChange(options[place]![0])}
    />
  );
}

/** The sheet is not drawn anew by the page; what is chosen is kept in the filter, which is the user's draft. */
function Sheet({ questions, filter }: Props) {
  const [, draw] = useState({});
  const [inspectors, setInspectors] = useState<Option[]>([]);
  const [shifts, setShifts] = useState<Option[]>([]);
  // The filter is changed in place, which Preact doesn't notice, so a fresh object is put into the
  // state to have the sheet drawn again.
  const set = (change: Partial<InspectedFilter>) => {
    Object.assign(filter, change);
    draw({});
  };
  // The empty list of dependencies makes this run once, when the sheet appears, and not on each
  // redraw.
  useEffect(() => {
    void questions.ask('inspectors', InspectionApi.getInspectPersons(), (people) =>
      setInspectors(people.map(({ pid, name }) => [pid, name])),
    );
    void questions.ask('shifts', DropDownApi.getNormalDropdownOption(DropType.shifts), (all) =>
      setShifts([[null, S.loaded.all], ...all.map(({ titleId, title }): Option => [titleId, title])]),
    );
  }, []);
  const toggle = (id: string | null) => {
    // Who is no longer offered is no longer asked for.
    const offered = filter.checkPid.filter((chosen) => inspectors.some(([other]) => other === chosen));
    // A new array is built because the copy of the filter still shares the old one with the filter
    // in force. With 1 and 9 chosen and only 1 and 2 offered, a tap on 2 gives 1 and 2, and a tap
    // on 1 gives none.
    set({ checkPid: offered.includes(id!) ? offered.filter((other) => other !== id) : [...offered, id!] });
  };
  const { check_type, check_person, date, shift_label } = S.loaded;
  // In the order of the titles below, since the tab number picks the page.
  const pages = [
    <Tags options={kinds()} chosen={filter.inspectType} onChange={(id) => set({ inspectType: id! })} />,
    <Tags options={inspectors} chosen={filter.checkPid} onChange={toggle} />,
    <>
      <Tags options={periods()} chosen={filter.checkDateType} onChange={(id) => set({ checkDateType: id! })} />
      {filter.checkDateType === Period.own && (
        <>
          <h3 class={style.caption}>{shift_label}</h3>
          <Tags options={shifts} chosen={filter.tour} onChange={(tour) => set({ tour })} />
          <DvDateRangePicker
            value={filter}
            minDateTime={daysAgo(365)}
            maxDateTime={new Date()}
            onChange={({ start, end }) => set({ start, end })}
          />
        </>
      )}
    </>,
  ];
  return (
    <DvTabBarPageView
      shrinkWrap
      titles={[check_type, check_person, date]}
      page={(tab, shown) => (
        <div key={tab} hidden={!shown} class={style.page}>
          {pages[tab]}
        </div>
      )}
    />
  );
}

/** Gives what the user wants to see; nothing when he has left the sheet. */
export function showInspectedFilter(questions: Questions, before: InspectedFilter) {
  // A copy, so that leaving the sheet changes nothing. It starts as a new InspectedFilter because
  // assigning carries over the fields but not the getters of the class. Arrays and dates in it are
  // shared with the original and have to be replaced, not altered.
  const filter = Object.assign(new InspectedFilter(), before);
  const confirm = (close: (filter: InspectedFilter) => void) => {
    // Only a range of the user's own can fail here. One from the 10th to the 9th gives a toast and
    // leaves the sheet open; the same day twice is accepted.
    if (filter.isPossible) close(filter);
    else DvToast.showNormal(S.loaded.end_time_cannot_be_earlier_than_start_time);
  };
  return DvBottomSheetManager.showBottomSheet<InspectedFilter>(
    S.loaded.end_quality_inspection,
    () => <Sheet questions={questions} filter={filter} />,
    (close) => [{ text: S.loaded.confirm, onTap: () => confirm(close) }],
  );
}
