import { untilBack } from '@/core_kit/overlay/untilBack';
import type { ApiRequest } from '@/network/Api';
import { edit, type EditRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import type { AskingPage } from '../Questions';

interface Options<Answer> extends Partial<Omit<EditRow, 'type' | 'title' | 'buttons'>> {
  /** `isAsked`: the user wants another one. */
  request: (isAsked: boolean) => ApiRequest<Answer>;
  numberOf: (answer: Answer) => string | null | undefined;
  /** What the button says that gives another number. */
  buttonText: string;
}

/** The number of a record: typed, or made by the server. One without a `value` begins with a number of the server's. */
export function numberRow<Answer>(page: AskingPage, title: string, options: Options<Answer>): EditRow {
  const { request, numberOf, buttonText, ...rest } = options;
  const ask = (isAsked: boolean) =>
    page.questions.ask(
      row,
      request(isAsked),
      (answer) => {
        const number = numberOf(answer);
        if (number) suggest(row, number);
        page.update();
      },
      { isNeeded: () => !row.touched },
    );
  const askForAnother = async () => {
    row.touched = false;
    const isAnswered = await untilBack(ask(true).then(() => true));
    if (!isAnswered) page.questions.drop(row); // the one before will do
  };
  const row = edit(title, { required: true, ...rest, buttons: [{ text: buttonText, onTap: askForAnother }] });
  if (rest.value === undefined) void ask(false);
  return row;
}
