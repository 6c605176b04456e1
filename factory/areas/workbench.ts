import { type Call, get } from '../area';
import { closedTo } from '../store/organisation';
import type { PlantType } from '../store/Plant';

/** The functions of the workbench that each plant type has: those for the work, and those for administrators. */
const functions: Record<PlantType, [work: string, manage: string]> = {
  IMM: ['0,1,2,3,4,5,6,7,9,10,11,12,13,14,15,16,17,19,20,22,23,24,25,27,28', '101,102,103,104,105,106,109'],
  CNC: ['0,1,2,3,4,5,6,7,9,10,14,15,16,20,21,22,23,24,25,27', '102,103,104,105,106,109'],
  ASSEMBLY: ['0,1,2,3,4,5,6,7,9,10,14,15,16,20,22,23,24,25,26,27', '102,103,104,105,106'],
};

export default [
  get('v2/GET/getTableAppSort', ({ type, store, user }: Call) => {
    const [work, manageAppIdSort] = functions[type];
    const closed = closedTo(store, user);
    const workAppIdSort = work
      .split(',')
      .filter((id) => !closed.includes(id))
      .join();
    return { workAppIdSort, manageAppIdSort };
  }),
];
