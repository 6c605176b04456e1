import type { ApiRequest } from '@/network/Api';
import { edit, type EditRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import type { AskingPage } from '../LookUps';

interface Options<Answer> extends Partial<Omit<EditRow, 'type' | 'title' | 'buttons'>> {
  request: () => ApiRequest<Answer>;
  numberOf: (answer: Answer) => string | null;
  /** What the button says that gives another number. */
  buttonText: string;
}

/** The number of a record: typed, or made by the server. One without a `value` begins with a number of the server's. */
export function numberRow<Answer>(page: AskingPage, title: string, options: Options<Answer>): EditRow {
  const { request, numberOf, buttonText, ...rest } = options;
  const ask = () =>
    page.lookUps.ask(row, page.send(request()), (answer) => {
      suggest(row, numberOf(answer));
      page.update();
    });
  const askForAnother = () => {
    row.touched = false;
    return ask();
  };
  const row = edit(title, { required: true, ...rest, buttons: [{ text: buttonText, onTap: askForAnother }] });
  if (rest.value === undefined) void ask();
  return row;
}
