/*
 * Demo lists with a letter index and a count at the foot, one short and one of 5000 rows, both
 * grouped by `sectionsByName`.
 */
import { S } from '@/resources/S';
import { DvSectionListView } from './DvSectionListView';
import { sectionsByName } from './sectionsByName';

const countries = [
  '中国',
  '越南',
  '泰国',
  '马来西亚',
  '新加坡',
  '日本',
  '韩国',
  '印度',
  '俄罗斯',
  '德国',
  '波兰',
  '土耳其',
  '巴西',
];
const surnames = [...'安白陈邓范高何贾孔李毛倪欧潘钱任石田魏徐叶张'];
const named = (names: string[]) => names.map((name) => ({ name }));

/**
 * Its height of 0.48rem matches the `rowHeight` of 48 given below, at a hundred design pixels to
 * the rem; change both together, or gaps and section positions are reckoned wrongly.
 */
const Name = ({ row: { name } }: { row: { name: string } }) => (
  <div style={{ height: '0.48rem', padding: '0.13rem 0.16rem', borderBottom: '0.5px solid #f0f0f0', background: '#fff' }}>
    {name}
  </div>
);
const List = ({ names }: { names: string[] }) => (
  <div style={{ display: 'flex', height: '4rem' }}>
    <DvSectionListView
      hasIndex
      sections={sectionsByName(named(names), ({ name }) => name)}
      rowHeight={48}
      row={Name}
      onTapRow={() => {}}
      foot={<p style={{ textAlign: 'center' }}>{`${names.length} ${S.loaded.format_mold_count}`}</p>}
    />
  </div>
);

export default {
  short: () => <List names={countries} />,
  // The 22 surnames repeat, so entries 0 and 22 both fall under 安.
  thousands: () => <List names={Array.from({ length: 5000 }, (_, n) => `${surnames[n % surnames.length]}氏模具 ${n}`)} />,
};
