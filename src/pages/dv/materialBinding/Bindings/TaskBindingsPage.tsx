/*
 * Lists the tasks that have material bound to them, with a tag for the state of each. The
 * controller asks for the pages of the list, offers filters by machine and by day, and starts a
 * new binding; a tap on a card opens its details.
 */
import noPicture from 'assets/images/common/plasticPartPhoto.svg';
import labels from 'assets/images/marks/bound.svg';
import machine from 'assets/images/marks/machine.svg';
import number from 'assets/images/marks/number.svg';
import productNumber from 'assets/images/marks/productNumber.svg';
import time from 'assets/images/marks/time.svg';
import type { MaterialTaskBindEntity } from '@/entity/materialBinding/BindingEntities';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { MaterialBindApi } from '@/network/api/MaterialBindApi';
import { type Action, perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { allMachines } from '@/page_kit/list/machineOptions';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { taskDays } from '@/page_kit/task/taskDays';
import { S } from '@/resources/S';
import { goAddMaterialBindingPage, goMaterialTaskDetailPage } from '@/router/MaterialBindRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { BindingsController } from './BindingsController';
import { countOf } from './countOf';

class TaskBindingsController extends BindingsController<MaterialTaskBindEntity> {
  protected readonly request = MaterialBindApi.getMaterialBindTaskList;
  override readonly filters = [
    new OneOf('machineID', optionsOf(this, DropDownApi.getNumberedOptions(DropType.stoppableMachines), allMachines(), '')),
    taskDays(this),
  ];
  /**
   * Takes its text from title, which the base class has set before this field is built.
   */
  override readonly add: Action = { text: this.title, right: 'add', open: () => goAddMaterialBindingPage() };
  readonly open: Action<MaterialTaskBindEntity> = { text: S.loaded.detail_label, open: goMaterialTaskDetailPage };
}

/**
 * A status that isn't in the table, null included, gets no tag at all.
 */
function State({ status }: { status: string | null }) {
  const { wait_check_label, check_done_label, in_product, produced } = S.loaded;
  // The first two states share a colour; the dashed flag, set for '0' alone, keeps them apart.
  const states: Record<string, [text: string, color: string]> = {
    '0': [wait_check_label, '#faad14'],
    '1': [check_done_label, '#faad14'],
    '2': [in_product, '#34c759'],
    '3': [produced, '#8c8c8c'],
  };
  // The empty array stands in for a missing entry, so that taking it apart gives undefined instead
  // of failing. For '2' the result is in_product with '#34c759'.
  const [text, color] = states[status ?? ''] ?? [];
  // Text and colour come from the same entry, which is why the colour can be asserted once there
  // is a text.
  return text ? <DvTagView text={text} color={color!} dashed={status === '0'} /> : null;
}

/**
 * Plan, machine and date may be null and then show as empty strings.
 */
const Card = ({ row: binding, controller }: CardProps<TaskBindingsController>) => (
  <DvCard
    title={binding.productName}
    number={[productNumber, binding.productNo]}
    picture={binding.productPic}
    pictures={binding.allProductPic}
    noPicture={noPicture}
    tags={<State status={binding.taskStatus} />}
    facts={[
      [
        [number, binding.planNo ?? ''],
        [machine, binding.machineName ?? ''],
      ],
      [
        [labels, countOf(binding)],
        [time, binding.bindingDate ?? ''],
      ],
    ]}
    onTap={() => perform(controller, controller.open, binding)}
  />
);

/** What material is bound to tasks. */
export const TaskBindingsPage = listPage(TaskBindingsController, Card);
