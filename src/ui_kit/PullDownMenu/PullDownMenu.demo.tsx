/*
 * Shows PullDownMenu with working choices, with locked and refusing columns, with options that
 * never arrive, and with a head and panel of its own. The menu is told its titles and chosen ids
 * from outside, so Choices keeps both choices in its state and hands them back with each drawing.
 */
import { useState } from 'preact/hooks';
import { PullDownMenu } from './PullDownMenu';
import type { DropDownOption } from './PullDownPanel';

const machines = Array.from({ length: 12 }, (_, n): DropDownOption => {
  // The first is A01-200T with the title "A01-200T | M1010", the last A12-200T with "A12-200T |
  // M1021".
  const name = `A${String(n + 1).padStart(2, '0')}-200T`;
  return { title: `${name} | M10${n + 10}`, titleId: String(n), name };
});
const states = ['全部状态', '待维修', '维修中'].map((title, n): DropDownOption => ({ title, titleId: String(n) }));

function Choices() {
  const [state, setState] = useState(states[0]!);
  // Keeps the options and not just their ids, because the head joins their names. With none
  // chosen, the joined text is empty and the general title takes its place.
  const [chosen, setChosen] = useState<DropDownOption[]>([]);
  return (
    <PullDownMenu
      columns={[
        { title: state.title, options: states, chosenId: state.titleId, onChange: setState },
        {
          title: chosen.map(({ name }) => name).join() || '全部设备',
          allTitle: '全部设备',
          options: machines,
          chosenIds: chosen.map(({ titleId }) => titleId),
          onChoose: setChosen,
        },
      ]}
    />
  );
}

/**
 * The base that the examples below spread and alter. Its `onChange` does nothing, so a choice
 * leaves the title as it is.
 */
const column = { title: '全部模具', options: states, onChange() {} };

export default {
  'one, and several with search': () => <Choices />,
  'locked, and after another choice': () => (
    <PullDownMenu
      columns={[
        { ...column, title: 'A01-200T', disabled: true },
        { ...column, refusal: '请先选择车间' },
      ]}
    />
  ),
  'options that do not come': () => <PullDownMenu columns={[{ ...column, options: [], areComing: true }]} />,
  'own head, width and panel': () => (
    <PullDownMenu
      columns={[
        column,
        { head: <b>2024-03-05 ~ 2024-03-12</b>, share: 2, panel: (close) => <button onClick={close}>本周</button> },
      ]}
    />
  ),
};
