import { WebSocket } from 'ws';
import { joinSchema } from '../../data/schema/join.ts';
import { requestId } from '../../practice/rule.ts';
import { ConfigProto } from '../../src/net/ConfigProto.ts';
import { decodeFrame, encodeFrame, type Frame } from '../../src/net/frame.ts';
import { loadSchema, type MessageRecord } from '../../src/net/Schema.ts';

const schema = loadSchema(joinSchema(), { strict: true });
const registry = new ConfigProto();
registry.registerProto();

/** Where the practice server answers. */
interface Served {
  url: string;
}

interface Platformed {
  sign: string;
  time: number;
  user: { open_id: string };
  server: Record<string, unknown>;
}

/** The platform login, as a browser that keeps its cookie. */
export async function platformLogin(
  practice: Served,
  openId = '',
  cookie = '',
): Promise<Platformed & { cookie: string }> {
  const address = `${practice.url}?action=user.login&ver=20170113&open_id=${openId}&platform=temp`;
  const answer = await fetch(address, { headers: cookie ? { cookie } : {} });
  const given = answer.headers.get('set-cookie')?.split(';')[0];
  return { ...((await answer.json()) as Platformed), cookie: given ?? cookie };
}

/** A player at the far end of the socket: sends requests and collects what comes back. */
export class Client {
  readonly received: { id: number; fields: MessageRecord }[] = [];
  isClosed = false;
  private sleepers: (() => void)[] = [];

  constructor(
    readonly socket: WebSocket,
    private readonly isJson = false,
  ) {
    socket.on('message', (data: Buffer) => {
      const { id, body } = decodeFrame(data) as Frame;
      const fields = isJson ? JSON.parse(body.toString()) : schema.decode(registry.getProtocol(id)!, body);
      this.received.push({ id, fields: fields as MessageRecord });
      this.wake();
    });
    socket.on('close', () => {
      this.isClosed = true;
      this.wake();
    });
  }

  private wake(): void {
    for (const sleeper of this.sleepers.splice(0)) sleeper();
  }

  send(name: string | number, fields: object = {}): void {
    const id = requestId(name);
    const body = this.isJson ? Buffer.from(JSON.stringify(fields)) : schema.encode(registry.getProtocol(id)!, fields);
    this.socket.send(encodeFrame(id, body));
  }

  /** The first message of this id that has not been taken yet. */
  async take(id: number): Promise<MessageRecord> {
    for (;;) {
      const at = this.received.findIndex((message) => message.id === id);
      if (at >= 0) return this.received.splice(at, 1)[0].fields;
      if (this.isClosed) throw new Error(`closed before ${id} came`);
      await new Promise<void>((done) => this.sleepers.push(done));
    }
  }

  async ask(name: string | number, fields: object = {}): Promise<MessageRecord> {
    this.send(name, fields);
    return this.take(requestId(name) + 100000);
  }
}

export async function connect(
  practice: Served,
  options: { isJson?: boolean; origin?: string; cookie?: string } = {},
): Promise<Client> {
  const socket = new WebSocket(practice.url.replace('http', 'ws'), {
    origin: options.origin,
    headers: { cookie: options.cookie ?? '' },
  });
  await new Promise((done, failed) => socket.on('open', done).on('error', failed));
  return new Client(socket, options.isJson);
}

export async function enter(practice: Served, account: string, isJson = false): Promise<Client> {
  const { sign, time } = await platformLogin(practice, account);
  const client = await connect(practice, { isJson });
  await client.ask('GReqLogin', { open_id: account, platform: 'temp', sign, time });
  return client;
}
