/*
 * Lists the records in five tabs, one per state, narrowed by a type filter and a flag filter. The
 * lists ask the server for one state and page at a time, while readAround asks for the counts with
 * the same query and redraws the tabs. The buttons come from unqualifiedActions, which gets this
 * controller and sends its requests through it. Opening a record passes the tab's state on to the
 * detail page.
 */
import { type ListProductDefectiveEntity, ProductDefectiveNumEntity } from '@/entity/unqualified/UnqualifiedEntities';
import { UnqualifiedApi } from '@/network/api/UnqualifiedApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { whoseRecords } from '@/page_kit/record/whoseRecords';
import { S } from '@/resources/S';
import { goAddUnqualifiedPage, goUnqualifiedDetailPage } from '@/router/UnqualifiedRoute';
import { State } from '../State';
import { unqualifiedTypes } from '../unqualifiedTypes';
import { unqualifiedActions } from './unqualifiedActions';

/** Products that are not as they should be, by how far they have come. */
export class UnqualifiedHomeController extends ListController<ListProductDefectiveEntity> {
  readonly title = S.loaded.unqualified_handle;
  override readonly rights = new Rights(this, 'unqualified');
  readonly actions = unqualifiedActions(this);
  /**
   * An empty entity, so that the tabs have something to take counts from before the first answer.
   */
  private counts = ProductDefectiveNumEntity.read({});

  override readonly filters = [
    new OneOf('unqualifiedType', () => [
      { title: S.loaded.all_type, titleId: null },
      ...unqualifiedTypes().map(({ id, name }) => ({ title: name, titleId: id })),
    ]),
    new OneOf('myFlag', whoseRecords, { saveKey: 'unqualified_flag_id' }),
  ];
  /**
   * The tab's state and the page are written after the filter values, so a filter of the same name
   * could not override them. The tabs are given as a function because their counts change after
   * construction.
   */
  readonly lists = new RecordLists<ListProductDefectiveEntity>(
    this,
    (page, status, query) => this.send(UnqualifiedApi.listProductDefective({ ...query, status, page })),
    () => this.tabs,
  );

  override nameOf({ productName }: ListProductDefectiveEntity) {
    return productName;
  }

  override readonly add: Action = {
    text: S.loaded.add_unqualified_text,
    right: 'add',
    changes: [State.toReview],
    // A page closed without a result leaves the user on the tab where he was.
    open: async () => {
      const added = await goAddUnqualifiedPage();
      if (added) this.lists.turnTo(State.toReview);
      return added;
    },
  };
  readonly open = (state: string): Action<ListProductDefectiveEntity> => ({
    text: S.loaded.detail_label,
    open: ({ unqualifiedId, isRevoke }) =>
      goUnqualifiedDetailPage({ unqualifiedId: unqualifiedId ?? '', handleType: state, isRevoke: isRevoke === 1 }),
  });

  /**
   * Built anew at each call, so it shows the counts of the latest answer. The ended tab has no
   * count.
   */
  private get tabs() {
    const { wait_check_label2, check_ing_label2, wait_analyse_label, pre_confirm, fix_end } = S.loaded;
    const { waitCheck, checking, waitAnalyse, waitConfirm } = this.counts;
    return [
      { id: State.toReview, title: wait_check_label2, count: waitCheck },
      { id: State.inReview, title: check_ing_label2, count: checking },
      { id: State.toAnalyse, title: wait_analyse_label, count: waitAnalyse },
      { id: State.toConfirm, title: pre_confirm, count: waitConfirm },
      { id: State.ended, title: fix_end },
    ];
  }

  override readAround() {
    return this.questions.ask('count', UnqualifiedApi.productDefectiveNum(this.query), (counts) => {
      this.counts = counts;
      this.update();
    });
  }
}
