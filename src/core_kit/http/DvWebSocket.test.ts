/*
 * Drives a `DvWebSocket` by hand, with a fake socket class and fake timers. The tests play the
 * server by calling the handlers that the connection has put on the latest socket, then move the
 * clock and look at two records: the sockets made so far, and `heard`, which holds messages and
 * bracketed statuses in one order. Each test starts with one socket that is still connecting.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DvWebSocket } from './DvWebSocket';

/**
 * Nobody calls `onopen` here, so `sent` holds only the beats of the interval. `readyState` is 1
 * because `knock` sends nothing otherwise.
 */
class FakeSocket {
  static all: FakeSocket[] = [];
  readyState = 1;
  sent: string[] = [];
  onmessage: ((event: { data: string }) => void) | null = null;
  onclose: (() => void) | null = null;
  close = vi.fn();
  constructor(readonly url: string) {
    FakeSocket.all.push(this);
  }
  send = (text: string) => this.sent.push(text);
}
const last = () => FakeSocket.all.at(-1)!;

const heard: string[] = [];
let socket: DvWebSocket;
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  FakeSocket.all = [];
  heard.length = 0;
  socket = new DvWebSocket('ws://x', {
    onMessage: (text) => heard.push(text),
    onStatus: (status) => heard.push(`(${status})`),
  });
  socket.connect();
});

test('knocks every five seconds, and hears what is no echo', () => {
  vi.advanceTimersByTime(10_000);
  expect(last().sent).toEqual(['heartbeat', 'heartbeat']);
  last().onmessage!({ data: 'heartbeat' });
  last().onmessage!({ data: 'news' });
  expect(heard).toEqual(['(connecting)', '(connected)', 'news']);
});

test('connects anew, with its listener, until five tries in a row have failed', () => {
  const fail = () => {
    last().onclose!();
    vi.advanceTimersByTime(1000);
  };
  // Four failures stay below the limit of five, and the word from the server resets the count.
  // That makes 1 + 4 + 4 = 9 sockets; the fifth failure in a row then adds none.
  for (let i = 0; i < 4; i++) fail();
  last().onmessage!({ data: 'news' });
  for (let i = 0; i < 4; i++) fail();
  expect(FakeSocket.all).toHaveLength(9);
  expect(heard).toEqual(['(connecting)', '(connected)', 'news', '(connecting)']);
  fail();
  expect(FakeSocket.all).toHaveLength(9);
  expect(heard.at(-1)).toBe('(unconnect)');
});

test('a closed connection stays closed', () => {
  const first = last();
  first.onclose!();
  // Has to cancel the retry that `onclose` has just scheduled.
  socket.close();
  vi.advanceTimersByTime(60_000);
  expect(FakeSocket.all).toHaveLength(1);
  socket.connect();
  socket.connect();
  expect(FakeSocket.all[1]!.close).toHaveBeenCalledOnce();
});

test('a connection that no longer answers is made anew', () => {
  last().onmessage!({ data: 'heartbeat' });
  vi.advanceTimersByTime(10_000);
  expect(FakeSocket.all).toHaveLength(1);
  // Beats at 5 and 10 seconds go unanswered, so the one at 15 gives up. The extra millisecond lets
  // the retry run, whose delay is 0.
  vi.advanceTimersByTime(5_001);
  expect(FakeSocket.all).toHaveLength(2);
});

test('connects anew at once though the phone has set its clock back since', () => {
  // Moves `Date` but not `performance.now()`; measured by `Date`, the wait would be 3,601 seconds.
  vi.setSystemTime(Date.now() - 3_600_000);
  last().onclose!();
  vi.advanceTimersByTime(1000);
  expect(FakeSocket.all).toHaveLength(2);
});

test('a server that hangs up after each word is called once a second', () => {
  // Twenty rounds take two seconds, with new sockets at 1000 and 2000 ms. In between, the dropped
  // socket has no handlers, hence `?.`.
  for (let i = 0; i < 20; i++) {
    last().onmessage?.({ data: 'closed' });
    last().onclose?.();
    vi.advanceTimersByTime(100);
  }
  expect(FakeSocket.all).toHaveLength(3);
});
