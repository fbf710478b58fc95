import { createHash, createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { setTimeout } from 'node:timers/promises';
import { bookOrder, isBooked, placeOrder } from './cashier/orders.ts';
import { type Language, named, textIn, translated } from './kit/texts.ts';
import { merge } from './merge.ts';
import type { Player } from './Player.ts';
import { Refusal, refuse } from './rule.ts';
import type { Account, World } from './world.ts';

/** A JSON answer, or the bytes of an archive. */
type Reply = Record<string, unknown> | Uint8Array | string;

/** One question to the platform: `action=user.login` is asked as "user.login", a path as "game/getNotice". */
export interface Question {
  action: string;
  query: URLSearchParams;
  /** The browser's own token, which proves that it opened an account here; never stored or logged. */
  session: string;
  /** Where the asker reached this server. */
  host: string;
  port: number;
  language: Language;
}

/** A game server as the lists show it; all of them lead into this one world. */
export interface Server {
  id: number;
  name: string;
  area_name: string;
  /** 1 new, 2 hot, 4 full. */
  status: number;
  /** End of the maintenance in seconds, 0 for none. */
  is_update: number;
  msg: string;
}

/** What a test has the platform do instead of its usual answer. */
export interface Overrule {
  /** Every action when left out. */
  action?: string;
  /** Only questions that hold these values, such as `{ file: 'h5-config' }` or `{ open_id: 'complete' }`. */
  query?: Record<string, string>;
  /** Laid over the usual reply; a text takes its place. */
  reply?: object | string;
  /** An HTTP status such as 500, with no reply. */
  status?: number;
  /** Milliseconds to wait before the answer. */
  delay?: number;
}

/** What the page's sheet says; it has no texts of its own. */
const CASHIER_WORDS = ['title', 'note', 'pay', 'cancel', 'failed'];

/** What the activity centre lists; the publisher's words before the login are another kind, and there are none. */
const ACTIVITY_NOTICE = '3';

function cityNotice(language: Language) {
  const [title, ...lines] = ['title', 'home', 'seasons', 'help'].map((key) => textIn(language, `notice.${key}`));
  const content = lines.map((line) => `<color=3AA0E8>●</color> ${line}`).join('\n\n');
  return { code: 0, data: { title, image_url: 'FActivityHub_News_png', data: [{ content }] } };
}

const sameText = (a: string, b: string): boolean =>
  timingSafeEqual(createHash('sha256').update(a).digest(), createHash('sha256').update(b).digest());

export class Platform {
  readonly servers: Server[];
  readonly overrules: Overrule[] = [];
  /** The last beacons, by path, for tests that follow the player's steps. */
  readonly beacons: { path: string; query: Record<string, string> }[] = [];

  constructor(
    private readonly world: World,
    private readonly archive: (name: string) => Uint8Array | undefined,
  ) {
    const later = Math.floor(world.now() / 1000) + 7 * 86400;
    this.servers = [
      { id: 1, name: named('server.1'), area_name: named('area.1'), status: 1, is_update: 0, msg: '' },
      { id: 2, name: named('server.2'), area_name: named('area.1'), status: 4, is_update: 0, msg: '' },
      {
        id: 3,
        name: named('server.3'),
        area_name: named('area.2'),
        status: 2,
        is_update: later,
        msg: named('maintenance'),
      },
    ];
  }

  /** The account behind an open id, which the client sends with or without its platform's prefix. */
  account(openId: string, platform: string): Account | undefined {
    return this.world.find(openId) ?? this.world.find(openId.replace(`${platform}.`, ''));
  }

  sign(account: Account, time: number): string {
    return createHmac('sha256', this.world.key).update(`${account.name}\n${time}`).digest('hex');
  }

  isSigned(account: Account, time: number, sign: string): boolean {
    return sameText(this.sign(account, time), sign);
  }

  /** Answers a question, with a bare status when it has no rule for it or a test wants it to fail. */
  async answer(question: Question): Promise<Reply | number> {
    const { action, query } = question;
    if (!Object.hasOwn(this.rules, action)) return 404;
    const overrule = this.overrules.findLast(
      (one) =>
        (one.action ?? action) === action &&
        Object.entries(one.query ?? {}).every(([key, value]) => query.get(key) === value),
    );
    if (overrule?.delay) await setTimeout(overrule.delay);
    if (overrule?.status) return overrule.status;
    if (typeof overrule?.reply === 'string') return overrule.reply;
    const reply = translated(this.rules[action](question), question.language);
    if (overrule?.reply && typeof reply === 'object') merge(reply, overrule.reply);
    return reply;
  }

  private readonly rules: Record<string, (question: Question) => Reply | number> = {
    'user.login': (question) => this.login(question),
    // Combined platforms ask for several logins at once; here there is one, and it is the one to take.
    'mplogin.login': (question) => ({ pfdata: { mplatform: this.login(question) }, tjpf: 'mplatform' }),
    'user.normalVersion': ({ query }) => {
      const server = this.servers.find(({ id }) => id === Number(query.get('server_id'))) ?? this.servers[0];
      return { normal_version: '', status: server.status, is_update_msg: server.msg, is_update: server.is_update };
    },
    'user.investor': ({ query }) => {
      const role = this.account(query.get('open_id') ?? '', query.get('platform') ?? '')?.role;
      return role?.rid ? { rid: role.rid, nick: role.nick, head: role.head } : { error: 10002 };
    },
    'server.lists': (question) => {
      const account = this.known(question);
      const data = this.servers.map((server) => {
        const record = this.serverRecord(server, question, account);
        const role = record.role ? account?.role : undefined;
        return { ...record, nick: role?.nick ?? null, level: role?.company_level ?? 0 };
      });
      return { error: 0, data };
    },
    'game.getNotice': ({ query, language }) =>
      query.get('type') === ACTIVITY_NOTICE ? cityNotice(language) : { code: -1 },
    'game/getNotice': () => ({ code: -1 }),
    'game.h5Download': ({ query }) => this.archive(query.get('file') ?? '') ?? 404,
    'game.get_sdk_info': () => ({ sign: randomBytes(16).toString('hex') }),
    'pay.order': (question) =>
      this.atCashier(question, (buyer) => ({
        ...placeOrder(buyer, Number(question.query.get('goods_id'))),
        rid: buyer.role.rid,
        words: Object.fromEntries(CASHIER_WORDS.map((key) => [key, textIn(question.language, `cashier.${key}`)])),
      })),
    'pay.book': (question) =>
      this.atCashier(question, (buyer) => {
        const order = question.query.get('order') ?? '';
        // Who never heard the answer pays again, and must not be told that it failed.
        if (isBooked(buyer, order)) return;
        // A game that has lost its line would never hear of the goods. The order stays open.
        if (!buyer.line) refuse('refused.notConnected');
        bookOrder(buyer, order);
      }),
    'pay/callback/ysdkandroid': (question) => this.note(question),
    'tencent.getRankList': () => ({ error: 0, msg: [] }),
    'tencent.setAchievement': () => ({ error: 0 }),
    'user/get_host': ({ host, port }) => ({ host: `http://${host}:${port}/`, status: 0 }),
    'api_for_backstage/monitoring': (question) => this.note(question),
    'lumo/taskMonitoring': (question) => this.note(question),
    'lumo/uiActivity': (question) => this.note(question),
    'lumo/index': () => 'Lumo',
  };

  /** Does something for the company that `rid` names, if it is the asker's to play. */
  private atCashier({ query, session, language }: Question, work: (buyer: Player) => object | void): Reply {
    const { world } = this;
    const rid = Number(query.get('rid'));
    const account = world.accounts.find(({ role }) => rid && role.rid === rid);
    try {
      if (!account || !this.mayUse(account, session)) return refuse('refused.notYourCompany');
      return { error: 0, ret: world.act(() => work(world.player(account))) };
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return { error: 1, code: 1, data: error.answerIn(language).msg };
    }
  }

  private note({ action, query }: Question): string {
    this.beacons.push({ path: action, query: Object.fromEntries(query) });
    if (this.beacons.length > 1000) this.beacons.shift();
    return '{}';
  }

  private ownerOf(session: string): string {
    return createHash('sha256').update(session).digest('hex');
  }

  /** A practice account, or one that the asker's own browser opened. */
  private mayUse({ owner }: Account, session: string): boolean {
    return !owner || sameText(owner, this.ownerOf(session));
  }

  private known({ query, session }: Question): Account | undefined {
    const account = this.account(query.get('open_id') ?? '', query.get('platform') ?? '');
    return account && this.mayUse(account, session) ? account : undefined;
  }

  /**
   * An open id is a name that others may know, so it opens an account only together with the session that made it.
   * Whoever comes without one, or with somebody else's, begins as a new guest.
   */
  private login(question: Question): Record<string, unknown> {
    const account = this.known(question) ?? this.world.open(this.ownerOf(question.session));
    const time = Math.floor(this.world.now() / 1000);
    return {
      error: 0,
      msg: '',
      sign: this.sign(account, time),
      time,
      create_time: account.role.create_time,
      normal_version: '',
      update_link: '',
      rdzx_url: '',
      reviewing: 0,
      in_white: false,
      wechat_account: { switch: 0, gzh: '' },
      qqgroup: { switch: 0, qqgroup: '' },
      // There is no page to follow here.
      user: { open_id: account.name, focus: 1, account_type: 0, is_follow: 0, head_img: '' },
      server: this.serverRecord(this.servers[0], question, account),
    };
  }

  private serverRecord(server: Server, { host, port }: Question, account?: Account): Record<string, unknown> {
    const role = server === this.servers[0] && !!account?.role.rid;
    return { ...server, host, port, http_port: port, role, is_update_msg: server.msg, login_status: true };
  }
}
