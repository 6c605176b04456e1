import { askEarly } from '@/page_kit/machine/earlyDetail';
import { indexOfRow } from '@/ui_kit/DvRefreshList/indexOfRow';
import type { HomeController } from '../Home/HomeController';

/** Asks for a machine as soon as the finger leaves its card: a slow phone takes another hundredth of a second to call that a tap. */
export function askOnTouch(home: HomeController) {
  const ask = (event: PointerEvent) => {
    const target = event.target as Element;
    if (home.isCovered || home.tab !== 0 || !target.closest('main') || target.closest('[data-own-tap]')) return;
    const machine = home.machines.shown[indexOfRow(target)];
    if (machine) askEarly(machine.machineId);
  };
  addEventListener('pointerup', ask, { capture: true, signal: home.cancelToken });
}
