import { goMainPage } from '@/router/HomeRoute';

const whoAndWhere = ['key', 'factoryId', 'systemType'];
let change: ReturnType<typeof setTimeout> | undefined;

/** Another tab has signed in or out, or gone to another factory: what was begun here would reach the wrong one. */
addEventListener('storage', ({ key }) => {
  if (key && !whoAndWhere.includes(key)) return;
  clearTimeout(change);
  change = setTimeout(() => void goMainPage(), 100); // it writes them one after the other
});
