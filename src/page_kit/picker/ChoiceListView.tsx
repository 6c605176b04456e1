/*
 * Draws one choice list with its search, its groups and the row that ticks everything. Searches,
 * groups and taps on rows go through the controller, while choosing all goes straight to the ticks
 * of the list. The section list is keyed by the `sections` array, so a search or a new offer,
 * which replaces that array, mounts it afresh from the top; a tick leaves the array alone and so
 * keeps the place.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { DvSectionListView } from '@/ui_kit/DvSectionListView/DvSectionListView';
import { ListFailure } from '../ListFailure';
import { ChoiceRow, type RowProps } from './ChoiceRow';
import style from './picker.module.css';

/**
 * The section list supplies the row; the rest is the same for all rows and travels in `shared`.
 */
type Props = Omit<RowProps, 'row'>;

const rowHeight = 64;

/** A list to choose from, and the search above it. */
export function ChoiceListView({ controller, list, ...parts }: Props) {
  const { none, filters, groups, group, showsGroups, isSingle, isReading, failure, refresh, restart } = controller;
  // `rows` is all that can be chosen, `shownCount` what is drawn: if a search shows 3 of 40 rows,
  // the foot says 3, but choosing all takes 40.
  const { options, rows, sections, searchText, shownCount, ticks } = list;
  // Null is also a failure, one without a message, so only undefined means none. It is drawn just
  // when there are no rows and nothing is being read; rows from an earlier answer stay visible.
  const reason = failure !== undefined && <ListFailure reason={failure} onRetry={() => void restart()} />;
  return (
    <>
      {!options.isShort && (rows.length > 0 || groups.length > 0 || filters.length > 0) && (
        <DvSearchBar class={style.search} value={searchText} onChange={(text) => controller.search(list, text)} />
      )}
      <div class={style.columns}>
        {showsGroups && groups.length > 0 && (
          <nav class={style.groups}>
            {groups.map((one) => (
              <DvInkWell key={one.id} aria-current={one === group} class={style.group} onTap={() => controller.showGroup(one)}>
                <span>{one.name}</span>
              </DvInkWell>
            ))}
          </nav>
        )}
        <div class={style.list}>
          {options.hasAll && !isSingle && shownCount > 0 && (
            <DvInkWell role="checkbox" aria-checked={list.areAllChosen} class={style.all} onTap={() => ticks.toggleAll(rows)}>
              <DvCheckBox value={list.areAllChosen} />
              {S.loaded.chosen_all}
            </DvInkWell>
          )}
          <DvSectionListView
            key={sections}
            sections={sections}
            hasIndex={options.hasIndex && !searchText}
            rowHeight={rowHeight}
            row={ChoiceRow}
            shared={{ controller, list, ...parts, chosen: ticks.chosen }}
            onRefresh={refresh}
            empty={rows.length === 0 && (isReading ? <i /> : reason)}
            foot={options.unit && <p class={style.count}>{phrase(String(shownCount), options.unit)}</p>}
          >
            {none && (!searchText || shownCount > 0) && (
              <DvInkWell guarded class={style.row} onTap={() => controller.chooseNone()}>
                {none}
              </DvInkWell>
            )}
          </DvSectionListView>
        </div>
      </div>
    </>
  );
}
