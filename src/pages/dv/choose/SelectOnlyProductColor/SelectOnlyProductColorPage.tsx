/*
 * Lays out two lists of colours under one search bar, with a button for making up a new one.
 * Without a search, the other colours sit in a group that can be folded. During a search their
 * matches stand directly below the product's own and the group is hidden. Typing goes to
 * searchAll, which changes both lists, and the page reads their state back from the controller.
 */
import { page } from '@/core_kit/pages/page';
import type { ProductColorEntity } from '@/entity/choose/ProductColorEntity';
import { ListFailure } from '@/page_kit/ListFailure';
import type { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { ChoiceRow } from '@/page_kit/picker/ChoiceRow';
import { NameAndNumber } from '@/page_kit/picker/pickerPage';
import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvExpandGroup } from '@/ui_kit/DvExpandGroup/DvExpandGroup';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { AddColorButton } from '../AddColorButton';
import { RemoveColor } from '../RemoveColor';
import { SelectOnlyProductColorController } from './SelectOnlyProductColorController';
import style from './SelectOnlyProductColorPage.module.css';

interface Props {
  controller: SelectOnlyProductColorController;
  /**
   * Either own or others: the list decides the rows, while the controller serves both.
   */
  list: ChoiceList<ProductColorEntity>;
}

/**
 * Joins the rows of a list's sections into one run without headings, so sections of 2 and 3 rows
 * give 5 items. The controller is passed on because RemoveColor calls its remove.
 */
const Colors = ({ controller, list }: Props) => (
  <div role="list">
    {list.sections
      .flatMap(({ rows }) => rows)
      .map((color) => (
        <div role="listitem" key={color.id}>
          <ChoiceRow row={color} controller={controller} list={list} Face={NameAndNumber} Aside={RemoveColor} />
        </div>
      ))}
  </div>
);

export const SelectOnlyProductColorPage = page(SelectOnlyProductColorController, ({ controller }) => {
  // restart is called below without the controller in front, so it must not need the controller as
  // its this.
  const { title, isReading, failure, own, others, restart } = controller;
  // The text of own speaks for both lists, since searchAll sets them together.
  const isSearching = own.searchText !== '';
  // The sum decides between the list and its substitutes. With 0 own and 2 others the list is
  // shown; with 0 and 0 it gives way, once reading is over, to the failure or the empty view. Rows
  // already on show stay even if a failure is set.
  const count = own.shownCount + others.shownCount;
  return (
    <DvScaffold head={<DvHeadBar title={title} actions={<AddColorButton controller={controller} />} />}>
      <DvSearchBar value={own.searchText} onChange={(text) => controller.searchAll(text)} />
      {count > 0 && (
        <div class={style.list}>
          <Colors controller={controller} list={own} />
          {isSearching && <Colors controller={controller} list={others} />}
          {/* Whoever has folded the group away finds it so after a search. */}
          <div hidden={isSearching || others.rows.length === 0}>
            <DvExpandGroup expanded header={<b>{S.loaded.other_color}</b>}>
              <Colors controller={controller} list={others} />
            </DvExpandGroup>
          </div>
        </div>
      )}
      {!isReading && count === 0 && failure === undefined && <DvEmptyView />}
      {!isReading && count === 0 && failure !== undefined && <ListFailure reason={failure} onRetry={() => void restart()} />}
    </DvScaffold>
  );
});
