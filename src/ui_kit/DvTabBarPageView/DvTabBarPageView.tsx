import type { ComponentChild, ComponentChildren } from 'preact';
import { useState } from 'preact/hooks';
import { DvTabBar } from '../DvTabBar/DvTabBar';
import { DvTabBarView } from '../DvTabBar/DvTabBarView';
import style from './DvTabBarPageView.module.css';

interface Props
  extends Pick<DvTabBar['props'], 'titles' | 'counts' | 'rounded'>, Pick<DvTabBarView['props'], 'canSwipe' | 'shrinkWrap'> {
  /** The chosen tab, where the page has to know it or to choose one. */
  value?: number;
  onChange?: (value: number) => void;
  /** Draws the page of a tab, `hidden` unless it is `shown`: a `PartView`. */
  page: (tab: number, shown: boolean) => ComponentChild;
  /** Stays between the tabs and their pages. */
  children?: ComponentChildren;
}

/** Tabs over their pages: a tap on a title or a swipe leads from one to the other. */
export function DvTabBarPageView({ titles, counts, rounded, value, onChange, page, children, ...view }: Props) {
  const [own, setOwn] = useState(0);
  const chosen = value ?? own;
  const choose = onChange ?? setOwn;
  return (
    <>
      <DvTabBar
        titles={titles}
        counts={counts}
        rounded={rounded}
        value={chosen}
        onChange={choose}
        class={`${style.bar} ${rounded ? '' : style.underlined}`}
      />
      {children}
      <DvTabBarView {...view} value={chosen} onChange={choose}>
        {titles.map((_, tab) => page(tab, tab === chosen))}
      </DvTabBarView>
    </>
  );
}
