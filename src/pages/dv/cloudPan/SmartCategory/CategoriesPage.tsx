/*
 * Lists every entry of one kind, people or machines, as chosen by the `dataType` argument. The
 * kind picks the title and the request from `categoryKinds`, and the rows are drawn by the shared
 * `CategoryRow`.
 */
import { int } from '@/core_kit/json/entity';
import type { CategoryEntity } from '@/entity/cloudPan/SmartCategoryEntity';
import { ListController } from '@/page_kit/list/ListController';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { BackupsOf } from '@/router/CloudPanRoute';
import { categoryKinds, CategoryRow } from './categoryKinds';

/** All people who have made backups, or all machines that have some. */
class CategoriesController extends ListController<CategoryEntity, { dataType: BackupsOf }> {
  /**
   * Anything but the machine value, a missing argument included, counts as person. `title` reads
   * this field while the controller is made, so it has to stay above it.
   */
  readonly kind = this.getArgOrParams('dataType', int) === BackupsOf.machine ? BackupsOf.machine : BackupsOf.person;
  readonly title = categoryKinds[this.kind].title();
  readonly lists = new RecordLists<CategoryEntity>(this, () => this.send(categoryKinds[this.kind].getAll()));
}

const Row = ({ row, controller }: CardProps<CategoriesController>) => <CategoryRow category={row} kind={controller.kind} />;

export const CategoriesPage = listPage(CategoriesController, Row);
