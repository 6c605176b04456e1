import { OrderLine } from '@/page_kit/list/OrderLine';
import { S } from '@/resources/S';
import type { TasksController } from './TasksController';

/** Says in which order the tasks stand, and arranges them in another way. */
export function Arrangement({ controller }: { controller: TasksController<any> }) {
  const { task_hint_text, show_mold_now, show_product_now, list_show_mode_task, show_with_work_center } = S.loaded;
  const names = [show_mold_now, show_product_now, list_show_mode_task, show_with_work_center];
  return <OrderLine hint={task_hint_text} order={names[Number(controller.showType)]} onTap={() => controller.nextShowType()} />;
}
