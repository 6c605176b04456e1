/*
 * Shows a grid of three columns whose order lives in the example's state, since the grid only
 * reports a move.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvDragGridView } from './DvDragGridView';

export default {
  'held and dragged': () => {
    const { device, mold, material_app, task_label, quality_check_short, inspection_label } = S.loaded;
    const [items, setItems] = useState([device, mold, material_app, task_label, quality_check_short, inspection_label]);
    const move = (from: number, to: number) => {
      const moved = items.filter((_, i) => i !== from);
      // `to` counts without the moved item: from 0 to 2, a, b, c, d becomes b, c, a, d.
      moved.splice(to, 0, items[from]!);
      setItems(moved);
    };
    return (
      <DvDragGridView
        items={items}
        itemKey={(item) => item}
        columns={3}
        spacing={8}
        margin={16}
        renderItem={(item) => <div style={{ padding: '16px 8px', background: 'var(--page)' }}>{item}</div>}
        onReorder={move}
      />
    );
  },
};
