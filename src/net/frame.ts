/** One message of the socket: length (of all that follows it), protocol id, body; the numbers are big-endian. */
export interface Frame {
  id: number;
  body: Uint8Array;
}

const HEAD = 8;
const ID_SIZE = 4;

export function encodeFrame(id: number, body: Uint8Array): Uint8Array {
  const frame = new Uint8Array(HEAD + body.length);
  const view = new DataView(frame.buffer);
  view.setInt32(0, body.length + ID_SIZE);
  view.setInt32(4, id);
  frame.set(body, HEAD);
  return frame;
}

/** Gives the frame, or says in a few words what is wrong with the bytes. What follows the first frame is ignored. */
export function decodeFrame(data: unknown): Frame | string {
  const bytes = data instanceof ArrayBuffer ? new Uint8Array(data) : data;
  if (!(bytes instanceof Uint8Array)) return 'not binary';
  if (bytes.length < HEAD) return `only ${bytes.length} bytes`;
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const length = view.getInt32(0);
  if (length < ID_SIZE) return `impossible length ${length}`;
  if (length > bytes.length - ID_SIZE) return `announces ${length} bytes, holds ${bytes.length - ID_SIZE}`;
  return { id: view.getInt32(4), body: bytes.subarray(HEAD, ID_SIZE + length) };
}
