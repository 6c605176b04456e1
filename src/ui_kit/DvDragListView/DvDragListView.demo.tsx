/*
 * Shows rows dragged by their handles; the list reports a move, and the example's state carries it
 * out.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvDragListView } from './DvDragListView';

export default {
  'by their handles': () => {
    const [items, setItems] = useState([S.loaded.plan_no, S.loaded.product_name, S.loaded.material_name]);
    const move = (from: number, to: number) => {
      // `filter` makes a new array, so `splice` leaves the one held in the state untouched.
      const moved = items.filter((_, i) => i !== from);
      moved.splice(to, 0, items[from]!);
      setItems(moved);
    };
    return (
      <DvDragListView
        items={items}
        itemKey={(item) => item}
        renderItem={(item) => <div style={{ padding: '12px 16px' }}>{item}</div>}
        onReorder={move}
      />
    );
  },
};
