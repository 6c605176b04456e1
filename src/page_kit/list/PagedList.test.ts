import { expect, test } from 'vitest';
import type { ApiResponse } from '@/network/ApiResponse';
import { PagedList } from './PagedList';

/** A list whose answers come when the test gives them. */
function makeList() {
  const answers: ((rows: string[] | null) => Promise<void>)[] = [];
  const asked: number[] = [];
  const list = new PagedList<string>(
    (pageIndex) => {
      asked.push(pageIndex);
      return new Promise<ApiResponse<string[]>>((resolve) => {
        answers.push(async (data) => {
          resolve({ code: data ? '1' : '0', msg: null, data, currentPage: pageIndex, generalPage: 3 });
          await new Promise((done) => setTimeout(done));
        });
      });
    },
    () => {},
  );
  return { list, answers, asked };
}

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
