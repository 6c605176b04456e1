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

export function readResponse<T>(json: Record<string, unknown>, data?: Field<T>): ApiResponse<T> {
  return {
    code: text.read(json.code),
    msg: text.read(json.msg),
    data: data && json.data !== undefined && json.data !== null ? data.read(json.data) : null,
    generalPage: intOrZero.read(json.generalPage),
  };
}
