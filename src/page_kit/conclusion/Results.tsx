/*
 * Draws an item that has several results: a head that tells how far it is filled and, for a
 * sample, the counts below it. The results are read from the row and nothing is kept here; a
 * changed count goes to `conclusions.count`, addressed by its place in the list. Places of a sheet
 * get the head alone, and are filled where `onOpen` leads.
 */
import type { ConclusionProps } from './conclusionControls';
import { ConclusionCounts } from './ConclusionCounts';
import { ConclusionHead } from './ConclusionHead';
import { isDone, outlierColorOf } from './conclusionRules';
import { sumOf } from './samples';
import style from './ConclusionRow.module.css';

/** An item with several results: how many pieces of a sample were found so or so, or what was found of each place. */
export function Results({ row, conclusions, readOnly, title, onOpen, isSample }: ConclusionProps & { isSample: boolean }) {
  const results = row.conclusionList ?? [];
  const { sample } = conclusions.rules;
  const filled = results.filter(({ conclusionResult }) => conclusionResult).length;
  const size = sample?.size() ?? '0';
  const sum = sumOf(results);
  // A required sample has to add up exactly: with a size of '5' a sum of 5 completes it, 4 or 6
  // does not. An optional one needs just one result. Places need a result each, so an empty list
  // is complete.
  const isComplete = isSample ? (row.mustInput ? sum === Number(size) : filled > 0) : filled === results.length;
  const open = onOpen && (() => onOpen(row));
  const unlock = () => conclusions.unlock(row);
  const head = (
    <ConclusionHead
      title={title ?? row.checkContent}
      required={row.mustInput && !readOnly}
      isDone={isComplete && isDone(row)}
      onOpen={open}
      onFill={!readOnly && !isSample && open ? async () => (await unlock()) && open() : undefined}
    >
      {isSample ? (
        <>
          <span class={style.sum}>{sum}</span>/{size}
        </>
      ) : (
        `${filled}/${results.length}`
      )}
    </ConclusionHead>
  );
  if (!isSample) return head;
  // The index is what `onChange` hands back, so the order of `conclusionList` has to be kept here.
  const counts = results.map((result, place) => ({
    place,
    title: result.conclusionName,
    value: result.conclusionResult,
    color: outlierColorOf(row, result.conclusionId),
  }));
  return (
    <>
      {head}
      <ConclusionCounts
        counts={counts}
        all={size}
        readOnly={readOnly}
        unlock={readOnly || conclusions.isOpen(row) ? undefined : unlock}
        onChange={({ place }, text, areAll) => conclusions.count(row, place, text, areAll)}
      />
    </>
  );
}
