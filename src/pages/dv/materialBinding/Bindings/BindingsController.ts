import type { ApiRequest, Values } from '@/network/Api';
import { Rights } from '@/page_kit/action/Rights';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

/** What is bound to tasks or to buckets: a page, or a part of the page of both. */
export abstract class BindingsController<Binding extends object> extends ListController<Binding> {
  readonly title = S.loaded.mat_bind;
  override readonly rights = new Rights(this, 'materialBinding');
  protected abstract readonly request: (query: Values) => ApiRequest<Binding[]>;
  readonly lists = new RecordLists<Binding>(this, (pageIndex, _, query) => this.send(this.request({ ...query, pageIndex })));
}
