/** `connected` as soon as the server has said anything. */
export type SocketStatus = 'unconnect' | 'connecting' | 'connected';

interface Listener {
  onMessage(text: string): void;
  /** Another status than before. `unconnect` means that the connection was given up: nobody tries again. */
  onStatus?(status: SocketStatus): void;
}

/** The server sends it back. */
const heartbeat = 'heartbeat';
const period = 5000;
const mostFailures = 5;
/** So many heartbeats may go without an answer: then the network is gone, and the browser has not noticed. */
const mostSilences = 2;

/** A connection on which a page hears news as they come. After a failure it connects anew by itself, and its listener stays. */
export class DvWebSocket {
  status: SocketStatus = 'unconnect';
  private socket?: WebSocket;
  private beat?: ReturnType<typeof setInterval>;
  private retry?: ReturnType<typeof setTimeout>;
  /** In a row. */
  private failures = 0;
  private silences = 0;
  private begunAt = 0;

  constructor(
    private readonly address: string,
    private readonly listener: Listener,
  ) {}

  connect() {
    this.drop();
    const socket = new WebSocket(this.address);
    socket.onmessage = ({ data }) => this.hear(data as string);
    socket.onclose = () => this.fail(); // it follows every error as well
    socket.onopen = () => socket.send(heartbeat); // whoever waits for the first word need not wait for a whole period
    this.silences = 0;
    this.begunAt = performance.now();
    this.beat = setInterval(() => this.knock(socket), period);
    this.socket = socket;
    this.turn('connecting');
  }

  /** For good, or until `connect`: the listener hears nothing more. */
  close() {
    this.drop();
    this.failures = 0;
    this.status = 'unconnect';
  }

  private knock(socket: WebSocket) {
    if (this.silences === mostSilences) return this.fail();
    this.silences++;
    if (socket.readyState === 1) socket.send(heartbeat);
  }

  private hear(text: string) {
    this.failures = 0;
    this.silences = 0;
    this.turn('connected');
    if (text !== heartbeat) this.listener.onMessage(text);
  }

  private fail() {
    this.drop();
    this.failures++;
    if (this.failures < mostFailures) {
      // At once, but no more than once a second: on the way between two access points, the network is away for a moment.
      this.retry = setTimeout(() => this.connect(), Math.max(0, this.begunAt + 1000 - performance.now()));
      return;
    }
    this.failures = 0;
    this.turn('unconnect');
  }

  private drop() {
    clearInterval(this.beat);
    clearTimeout(this.retry);
    const { socket } = this;
    if (!socket) return;
    this.socket = undefined;
    socket.onopen = null;
    socket.onmessage = null;
    socket.onclose = null;
    socket.close();
  }

  private turn(status: SocketStatus) {
    if (status === this.status) return;
    this.status = status;
    this.listener.onStatus?.(status);
  }
}
