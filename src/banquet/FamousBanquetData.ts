/*
 * Keeps the client's picture of the banquets and makes the requests that change it. Answers and
 * pushes are stored in static fields, then a note from FamousBanquetCommand tells the views to
 * read them. Changes mostly end in a fresh read of the part they touched, so the server's word
 * replaces what was assumed. join_id ties it together: it must be set before the hall is loaded,
 * as an answer for another banquet is dropped.
 */
import type {
  Banquet,
  BanquetBroadcast,
  BanquetDanceResult,
  BanquetDrinker,
  BanquetInfo,
  BanquetOffer,
  BanquetWelfare,
  GResBanquetList,
} from '../../data/schema/messages.d.ts';
import { IEffectType } from '../anim/celebration/IEffectType.ts';
import { freshAtLogout } from '../core/atLogout.ts';
import { notify, rich, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import { query, request, send } from '../net/request.ts';
import type { Row } from '../core/tables/Config.ts';
import { BanquetBroadcastType, FBWelfareType } from './banquetTypes.ts';
import { FamousBanquetCommand as Command } from './FamousBanquetCommand.ts';
import { idOf, isCollected, keyOf, kindOf, partsOf, readWelfare, type WelfareEntry } from './welfare.ts';

/** A banquet of the list. The last three are worked out by the client. */
export interface ListedBanquet extends BanquetInfo {
  /**
   * From the config of the banquet's type, 0 where the type has no row there.
   */
  member_max: number;
  join_rate?: number;
  remain_time?: number;
}

/**
 * An offer of the shop with its config row already looked up; offers without a row never get this
 * far.
 */
export interface ExchangeEntry {
  index: number;
  item: Row<'PartyExchange'>;
  /** 0 while it can be taken. */
  is_exchange: number;
}

/**
 * A copy of the config row with a count added, so counting doesn't write into the config table.
 */
export type PacketCount = Row<'PartyRedPacket'> & { times: number };
export type BanquetLink = Pick<BanquetInfo, 'id' | 'type'>;

/**
 * Keys of texts. blessing is also a base: adding a blessing's id gives the key of its name.
 */
const TEXT = { elsewhere: 725115, gone: 725126, blessing: 725410 };
const inform = (key: number): void => lumo.MessageTip.AddMessageInfo2Tag(key);

/** The famous banquets: who gives one, the one the player is at, and what goes on there. */
export class FamousBanquetData {
  /**
   * Newest first; for the same moment the higher type, then the fuller banquet.
   */
  static banquets: ListedBanquet[] = [];
  /** 0 for none, -1 as long as nobody has said. */
  static join_id = -1;
  static join_times = 0;
  static create_times = 0;
  /** Only while the hall is open. */
  static banquet: Banquet | null = null;
  static JoinType = 0;
  static atmosphere = 0;
  /** Newest first. */
  static broadcasts: BanquetBroadcast[] = [];
  /** Both oldest first. */
  static uncollect_welfare: WelfareEntry[] = [];
  static collect_welfare: WelfareEntry[] = [];
  /**
   * Empty until the first counts are read, then one entry for each config row; type n is looked up
   * at n - 1.
   */
  static red_packet_times: PacketCount[] = [];
  /**
   * Blessing n is at n - 1, with a number of 0 for those the player lacks.
   */
  static bless_bag: { id: number; number: number }[] = [];
  static drink = 0;
  static drink_cup = 0;
  static drink_clear_times = 0;
  static targets: BanquetDrinker[] = [];
  /**
   * The two dice of the last drink, replaced by each answer.
   */
  static dice_A = 0;
  static dice_B = 0;
  static social_point = 0;
  static refresh_times = 0;
  /**
   * New state belongs above clearBanquetData: static fields get their values in written order, so
   * freshAtLogout(this) is called when all of these hold their first ones.
   */
  static exchange_items: ExchangeEntry[] = [];

  /** Also when the hall closes: whoever is let in again loads it anew. */
  static readonly clearBanquetData = freshAtLogout(this);

  /** New banquets are given only within these hours. */
  static isOpen(): boolean {
    return lumo.ActivityData.IsDailyOpen('Party_Open_Week', 'Party_Open_Time');
  }

  /**
   * Depends on the opening hours alone and not on gifts that wait to be collected.
   */
  static FamousBanquetRedPoint(): boolean {
    return this.isOpen();
  }

  // ── Getting in ─────────────────────────────────────────────────────────────────────────────────────────────────

  /** A link names the banquet that it leads to. */
  static GReqBanquetList(target?: BanquetLink) {
    const shows = (answer: GResBanquetList): void => {
      // 30 guests of 60 give 0.5 and come before 15 of 60 with 0.25.
      const rate = ({ member_num, member_max }: ListedBanquet): number => member_num / member_max;
      this.banquets = answer.banquets
        .map((one) => ({ ...one, member_max: lumo.Config.PartyType[one.type]?.PeopleLimit ?? 0 }))
        .sort((a, b) => b.create_time - a.create_time || b.type - a.type || rate(b) - rate(a));
      this.join_id = answer.join_id;
      this.join_times = answer.join_times;
      this.create_times = answer.create_times;
      notify(Command.FamousBanquetInviteView_Refresh);
    };
    // follow reads banquets and join_id, so it relies on shows having stored the answer. Without a
    // target the list is just refreshed.
    const answered = (): void => void (target && this.follow(target));
    return request(ConfigProto.GReqBanquetList, {}, { again: true, shows, answered });
  }

  /**
   * Leads to one of three ends: the list with the join window, the hall the player is in already,
   * or a message that the player is elsewhere.
   */
  private static follow(target: BanquetLink): void {
    const banquet = this.banquets.find(({ id }) => id === target.id);
    const lasts = lumo.Config.PartyType[target.type]?.TimeLimit ?? 0;
    // A banquet made at 1000 with a limit of 600 is still open at 1599 and gone at 1600. A type
    // without a config row lasts 0 and so counts as gone too.
    if (!banquet || banquet.create_time + lasts <= lumo.Utils.getServerTime()) return inform(TEXT.gone);
    // Covers both 0 and -1, so an unknown state is treated like being at no banquet.
    if (this.join_id <= 0) {
      notify(Command.FamousBanquetInviteView);
      notify(Command.FamousBanquetJoinView, target);
    } else if (this.join_id === target.id) notify(Command.FamousBanquetMainView);
    else {
      inform(TEXT.elsewhere);
      // A hall that is open still needs it.
      if (!this.banquet) this.clearBanquetData();
    }
  }

  /**
   * The id is known only from the answer here, while joining already has it from the list.
   */
  static GReqBanquetServe(type: number) {
    return request(
      ConfigProto.GReqBanquetServe,
      { type },
      { answered: ({ banquet_id }) => this.enter(banquet_id), ...this.entry() },
    );
  }

  static GReqBanquetJoin(join_type: number, banquet_type: number, id: number) {
    return request(
      ConfigProto.GReqBanquetJoin,
      { join_type, banquet_type, id },
      { answered: () => this.enter(id), ...this.entry() },
    );
  }

  /** Whoever was let in, though the answer was lost, is at another banquet than before. */
  private static entry() {
    // Taken when the request is made, to compare with what the list says later.
    const before = this.join_id;
    const enter = (): void => {
      // With 0 before and 42 in the list, the player was let in and the hall opens. If it was 42
      // already, nothing happens and the hall isn't opened twice.
      if (this.join_id > 0 && this.join_id !== before) this.enter(this.join_id);
    };
    return {
      // -1 means unknown and is passed on as null, so it can't be taken for a real value.
      addsTo: () => (this.join_id < 0 ? null : this.join_id),
      reads: () => this.GReqBanquetList().for({}, enter),
    };
  }

  private static enter(id: number): void {
    // Set before the hall opens: GReqBanquetMain ignores an answer whose id isn't join_id.
    this.join_id = id;
    notify(Command.FamousBanquetMainView);
  }

  // ── The hall ───────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqBanquetMain(id: number) {
    return query(ConfigProto.GReqBanquetMain, { id }, ({ info }) => {
      // The hall may have closed meanwhile: its news would reach the next banquet.
      if (!info || id !== this.join_id) return;
      this.banquet = info.banquet;
      // Each of these copes with null on its own. The note comes last, so the views find all parts
      // up to date.
      this.paraseBroadcasts(info.broadcasts);
      this.paraseWelfare(info.welfare);
      this.paraseRedPacketTimes(info.red_packet_times);
      this.JoinType = info.join_type;
      notify(Command.FamousBanquetMain_Refresh);
    });
  }

  static GReqBanquetTop(id: number) {
    return query(ConfigProto.GReqBanquetTop, { id }, (answer) => {
      // Only the atmosphere is kept; the ranking itself goes to the view with the note.
      this.atmosphere = answer.atmosphere;
      notify(Command.FamousBanquetRankView_Refresh, answer);
    });
  }

  /** Guests come by themselves. Whether the call was heard shows in the hall's cooldown. */
  static GReqBanquetConvenor(): void {
    send(ConfigProto.GReqBanquetConvenor);
    this.reload();
  }

  static GReqBanquetConvenorClearCd() {
    return request(ConfigProto.GReqBanquetConvenorClearCd, {}, { reads: () => this.reload() });
  }

  private static reload(): void {
    // Does nothing for 0 and -1, so it may be called after any request, even when the player is at
    // no banquet.
    if (this.join_id > 0) this.GReqBanquetMain(this.join_id);
  }

  static paraseBroadcasts(broadcasts: readonly BanquetBroadcast[] | null): void {
    // Null or an empty list leaves the known broadcasts as they are.
    if (broadcasts?.length) this.broadcasts = newestFirst(broadcasts);
  }

  /** The hall's own list may have told of it already. */
  static paraseBroadcastsPush(broadcast: BanquetBroadcast | null): void {
    // Returning here also holds back the note below, so fireworks told of twice are shown once.
    if (!broadcast || this.broadcasts.some((one) => keyOf(one) === keyOf(broadcast))) return;
    this.broadcasts = newestFirst([...this.broadcasts, broadcast]);
    if (kindOf(broadcast) !== BanquetBroadcastType.Fireworks) return;
    // The type is the second part of the broadcast, a text until Number turns it into a number.
    notify(Command.FamousBanquetFireworksBroadcasts, Number(partsOf(broadcast)[1]));
  }

  static paraseWelfare(welfare: BanquetWelfare | null): void {
    const now = lumo.Utils.getServerTime();
    // Null means no news: the gifts already known go through the same check again, which drops
    // those that have run out since.
    const told = welfare ? readWelfare(welfare) : [...this.uncollect_welfare, ...this.collect_welfare];
    // Gifts without an expired_time stay for good. One that expires at this very moment is
    // dropped.
    this.takeWelfare(told.filter((one) => !('expired_time' in one) || one.expired_time > now));
  }

  private static takeWelfare(entries: readonly WelfareEntry[]): void {
    // Sorted once before the split, so both lists come out oldest first. toSorted works on a copy
    // and leaves the caller's list alone.
    const all = entries.toSorted((a, b) => a.create_time - b.create_time);
    this.uncollect_welfare = all.filter((one) => !isCollected(one));
    this.collect_welfare = all.filter(isCollected);
  }

  static paraseWelfarePush(welfare: BanquetWelfare | null): void {
    // Null adds nothing, and the known gifts are only sorted anew.
    const added = welfare ? readWelfare(welfare) : [];
    const ids = new Set(added.map(idOf));
    // A gift may be told of twice, or again once it has been collected.
    const all = [...this.uncollect_welfare, ...this.collect_welfare].filter((one) => !ids.has(idOf(one)));
    // The known entry with the same id was taken out above, so the pushed one wins and may move
    // the gift from waiting to collected.
    this.takeWelfare([...all, ...added]);
  }

  /** Takes a gift over to the collected ones; null when it was not waiting. */
  private static collect(isMeant: (entry: WelfareEntry) => boolean): WelfareEntry | null {
    const entry = this.uncollect_welfare.find(isMeant);
    if (!entry) return null;
    this.uncollect_welfare = this.uncollect_welfare.filter((other) => other !== entry);
    // A marked copy goes into a new array; the entry handed back is the one that was waiting,
    // without the mark.
    this.collect_welfare = [...this.collect_welfare, { ...entry, is_reward: true } as WelfareEntry];
    return entry;
  }

  // ── Feast, dance and fireworks ─────────────────────────────────────────────────────────────────────────────────

  static GReqBanquetDrinkMain(id: number) {
    return query(ConfigProto.GReqBanquetDrinkMain, { id }, ({ drink, drink_cup, drink_clear_times, targets }) => {
      // The names must match the static fields exactly. this is the class, since arrow functions
      // keep it from the static method.
      Object.assign(this, { drink, drink_cup, drink_clear_times, targets });
      notify(Command.FamousBanquetFeastView_Refresh);
    });
  }

  static GReqBanquetDrink(id: number, rid: number, server_id: number) {
    return request(
      ConfigProto.GReqBanquetDrink,
      { id, rid, server_id },
      {
        answered: ({ dice_A, dice_B }) => {
          // Sends no note: the feast view is refreshed by GReqBanquetDrinkMain, which is read
          // again below.
          Object.assign(this, { dice_A, dice_B });
        },
        reads: () => this.GReqBanquetDrinkMain(this.join_id),
      },
    );
  }

  static GReqBanquetDrinkClear(id: number) {
    // Reads with join_id and not the id of the request, so the answer belongs to where the player
    // is now.
    return request(ConfigProto.GReqBanquetDrinkClear, { id }, { reads: () => this.GReqBanquetDrinkMain(this.join_id) });
  }

  static GReqBanquetDanceMain(id: number) {
    return query(ConfigProto.GReqBanquetDanceMain, { id }, (answer) =>
      notify(Command.FamousBanquetDanceView_Refresh, answer),
    );
  }

  static GReqBanquetDanceBuyTimes(type: number) {
    // The note lets the view begin a dance, and the dance page is read again for the times that
    // are left.
    return request(
      ConfigProto.GReqBanquetDanceBuyTimes,
      { type },
      { answered: () => notify(Command.FamousBanquetDanceStart), reads: () => this.GReqBanquetDanceMain(this.join_id) },
    );
  }

  static GReqBanquetDance(id: number, type: number, runs: readonly BanquetDanceResult[], use_teacher: boolean) {
    // Best combo first: 12, 30 and 7 go out as 30, 12, 7, and max_combo below is then the first
    // one's 30, or 0 when there were no runs.
    const result = runs.toSorted((a, b) => b.combo - a.combo);
    return request(
      ConfigProto.GReqBanquetDance,
      { id, type, result, use_teacher },
      {
        // The answer calls the atmosphere result too; it is renamed so that the sorted runs above
        // stay within reach.
        answered: ({ result: atmosphere }) =>
          notify(Command.FamousBanquetDanceResultView, {
            type,
            atmosphere,
            max_combo: result[0]?.combo ?? 0,
            social_point: lumo.Config.PartyDance[type]?.SocialPointAdd ?? 0,
          }),
        reads: () => this.GReqBanquetDanceMain(this.join_id),
      },
    );
  }

  static GReqBanquetFireworks(id: number, type: number) {
    const answered = (): void => notify(Command.FamousBanquetFireworksEffect, type);
    // The player has agreed to each by itself.
    return request(ConfigProto.GReqBanquetFireworks, { id, type }, { again: true, answered });
  }

  // ── Red packets ────────────────────────────────────────────────────────────────────────────────────────────────

  /** What it brings comes up once the packet has been seen. */
  static GReqBanquetSendRedPacket(id: number, type: number, blessings: string) {
    const gains = lumo.GainEffectManager.getInstance();
    // Stopped before the request goes out, so gains that arrive with the answer don't show over
    // the packet.
    gains.stopEffect();
    return request(
      ConfigProto.GReqBanquetSendRedPacket,
      { id, type, blessings },
      {
        pays: true,
        answered: () => lumo.EffectManager.startupEffect(IEffectType.FBRedPacket_Show),
        // Undoes the stop above; otherwise a failed request would leave later gains held back as
        // well.
        failed: () => gains.startEffect(),
        reads: () => this.reload(),
      },
    );
  }

  static GReqBanquetReceiveRedPacket(id: number, red_packet_id: number) {
    return request(
      ConfigProto.GReqBanquetReceiveRedPacket,
      { id, red_packet_id },
      {
        // The effect is given the packet's link, the same pair of ids that the result view needs.
        answered: () => lumo.EffectManager.startupEffect(IEffectType.FBRedPacket_Open, { id, red_packet_id }),
        reads: () => this.reload(),
      },
    );
  }

  static GReqBanquetRedPacketLog(id: number, red_packet_id: number) {
    return query(ConfigProto.GReqBanquetRedPacketLog, { id, red_packet_id }, (answer) => {
      // Looking at the log is what counts as opening. For a packet that wasn't waiting this finds
      // nothing and changes nothing, so a log can be read again freely.
      this.collect(({ type, info }) => type === FBWelfareType.RedPack && info.red_packet_id === red_packet_id);
      notify(Command.FamousBanquetRedPacket_Result, answer);
      notify(Command.FamousBanquetMain_Refresh);
    });
  }

  static paraseRedPacketTimes(counts: string | null): void {
    // Built on first use with every count at 0; later calls keep the entries, and a type that
    // isn't named keeps its last count.
    if (!this.red_packet_times.length) {
      this.red_packet_times = Object.values(lumo.Config.PartyRedPacket).map((row) => ({ ...row, times: 0 }));
    }
    // '1_3|2_0' sets type 1 to 3 and type 2 to 0. Null and empty text give no pairs at all.
    for (const pair of (counts ?? '').split('|').filter(Boolean)) {
      const [type, times] = pair.split('_').map(Number);
      const entry = this.red_packet_times.at(type - 1);
      // at() counts from the end for negative numbers, so type 0 would reach the last entry
      // without the check. It also keeps out a type that isn't a number.
      if (entry && type > 0) entry.times = times;
    }
  }

  static paraseRedPacketTimesPush(counts: string | null): void {
    // Nothing told, so the view isn't asked to draw again.
    if (!counts) return;
    this.paraseRedPacketTimes(counts);
    notify(Command.FamousBanquetRedPacketView_Refresh);
  }

  // ── Blessings and fortunes ─────────────────────────────────────────────────────────────────────────────────────

  static GReqBanquetSendBlessing(id: number, type: number) {
    return request(
      ConfigProto.GReqBanquetSendBlessing,
      { id, type },
      {
        pays: true,
        // The answer says which blessing it became; the type only says what was asked for.
        answered: ({ blessing_id }) => notify(Command.FamousBanquetSendBlessing, blessing_id),
        reads: () => this.reload(),
      },
    );
  }

  static GReqBanquetReceiveBlessing(banquet_id: number, blessing_packet_id: number) {
    return request(
      ConfigProto.GReqBanquetReceiveBlessing,
      { banquet_id, blessing_packet_id },
      {
        answered: ({ blessing_id }) => {
          const isMeant = ({ type, info }: WelfareEntry): boolean =>
            type === FBWelfareType.Blessing && info.blessing_packet_id === blessing_packet_id;
          // Told only if the gift was still waiting, so a repeated answer doesn't announce it
          // twice. The hall is refreshed either way.
          if (this.collect(isMeant)) tellBlessing(blessing_id);
          notify(Command.FamousBanquetMain_Refresh);
        },
        reads: () => this.reload(),
      },
    );
  }

  /**
   * Has no note of its own: the bag and its view are brought up to date by reading the blessings
   * again.
   */
  static GReqBanquetBlessingReward(id: number, blessing_type: number) {
    return request(
      ConfigProto.GReqBanquetBlessingReward,
      { id, blessing_type },
      { reads: () => this.GReqBanquetBlessingMain(this.join_id) },
    );
  }

  static GReqBanquetBlessingMain(id: number) {
    return query(ConfigProto.GReqBanquetBlessingMain, { id }, (answer) => {
      const counts = new Map(answer.blessing.map(({ blessing_id, number }) => [blessing_id, number]));
      // The highest id and not the number of rows, so gaps between ids can't cut the bag short.
      const highest = Math.max(...Object.values(lumo.Config.PartyBlessing).map(({ BlessingId }) => BlessingId));
      // With 5 as the highest id and an answer of four of blessing 2, the numbers are 0, 4, 0, 0,
      // 0.
      this.bless_bag = Array.from({ length: highest }, (_, n) => ({ id: n + 1, number: counts.get(n + 1) ?? 0 }));
      notify(Command.FamousBanquetBlessView_Refresh, answer);
    });
  }

  static GReqBanquetFortune(fortune_id: number, flag: number) {
    return request(
      ConfigProto.GReqBanquetFortune,
      { id: this.join_id, fortune_id, flag },
      {
        answered: ({ reward_id }) => {
          const isMeant = ({ type, info }: WelfareEntry): boolean =>
            type === FBWelfareType.Fortune && info.fortune_id === fortune_id;
          // A fortune is taken out of the waiting ones without being added to the collected ones,
          // unlike the gifts that go through collect.
          this.uncollect_welfare = this.uncollect_welfare.filter((entry) => !isMeant(entry));
          notify(Command.FamousBanquetFortune_Result, reward_id);
        },
        reads: () => this.reload(),
      },
    );
  }

  // ── The shop ───────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqBanquetExchangeMain() {
    return query(ConfigProto.GReqBanquetExchangeMain, {}, ({ point, refresh_times, list }) => {
      this.social_point = point;
      this.refresh_times = refresh_times;
      // Comes last, because it sends the refresh: points and refresh times must be in place when
      // the view reads them.
      this.takeOffers(list);
    });
  }

  /**
   * The answer isn't used; points and what has been taken are read again with the whole shop.
   */
  static GReqBanquetExchange(index: number, item_id: number) {
    return request(
      ConfigProto.GReqBanquetExchange,
      { index, item_id },
      { reads: () => this.GReqBanquetExchangeMain() },
    );
  }

  /** Only the whole shop says what the next deal costs. */
  static GReqBanquetExchangeRefresh() {
    return request(
      ConfigProto.GReqBanquetExchangeRefresh,
      {},
      {
        answered: ({ list }) => {
          // Shows the new offers at once, while the full read below is still on its way. The view
          // is refreshed a second time when that arrives.
          this.takeOffers(list);
          this.GReqBanquetExchangeMain();
        },
        reads: () => this.GReqBanquetExchangeMain(),
      },
    );
  }

  private static takeOffers(list: readonly BanquetOffer[]): void {
    // The exclamation mark only quiets the type check. An offer whose type has no config row is
    // undefined here and is dropped by the filter before anyone reads it.
    this.exchange_items = list
      .map(({ index, type, is_exchange }) => ({ index, item: lumo.Config.PartyExchange[type]!, is_exchange }))
      .filter(({ item }) => item)
      .sort((a, b) => a.index - b.index);
    notify(Command.FamousBanquetExchangeView_Refresh);
  }
}

/**
 * Returns a sorted copy, so a list that came with an answer isn't changed.
 */
const newestFirst = (list: readonly BanquetBroadcast[]): BanquetBroadcast[] =>
  list.toSorted((a, b) => b.create_time - a.create_time);

export function tellBlessing(id: number): void {
  // Blessing 3 has its name under 725410 + 3 = 725413, and the sentence under 725410 takes that
  // name in.
  lumo.MessageTip.AddMessageInfo(rich(TEXT.blessing, text(TEXT.blessing + id)));
}
