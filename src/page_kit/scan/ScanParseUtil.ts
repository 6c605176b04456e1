import { entity, int, named, text } from '@/core_kit/json/entity';
import { parseJson } from '@/core_kit/json/parseJson';
import type { TransferOrderEntity } from '@/entity/scan/TransferOrderEntity';

interface ScanDeviceEntity {
  machineId: string | null;
  machineType: string | null;
  systemType: string | null;
}

interface ScanMaterialEntity {
  id: string;
  systemType: string;
  page: number;
  mount: string | null;
}

const ownPrefix = 'quorvanta:';
const OwnCode = entity({
  type: text,
  mouldId: named('moldId', text),
  machineId: text,
  machineType: named('macType', text),
  systemType: text,
});

/** The system's own code, as it is printed for a mould or a machine. */
export const ownCode = (fields: { type: 'mold' | 'machine' } & Record<string, string>) => ownPrefix + JSON.stringify(fields);

export const isOwnCode = (code: string) => code.trim().startsWith(ownPrefix);

function readOwnCode(code: string) {
  if (!isOwnCode(code)) return null;
  try {
    return OwnCode.read(parseJson(code.trim().slice(ownPrefix.length)));
  } catch {
    return null;
  }
}

const readQuery = (query: string | URLSearchParams): Partial<Record<string, string>> =>
  Object.fromEntries(new URLSearchParams(query));

function readLink(code: string) {
  try {
    const { pathname, searchParams } = new URL(code, 'http://localhost');
    return { path: pathname, query: readQuery(searchParams) };
  } catch {
    return null;
  }
}

const holds = (code: string, ...marks: string[]) => marks.every((mark) => code.includes(mark));
const after = (code: string, mark: string) => code.slice(code.lastIndexOf(mark) + mark.length).trim();

/** Recognises scanned codes. What is not of the kind asked for gives null. */
export const ScanParseUtil = {
  /** The label of a main station. */
  isDAvu: (code: string) => holds(code, 'SOFTWARE', 'SN', '_M'),
  /** The label of a box that collects a machine's data. */
  isZAve: (code: string) => holds(code, 'SOFTWARE', 'SN', '_S'),
  /** Whether that box sends its data by itself, without a main station. */
  isFourGBox: (code: string) => holds(code, 'BOX-4G'),
  /** The serial number of a box that collects a machine's data. */
  getZAveId: (code: string) => (ScanParseUtil.isZAve(code) ? after(code, holds(code, 'SN:') ? 'SN:' : 'SN') : null),
  /** The serial number of a main station; for want of one, its pages say `not_main_station`. */
  parseMainStationQrCode: (code: string) => (holds(code, 'SOFTWARE', '_M', 'SN:') ? after(code, 'SN:') : null),

  /** The code of a packing box: printed as it is, or in a link. */
  parsePackingBoxLabel(code: string) {
    if (!code.startsWith('http')) return code;
    const link = readLink(code);
    return link && (link.query.packCode ?? '');
  },

  /** What a web page shows to be signed in by the phone. */
  getWebLoginUUID(code: string) {
    const link = readLink(code);
    return (link?.path.includes('scanLoginCode.html') && link.query.uuid) || null;
  },

  /** What the terminal of a single machine shows to be signed in. */
  isTerminalLogin: (code: string) => code.startsWith('nimbra_single_mac-login:'),

  parseMold(code: string) {
    const own = readOwnCode(code);
    return own?.type === 'mold' ? own.mouldId : null;
  },

  parseDevice(code: string): ScanDeviceEntity | null {
    const own = readOwnCode(code);
    return own?.type === 'machine'
      ? { machineId: own.machineId, machineType: own.machineType, systemType: own.systemType }
      : null;
  },

  getTaskTransferOrder(code: string): TransferOrderEntity | null {
    const link = readLink(code);
    if (!link?.path.includes('v1/GET/getPrintInformation')) return null;
    const { objectType, objectId = null, companyId = null } = link.query;
    return objectType === 'taskNo' || objectType === 'recordId' ? { objectType, objectId, companyId } : null;
  },

  /** The code of a machine, a mould or a task: no material is in it. */
  isOnOther: (code: string) => isOwnCode(code) || ScanParseUtil.getTaskTransferOrder(code) !== null,

  parseMaterialLabel(code: string): ScanMaterialEntity | null {
    const { type, id = '', systemType = 'ASSEMBLY', page: pageText = '0', mount = null } = readQuery(code);
    const page = int.read(pageText);
    return type === 'materialInfo' && page !== null ? { id, systemType, page, mount } : null;
  },
};
