/*
 * Shows a search bar between tabs and pages, then pages as high as their content that only the
 * tabs turn. Neither passes `value`, so the view itself keeps the chosen tab, and `page` hides
 * what is not shown.
 */
import { DvSearchBar } from '../DvSearchBar/DvSearchBar';
import { DvTabBarPageView } from './DvTabBarPageView';

export default {
  'something between tabs and pages': () => (
    <DvTabBarPageView
      titles={['待生产', '生产中', '已生产']}
      counts={[3, 1, 0]}
      page={(tab, shown) => <p hidden={!shown}>{['3 张任务单', '1 张任务单', '暂无数据'][tab]}</p>}
    >
      <DvSearchBar />
    </DvTabBarPageView>
  ),
  'as high as its page, without swiping': () => (
    <>
      <DvTabBarPageView
        shrinkWrap
        canSwipe={false}
        titles={['今日', '本周']}
        page={(tab, shown) => (
          <div hidden={!shown}>
            {['8 模', '8 模', '12 模'].slice(0, tab + 2).map((text, i) => (
              <p key={i}>{text}</p>
            ))}
          </div>
        )}
      />
      <p>页面下方</p>
    </>
  ),
};
