import { toDay } from '@/core_kit/dates';
import { entity, type Field, listOf, named, real, text, type RecordOf } from '@/core_kit/json/entity';
import { unsent } from '../fields';

/** A moment in milliseconds, of which the day counts. */
const dayOf: Field<string | null> = {
  read(value) {
    const time = real.read(value);
    return time === null ? null : toDay(new Date(time));
  },
  write: (day) => day && new Date(`${day}T00:00`).getTime(),
};

/** What was made of one product in a day. */
export const PieceRateEntity = entity({
  piecePay: text,
  standardNum: text,
  machineName: named('deviceName', text),
  productCode: text,
  productName: text,
});
export type PieceRateEntity = RecordOf<typeof PieceRateEntity>;

/** What somebody has earned by the piece in a day. */
export const ShowPersonaEntity = entity({
  day: named('statisticDate', dayOf),
  piecePay: text,
  /** Whose day it is. */
  userId: unsent<string | null>(() => null),
  /** The user has opened it. */
  isOpen: unsent(() => false),
  /** Asked for when the user opens the day; or why they could not be read. */
  products: unsent<PieceRateEntity[] | undefined>(() => undefined),
  failure: unsent<string | null | undefined>(() => undefined),
});
export type ShowPersonaEntity = RecordOf<typeof ShowPersonaEntity>;

export const SalaryEntity = entity({ rows: listOf(ShowPersonaEntity) });

/** Somebody whose wages can be looked at, as a choice. */
export const ShowOperator = entity({ title: named('userName', text), titleId: named('userId', text) });
