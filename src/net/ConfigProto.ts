import { ProtocolIds } from './ProtocolIds.ts';
import { PUSHES, REQUESTS } from './protocols.ts';

const ANSWER = 100000;

/** Which message travels under which number. */
export class ConfigProto extends ProtocolIds {
  private static instance: ConfigProto | null = null;

  private names = new Map<number, string>();

  static getInstance(): ConfigProto {
    return (this.instance ??= new ConfigProto());
  }

  static getResProtocol(id: number): number {
    return id + ANSWER;
  }

  static getReqProtocol(id: number): number {
    return id - ANSWER;
  }

  static getProtocol(id: number): string | null {
    return this.getInstance().getProtocol(id);
  }

  getProtocol(id: number): string | null {
    return this.names.get(id) ?? null;
  }

  /** Pushes go first: where a push shares its number with an answer of another name, the answer's name holds. */
  registerProto(): void {
    this.names = new Map();
    for (const [id, name] of PUSHES) this.register(id, name);
    for (const [id, request, answer] of REQUESTS) this.register(id, request, answer);
  }

  register(id: number, request: string, answer: string | null = null): void {
    this.names.set(id, request);
    if (answer) this.names.set(ConfigProto.getResProtocol(id), answer);
  }
}
