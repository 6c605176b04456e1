import type { GetAutomaticPlanNumberEntity } from '@/entity/task/TaskFormEntities';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { S } from '@/resources/S';
import { edit, suggest, type EditRow } from '@/ui_kit/DvForm/DvFormEntity';
import type { AskingPage } from '../LookUps';

interface Options {
  /** What it is sent as. */
  key: string;
  /** That of a plan that is being changed. A new plan begins with a number of the server's. */
  value?: string | null;
  /** How a new plan asks for it: "0" as if the user had. */
  isDefault?: '0' | '1';
  /** CNC plants tell more than the number. */
  onAnswer?: (answer: GetAutomaticPlanNumberEntity) => void;
}

/** The number of a plan: the user types one, or has the server give him one. */
export function planNumberRow(page: AskingPage, { key, value, isDefault = '1', onAnswer }: Options): EditRow {
  const ask = (isDefault: '0' | '1', showLoading = false) =>
    page.lookUps.ask(row, page.send(TaskFormApi.getAutomaticPlanNumber(isDefault), { showLoading }), ([answer]) => {
      if (answer) suggest(row, answer.PlanNumber);
      if (answer) onAnswer?.(answer);
      page.update();
    });
  const askForAnother = () => {
    row.touched = false;
    return ask('0', true);
  };
  const row = edit(S.loaded.plan_no, {
    key,
    value,
    required: true,
    buttons: [{ text: S.loaded.auto_get, onTap: askForAnother }],
  });
  if (value === undefined) void ask(isDefault);
  return row;
}
