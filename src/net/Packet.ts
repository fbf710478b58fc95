import { decodeFrame, encodeFrame } from './frame.ts';

/** One frame on its way out or in. */
export class Packet {
  /** Going out the whole frame, coming in only the body. */
  buffer: Uint8Array = new Uint8Array();
  protocol = 0;

  onWrite(id: number, body: Uint8Array): void {
    this.buffer = encodeFrame(id, body);
  }

  onWriteString(id: number, text: string): void {
    this.onWrite(id, new TextEncoder().encode(text));
  }

  /** Takes what the socket received; says what is wrong when it is no frame. */
  onReacive(data: unknown): string | null {
    const frame = decodeFrame(data);
    if (typeof frame === 'string') return frame;
    this.protocol = frame.id;
    this.buffer = frame.body;
    return null;
  }

  onClear(): void {
    this.buffer = new Uint8Array();
  }
}
