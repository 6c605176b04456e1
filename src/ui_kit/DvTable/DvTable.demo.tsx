/*
 * Shows the table in three settings: filling a box 400px high, where it scrolls and loads itself,
 * and twice on a page, as high as its few rows. The rows are made up by arithmetic, so they come
 * out alike each time.
 */
import arrow from 'assets/images/common/down.svg';
import { S } from '@/resources/S';
import { DvTable } from './DvTable';

/**
 * Row 5 reads A06, 1385 (1200 + 185) and 93.5% (90 + 35 / 10), the last in red as 5 divides by 5;
 * row 60 is A01 again.
 */
const record = (i: number) => ({
  cells: [
    `注塑机 A${String((i % 60) + 1).padStart(2, '0')}`,
    '仪表台骨架 左',
    '王建国',
    String(1200 + ((i * 37) % 300)),
    `${(90 + ((i * 7) % 100) / 10).toFixed(1)}%`,
    '2024-03-05 08:30',
  ].map((text, column) => ({ text, color: column === 4 && i % 5 === 0 ? '#ff453a' : undefined })),
});
/**
 * Built once, so a redraw meets the same row objects and the table can tell by identity that
 * nothing changed.
 */
const records = Array.from({ length: 5000 }, (_, i) => record(i));
/**
 * A function, so that the texts are read when a demo is drawn, not when the module loads.
 */
const titles = () => {
  const { device_name, product_name, station_operator, material_info_num, completion_rate, time_label } = S.loaded;
  return [device_name, product_name, station_operator, material_info_num, completion_rate, time_label].map((title) => ({
    title,
  }));
};
const day = (name: string, auto: string, byHand: string) => ({ cells: [{ text: name }, { text: auto }, { text: byHand }] });

export default {
  '5000 rows, with a column that can be sorted': () => (
    <div style={{ display: 'flex', height: '400px' }}>
      <DvTable
        columns={titles().map((column, i) => (i === 3 ? { ...column, icon: arrow, onTap() {} } : column))}
        rows={records}
        onRefresh={async () => {}}
        onTapCell={() => {}}
      />
    </div>
  ),
  'on a page, with columns to resize': () => (
    <DvTable
      onPage
      columns={titles().map((column) => ({ ...column, width: 88 }))}
      rows={records.slice(0, 3)}
      resizable={{ min: 88, max: 200 }}
    />
  ),
  'on a page, striped': () => (
    <DvTable
      onPage
      striped
      columns={[{ title: S.loaded.date }, { title: S.loaded.auto_label }, { title: S.loaded.no_auto_label }]}
      rows={[day('03-01', '120', '30'), day('03-02', '98', '22'), day('03-03', '134', '41')]}
    />
  ),
};
