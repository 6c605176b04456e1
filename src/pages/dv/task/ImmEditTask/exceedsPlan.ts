import { int } from '@/core_kit/json/entity';
import type { ImmTaskDetailEntity } from '@/entity/task/TaskDetailEntity';

type Planned = Pick<ImmTaskDetailEntity, 'planned' | 'planPlanQty' | 'noAssignPlanQty'>;

/** Whether a task no longer fits its plan: it was all that the plan asks for, or takes more than is left of it. */
export function exceedsPlan({ planned, planPlanQty, noAssignPlanQty }: Planned, quantity: number | null) {
  const whole = int.read(planPlanQty);
  const left = int.read(noAssignPlanQty);
  if (planned === null || whole === null || left === null || quantity === null) return false;
  return (planned === whole && left === 0 && quantity !== planned) || quantity - planned > left;
}
