/*
 * Opens the same entries as a card and across the whole width, each below the button tapped.
 */
import { DemoOpener } from '../DemoOpener';
import { DvDropDownMenu } from './DvDropDownMenu';

/**
 * The third entry is the chosen one, and its title labels both buttons.
 */
const groups = ['一车间', '二车间', '精密注塑区', '加工中心', '数控车床', '五轴加工区', '一楼产线'].map((title, i) => ({
  title,
  titleId: String(i),
  isChosen: i === 2,
}));

export default {
  card: () => <DemoOpener text={groups[2]!.title} open={(button) => DvDropDownMenu.showPopMenu(button, groups)} />,
  'the whole width': () => (
    <DemoOpener text={groups[2]!.title} open={(button) => DvDropDownMenu.showFullWidthMenu(button, groups)} />
  ),
};
