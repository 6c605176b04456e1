/*
 * Shows the bar with two tabs. The bar holds no choice of its own, so the demo keeps the index in
 * state and passes it back in; without that a tap would change nothing on screen.
 */
import home from 'assets/images/home/machines.svg';
import homeSelected from 'assets/images/home/machinesChosen.svg';
import report from 'assets/images/home/reports.svg';
import reportSelected from 'assets/images/home/reportsChosen.svg';
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvBottomTabBar } from './DvBottomTabBar';

export default {
  'two tabs': () => {
    const [value, setValue] = useState(0);
    return (
      <DvBottomTabBar
        items={[
          { label: S.loaded.home, icon: home, selectedIcon: homeSelected },
          { label: S.loaded.quality_report_label, icon: report, selectedIcon: reportSelected },
        ]}
        value={value}
        onChange={setValue}
      />
    );
  },
};
