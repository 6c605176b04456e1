import { entity, type Field, flag, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

const OptionEntity = entity({ title: text, value: text });
const ProductEntity = entity({ productId: text, productName: text, productNo: text });

const Node = entity({
  type: text,
  /** As the machine has reported it, or somebody has typed it: 12.0 stays 12.0. */
  value: text,
  chName: text,
  /** The group in which a backup lists the parameter. */
  bigType: text,
  options: listOf(OptionEntity),
  /** This machine lacks the parameter. */
  disabled: flag,
  /** The name of a row that the plant has added. */
  title: text,
});
/** A parameter of a machine. */
export type NodeEntity = RecordOf<typeof Node> & {
  /** The plant wants its own row filled in. The server does not keep that with the sheet. */
  isRequired?: boolean | null;
};
export const NodeEntity = Node as typeof Node & Field<NodeEntity>;

/** The machine, mould and products of a sheet, and in a backup that the system has made also how production went. */
export const OtherInfoEntity = entity({
  mouldName: named('moldName', text),
  moldQty: text,
  mouldId: named('moldId', text),
  product: listOf(ProductEntity),
  machineId: named('deviceId', text),
  machineName: named('deviceName', text),
  /** How the machine is connected: see MachineSync. */
  connectWay: text,
  mouldNo: named('moldNo', text),
  submitCtrlType: text,
  badRate: text,
  workNum: text,
  cycle: text,
  planNo: text,
  taskNo: text,
  backupDate: text,
});
export type OtherInfoEntity = RecordOf<typeof OtherInfoEntity>;

/**
 * What may be missing, but is else what it should be: a sheet is saved whole, and a part that could not be read would be emptied by that.
 */
export const optional = <T>(field: Field<T>): Field<T | null> => ({
  read: (json) => (json === undefined || json === null ? null : field.read(json)),
  write: (value) => (value === null ? null : field.write(value)),
});

export type Section = Record<string, NodeEntity | null>;

/** The parameters of a section: `section({ speed: 2 }, 'time')` has speed1, speed2 and time, which is the order in a backup, too. */
export function section(numbered: Record<string, number>, ...others: string[]): Field<Section | null> {
  const inARow = Object.entries(numbered).flatMap(([name, count]) => Array.from({ length: count }, (_, n) => `${name}${n + 1}`));
  return optional(entity(Object.fromEntries([...inARow, ...others].map((name) => [name, optional(NodeEntity)]))));
}

/** What every sheet has beside its sections. */
export const common = {
  /** The plant's own rows. */
  customOptions: optional(NodeEntity.list as Field<NodeEntity[]>),
  otherInfo: optional(OtherInfoEntity),
  /** The pictures of a backup, by their keys. */
  imgs: text,
  /** The mould is moved with fewer parameters, which have sections of their own. */
  smartMode: flag,
};

/** A sheet of any layout whose sections are known. */
export type SheetEntity = RecordOf<ReturnType<typeof entity<typeof common>>>;
