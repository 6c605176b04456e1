/*
 * Shows a short and a long path that can be walked upwards.
 */
import { useState } from 'preact/hooks';
import { DvBreadCrumbs } from './DvBreadCrumbs';

const Path = ({ all }: { all: string[] }) => {
  const [titles, setTitles] = useState(all);
  // Keeps the tapped crumb: place 2 of five leaves slice(0, 3), three titles.
  return <DvBreadCrumbs titles={titles} onTap={(place) => setTitles(all.slice(0, place + 1))} />;
};

export default {
  short: () => <Path all={['全部文件', '加工程序']} />,
  long: () => <Path all={['全部文件', '加工程序', '五轴加工中心 05', '2024 年第一季度', '端盖 φ120 精加工']} />,
};
