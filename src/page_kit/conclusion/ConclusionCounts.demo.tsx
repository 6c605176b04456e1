/*
 * Puts a `ConclusionHead` above counts that can be typed or only read. Both draw from one state,
 * so a changed count also changes the sum in the head and whether it is done.
 */
import { useState } from 'preact/hooks';
import { ConclusionCounts, type ConclusionCount } from './ConclusionCounts';
import { ConclusionHead } from './ConclusionHead';

const found: ConclusionCount[] = [
  { title: '合格', value: 18 },
  { title: '划伤', value: 2, color: '#ec403b' },
  { title: '缩水', value: null, color: '#ec403b' },
];

function Sample({ readOnly }: { readOnly?: boolean }) {
  const [counts, setCounts] = useState(found);
  // `Number(null)` is 0, so a count that is not there yet adds nothing: 18 + 2 + 0 is 20, and the
  // sample starts as done.
  const sum = counts.reduce((total, { value }) => total + Number(value), 0);
  // Found by identity: `onChange` hands back the same object that stood in `counts`.
  const change = (count: ConclusionCount, value: string) =>
    setCounts(counts.map((other) => (other === count ? { ...count, value } : other)));
  return (
    <>
      <ConclusionHead required={!readOnly} title="外观抽检" isDone={sum === 20} onOpen={() => {}}>
        {`${sum}/20`}
      </ConclusionHead>
      <ConclusionCounts counts={counts} all={20} readOnly={readOnly} onChange={change} />
    </>
  );
}

export default {
  'counts of a sample': () => <Sample />,
  'read-only': () => <Sample readOnly />,
  'several conclusions on its own page': () => (
    <ConclusionHead title="三点壁厚" isDone={false} onOpen={() => {}} onFill={() => {}}>
      1/3
    </ConclusionHead>
  ),
};
