import { createHash } from 'node:crypto';
import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';

const text = 1;
const close = 8;

/** A short message to a browser; it need not be masked. */
function frame(content: string) {
  const bytes = Buffer.from(content);
  const length = bytes.length < 126 ? [bytes.length] : [126, bytes.length >> 8, bytes.length & 255];
  return Buffer.concat([Buffer.from([128 | text, ...length]), bytes]);
}

/** The short messages from a browser, which masks them. */
function* messages(chunk: Buffer) {
  for (let at = 0; at + 6 <= chunk.length;) {
    const length = chunk[at + 1]! & 127;
    const mask = chunk.subarray(at + 2, at + 6);
    const content = chunk.subarray(at + 6, at + 6 + length).map((byte, i) => byte ^ mask[i % 4]!);
    yield { kind: chunk[at]! & 15, content: Buffer.from(content).toString() };
    at += 6 + length;
  }
}

/** The partner's live prices, over a websocket: sends every heartbeat back, and tells all who listen what it is given. */
export class PriceFeed {
  readonly #listeners = new Set<Duplex>();

  constructor(server: Server) {
    server.on('upgrade', (request, socket) => this.#welcome(request, socket));
  }

  /** `{ data: { quotationInList: [{ instrumentID: 'pp2409', askPrice1: 7512 }] } }` */
  tell(message: object) {
    for (const socket of this.#listeners) socket.write(frame(JSON.stringify(message)));
  }

  /** The network goes away. */
  cut() {
    for (const socket of this.#listeners) socket.destroy();
  }

  #welcome({ headers }: IncomingMessage, socket: Duplex) {
    const key = `${headers['sec-websocket-key']}258EAFA5-E914-47DA-95CA-C5AB0DC85B11`;
    const accepted = createHash('sha1').update(key).digest('base64');
    socket.write(
      `HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: ${accepted}\r\n\r\n`,
    );
    this.#listeners.add(socket);
    socket.on('close', () => this.#listeners.delete(socket));
    socket.on('error', () => socket.destroy());
    socket.on('data', (chunk: Buffer) => {
      for (const { kind, content } of messages(chunk)) {
        if (kind === close) socket.end();
        else if (kind === text) socket.write(frame(content));
      }
    });
  }
}
