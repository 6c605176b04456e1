/*
 * Checks the wording and the order of the question asked before a cut, and the reasons for
 * refusing to cut scanned tasks together. Entities are built through their own readers, so the
 * tests also depend on the server's field names, such as `macId` and `moldId`.
 */
import { expect, test } from 'vitest';
import { GetTaskAssociatedDeviceMoldStatusEntity as Status } from '@/entity/task/GetTaskAssociatedDeviceMoldStatusEntity';
import { TaskModel } from '@/entity/task/TaskModel';
import { zh } from '@/resources/l10n/zh';
import { S } from '@/resources/S';
import { cutQuestion, cutRefusal } from './cutRules';

S.loaded = zh;

const free = { macName: 'A01' };
/**
 * Both flags lead to the same sentence, which shows whether repeated lines are kept or merged.
 */
const repaired = { macName: 'A02', isDeviceFix: 1, isDeviceMaintenance: 1 };
const repairedLine = '设备 A02 正在维修中';
const plain = '确定切单?';
const ask = '是否切单生产?';

// IMM keeps both equal lines of one machine, while CNC merges them. With no machines the plain
// question remains, even though a mould warning was passed.
test.each([
  ['nothing about free machines', 'IMM', [free], [], [plain]],
  ['a machine for its repair and for its maintenance', 'IMM', [free, repaired], [], [repairedLine, repairedLine, ask]],
  ['moulds first', 'IMM', [free, repaired], ['M1 旧了'], ['M1 旧了', repairedLine, repairedLine, ask]],
  ['moulds alone', 'IMM', [free], ['M1 旧了'], ['M1 旧了', ask]],
  ['nothing about moulds whose machines are unknown', 'IMM', [], ['M1 旧了'], [plain]],
  ['a machine once where there are no moulds', 'CNC', [repaired, repaired], [], [repairedLine, ask]],
])('mentions %s', (_, systemType, machines, moulds, lines) => {
  localStorage.setItem('systemType', systemType);
  expect(cutQuestion(Status.list.read(machines), moulds)).toBe(lines.join('\n'));
});

const {
  open_scan_check_just_one_device_can_cut_hint: oneMachine,
  the_same_device_task_mold_different_can_not_cut_hint: oneMould,
} = zh;

// Each place is a machine and a mould, parted by a space.
test.each([
  ['one mould on one machine', ['M1 a', 'M1 a'], undefined],
  ['no mould at all', ['M1', 'M1'], undefined],
  ['a mould and none', ['M1 a', 'M1'], oneMould],
  ['two moulds', ['M1 a', 'M1 b'], oneMould],
  ['two machines', ['M1 a', 'M2 a'], oneMachine],
  ['no machine', [''], oneMachine],
])('begins tasks of scanned moulds together: %s', (_, places, refusal) => {
  const tasks = places.map((place) => {
    // 'M1' leaves the mould undefined, and '' gives an empty machine, which is filtered out; no
    // machine is then left, and the refusal is the one for machines.
    const [machineId, mouldId] = place.split(' ');
    return TaskModel.read({ macId: machineId, moldId: mouldId });
  });
  expect(cutRefusal(tasks)).toBe(refusal);
});
