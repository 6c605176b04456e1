/*
 * Feeds the list from a timer in place of a server. It starts with ten rows and each load adds
 * ten, until at 30 hasMore turns false and the footer stops loading.
 */
import { useState } from 'preact/hooks';
import { DvCard } from '../DvCard/DvCard';
import { DvRefreshList } from './DvRefreshList';

const stopsFrom = (first: number) => Array.from({ length: 10 }, (_, n) => ({ title: `第 ${first + n} 次停机` }));
const soon = () => new Promise((done) => setTimeout(done, 800));
const Stop = ({ row }: { row: { title: string } }) => <DvCard {...row} />;

function Pages() {
  const [rows, setRows] = useState(stopsFrom(1));
  // It resolves to undefined, which the footer counts as success; false or a rejection would show
  // as failed.
  const load = async () => {
    await soon();
    // Numbering goes on from the rows present: after 10 the next page starts at 11.
    setRows([...rows, ...stopsFrom(rows.length + 1)]);
  };
  return (
    <div style={{ display: 'flex', height: '300px' }}>
      <DvRefreshList rows={rows} row={Stop} onRefresh={soon} onLoad={load} hasMore={rows.length < 30} />
    </div>
  );
}

export default { 'three pages': () => <Pages /> };
