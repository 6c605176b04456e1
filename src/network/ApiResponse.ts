import type { Field } from '@/core_kit/json/entity';
import { intOrZero, text } from '@/core_kit/json/entity';

/** What every server operation answers. */
export interface ApiResponse<T> {
  /** "1" success, "2" login expired, "0" a failure found on the phone; any other a failure that the server reports. */
  code: string | null;
  msg: string | null;
  data: T | null;
  /** How many pages a list has. */
  generalPage: number;
  /** The server has said nothing: the phone has found the failure. */
  isUnanswered?: boolean;
  /** The connection broke once something had been sent: nobody knows whether the server has done it. */
  mayHaveArrived?: boolean;
  /** It does no harm to send that again. */
  isRepeatable?: boolean;
}

/** How long until the server is asked again for what it could not say. */
export const patience = 10_000;

/** The server has done it, or may have. */
export const mayBeDone = (response?: ApiResponse<unknown>) => response?.code === '1' || Boolean(response?.mayHaveArrived);

/** The server itself has said no. */
export const isRefusal = ({ code, isUnanswered }: ApiResponse<unknown>) => code !== '1' && !isUnanswered;

export const failure = (msg: string, fate?: Pick<ApiResponse<never>, 'mayHaveArrived' | 'isRepeatable'>): ApiResponse<never> => ({
  code: '0',
  msg,
  data: null,
  generalPage: 0,
  isUnanswered: true,
  ...fate,
});

/**
 * A text, a number or an empty record in the place of something else says nothing, and neither does what comes with a failure: that the server
 * has done it, or why it has not, counts all the same.
 */
function readData<T>(value: NonNullable<unknown>, data: Field<T>, isGood: boolean) {
  try {
    return data.read(value);
  } catch (error) {
    if (isGood && typeof value === 'object' && Object.keys(value).length) throw error;
    return null;
  }
}

export function readResponse<T>(json: Record<string, unknown>, data?: Field<T>): ApiResponse<T> {
  const code = text.read(json.code);
  return {
    code,
    msg: text.read(json.msg),
    data: data && json.data !== undefined && json.data !== null ? readData(json.data, data, code === '1') : null,
    generalPage: intOrZero.read(json.generalPage),
  };
}
