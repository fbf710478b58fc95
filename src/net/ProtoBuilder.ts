import { AppConfig } from '../core/platform/AppConfig.ts';
import { debug } from '../core/debug.ts';
import { report } from '../engine/report.ts';
import { resources } from '../engine/resource/Resources.ts';
import { ConfigProto } from './ConfigProto.ts';
import type { AnyRequest, RequestId, RequestOf } from './messages.ts';
import { type MessageRecord, Schema, type SchemaOptions } from './Schema.ts';

/** What every request can do besides holding its fields. */
export class jsonData {
  set(key: string, value: unknown): void {
    (this as MessageRecord)[key] = value;
  }
}

/** Makes the requests that models fill, and turns bodies into records and back. */
export class ProtoBuilder {
  private static instance: ProtoBuilder | null = null;

  private constructor(private readonly schema: Schema) {}

  /** The start waits for the group "proto" before it builds the first message. */
  static getInstance(): ProtoBuilder {
    return (this.instance ??= this.load(resources.text('game_proto')));
  }

  /** Reads the schema before anybody needs it. One that arrived cut cannot be read: it counts as missing, and comes anew. */
  static prepare(): boolean {
    try {
      this.getInstance();
      return true;
    } catch (error) {
      report('the message schema cannot be read', error);
      resources.discard('game_proto');
      return false;
    }
  }

  static load(schema: string, options?: SchemaOptions): ProtoBuilder {
    if (!schema) throw new Error('The message schema "game_proto" has not been loaded');
    return (this.instance = new ProtoBuilder(new Schema(schema, options)));
  }

  static newClazz<I extends RequestId>(id: I): RequestOf<I>;
  static newClazz(id: number): AnyRequest | null;
  static newClazz(id: number): AnyRequest | null {
    return this.getInstance().newClazz(id);
  }

  /** The body of a request. */
  static encode(message: AnyRequest): Uint8Array {
    return this.getInstance().encode(message);
  }

  /** The record in a body, or null when it cannot be read. */
  static decode(id: number, body: Uint8Array): MessageRecord | null {
    return AppConfig.IsProto ? this.decodeProto(id, body) : this.decodeJson(id, body);
  }

  static decodeProto(id: number, body: Uint8Array): MessageRecord | null {
    return this.getInstance().decodeProto(id, body);
  }

  static decodeJson(id: number, body: Uint8Array): MessageRecord | null {
    return this.getInstance().decodeJson(id, body);
  }

  newClazz(id: number): AnyRequest | null {
    const name = ConfigProto.getProtocol(id);
    if (!name) {
      debug(`未找到协议:${id}`);
      return null;
    }
    return Object.assign(new jsonData(), this.schema.create(name), { protocol: id });
  }

  encode(message: AnyRequest): Uint8Array {
    if (!AppConfig.IsProto) return new TextEncoder().encode(toJson(message));
    return this.schema.encode(ConfigProto.getProtocol(message.protocol) ?? '', message);
  }

  decodeProto(id: number, body: Uint8Array): MessageRecord | null {
    const name = ConfigProto.getProtocol(id);
    if (!name) return null;
    try {
      return this.schema.decode(name, body);
    } catch {
      // The bytes may hold what is nobody's business; their number helps enough.
      report(`协议解析错误 ${name}, ${body.length} bytes`);
      return null;
    }
  }

  /** Frames of unknown id are read too: JSON describes itself. */
  decodeJson(id: number, body: Uint8Array): MessageRecord | null {
    const name = ConfigProto.getProtocol(id);
    try {
      const record: unknown = JSON.parse(new TextDecoder().decode(body));
      if (typeof record !== 'object' || record === null || Array.isArray(record)) throw new TypeError('no object');
      return name && this.schema.has(name) ? this.schema.complete(name, record as MessageRecord) : { ...record };
    } catch {
      report(`协议解析错误 ${name ?? id}, ${body.length} bytes`);
      return null;
    }
  }
}

/** Only what the caller has set travels, as with the binary form. */
function toJson(message: AnyRequest): string {
  return JSON.stringify(message, (_, value: unknown) => {
    if (value === null || (Array.isArray(value) && value.length === 0)) return undefined;
    return value instanceof Uint8Array ? [...value] : value;
  });
}
