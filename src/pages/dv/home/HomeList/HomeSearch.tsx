import settings from 'assets/images/common/settingsBlue.svg';
import changeStyle from 'assets/images/home/columns.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { S } from '@/resources/S';
import { goHomeShowListPage } from '@/router/HomeRoute';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import type { HomeListController } from './HomeListController';
import style from './HomeSearch.module.css';

function searchFor(list: HomeListController, text: string) {
  list.search = text;
  list.update();
}

/** The cards of the machines look in three ways, in turn. */
function showNextStyle(list: HomeListController) {
  list.style = (list.style % 3) + 1;
  DvSpUtil.setString('styleType', String(list.style));
  list.update();
}

/** The search above the machines, with the ways to change how they look and what they show. */
export const HomeSearch = ({ list }: { list: HomeListController }) => (
  <DvSearchBar class={style.search} value={list.search} onChange={(text) => searchFor(list, text)}>
    <DvInkWell class={style.tool} aria-label={S.loaded.switch_mode} onTap={() => showNextStyle(list)}>
      <DvIcon src={changeStyle} />
    </DvInkWell>
    <DvInkWell class={style.tool} aria-label={S.loaded.show_set} onTap={goHomeShowListPage}>
      <DvIcon src={settings} />
    </DvInkWell>
  </DvSearchBar>
);
