import { createRequire } from 'node:module';
import { type Call, get } from '../area';
import { closedTo } from '../store/organisation';
import { kept } from '../store/Store';

/** The operations that no user may call: `forbidden(factory.store).add('v2/POST/taskSingleCut')`. */
export const forbidden = kept(() => new Set<string>());

/** The operations behind the app's buttons, by area and button, as it asks about them in each plant type. */
const read = createRequire(import.meta.url);
const operations = ['imm', 'cnc', 'assy'].map((type): Record<string, Record<string, string>> => {
  return read(`../../src/page_kit/action/permissions/permission_data_${type}.json`).function;
});

/** The operations behind the buttons that the user has lost with his rights. */
const lostBy = ({ store, user }: Call) =>
  closedTo(store, user).flatMap((button) => {
    const [area, name] = button.split('.') as [string, string];
    return operations.map((areas) => areas[area]?.[name]);
  });

/** The operations that whoever asks may not call. */
export const closedFor = (call: Call) => new Set([...forbidden(call.store), ...lostBy(call)]);

export default [
  get('v1/GET/hasInterfacePermission', (call) => {
    const closed = closedFor(call);
    return call
      .need('paths')
      .split(',')
      .map((path) => ({ path, hasPermission: closed.has(path) ? 0 : 1 }));
  }),
];
