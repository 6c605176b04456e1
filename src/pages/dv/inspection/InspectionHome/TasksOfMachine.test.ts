/*
 * Checks how the task filter follows the chosen machine, with the server replaced by a small table
 * of machines and tasks. The tests change machineId, call read and wait until the offered options
 * match, since the answers come asynchronously.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { GetTasksOnMacEntity } from '@/entity/inspection/NewInspectionEntities';
import { InspectionApi } from '@/network/api/InspectionApi';
import { readResponse } from '@/network/ApiResponse';
import { zh } from '@/resources/l10n/zh';
import { S } from '@/resources/S';
import { TasksOfMachine } from './TasksOfMachine';

const page = new DvPageController({ name: '/', args: null, params: {}, close() {} });
const known: Record<string, string[]> = { M1: ['T1', 'T2'], M2: ['T2', 'T3'] };
let machineId: string | null;
let tasks: TasksOfMachine;
const offered = () => tasks.filter.column(() => undefined).options.map(({ titleId }) => titleId);
/**
 * Waiting for the options also makes sure that the chosen task has been checked against them. The
 * leading null is the option for all tasks.
 */
async function showMachine(id: string | null) {
  machineId = id;
  tasks.read();
  await vi.waitFor(() => expect(offered()).toEqual([null, ...(known[id ?? ''] ?? [])]));
}

beforeEach(() => {
  // The texts must be there first, because TasksOfMachine reads one of them while it is
  // constructed.
  S.loaded = zh;
  tasks = new TasksOfMachine(page, () => machineId);
  vi.spyOn(InspectionApi, 'getTasksOnMac').mockImplementation(({ machineId: id }) => ({
    send: async () => readResponse({ code: '1', data: known[id]!.map((taskNo) => ({ taskNo })) }, GetTasksOnMacEntity.list),
  }));
});

test('keeps the chosen task as long as the chosen machine has it', async () => {
  tasks.filter.choose({ titleId: 'T0', title: '' }); // as a page opens that is about a task
  await showMachine('M1');
  expect(tasks.filter.query.taskNo).toBe('T0');
  tasks.filter.choose({ titleId: 'T2', title: 'T2' });
  await showMachine('M2');
  expect(tasks.filter.query.taskNo).toBe('T2');
  // T2 outlived the change to M2, which has it too. Without a machine only the option for all is
  // left, so the choice is cleared.
  await showMachine(null);
  expect(tasks.filter.query.taskNo).toBeNull();
});

test('offers no tasks of a machine that is no longer the chosen one', async () => {
  machineId = 'M1';
  // Leaves the question about M1 unanswered while the machine is taken away.
  tasks.read();
  await showMachine(null);
  // Gives the late answer for M1 time to arrive; without this pause the check could pass before it
  // did any harm.
  await new Promise((resolve) => setTimeout(resolve));
  expect(offered()).toEqual([null]);
});
