/*
 * Plays a socket without any network: each instance joins a shared list, where a test finds the
 * newest. Frames sent are decoded and kept in order, while answers are encoded by the schema and
 * reach the handlers synchronously. Events fired before the client sets its handlers are lost.
 */
import { joinSchema } from '../../data/schema/join.ts';
import { ConfigProto } from '../../src/net/ConfigProto.ts';
import { decodeFrame, encodeFrame, type Frame } from '../../src/net/frame.ts';
import { loadSchema } from '../../src/net/Schema.ts';

export const SERVER_TIME = 1_800_000_000_000;
export const schema = loadSchema(joinSchema(), { strict: true });

/** The server's end of the line: a test says what happens on it. */
export class ScriptedSocket {
  static all: ScriptedSocket[] = [];

  /**
   * Undefined, despite its type, until a socket has been made.
   */
  static get last(): ScriptedSocket {
    return ScriptedSocket.all.at(-1)!;
  }

  binaryType = '';
  readyState = 0;
  sent: Frame[] = [];
  onopen = (): void => {};
  onmessage = (_: { data: unknown }): void => {};
  onclose = (_: { wasClean: boolean }): void => {};
  onerror = (): void => {};

  constructor(readonly url: string) {
    ScriptedSocket.all.push(this);
  }

  send(bytes: Uint8Array): void {
    // The copy keeps the record intact if the sender reuses its buffer.
    this.sent.push(decodeFrame(bytes.slice()) as Frame);
  }

  close(wasClean = true): void {
    // Closing twice in a row calls `onclose` once.
    if (this.readyState === 3) return;
    this.readyState = 3;
    this.onclose({ wasClean });
  }

  open(): void {
    this.readyState = 1;
    this.onopen();
  }

  /** As browsers do it: first the error, then the close. */
  fail(): void {
    this.onerror();
    this.close();
  }

  receive(data: unknown): void {
    this.onmessage({ data });
  }

  answer(id: number, record: object = {}): void {
    const body = schema.encode(ConfigProto.getProtocol(id)!, record);
    this.receive(encodeFrame(id, body).buffer);
  }

  logIn(record: object = {}): void {
    this.open();
    // Given fields win: `{ rid: 9 }` replaces 7, and `secretary_id` stays 1.
    this.answer(1201001, { rid: 7, secretary_id: 1, server_time: SERVER_TIME, ...record });
  }
}
