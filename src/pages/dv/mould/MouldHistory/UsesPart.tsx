import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { MoldDeedEntity } from '@/entity/mould/MoldArchiveEntities';
import { MouldArchiveApi } from '@/network/api/MouldArchiveApi';
import type { History } from '@/page_kit/history/History';
import { listProps } from '@/page_kit/list/listProps';
import { PagedList } from '@/page_kit/list/PagedList';
import { titled } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DateLine, type DateLineEntry } from '@/ui_kit/DateLine/DateLine';

/** An entry of the line: what was done, and how many shots the mould had made by then; in red if it was not good for so many. */
function entryOf(deed: MoldDeedEntity): DateLineEntry {
  const { ku_wei, remarks, mou } = S.loaded;
  const { moldType, operationName, operationDetails, position, remark, workNum, moldLifeTime, timeYM, timeHM } = deed;
  const lines = [
    titled(operationName ?? '', operationDetails),
    position && titled(ku_wei, position),
    remark && titled(remarks, remark),
  ];
  return {
    day: timeYM ?? '',
    timePoint: timeHM,
    operator: lines.filter(Boolean).join('\n'),
    ...(workNum
      ? {
          event: titled(moldType ?? ''),
          subEvent: workNum + mou,
          subEventColor: Number(workNum) > (moldLifeTime ?? 0) ? 'ffec403b' : undefined,
        }
      : { event: moldType }),
  };
}

class UsesController extends DvPageController {
  readonly deeds = new PagedList<MoldDeedEntity>(
    (pageIndex) => this.send(MouldArchiveApi.getMoldDetailedList(this.outer.id, pageIndex)),
    () => this.update(),
  );

  constructor(
    route: Route,
    private readonly outer: History,
  ) {
    super(route);
  }
}

/** Where the mould has worked and where it has lain, along a line of time. */
export const UsesPart = page(UsesController, ({ controller: { deeds } }) => (
  <DateLine {...listProps(deeds)} entries={deeds.rows.map(entryOf)} />
));
