import { AccountUtils } from '@/account/AccountUtils';
import { dateOf, toMinute } from '@/core_kit/dates';
import type { CalculationTaskDateEntity } from '@/entity/task/TaskFormEntities';
import type { Values } from '@/network/Api';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { S } from '@/resources/S';
import { type Choice, choiceOf, select, suggest, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';
import { choose } from '../form/choose';
import { keepUp } from '../form/proposeNow';
import type { AskingPage } from '../Questions';

interface Options {
  start: Partial<SelectRow>;
  end: Partial<SelectRow>;
  /** What the end is reckoned from beside the start; nothing as long as something is missing. */
  reckonedFrom: () => Values | undefined;
  /** Whom to ask, where it is not one task that is reckoned. */
  reckon?: typeof TaskFormApi.calculationTaskDate;
  /** The server's answer counts even in plants that have their tasks' ends filled in by hand. */
  alwaysReckons?: boolean;
  /** As long as something is missing, it ends when it begins. */
  followsStart?: boolean;
  /** The machine may be free before that, but the task can't begin. */
  earliest?: () => Choice | null | undefined;
  /** One of them may have changed, whoever has set it: `isEndNew` when the server has reckoned, or the end has moved. */
  onChange?: (isEndNew: boolean) => unknown;
}

/** A moment as rows hold it; nothing when the text is none. */
export function momentOf(text: string | null | undefined): Choice | null {
  const date = dateOf(text);
  return date ? choiceOf(toMinute(date)) : null;
}
const nameOf = (row: SelectRow) => row.value?.name ?? toMinute(new Date());

/**
 * When a task begins and ends. The server knows when a machine is free and how long it will need: its answers spare what the user has
 * chosen. The end never lies before the start.
 */
export function taskTimes(
  page: AskingPage,
  { reckonedFrom, reckon = TaskFormApi.calculationTaskDate, alwaysReckons, followsStart, earliest, onChange, ...rest }: Options,
) {
  let now = choiceOf(toMinute(new Date()));
  /** The answer was lost: the user says himself when the task ends. */
  let isUnknown = false;
  let toldEnd: string | null | undefined;
  const tell = (isReckoned = false) => {
    const isEndNew = isReckoned || end.value?.name !== toldEnd;
    toldEnd = end.value?.name;
    onChange?.(isEndNew);
  };
  const start: SelectRow = select(S.loaded.task_start_time, choose.time(), {
    isReckoned: true,
    onChange: () => readEnd(),
    ...rest.start,
    value: rest.start.value ?? now,
  });
  const end: SelectRow = select(
    S.loaded.task_end_time_label,
    choose.time(() => ({ min: dateOf(nameOf(start)) })),
    { isReckoned: true, onChange: () => tell(), required: () => isUnknown, ...rest.end, value: rest.end.value ?? now },
  );
  toldEnd = end.value?.name;
  keepUp(page, () => {
    if (start.value !== now) return; // a record's, or when the machine is free
    now = choiceOf(toMinute(new Date()));
    start.value = now;
    readEnd();
    page.update();
  });

  function keepOrder() {
    if (end.value && nameOf(end) < nameOf(start)) Object.assign(end, { value: choiceOf(nameOf(start)), touched: false });
  }
  /** After each change of what it is reckoned from. */
  function readEnd() {
    keepOrder();
    page.questions.drop(end);
    const query = reckonedFrom();
    if (!query) {
      if (followsStart) suggest(end, start.value);
      return tell();
    }
    const unanswered: CalculationTaskDateEntity = { endTime: null, onOff: false };
    const take = (answer: CalculationTaskDateEntity) => {
      const { endTime, onOff } = answer;
      const moment = (alwaysReckons || (onOff ?? AccountUtils.isAssembleMode())) && momentOf(endTime);
      isUnknown = Boolean(alwaysReckons) && answer === unanswered;
      if (moment || isUnknown) suggest(end, moment || null);
      keepOrder();
      tell(Boolean(moment));
      page.update();
    };
    void page.questions.ask(end, reckon(nameOf(start), query), take, { otherwise: unanswered, isNeeded: () => !end.touched });
  }
  /** After another machine was chosen: the end depends on it even if nobody can say when it is free. */
  const readStart = (machineId: string | null, planNo?: string | null) => {
    const take = ({ startTime }: { startTime: string | null }) => {
      const moment = momentOf(startTime);
      const bound = earliest?.();
      if (moment) suggest(start, bound && bound.name! > moment.name! ? bound : moment);
      readEnd();
      page.update();
    };
    const request = TaskFormApi.calculatePlanStartTime(machineId, planNo);
    void page.questions.ask(start, request, take, {
      otherwise: { startTime: null },
      isNeeded: () => !(start.touched && end.touched),
    });
  };
  return { start, end, readStart, readEnd, keepOrder };
}
