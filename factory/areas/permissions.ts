import { get } from '../area';
import { kept } from '../store/Store';

/** The operations that no user may call: `forbidden(factory.store).add('v2/POST/taskSingleCut')`. */
export const forbidden = kept(() => new Set<string>());

export default [
  get('v1/GET/hasInterfacePermission', ({ need, store }) =>
    need('paths')
      .split(',')
      .map((path) => ({ path, hasPermission: forbidden(store).has(path) ? 0 : 1 })),
  ),
];
