import { S } from '@/resources/S';
import { DemoOpener } from '../DemoOpener';
import { DvDropDownMenu } from '../DvDropDownMenu/DvDropDownMenu';
import { showMenu } from './DvPopupMenu';

const groups = ['一车间', '二车间', '精密注塑区', '加工中心', '数控车床', '五轴加工区', '一楼产线'].map((title, i) => ({
  title,
  titleId: String(i),
  isChosen: i === 2,
}));

export default {
  'a card, the whole width': () => (
    <>
      <DemoOpener text={groups[2]!.title} open={(button) => DvDropDownMenu.showPopMenu(button, groups)} />
      <DemoOpener text={groups[2]!.title} open={(button) => DvDropDownMenu.showFullWidthMenu(button, groups)} />
    </>
  ),
  'an entry that is not allowed': () => (
    <DemoOpener
      text={S.loaded.more}
      open={(button) => showMenu(button, [{ title: S.loaded.edit }, { title: S.loaded.delete, enabled: false }])}
    />
  ),
};
