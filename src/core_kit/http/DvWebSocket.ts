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

/** A connection on which a page hears news as they come. After a failure it connects anew by itself, and its listener stays. */
export class DvWebSocket {
  status: SocketStatus = 'unconnect';
  private socket?: WebSocket;
  private beat?: ReturnType<typeof setInterval>;
  private retry?: ReturnType<typeof setTimeout>;
  /** In a row. */
  private failures = 0;

  constructor(
    private readonly address: string,
    private readonly listener: Listener,
  ) {}

  connect() {
    this.drop();
    const socket = new WebSocket(this.address);
    socket.onmessage = ({ data }) => this.hear(data as string);
    socket.onclose = () => this.fail(); // it follows every error as well
    this.beat = setInterval(() => socket.readyState === 1 && socket.send(heartbeat), period);
    this.socket = socket;
    this.turn('connecting');
  }

  /** For good, or until `connect`: the listener hears nothing more. */
  close() {
    this.drop();
    this.failures = 0;
    this.status = 'unconnect';
  }

  private hear(text: string) {
    this.failures = 0;
    this.turn('connected');
    if (text !== heartbeat) this.listener.onMessage(text);
  }

  private fail() {
    this.drop();
    this.failures++;
    if (this.failures < mostFailures) {
      // At once, then every second: on the way between two access points, the network is away for a moment.
      this.retry = setTimeout(() => this.connect(), this.failures === 1 ? 0 : 1000);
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
