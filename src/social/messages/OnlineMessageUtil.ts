import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { noticeArguments } from '../noticeArguments.ts';
import type { OnlineMessage } from './OnlineMessageModule.ts';
import { OnlineMessageType as Type } from './OnlineMessageType.ts';

/** What a row shows of a message, and whom its links mean. */
export interface MessageRecord {
  tip_name: string;
  btn_text: string;
  message_lab: string;
  role_id?: number;
  role_id2?: number;
  clan_id?: number;
}

type Ids = Pick<MessageRecord, 'role_id' | 'role_id2' | 'clan_id'>;

interface Kind {
  /** The values of its text, from its decoded arguments; null for a kind that has only a title. */
  read?(parts: string[]): (Ids & { values: string[] }) | null;
  /** Goes to what it is about, and calls `done` once it is dealt with. */
  jump(message: OnlineMessage, done: () => void): void;
}

const TEXTS = 14000000;
const CAR_AUCTION_TAB = 2;
const VOTE_TAB = 1;

/** A role or a clan arrives as the kind of its link and its id. */
const linkOf = (part = ''): string => part.split(',')[0];
const idOf = (part = ''): number => Number(part.split(',')[1]);
const decoded = (argument = ''): string => String(lumo.NetArgDecoder.DecodeSingleParam(argument));

/** What, who calls for it, and whatever follows. */
const callOfMember: Kind['read'] = ([what, role, ...rest]) => ({
  values: [what, linkOf(role), ...rest],
  role_id: idOf(role),
});

const opens =
  (open: (message: OnlineMessage) => void): Kind['jump'] =>
  (message, done) => {
    open(message);
    done();
  };

/** The first argument is the id of the holding; without one there is only the hall to show. */
const showsOfficial = (tabs?: number): Kind['jump'] =>
  opens(({ push_data }) => {
    const id = Number(push_data.at(0)?.split('◆')[1]);
    if (id) notify(lumo.OfficialCommand.OFFICIAL_DELATE_AND_VOTE, { id, tabs });
    else notify(lumo.OfficialCommand.OFFICIAL_HALL);
  });

/** The argument at that place holds the arena's number, counted from 1. */
const entersArena = (place: number): Kind['jump'] =>
  opens(({ push_data }) => lumo.ArenaLink.follow(Number(push_data.at(place)?.split('◆')[1])));

const KINDS: Record<number, Kind | undefined> = {
  [Type.ClanRecruitment]: {
    read: ([clan, name, level, role, nick]) => ({
      values: [linkOf(clan), name, level, linkOf(role), nick],
      clan_id: idOf(clan),
      role_id: idOf(role),
    }),
    jump({ push_data }, done) {
      done();
      const clan = idOf(decoded(push_data[0]));
      if (clan) lumo.ClanMudule.SendJoinClanRes(clan);
    },
  },
  [Type.ClanSea]: { read: callOfMember, jump: opens(() => notify(lumo.ClanCommand.TeamAthleticsSubView, false)) },
  [Type.ClanPurchase]: { read: callOfMember, jump: opens(() => notify(lumo.ClanCommand.ClanPurchaseView, 0)) },
  [Type.ClanLandmark]: { read: callOfMember, jump: opens(() => notify(lumo.ClanCommand.ClanLandmarkView, false)) },
  [Type.ClanImpeach]: {
    read: ([clan, accuser, nick, accused, otherNick]) => ({
      values: [clan, linkOf(accuser), nick, `next${linkOf(accused)}`, otherNick],
      role_id: idOf(accuser),
      role_id2: idOf(accused),
    }),
    jump: opens(() => notify(lumo.ClanCommand.ImpeachmentView)),
  },
  [Type.OfficerVote]: {
    read: () => null,
    jump: showsOfficial(VOTE_TAB),
  },
  [Type.OfficerImpeach]: {
    read: () => null,
    jump: showsOfficial(),
  },
  [Type.Lottery]: { jump: opens(() => notify(lumo.CharityCommand.CHARITY_TICKET)) },
  [Type.Car]: { read: (values) => ({ values }), jump: opens(() => notify(lumo.CarCommand.CAR_OPEN, CAR_AUCTION_TAB)) },
  [Type.AuctionHouse]: { jump: opens(() => notify(lumo.AuctionCommand.AUCTION_INIT)) },
  [Type.Trade]: { jump: opens(() => notify(lumo.TradeCommand.TRADE_MAP, false)) },
  [Type.Friends]: {
    read: ([role, nick, value]) => ({ values: [linkOf(role), nick, value], role_id: idOf(role) }),
    jump({ push_data }, callback) {
      const [role, name, , investment] = push_data.map((argument) => decoded(argument));
      const offer = { rid: idOf(role), investment_id: Number(investment), name, callback };
      notify(lumo.SocialFriendsCommand.INVESTMENT, offer);
    },
  },
  [Type.ClanTradeWar]: { read: callOfMember, jump: entersArena(-1) },
  [Type.ClanTradeWarInvite]: { read: (values) => ({ values, clan_id: idOf(values[0]) }), jump: entersArena(0) },
  [Type.ClanSeaInvite]: { jump: opens(() => notify(lumo.ClanCommand.TeamAthleticsSubView)) },
};

/** What each kind of online message says, and where it leads. */
export class OnlineMessageUtil {
  /** Null for a kind that has no texts. */
  static describe({ push_id, push_data }: OnlineMessage): MessageRecord | null {
    const kind = KINDS[push_id];
    if (!kind) return null;
    const base = TEXTS + 100 * push_id;
    const record = { tip_name: text(base + 1), btn_text: text(base + 3), message_lab: '' };
    const read = kind.read ? kind.read(noticeArguments(push_data)) : { values: [] };
    if (!read) return record;
    const { values, ...ids } = read;
    return { ...record, ...ids, message_lab: text(base + 2, ...values.map((value) => value ?? '')) };
  }

  static MessageController(message: OnlineMessage, done: () => void): void {
    KINDS[message.push_id]?.jump(message, done);
  }

  /** Of each friend's offers only the newest. */
  static worthShowing(messages: readonly OnlineMessage[]): OnlineMessage[] {
    const friends = new Set<number>();
    return messages.filter(({ push_id, push_data }) => {
      if (push_id !== Type.Friends) return true;
      const friend = idOf(decoded(push_data[0]));
      return !friends.has(friend) && friends.add(friend);
    });
  }
}
