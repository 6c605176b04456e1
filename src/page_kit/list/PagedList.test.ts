/*
 * Tests that `PagedList` keeps its rows right when answers overlap, fail or come late, and when
 * records move between pages. `makeList` holds every answer back until the test gives it, so the
 * test decides the order of arrival. `listOfPairs` answers from an array that the test replaces
 * between calls.
 */
import { expect, test, vi } from 'vitest';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Query } from './Filter';
import { PagedList } from './PagedList';

/** A list of this many pages, whose answers come when the test gives them. */
function makeList(generalPage = 3) {
  // The n-th function answers the n-th request, whichever page that asked for; null makes it fail.
  const answers: ((rows: string[] | null) => Promise<void>)[] = [];
  const asked: number[] = [];
  const list = new PagedList<string>(
    (pageIndex) => {
      asked.push(pageIndex);
      return new Promise<ApiResponse<string[]>>((resolve) => {
        answers.push(async (data) => {
          resolve({ code: data ? '1' : '0', msg: null, data, generalPage });
          // Waits for one turn of the timers, so that the list has taken the answer before the
          // test looks.
          await new Promise((done) => setTimeout(done));
        });
      });
    },
    () => {},
  );
  return { list, answers, asked };
}

// Requests 0 to 3 are page 1, page 2 and two refreshes. Number 3 counts and replaces the `pages`
// array; number 2 is not the latest refresh, and number 1 belongs to the array that is gone.
test('drops a page that a refresh has overtaken, and the older of two refreshes', async () => {
  const { list, answers, asked } = makeList();
  void list.refresh();
  await answers[0]!(['a']);
  void list.loadMore();
  void list.refresh();
  void list.refresh();
  await answers[3]!(['new']);
  await answers[2]!(['old']);
  await answers[1]!(['b']);
  expect(list.rows).toEqual(['new']);

  void list.loadMore();
  await answers[4]!(['c']);
  expect(list.rows).toEqual(['new', 'c']);
  expect(asked).toEqual([1, 2, 1, 1, 2]);
});

// `failure` holds the server's message, here null, while only kept rows show. Once the server's
// own rows are there, a failed reload leaves it undefined.
test('begins with what the phone has kept, until the server has answered well', async () => {
  const { list, answers } = makeList(1);
  void list.reload();
  list.showKept(['kept']);
  await answers[0]!(null);
  expect([list.rows, list.failure]).toEqual([['kept'], null]);
  void list.reload();
  await answers[1]!(['new']);
  list.showKept(['kept']); // it comes late
  expect([list.rows, list.failure]).toEqual([['new'], undefined]);
  void list.reload();
  await answers[2]!(null);
  expect([list.rows, list.failure]).toEqual([['new'], undefined]);
});

test('after a change far down, reads what is near the user, and the rest when he comes near it', async () => {
  const { list, answers, asked } = makeList(5);
  for (const rows of [['a'], ['b'], ['c'], ['d']]) {
    void (list.rows.length ? list.loadMore() : list.refresh());
    await answers.at(-1)!(rows);
  }
  // Emptied in place, because `makeList` goes on adding to these same arrays; indexes count from 0
  // again.
  asked.length = answers.length = 0;
  let near = ['c', 'd'];
  list.watch({ near: () => near });

  // 'c' and 'd' are at places 2 and 3, so pages 3 and 4 are read. Page 4 fails and keeps its 'd',
  // hence two of them, and stays old.
  const reloaded = list.reload();
  expect(asked).toEqual([3, 4]);
  await answers[0]!(['d']); // "c" is gone, and the others have moved up
  await answers[1]!(null);
  expect(await reloaded, 'a page that failed is still old').toBe(false);
  expect(list.rows).toEqual(['a', 'b', 'd', 'd']);

  // 'd' is on pages 3 and 4, but 3 has been renewed, so 2 and 4 are asked for. The second `follow`
  // asks nothing: the first has already taken both off the old ones.
  near = ['b', 'd'];
  list.follow();
  list.follow();
  expect(asked).toEqual([3, 4, 2, 4]);
  await answers[2]!(['B']);
  await answers[3]!(['e']);
  expect(list.rows).toEqual(['a', 'B', 'd', 'e']);
});

/** Two of them a page; the user sees all that are there. */
function listOfPairs(all: () => string[]) {
  const ask = async (page: number): Promise<ApiResponse<string[]>> => {
    return { code: '1', msg: null, data: all().slice(2 * page - 2, 2 * page), generalPage: Math.ceil(all().length / 2) };
  };
  const list = new PagedList<string>(ask, () => {});
  list.watch({ near: () => list.rows });
  return list;
}

test('goes on where its last page has lost its only record, once there are more again', async () => {
  let all = ['a', 'b', 'c', 'd', 'e'];
  const list = listOfPairs(() => all);
  await list.refresh();
  await list.loadMore();
  await list.loadMore();
  all = ['a', 'b'];
  await list.reload();
  expect([list.rows, list.hasMore]).toEqual([all, false]);
  // Three records make two pages, so `hasMore` turns true again although the second page had been
  // dropped.
  all = ['new', 'a', 'b'];
  await list.reload();
  expect(list.hasMore).toBe(true);
  await list.loadMore();
  expect(list.rows).toEqual(all);
});

test('leaves out no record that colleagues have moved while the user was reading', async () => {
  let all = ['a', 'b', 'c', 'd', 'e'];
  const list = listOfPairs(() => all);
  await list.refresh();
  // Page 2 is now d, e, and 'c' has moved to page 1, which was read as a, b. After 100 seconds,
  // past the patience of 60, page 1 is read again and brings b, c.
  all = all.slice(1);
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 100_000);
  await list.loadMore();
  expect(list.rows).toEqual(all);
  vi.restoreAllMocks();
});

test('further pages answer the question of the first one, until that is asked again', async () => {
  const asked: string[] = [];
  const ask = async (page: number, { days }: Query): Promise<ApiResponse<string[]>> => {
    asked.push(`${days} ${page}`);
    return { code: '1', msg: null, data: [''], generalPage: 9 };
  };
  let days = '7';
  const list = new PagedList<string>(
    ask,
    () => {},
    () => ({ days }),
  );
  await list.refresh();
  days = 'own'; // the user says so, and leaves the question which ones
  await list.loadMore();
  await list.refresh();
  await list.loadMore();
  expect(asked).toEqual(['7 1', '7 2', 'own 1', 'own 2']);
});

test('a record that is read anew without a change stays the object that its row holds', async () => {
  const read = () => [{ id: 1 }, { id: 2, isSwitchedOn: false }];
  const list = new PagedList<object>(
    async () => ({ code: '1', msg: null, data: read(), generalPage: 1 }),
    () => {},
  );
  await list.refresh();
  // Stays as it is, since the list builds a new array for its rows each time; the objects in it
  // are the ones to compare with.
  const before = list.rows;
  Object.assign(before[1]!, { isSwitchedOn: true }); // by the user, and the server does not know it
  for (const readAgain of [list.refresh, list.reload]) {
    await readAgain();
    expect(list.rows).toEqual(read());
    // The first record has the same JSON and stays the same object. The second was changed in
    // place, so its text matches no answer, and the server's object replaces it: -1.
    expect(list.rows.map((row) => before.indexOf(row))).toEqual([0, -1]);
  }
});
