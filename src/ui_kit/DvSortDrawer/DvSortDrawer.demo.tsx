/*
 * Opens the sort drawer twice: with rows to drag, and in fixed order with a tip in its head.
 */
import { S } from '@/resources/S';
import { DemoOpener } from '../DemoOpener';
import { openSortDrawer } from './DvSortDrawer';

/**
 * The first row is on and cannot be switched; the third starts switched off.
 */
const items = () =>
  [S.loaded.plan_no, S.loaded.product_name, S.loaded.material_name, S.loaded.mold_no].map((name, i) => ({
    id: String(i),
    name,
    enable: i !== 2,
    fixed: i === 0,
  }));
/**
 * A reset calls `items` again, which builds the first order and switches anew.
 */
const drawer = () => ({ title: S.loaded.filter_and_sort, items: items(), defaults: items });

export default {
  sorted: () => <DemoOpener text={S.loaded.filter_and_sort} open={() => openSortDrawer(drawer())} />,
  'in fixed order': () => (
    <DemoOpener
      text={S.loaded.filter_and_sort}
      open={() => openSortDrawer({ ...drawer(), hasFixedOrder: true, tip: S.loaded.only_brennik_label })}
    />
  ),
};
