import type { GetAutomaticPlanNumberEntity } from '@/entity/task/TaskFormEntities';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { S } from '@/resources/S';
import { numberRow } from '../form/numberRow';
import type { AskingPage } from '../Questions';

interface Options {
  /** What it is sent as. */
  key: string;
  /** That of a plan that is being changed. */
  value?: string | null;
  /** How a new plan asks for it: "0" as if the user had. */
  isDefault?: '0' | '1';
  /** CNC plants tell more than the number. */
  onAnswer?: (answer: GetAutomaticPlanNumberEntity) => void;
}

export const planNumberRow = (page: AskingPage, { key, value, isDefault = '1', onAnswer }: Options) =>
  numberRow(page, S.loaded.plan_no, {
    key,
    value,
    request: (isAsked) => TaskFormApi.getAutomaticPlanNumber(isAsked ? '0' : isDefault),
    numberOf: ([answer]) => {
      if (answer) onAnswer?.(answer);
      return answer?.PlanNumber;
    },
    buttonText: S.loaded.auto_get,
  });
