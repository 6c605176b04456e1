/*
 * Runs the host utilities against a fake phone: a port whose postMessage records each call and
 * answers it at once with whatever the test has put into `reply`. Most cases are rows of one table
 * that pair a host answer with the value the utility must make of it. The later tests swap the
 * port's postMessage for one that only records, and use fake timers to check how long uploads
 * wait. The last one takes the phone away, so that calls go to the mocked browser shell instead.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { DvToast } from '../DvToast';
import { Navigator } from '../pages/Navigator';
import { FilePickerNativeUtil } from './FilePickerNativeUtil';
import type { HostPort } from './HostShell';
import { KeyValueNativeUtil } from './KeyValueNativeUtil';
import { LocationNativeUtil } from './LocationNativeUtil';
import { NativeUserInfoUtil } from './NativeUserInfoUtil';
import { NavigateNativeUtil } from './NavigateNativeUtil';
import { OssNativeUtil } from './OssNativeUtil';
import { ScanNativeUtil } from './ScanNativeUtil';
import { ThirdLoginNativeUtil } from './ThirdLoginNativeUtil';

// The two settings differ so that a test can tell which one a channel's prefix came from:
// 'host/scanner' but 'people/user'.
vi.mock('../settings', () => ({ settings: async () => ({ hostChannels: 'host', hostUserChannel: 'people' }) }));
/**
 * Vitest moves vi.mock above the imports, so what its factory uses must be hoisted as well.
 */
const standIn = vi.hoisted(() => ({ call: vi.fn() }));
vi.mock('./browser/browserShell', () => ({ browserShell: standIn }));

interface Sent {
  channel: string;
  method: string;
  arguments: Record<string, unknown>;
}
let sent: Sent[];
let port: HostPort;
/**
 * Plays a message from the phone. The code under test must have set onmessage by then, or the
 * message is dropped without a sound.
 */
const tell = (message: object) => port.onmessage?.({ data: JSON.stringify(message) });
/** The phone answers every call with this; an Error is the host's own. */
let reply: (call: Sent) => unknown;

beforeEach(() => {
  sent = [];
  port = {
    postMessage(message) {
      // The id ties the answer to its call. It is kept out of `sent`, so that calls can be
      // compared without knowing it.
      const { id, ...call } = JSON.parse(message);
      sent.push(call);
      const result = reply(call);
      // The answer arrives before postMessage returns, so the caller must have noted the id before
      // it sends.
      tell(result instanceof Error ? { id, error: result.message } : { id, result });
    },
  };
  // This window holds nothing but the port. Having hostShell is what makes the utilities talk to a
  // phone rather than to the browser shell.
  vi.stubGlobal('window', { hostShell: port });
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  // Keeps the toast off the page and lets a test ask what it would have said.
  vi.spyOn(DvToast, 'showNormal').mockImplementation(() => {});
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const { getString, setString, setBool } = KeyValueNativeUtil;
const { pickFiles, pickImages, takePhoto } = FilePickerNativeUtil;
const { initOSS, uploadPics, uploadSingleFile, getOssCacheFile, ossDownloadImage, ossDelete } = OssNativeUtil;
const { getUserInfo } = NativeUserInfoUtil;
const { wxAuth } = ThirdLoginNativeUtil;
const { startLocation } = LocationNativeUtil;

/**
 * The empty scanTypes must reach the host as null, which the test of the arguments checks.
 */
const scan = () => ScanNativeUtil.scan({ title: 't', hint: 'h', useAlbum: true, imgScanFailedHint: 'f', scanTypes: [] });
const picture = { ossKey: 'a.jpg', filePath: '/a.jpg', uploadOk: false };
const file = { fileName: 'a.jpg', filePath: '/a.jpg' };
const hostError = new Error('Broken');

// Each row holds a name, the call, the host's answer and the expected result. An Error in the
// third place is sent as the host's error, not as a result.
test.each<[string, () => Promise<unknown>, unknown, unknown]>([
  ['a text of the shared store', () => getString('k'), 'v', 'v'],
  ['a host that cannot read', () => getString('k'), hostError, null],
  ['a host that cannot write', () => setString('k', 'v'), hostError, false],
  ['a host that cannot write a flag', () => setBool('k', true), hostError, false],

  ['picked pictures', () => pickImages(2), { code: 1, data: [file] }, [file]],
  ['an album that was left without a choice', () => pickImages(2), { code: 1 }, []],
  ['a silent failure of the picker', () => pickFiles(['pdf'], 1), { code: 2, msg: 'm' }, []],
  ['a picker that breaks', () => pickFiles(['pdf'], 1), hostError, []],
  ['a photo not taken', () => takePhoto(), { code: 2 }, null],

  ['a store that cannot start', async () => initOSS('b'), hostError, undefined],
  ['no pictures to upload', () => uploadPics([]), hostError, null],
  ['an upload that breaks', () => uploadPics([picture]), hostError, [{ ossKey: 'a.jpg', uploadOk: false }]],
  ['an upload that forgets one', () => uploadPics([picture]), [], [{ ossKey: 'a.jpg', uploadOk: false }]],
  ['a copy on the phone', () => getOssCacheFile('a.jpg'), { code: 1, data: { filePath: '/a' } }, { filePath: '/a' }],
  ['no copy on the phone', () => getOssCacheFile('a.jpg'), { code: 0, data: { filePath: '/a' } }, null],
  ['a download that breaks', () => ossDownloadImage('a.jpg', 'cover', 't'), hostError, null],
  ['a deleted object', () => ossDelete('a.jpg'), { code: 1 }, true],
  ['an object not deleted', () => ossDelete('a.jpg'), { code: 0 }, false],

  ['a push id', getUserInfo, { pushDeviceId: 'p' }, 'p'],
  ['no push id', getUserInfo, {}, null],
  ['a host that does not say', getUserInfo, hostError, undefined],

  ['an authorisation', wxAuth, { code: '0', authCode: 'x' }, { code: 'success', authCode: 'x' }],
  ['a refusal', wxAuth, { code: '1', authCode: 'x' }, { code: 'failed', authCode: null }],
  ['a user who goes back', wxAuth, { code: '-1' }, { code: 'cancel', authCode: null }],
  ['a phone without the other app', wxAuth, { code: '7' }, { code: 'notInstall', authCode: null }],
  ['no answer', wxAuth, null, { code: 'failed', authCode: null }],
  ['an authorisation that breaks', wxAuth, hostError, { code: 'failed', authCode: null }],

  ['no location', startLocation, hostError, null],

  ['a code', scan, { code: 1, data: 'c' }, { data: 'c', msg: null, isCancel: false }],
  ['an empty code', scan, { code: 1 }, { data: '', msg: null, isCancel: false }],
  ['a failed scan', scan, { code: 0 }, { data: null, msg: '', isCancel: false }],
  ['a cancelled scan', scan, { code: 2, data: 'c' }, { data: null, msg: null, isCancel: true }],
  ['a scanner without a reply', scan, null, { data: null, msg: 'No reply', isCancel: false }],
  ['a scanner that breaks', scan, hostError, { data: null, msg: 'Broken', isCancel: false }],
])('%s', async (_, ask, answer, result) => {
  // Must be set before the call, because the port asks for the reply while the message is being
  // posted.
  reply = () => answer;
  expect(await ask()).toEqual(result);
});

test('calls carry the channel, the method and all arguments', async () => {
  reply = () => null;
  await scan();
  await getUserInfo();
  // What this function returns goes out as stringRes with the picker's call.
  FilePickerNativeUtil.texts = () => '{}';
  await pickFiles(['pdf'], 3);
  // Order counts, as does every argument. The navColor 4282013083 is 0xff3a559b in decimal. There
  // is no passedOver, since scan adds it only where window.hostShell is absent.
  expect(sent).toEqual([
    {
      channel: 'host/scanner',
      method: 'startScan',
      arguments: {
        title: 't',
        hint: 'h',
        useAlbum: true,
        imgScanFailedBack: false,
        imgScanFailedHint: 'f',
        scanTypes: null,
        navColor: 4282013083,
        turnOnLight: false,
        showLightButton: true,
      },
    },
    { channel: 'people/user', method: 'getUserInfo', arguments: null },
    {
      channel: 'host/filePicker',
      method: 'pickFiles',
      arguments: { maxCount: 3, extensions: ['pdf'], stringRes: '{}', compress: 2048 },
    },
  ]);
});

// Code 0 brings a message for the user, yet the caller still gets an empty list and no error.
test('the user sees why the picker refused', async () => {
  reply = () => ({ code: 0, msg: 'No permission' });
  expect(await pickImages(1)).toEqual([]);
  expect(DvToast.showNormal).toHaveBeenCalledWith('No permission');
});

test('uploads running at the same time hear of their own progress only', async () => {
  const tags: string[] = [];
  // Sends a progress event under the tag of the upload with that number; currentSize repeats the
  // number, so a mix-up would show in the arguments.
  const progress = (number: number) =>
    tell({ channel: 'host/ossEvent', event: { tag: tags[number], currentSize: number, totalSize: 9 } });
  const heard = [vi.fn(), vi.fn()];
  // The second call reports progress for both tags before it is answered. The codes returned are 1
  // and then 2, hence true for the first upload and false for the second.
  reply = ({ arguments: { tag } }) => {
    tags.push(tag as string);
    tags.forEach((_, number) => progress(number));
    return { code: tags.length };
  };
  expect(await Promise.all(heard.map((onProgress) => uploadSingleFile('k', '/f', onProgress)))).toEqual([true, false]);
  // This event comes after its upload has ended and must not be heard, so the one call [1, 9] from
  // before stays the only one.
  progress(1);
  expect(heard[1]!.mock.calls).toEqual([[1, 9]]);
});

describe('a store that keeps silent', () => {
  let calls: (Sent & { id: number })[];
  beforeEach(() => {
    vi.useFakeTimers();
    calls = [];
    // Records calls with their id and never answers, so a test can send the answer itself at a
    // moment of its choice. It replaces the method on the port that the outer beforeEach has just
    // made.
    port.postMessage = (message) => void calls.push(JSON.parse(message));
  });
  afterEach(() => void vi.useRealTimers());
  /** What an upload says so many seconds later. */
  const after = async (seconds: number, upload: Promise<unknown>) => {
    // The async form also lets promises go on between timers; otherwise the upload could not react
    // to a timeout.
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    // The upload stands first, so it wins the race once it has settled; 'goes on' means that it is
    // still open.
    return Promise.race([upload, 'goes on']);
  };

  test('has a minute for each picture, and a next try ends with what the first one still brings', async () => {
    // The keys are not used by other tests: an upload that has arrived is remembered, and a shared
    // key could be answered from an earlier test.
    const pictures = ['b.jpg', 'c.jpg'].map((ossKey) => ({ ...picture, ossKey }));
    const arrived = pictures.map((one) => ({ ...one, uploadOk: true }));
    const upload = uploadPics(pictures);
    // Two pictures have 2 × 60 = 120 seconds: still open at 119, given up one second later with
    // uploadOk false for both.
    expect(await after(119, upload)).toBe('goes on');
    expect(await after(1, upload)).toEqual(pictures.map(({ ossKey }) => ({ ossKey, uploadOk: false })));
    const next = uploadPics(pictures);
    expect(await after(5, next)).toBe('goes on');
    // The late answer bears the id of the first call, yet it ends the second attempt, which is
    // still waiting.
    tell({ id: calls[0]!.id, result: arrived });
    expect(await after(0, next)).toEqual(arrived);
    // Now both pictures are known to have arrived, so a third try succeeds without a message, and
    // the count stays at two calls.
    expect(await after(0, uploadPics(pictures))).toEqual(arrived);
    expect(calls).toHaveLength(2);
  });

  test('has 20 seconds from one progress of a file to the next, and what arrives later is not sent again', async () => {
    const upload = uploadSingleFile('late', '/f');
    expect(await after(19, upload)).toBe('goes on');
    // Progress at second 19 starts the 20 seconds afresh: the upload is open at 38 and ends at 39.
    tell({ channel: 'host/ossEvent', event: { tag: calls[0]!.arguments.tag, currentSize: 1, totalSize: 9 } });
    expect(await after(19, upload)).toBe('goes on');
    expect(await after(1, upload)).toBe(false);
    tell({ id: calls[0]!.id, result: { code: 1 } });
    // Gives the late answer time to be taken in before the same file is asked for again.
    await after(0, upload);
    expect(await uploadSingleFile('late', '/f')).toBe(true);
    expect(calls).toHaveLength(1);
  });
});

test('a file waits for its turn as long as the store gets on with another one', async () => {
  vi.useFakeTimers();
  const tags: unknown[] = [];
  // Only the tags are noted and nothing is answered, so both uploads stay open throughout.
  port.postMessage = (message) => void tags.push((JSON.parse(message) as Sent).arguments.tag);
  const uploads = ['first', 'second'].map((ossKey) => uploadSingleFile(ossKey, '/f'));
  await vi.advanceTimersByTimeAsync(19_000);
  // The progress belongs to the first file only. At 38 seconds the second has heard nothing of its
  // own for longer than the 20 seconds, and must still be waiting.
  tell({ channel: 'host/ossEvent', event: { tag: tags[0], currentSize: 1, totalSize: 9 } });
  await vi.advanceTimersByTimeAsync(19_000);
  expect(await Promise.race([uploads[1], 'waits'])).toBe('waits');
  vi.useRealTimers();
});

// Unlike uploadPics, which reports uploadOk false, uploadSingleFile rejects when the host answers
// with an error; false is left for a timeout or a code that is not 1.
test('a single upload lets the error of the host through', async () => {
  reply = () => hostError;
  await expect(uploadSingleFile('broken', '/f')).rejects.toThrow('Broken');
});

// Either the app goes back by itself or the host gets one call, never both: the second number
// counts host calls, and leave is expected 1 minus that many times.
test.each([
  [true, 0],
  [false, 1],
])('the host closes its window when the app cannot go back: %s', async (canGoBack, calls) => {
  reply = () => null;
  vi.spyOn(Navigator, 'canGoBack').mockReturnValue(canGoBack);
  const back = vi.spyOn(Navigator, 'leave').mockImplementation(() => {});
  await NavigateNativeUtil.closeNativePage();
  expect(sent).toHaveLength(calls);
  expect(back).toHaveBeenCalledTimes(1 - calls);
});

test('without a phone, what is said at the start waits until the stand-in is needed', async () => {
  // Without hostShell the calls go to the mocked browser shell.
  vi.stubGlobal('window', {});
  initOSS('bucket');
  expect(standIn.call).not.toHaveBeenCalled();
  await getString('k');
  // The held-back initOSS must come first, ahead of the call that made the shell necessary.
  expect(standIn.call.mock.calls).toEqual([
    ['oss', 'initOSS', { bucketName: 'bucket' }],
    ['kv', 'getString', { key: 'k', defaultValue: null }],
  ]);
});
