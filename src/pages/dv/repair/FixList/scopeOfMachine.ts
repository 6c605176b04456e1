import { ownWorkshop } from '@/page_kit/list/workshops';
import { MachineOrMould } from '@/page_kit/machine/MachineOrMould';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import type { Choice } from '@/ui_kit/DvForm/DvFormEntity';
import type { FixListController } from './FixListController';
import type { FixScope } from './FixScope';

const twins = { device: { workId: '15', title: 'fix_device' }, mold: { workId: '13', title: 'fix_mold' } } as const;
const none: Choice = { id: null, name: null };

/** The repairs of the machine whose page the list is a part of; in moulding plants also those of the mould that it works with. */
export function scopeOfMachine(page: FixListController, outer: MachinePage): FixScope {
  const subject = new MachineOrMould(page, outer, twins, () => page.begin());
  let object = none;
  return {
    get target() {
      return subject.value;
    },
    columns: subject.targets.length ? [subject] : [],
    workshop: ownWorkshop().titleId,
    isForOne: true,
    get object() {
      return object;
    },
    async read() {
      const found = await subject.find();
      object = found ?? none;
      return found !== undefined;
    },
  };
}
