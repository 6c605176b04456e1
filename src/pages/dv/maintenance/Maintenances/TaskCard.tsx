/*
 * Draws one maintenance task as a card in the lists. The tab decides the facts: tab '0' shows when
 * the task is due by time and by shots, the others show people and a time. The facts are built as
 * lines of icon, words and colour and go to MaintenanceCard, and a tap opens the task through the
 * controller.
 */
import machine from 'assets/images/marks/machine.svg';
import person from 'assets/images/marks/person.svg';
import shots from 'assets/images/marks/shots.svg';
import time from 'assets/images/marks/time.svg';
import type { ComponentProps } from 'preact';
import type { MaintenanceTaskEntity } from '@/entity/maintenance/MaintenanceTaskEntity';
import { perform } from '@/page_kit/action/Action';
import { CheckProgress } from '@/page_kit/conclusion/CheckProgress';
import type { CardProps } from '@/page_kit/list/ListView';
import { MaintenanceCard } from '@/page_kit/record/MaintenanceCard';
import type { DvCard } from '@/ui_kit/DvCard/DvCard';
import type { MaintenancesController } from './MaintenancesController';

/**
 * A single fact of a DvCard, taken from the type of its `facts`, so that a change there shows up
 * here when types are checked.
 */
type Fact = NonNullable<ComponentProps<typeof DvCard>['facts']>[number][number];

/** When it is due; in red, and by how much, if that has passed. */
function due(icon: string, next?: string | null, overdue?: string | null, otherwise?: string | null): Fact {
  // Empty parts drop out, and with none left the words become null. With next '5000' and overdue
  // '200' it reads "5000  +200" in red; without overdue, `otherwise` stands second and no colour
  // is set.
  const words = [next, overdue ? `+${overdue}` : otherwise].filter(Boolean).join('  ');
  return [icon, words || null, overdue ? 'var(--fault)' : undefined];
}

const line = (...facts: Fact[]) => facts;
function factsOf(task: MaintenanceTaskEntity, tab: string) {
  const { operator, start, end, people, machineName } = task;
  // Tab '1' shows the start, the other tabs after '0' the end.
  if (tab !== '0') return [line([person, operator], [time, tab === '1' ? start : end])];
  return [
    line(due(time, task.nextDate, task.overdue, task.daysOver), due(shots, task.nextShots, task.shotsOverdue, task.shotsOver)),
    line([person, people], [machine, machineName || null]),
  ];
}

/** A maintenance in the lists: when it is due, how far it has come, or when it was done. */
export const TaskCard = ({ row: task, tab, controller }: CardProps<MaintenancesController>) => (
  <MaintenanceCard
    target={controller.target}
    record={task}
    showsOutcome={tab === '2'}
    facts={factsOf(task, tab)}
    onTap={() => perform(controller, controller.open, task)}
  >
    {tab === '1' && <CheckProgress done={task.doneQty} all={task.totalQty} />}
  </MaintenanceCard>
);
