/*
 * Pins down what the recognisers make of a scanned text: a flag, a string, an object of fields, or
 * null for a code of another kind. Each row of the table names a parser, a text and the value
 * expected, and one shared body makes the call. A separate test goes the other way round: it
 * builds a code with ownCode and reads it back with parseMold.
 */
import { expect, test } from 'vitest';
import { ownCode, ScanParseUtil } from './ScanParseUtil';

const order = { objectType: 'taskNo', objectId: 'T1', companyId: '9' };
/**
 * The page is a number because the parser converts it, while id and mount stay text as they stand
 * in the query.
 */
const label = { id: '7', systemType: 'CNC', page: 2, mount: '25' };
/**
 * The task parser looks for the end of this path, whatever the host; the same query under a bare
 * "/" gives null.
 */
const link = 'http://10.0.0.2:80/quorvanta/v1/GET/getPrintInformation';

// Where SN: occurs twice the last one counts, so "SN:1 … SN: 0012 " gives "0012" after trimming.
// The twenty-digit mould id is more than a JavaScript number holds exactly, so its digits must
// survive the reading of the JSON.
test.each<[keyof typeof ScanParseUtil, string, unknown]>([
  ['isDAvu', 'SOFTWARE:V2_M SN:0012', true],
  ['isDAvu', 'SOFTWARE:V2_S SN:0012', false],
  ['isZAve', 'SOFTWARE:V2_S SN:0012', true],
  ['isZAve', '', false],
  ['isFourGBox', 'BOX-4G SOFTWARE:V2_S SN:0012', true],
  ['isFourGBox', 'SOFTWARE:V2_S SN:0012', false],
  ['getZAveId', 'SN:1 SOFTWARE:V2_S SN: 0012 ', '0012'],
  ['getZAveId', 'SOFTWARE:V2_S SN0012', '0012'],
  ['getZAveId', 'SOFTWARE:V2_M SN:0012', null],
  ['parseMainStationQrCode', 'SOFTWARE:V2_M SN: 0012 ', '0012'],
  ['parseMainStationQrCode', 'SOFTWARE:V2_M SN0012', null],
  ['parseMainStationQrCode', 'SOFTWARE:V2_S SN:0012', null],

  ['parsePackingBoxLabel', 'BX-0012', 'BX-0012'],
  ['parsePackingBoxLabel', 'https://web.example/box?packCode=BX%2D12&a=1', 'BX-12'],
  ['parsePackingBoxLabel', 'https://web.example/box', ''],
  ['parsePackingBoxLabel', 'http://[', null],

  ['getWebLoginUUID', 'https://web.example/a/scanLoginCode.html?uuid=a%26b%3D1', 'a&b=1'],
  ['getWebLoginUUID', 'https://web.example/a/scanLoginCode.html', null],
  ['getWebLoginUUID', 'https://web.example/?next=scanLoginCode.html&uuid=1', null],
  ['getWebLoginUUID', 'http://[scanLoginCode.html?uuid=1', null],

  ['isTerminalLogin', 'nimbra_single_mac-login:12', true],
  ['isTerminalLogin', ' nimbra_single_mac-login:12', false],

  ['parseMold', ' quorvanta:{"type":"mold","moldId":"12"}\n', '12'],
  ['parseMold', 'quorvanta:{"type":"mold","moldId":12345678901234567890}', '12345678901234567890'],
  ['parseMold', 'quorvanta:{"type":"machine","moldId":"12"}', null],
  ['parseMold', 'quorvanta:{"type":"mold"', null],
  ['parseMold', 'quorvanta:null', null],
  ['parseMold', '{"type":"mold","moldId":"12"}', null],

  [
    'parseDevice',
    'quorvanta:{"type":"machine","machineId":"1","macType":0}',
    { machineId: '1', machineType: '0', systemType: null },
  ],
  ['parseDevice', 'quorvanta:{"type":"mold","machineId":"1"}', null],

  ['getTaskTransferOrder', `${link}?objectType=taskNo&objectId=T1&companyId=9`, order],
  ['getTaskTransferOrder', `${link}?objectType=recordId`, { objectType: 'recordId', objectId: null, companyId: null }],
  ['getTaskTransferOrder', `${link}?objectType=planNo&objectId=T1&companyId=9`, null],
  ['getTaskTransferOrder', `http://10.0.0.2/?objectType=taskNo`, null],

  ['parseMaterialLabel', 'type=materialInfo&id=7&systemType=CNC&page=2&mount=25', label],
  ['parseMaterialLabel', 'type=materialInfo', { id: '', systemType: 'ASSEMBLY', page: 0, mount: null }],
  ['parseMaterialLabel', 'type=materialInfo&id=7&page=x', null],
  ['parseMaterialLabel', 'type=material&id=7', null],
])('%s of %s', (parse, code, expected) => {
  // The parsers build a new object for each call, so results are compared by content; toBe would
  // fail on equal fields.
  expect(ScanParseUtil[parse](code)).toEqual(expected);
});

test('an id cannot break out of the code that it is put into', () => {
  // Pasted unescaped between quotes, this would end moldId after 1 and add a second type,
  // "machine", with a machineId of 2. JSON.stringify escapes the quotes, so it stays one text.
  const mouldId = '1","type":"machine","machineId":"2';
  expect(ScanParseUtil.parseMold(ownCode({ type: 'mold', moldId: mouldId }))).toBe(mouldId);
});
