import type { ComponentChild } from 'preact';
import { useState } from 'preact/hooks';
import { DvTabBar } from '../DvTabBar/DvTabBar';
import { DvTabBarView } from '../DvTabBar/DvTabBarView';
import style from './DvTabBarPageView.module.css';

interface Props {
  titles: string[];
  /** Draws the page of a tab, `hidden` unless it is `shown`: a `PartView`. */
  page: (tab: number, shown: boolean) => ComponentChild;
}

/** Tabs over their pages: a tap on a title or a swipe leads from one to the other. */
export function DvTabBarPageView({ titles, page }: Props) {
  const [chosen, choose] = useState(0);
  return (
    <>
      <DvTabBar titles={titles} value={chosen} onChange={choose} class={style.bar} />
      <DvTabBarView value={chosen} onChange={choose}>
        {titles.map((_, tab) => page(tab, tab === chosen))}
      </DvTabBarView>
    </>
  );
}
