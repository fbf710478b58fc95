import { randomBytes } from 'node:crypto';
import { type Beginning, openPracticeAccount } from './accounts.ts';
import { chooseSeason, type Season } from './kit/calendar.ts';
import { passTime } from './kit/due.ts';
import { merge } from './merge.ts';
import type { Overrule, Platform } from './platform.ts';
import type { Line, Player } from './Player.ts';
import { findPush, requestId } from './rule.ts';
import { mute } from './social/chat.ts';
import type { World } from './world.ts';

interface Who {
  /** The open id, with or without its platform's prefix. */
  account: string;
}
interface Which extends Who {
  /** A request by name or id. */
  request: string | number;
}

const KICKS = {
  duplicate: 'GResDuplicateLogin',
  offline: 'GResForcedOffline',
  forbid: 'GResLoginForbid',
} as const;

/**
 * What tests may do to the running server. Each operation takes one record and, where the server is started as
 * `controlled`, is also reached as `POST /control/<operation>` with that record as JSON.
 */
export function makeControl(world: World, platform: Platform) {
  const player = ({ account }: Who): Player => {
    const found = platform.account(String(account), 'temp');
    if (!found) throw new Error(`There is no account ${account}`);
    return world.player(found);
  };
  const line = (who: Who): Line => {
    const connected = player(who).line;
    if (!connected) throw new Error(`${who.account} is not connected`);
    return connected;
  };

  return {
    /** Who there is. */
    accounts: () =>
      world.accounts.map((account) => ({
        account: account.name,
        rid: account.role.rid,
        nick: account.role.nick,
        isOnline: !!world.player(account).line,
      })),

    /** Opens a fresh practice account for one test: "new", "unattended" (no secretary yet), "complete" or "tycoon". */
    open: ({ like }: { like: Beginning }) => ({
      account: openPracticeAccount(world, like, `${like}-${randomBytes(4).toString('hex')}`).name,
    }),

    /** Sends a message unasked, by name or id. */
    push: ({ message, fields = {}, ...who }: Who & { message: string | number; fields?: object }) => {
      line(who).push(...findPush(message), fields);
    },

    /** The next such request gets this error instead of its answer. */
    fail: ({ request, code, msg, ...who }: Which & { code: number; msg?: string }) =>
      player(who).trouble.failNext(requestId(request), code, msg),

    /** Answers to such requests wait until `release`. */
    hold: ({ request, ...who }: Which) => player(who).trouble.hold(requestId(request)),
    release: ({ request, ...who }: Which) => ({ sent: player(who).trouble.release(requestId(request)) }),

    /** Answers go out in a random order. */
    shuffle: ({ on = true, ...who }: Who & { on?: boolean }) => {
      player(who).trouble.isMixing = on;
    },

    /** Sends one of the three kicks; `text` is what a forbidden player reads. */
    kick: ({ why = 'offline', text = '', ...who }: Who & { why?: keyof typeof KICKS; text?: string }) => {
      line(who).push(...findPush(KICKS[why]), why === 'forbid' ? { forbidReason: text } : {});
    },

    /** An official bans the player from the world channel for two minutes. */
    mute: (who: Who) => world.act(() => mute(player(who), world.rivals[0])),

    /** Cuts the line without a word. */
    drop: (who: Who) => line(who).drop(),

    /** Moves the server clock: by so many milliseconds, or to an hour like "23:59:40" of this day. */
    clock: ({ offset = 0, at, ...who }: Who & { offset?: number; at?: string }) => {
      const wanted = at
        ? new Date(world.now()).setHours(...(at.split(':').map(Number) as [number, number, number]), 0)
        : 0;
      player(who).clockOffset = at ? wanted - world.now() : offset;
      passTime(world);
    },

    /** Chooses the season, for everybody in this world. */
    season: ({ season }: { season: Season | 'turning' }) => chooseSeason(world, season),

    /** Lets the rivals of this world act, or rest again. */
    lively: ({ on = true }: { on?: boolean }) => {
      world.isLively = on;
    },

    /** Lays a patch over what is kept of a player; the client hears of it at its next request or login. */
    set: ({ role = {}, corners = {}, ...who }: Who & { role?: object; corners?: object }) => {
      const { account } = player(who);
      merge(account, { role, corners });
      world.changed();
      return { role: account.role, corners: account.corners };
    },

    /** The requests this player has sent, oldest first. */
    requests: (who: Who) => player(who).requests,

    /** Changes the platform's answers until `calm`: another reply, a status, a delay; see `Overrule`. */
    platform: (overrule: Overrule) => {
      platform.overrules.push(overrule);
    },
    calm: () => {
      platform.overrules.length = 0;
    },

    /** The beacons and reports the client sent. */
    beacons: () => platform.beacons,
  };
}

export type Control = ReturnType<typeof makeControl>;
