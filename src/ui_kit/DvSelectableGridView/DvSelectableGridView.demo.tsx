/*
 * Shows the grid with one option that cannot be chosen. `Grid` keeps the chosen title, or null
 * after a second tap on it.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvSelectableGridView } from './DvSelectableGridView';

/**
 * A function, so that `S.loaded` is read when the grid renders and not when the module is
 * imported.
 */
const titles = () => [
  S.loaded.device,
  S.loaded.mold,
  S.loaded.material_app,
  S.loaded.quality_check_short,
  S.loaded.repair_after_sales_service,
  S.loaded.inspection_label,
];

const Grid = () => {
  // The fourth tile is the disabled one.
  const options = titles().map((title, i) => ({ title, disabled: i === 3 }));
  const [value, setValue] = useState<string | null>(options[0]!.title);
  return (
    <div style={{ padding: '0 16px' }}>
      <DvSelectableGridView label={S.loaded.call_type} options={options} value={value} onChange={setValue} />
    </div>
  );
};

export default {
  'one disabled': () => <Grid />,
};
