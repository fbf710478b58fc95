import protobuf, { type Field as ParsedField, type Reader, type Type, type Writer } from 'protobufjs';
import { recordMaker } from '../core/utils/recordMaker.ts';

/** A decoded message, before a caller says which one it is. */
export type MessageRecord = Record<string, unknown>;

export interface SchemaOptions {
  /** Throw when a record to encode holds a member that its message lacks, or a value that does not fit its field. */
  strict?: boolean;
}

type Kind = 'int32' | 'uint32' | 'sint32' | 'int64' | 'bool' | 'string' | 'bytes' | 'float' | 'double' | 'message';

interface Field {
  name: string;
  number: number;
  kind: Kind;
  repeated: boolean;
  wire: number;
  /** The type of a sub-record. */
  message: Message | null;
  /** What a reader gets where the sender left the field out. */
  absent: null | 0 | false;
}

interface Message {
  name: string;
  fields: Field[];
  byNumber: (Field | undefined)[];
  byName: Map<string, Field>;
  Record: new () => MessageRecord;
}

const WIRE: Record<Kind, number> = {
  int32: 0,
  uint32: 0,
  sint32: 0,
  int64: 0,
  bool: 0,
  double: 1,
  string: 2,
  bytes: 2,
  message: 2,
  float: 5,
};
const DELIMITED = 2;

/** Marks a number or flag whose absence says something else than 0 or false, such as "as before". */
const NULLABLE = '(nullable)';

/** `protocol` rides on every request and is no part of the message itself. */
const CARRIED = 'protocol';

/**
 * The message types of the game protocol, read from the schema text.
 *
 * We walk the fields ourselves: the library's own codec writes code at run time, which a strict content policy forbids.
 * Some servers leave out what is zero, so an absent number is 0 and an absent flag false, unless the field is marked
 * `nullable`. Any other absent value is `null`, an absent list is empty, and 64-bit numbers are plain numbers (the largest
 * one in use is far below 2^53).
 */
export class Schema {
  private readonly parsed: protobuf.Root;
  private readonly messages = new Map<string, Message>();
  private readonly strict: boolean;

  constructor(text: string, options: SchemaOptions = {}) {
    this.parsed = protobuf.parse(text, { keepCase: true }).root;
    this.strict = options.strict ?? false;
  }

  /** All message names, in the order of the text. */
  get names(): string[] {
    return this.parsed.nestedArray.filter((entry) => entry instanceof protobuf.Type).map((entry) => entry.name);
  }

  has(name: string): boolean {
    return this.find(name) !== null;
  }

  /** The fields of a message, for tools that describe it. */
  fieldsOf(name: string): readonly (Omit<Field, 'message'> & { message: string | null })[] {
    return this.message(name).fields.map((field) => ({ ...field, message: field.message?.name ?? null }));
  }

  /** A record to be filled and sent: every single value `null`, every list empty. */
  create(name: string): MessageRecord {
    const record = blankOf(this.message(name));
    for (const { name: field, repeated } of this.message(name).fields) if (!repeated) record[field] = null;
    return record;
  }

  encode(name: string, record: object): Uint8Array {
    const writer = new protobuf.Writer();
    this.write(writer, this.message(name), record as MessageRecord);
    return writer.finish();
  }

  /** Throws when the bytes are no message of this type. */
  decode(name: string, bytes: Uint8Array): MessageRecord {
    const reader = new protobuf.Reader(bytes);
    return read(reader, this.message(name), bytes.length);
  }

  /** Brings a record that came as JSON into the form that `decode` gives. Members the schema does not know stay. */
  complete(name: string, json: MessageRecord): MessageRecord {
    return complete(this.message(name), json);
  }

  private message(name: string): Message {
    const message = this.find(name);
    if (!message) throw new Error(`The schema has no message ${name}`);
    return message;
  }

  /** Types are prepared on first use: a session meets a fraction of them. */
  private find(name: string): Message | null {
    const known = this.messages.get(name);
    if (known) return known;
    const type = this.parsed.get(name);
    return type instanceof protobuf.Type ? this.prepare(type) : null;
  }

  private prepare(type: Type): Message {
    const message: Message = { name: type.name, fields: [], byNumber: [], byName: new Map(), Record: recordMaker() };
    this.messages.set(type.name, message);
    for (const parsed of type.fieldsArray) {
      const field = this.field(parsed);
      message.fields.push(field);
      message.byNumber[field.number] = field;
      message.byName.set(field.name, field);
    }
    return message;
  }

  private field(parsed: ParsedField): Field {
    const scalar = parsed.type in WIRE && parsed.type !== 'message';
    const kind = scalar ? (parsed.type as Kind) : 'message';
    const message = scalar ? null : this.find(parsed.type);
    if (!scalar && !message)
      throw new Error(`${parsed.parent?.name}.${parsed.name} has the unknown type ${parsed.type}`);
    const zero = kind === 'bool' ? false : 0;
    const absent = WIRE[kind] === DELIMITED || parsed.options?.[NULLABLE] ? null : zero;
    return { name: parsed.name, number: parsed.id, kind, repeated: parsed.repeated, wire: WIRE[kind], message, absent };
  }

  private write(writer: Writer, message: Message, record: MessageRecord): void {
    if (this.strict) {
      const stranger = Object.keys(record).find((key) => key !== CARRIED && !message.byName.has(key));
      if (stranger) throw new Error(`${message.name} has no field ${stranger}`);
    }
    for (const field of message.fields) {
      const value = record[field.name];
      if (value === null || value === undefined) continue;
      if (!field.repeated) this.writeValue(writer, message, field, value);
      else for (const entry of value as Iterable<unknown>) this.writeValue(writer, message, field, entry);
    }
  }

  private writeValue(writer: Writer, message: Message, field: Field, value: unknown): void {
    writer.uint32((field.number << 3) | field.wire);
    if (field.message) {
      writer.fork();
      this.write(writer, field.message, value as MessageRecord);
      writer.ldelim();
      return;
    }
    const fitting = coerce(field.kind, value);
    if (this.strict && !fits(field.kind, fitting, value)) {
      throw new Error(`${message.name}.${field.name} (${field.kind}) cannot hold ${String(value)}`);
    }
    writer[field.kind as 'string'](fitting as string);
  }
}

export function loadSchema(text: string, options?: SchemaOptions): Schema {
  return new Schema(text, options);
}

/** Always the same members in the same order, which keeps long lists quick to read. */
function blankOf(message: Message): MessageRecord {
  const record = new message.Record();
  for (const field of message.fields) record[field.name] = field.repeated ? [] : field.absent;
  return record;
}

function read(reader: Reader, message: Message, end: number): MessageRecord {
  if (end > reader.len) throw new RangeError(`${message.name} is longer than its frame`);
  const record = blankOf(message);
  while (reader.pos < end) {
    const tag = reader.uint32();
    const wire = tag & 7;
    const field = message.byNumber[tag >>> 3];
    if (!field) reader.skipType(wire);
    else if (wire === field.wire) {
      const value = readValue(reader, field);
      if (field.repeated) (record[field.name] as unknown[]).push(value);
      else record[field.name] = value;
    } else if (field.repeated && wire === DELIMITED) readPacked(reader, field, record[field.name] as unknown[]);
    else reader.skipType(wire);
  }
  if (reader.pos !== end) throw new RangeError(`${message.name} ends in the middle of a field`);
  return record;
}

function readValue(reader: Reader, field: Field): unknown {
  switch (field.kind) {
    case 'int32':
      return reader.int32();
    case 'int64':
      return readInt64(reader);
    case 'string':
      return reader.string();
    case 'message': {
      const length = reader.uint32();
      return read(reader, field.message!, reader.pos + length);
    }
    default:
      return reader[field.kind]();
  }
}

/** Lists of numbers may also come as one block, whatever the schema says of them. */
function readPacked(reader: Reader, field: Field, list: unknown[]): void {
  const length = reader.uint32();
  const end = reader.pos + length;
  if (end > reader.len) throw new RangeError(`${field.name} is longer than its frame`);
  while (reader.pos < end) list.push(readValue(reader, field));
}

function readInt64(reader: Reader): number {
  let low = 0;
  let high = 0;
  for (let shift = 0; shift < 70; shift += 7) {
    if (reader.pos >= reader.len) throw new RangeError('a number is cut short');
    const byte = reader.buf[reader.pos++];
    const bits = byte & 127;
    if (shift < 28) low |= bits << shift;
    else if (shift > 28) high |= bits << (shift - 32);
    else {
      low |= bits << 28;
      high = bits >> 4;
    }
    if (byte < 128) return high * 0x1_0000_0000 + (low >>> 0);
  }
  throw new RangeError('a number does not end');
}

function complete(message: Message, json: MessageRecord): MessageRecord {
  const record = Object.assign(blankOf(message), json);
  for (const field of message.fields) {
    const value = record[field.name];
    if (field.repeated) {
      // Some servers write a list as a map by number.
      const list = typeof value === 'object' ? Object.values(value ?? {}) : [];
      record[field.name] = list.map((entry) => completeValue(field, entry));
    } else record[field.name] = value === null || value === undefined ? field.absent : completeValue(field, value);
  }
  return record;
}

function completeValue(field: Field, value: unknown): unknown {
  if (!field.message) return coerce(field.kind, value);
  return complete(field.message, typeof value === 'object' && value !== null ? (value as MessageRecord) : {});
}

/** Callers hand over numbers as text and the other way round; each field takes what it can hold. */
function coerce(kind: Kind, value: unknown): unknown {
  switch (kind) {
    case 'string':
      return String(value);
    case 'bool':
      return Boolean(value);
    case 'bytes':
      return value instanceof Uint8Array ? value : Uint8Array.from(value as Iterable<number>);
    case 'float':
    case 'double':
      return Number(value);
    default:
      return Math.trunc(Number(value)) || 0;
  }
}

function fits(kind: Kind, fitting: unknown, value: unknown): boolean {
  if (typeof fitting !== 'number') return typeof value !== 'object' || kind === 'bytes';
  if (fitting !== Number(value)) return false;
  if (kind === 'int32' || kind === 'sint32') return fitting === (fitting | 0);
  if (kind === 'uint32') return fitting === fitting >>> 0;
  return kind !== 'int64' || Number.isSafeInteger(fitting);
}
