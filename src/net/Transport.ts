import { report } from '../engine/report.ts';

interface TransportEvents {
  opened(): void;
  received(data: unknown): void;
  /** The server has said goodbye, or the way to it is broken: a browser calls neither an error. */
  closed(isBroken: boolean): void;
  failed(): void;
}

/**
 * A web socket that can be opened again and again. Browsers report a `close` after every `error`; here each connection
 * ends with exactly one of the two, and one that has been given up says nothing more.
 */
export class Transport {
  private socket: WebSocket | null = null;

  constructor(private readonly events: TransportEvents) {}

  open(url: string): void {
    this.close();
    let socket: WebSocket;
    try {
      socket = new globalThis.WebSocket(url);
    } catch {
      this.events.failed();
      return;
    }
    this.socket = socket;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => this.tell(socket, () => this.events.opened());
    socket.onmessage = ({ data }) => this.tell(socket, () => this.events.received(data));
    socket.onclose = ({ wasClean }) => this.end(socket, () => this.events.closed(!wasClean));
    socket.onerror = () => this.end(socket, () => this.events.failed());
  }

  /** Neither open nor on the way to it. */
  get isClosed(): boolean {
    return this.socket === null;
  }

  /** Whether the bytes went out: before the connection stands nothing is sent or kept. */
  send(bytes: Uint8Array): boolean {
    if (this.socket?.readyState !== 1) return false;
    this.socket.send(bytes as Uint8Array<ArrayBuffer>);
    return true;
  }

  /** Ends the connection without a word. */
  close(): void {
    const { socket } = this;
    this.socket = null;
    socket?.close();
  }

  private end(socket: WebSocket, event: () => void): void {
    this.tell(socket, () => {
      this.close();
      event();
    });
  }

  /** A handler that fails must not take the connection with it. */
  private tell(socket: WebSocket, event: () => void): void {
    if (this.socket !== socket) return;
    try {
      event();
    } catch (error) {
      report('a message from the server could not be handled', error);
    }
  }
}
