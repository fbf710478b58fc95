/*
 * Sends the black market's requests to the server, stores what the answers bring in the shared
 * BlackMarketData, and then tells the views through `notify` commands. Views thus draw from Data
 * or from the answer that a command carries. GReqBtTradeMain is the hub: sailing, taking the
 * reward and both upgrades change a little locally and then call it to get the server's own state.
 * Data must be written before the command that makes a view read it. Many requests also carry a
 * `reads` handler, which fetches the affected state anew instead of patching it.
 */
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { ActivityDot } from '../../core/ActivityDot.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type {
  BlackMarketPart,
  GResBattle,
  GResBlackTradeRobMatch,
  GResBtOpenShop,
  GResBtTradeNewLogs,
} from '../../net/messages.ts';
import { MsgRule } from '../../net/MsgRule.ts';
import { query, request } from '../../net/request.ts';
import { BlackMarketCommand as Command } from './BlackMarketCommand.ts';
import { BlackMarketData as Data, type LogEntry } from './BlackMarketData.ts';
import { type BoatAttributes, VoyageLeg } from './voyage.ts';

const TEXT = { calledLately: 690201, cannotCall: 690204, targetGone: 690261 };
const CALL = { Made: 0, TooSoon: 1 };

/** Which boat to raid. */
export const RaidTarget = { Current: 0, Another: 1 } as const;

/** The black market's requests. */
export class BlackMarketModel {
  // ── The voyage ─────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqBtTradeMain() {
    // takeMain has to come first, as the check after it reads the fresh mainData. If the reward
    // still counts as waiting while haved_reward says it was taken, flag and red point are put out
    // before the main view is redrawn.
    return query(ConfigProto.GReqBtTradeMain, {}, (answer) => {
      Data.takeMain(answer);
      if (Data.haveReward && Data.mainData.haved_reward) putOutReward();
      notify(Command.REFRESH_MAINVIEW, Data.mainData);
      notify(Command.CHECK_BOAT_POS);
    });
  }

  static GReqBtTradeNewLogs() {
    const answered = (news: GResBtTradeNewLogs): void => {
      // The whole log may have come while this was on its way.
      const isNew = ({ event_time, event_type }: LogEntry): boolean =>
        !Data.eventLog.some((known) => known.event_time === event_time && known.event_type === event_type);
      // Read before updateData takes in the news. Read afterwards, it would match the status in
      // the last check, and the end of a voyage would not lead to a reload.
      const wasAtSea = Data.mainData.trade_status !== VoyageLeg.Home;
      // Entries count as equal when both time and type match, so two different events of the same
      // second are both kept. The filter runs to its end before anything is pushed, so news are
      // compared with the old log and not with each other.
      Data.eventLog.push(...news.logs.filter(isNew));
      Data.updateData(news);
      Data.clearNormalEvent();
      Data.dealWithEventLog();
      notify(Command.MAINVIEW_RECV, Data.mainData);
      // News do not say whether the reward of the voyage that has just ended waits.
      if (wasAtSea && Data.mainData.trade_status === VoyageLeg.Home) this.GReqBtTradeMain();
    };
    // The time of the last entry tells the server how far the log reaches. An empty log, as after
    // setting sail, sends 0.
    const time = Data.eventLog.at(-1)?.event_time ?? 0;
    return request(ConfigProto.GReqBtTradeNewLogs, { time }, { answered });
  }

  static GReqBtTradeMission() {
    return query(ConfigProto.GReqBtTradeMission, {}, (answer) => notify(Command.REFRESH_CARGOVIEW, answer));
  }

  static GReqBtTradeSail(level_id: number, goods_id: number, destination_id: number) {
    return request(
      ConfigProto.GReqBtTradeSail,
      { level_id, goods_id, destination_id },
      {
        // The log of the last voyage is emptied before the new state is asked for, so that old and
        // new entries do not mix. REFRESH_MAINVIEW goes out at once with the data at hand;
        // GReqBtTradeMain sends it again when its answer is in.
        answered: () => {
          lumo.DotUtils.sendActivityDot(ActivityDot.BlackMarketStartTrade, 2);
          Data.eventLog = [];
          Data.dealWithEventLog();
          this.GReqBtTradeMain();
          notify(Command.REFRESH_MAINVIEW, Data.mainData);
        },
        reads: () => this.GReqBtTradeMain(),
      },
    );
  }

  static GReqBtTradeReward() {
    return request(
      ConfigProto.GReqBtTradeReward,
      {},
      {
        // flyCoins reads black_money in the same run that sends GReqBtTradeMain, before its answer
        // can replace mainData. The coins that fly are therefore those of the voyage just paid
        // out.
        answered: () => {
          Data.mainData.haved_reward = 1;
          putOutReward();
          this.GReqBtTradeMain();
          flyCoins(Data.mainData.black_money);
        },
        reads: () => this.GReqBtTradeMain(),
      },
    );
  }

  static GReqBtPiratesSetting(pirates_setting: number) {
    // The setting is stored only once the server has answered, so a refused change leaves mainData
    // as it was.
    return request(
      ConfigProto.GReqBtPiratesSetting,
      { pirates_setting },
      () => (Data.mainData.pirates_setting = pirates_setting),
    );
  }

  static GReqBtBattleLog(event_time: number, type: number) {
    return request(ConfigProto.GReqBtBattleLog, { event_time, type }, ({ battle }) => replay(battle, null));
  }

  static GReqGetAllOtherTradeDetail() {
    return query(ConfigProto.GReqGetAllOtherTradeDetail, {}, ({ details }) => {
      Data.otherBoats = details;
      notify(Command.LOAD_OTHER_BOAT);
    });
  }

  // ── Boat and crew ──────────────────────────────────────────────────────────────────────────────────────────────

  static GReqBtBoatInfo() {
    return query(ConfigProto.GReqBtBoatInfo, {}, (answer) => {
      Data.boatData = answer;
      notify(Command.REFRESH_BOAT_EQUIP);
    });
  }

  /** `addValue` is only for the celebration. From the bag a part is raised before the boat has ever been fetched. */
  static GReqBtUpgradePart(partId: number, addValue: string) {
    return request(
      ConfigProto.GReqBtUpgradePart,
      { part_id: partId },
      {
        pays: true,
        answered: () => {
          // Raising the level here lets REFRESH_BOAT_EQUIP show it without fetching the boat
          // again. If boatData is still missing, nothing is raised and the rest goes on.
          const part = Data.boatData?.parts.find(({ part_id }) => part_id === partId);
          if (part) part.level++;
          this.GReqBtTradeMain();
          lumo.EffectManager.startupEffect(IEffectType.BlackMarketUpgrade, { type: 'parts', partId, addValue });
          notify(Command.REFRESH_BOAT_EQUIP);
          notify(Command.REFRESH_EQUIP_UP, partId);
        },
        reads: () => [this.GReqBtTradeMain(), this.GReqBtBoatInfo()],
      },
    );
  }

  static GReqBtUpgradeBoat(addAttr: BoatAttributes) {
    return request(
      ConfigProto.GReqBtUpgradeBoat,
      {},
      {
        answered: () => {
          Data.mainData.boat_level++;
          // The level is kept twice, in mainData and in boatData, and both must rise. The `++`
          // stands in front so that the celebration gets the new level: 3 becomes 4 and 4 is
          // shown. Without boatData the figure raised one line above serves.
          const level = Data.boatData ? ++Data.boatData.level : Data.mainData.boat_level;
          lumo.EffectManager.startupEffect(IEffectType.BlackMarketUpgrade, { type: 'ship', addAttr, level });
          this.GReqBtTradeMain();
          notify(Command.REFRESH_BOAT_UP);
        },
        reads: () => [this.GReqBtTradeMain(), this.GReqBtBoatInfo()],
      },
    );
  }

  static GReqBtBlackPartLevel(part_id: number) {
    const show = (part: BlackMarketPart) => notify(Command.EQUIP_UP_VIEW, part);
    return request(ConfigProto.GReqBtBlackPartLevel, { part_id }, show);
  }

  static GReqStaffSetPosition(staff_id: number, position: number, move_equip = 0) {
    // Success leads to REFRESH_SAILOR by way of a new capability query. Failure sends
    // REFRESH_EDITSAILORTEAM with undefined, so its listeners must do without data.
    return lumo.StaffSeating.seatInTeam(staff_id, position, move_equip, {
      answered: () => this.GReqBlackTradeStaffCapability(),
      failed: () => notify(Command.REFRESH_EDITSAILORTEAM, undefined),
    });
  }

  static GReqBlackTradeStaffCapability() {
    return query(ConfigProto.GReqBlackTradeStaffCapability, {}, (answer) => notify(Command.REFRESH_SAILOR, answer));
  }

  // ── The store ──────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqBtOpenShop() {
    return query(ConfigProto.GReqBtOpenShop, {}, showStock);
  }

  static GReqRefreshBtShop() {
    return request(ConfigProto.GReqRefreshBtShop, {}, { answered: showStock, reads: () => this.GReqBtOpenShop() });
  }

  static GReqBtBuyCommodity(grid: number) {
    // Nothing is marked as sold here; the new stock and purse come with the GReqBtOpenShop that
    // `reads` sends.
    return request(ConfigProto.GReqBtBuyCommodity, { grid }, { reads: () => this.GReqBtOpenShop() });
  }

  static GReqBtShopBuyLog() {
    return query(ConfigProto.GReqBtShopBuyLog, {}, (answer) => notify(Command.REFRESH_CHANGERECORD, answer));
  }

  // ── Other players' boats ───────────────────────────────────────────────────────────────────────────────────────

  static GReqBtAssistMessageCD() {
    return request(ConfigProto.GReqBtAssistMessageCD, {}, ({ result }) => this.onCalledForHelp(result));
  }

  private static onCalledForHelp(result: number): void {
    // Only 0 goes on to the chat. A 1 says that the last call was too recent, and every other
    // number gets the general refusal.
    if (result !== CALL.Made) {
      return lumo.MessageTip.AddMessageError2Tag(result === CALL.TooSoon ? TEXT.calledLately : TEXT.cannotCall);
    }
    const link = MsgRule.BlackMarketAssistClk;
    lumo.OnlineMessageModule.pushChatOnClanChannel(lumo.OnlineMessageType.BlackMarketHelp, link, link);
    // The call is stamped with server time before UPDATE_ASSIST_CD, so that the countdown starts
    // from this call and not from the one before.
    Data.mainData.assist_request_time = lumo.Utils.getServerTime();
    notify(Command.UPDATE_ASSIST_CD);
  }

  static GReqBtAssistMain() {
    return query(ConfigProto.GReqBtAssistMain, {}, (answer) => notify(Command.REFRESH_ASSIST, answer));
  }

  static GReqBtAssist(assist_rid: number) {
    const reads = () => this.GReqBtAssistMain();
    const answered = ({ success }: { success: unknown }): void => void (success && reads());
    return request(ConfigProto.GReqBtAssist, { assist_rid }, { answered, reads });
  }

  static GReqBlackTradeRobMatch(type: number) {
    const answered = (match: GResBlackTradeRobMatch): void => {
      Data.lootTime = match.rob_cd;
      Data.lootMatchingTime = match.rob_match_cd;
      notify(Command.REFRESH_LOOT, match);
    };
    const asks = type === RaidTarget.Current;
    // Another falls back on asking for the current boat. Current has no fallback, since that would
    // be the same request again.
    const reads = asks ? undefined : () => this.GReqBlackTradeRobMatch(RaidTarget.Current);
    return request(ConfigProto.GReqBlackTradeRobMatch, { type }, { asks, answered, reads });
  }

  static GReqBlackTradeRob(target_rid: number, server_id: number) {
    return request(
      ConfigProto.GReqBlackTradeRob,
      { target_rid, server_id },
      {
        // The match is asked for before success is checked, so it is renewed even when the target
        // is gone. In that case there is no replay and lootTime is not stamped here.
        answered: ({ is_success, battles }) => {
          this.GReqBlackTradeRobMatch(RaidTarget.Current);
          if (!is_success) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.targetGone);
          Data.lootTime = lumo.Utils.getServerTime();
          // The coins fly when the replay calls back, not when the answer comes. Setting
          // addBlackCoin to 0 afterwards keeps a second call from showing them again, because
          // flyCoins passes over 0.
          replay(battles, () => {
            flyCoins(Data.addBlackCoin);
            Data.addBlackCoin = 0;
          });
        },
        reads: () => this.GReqBlackTradeRobMatch(RaidTarget.Current),
      },
    );
  }

  static GReqBtClearBlackTradeRobCD() {
    return request(
      ConfigProto.GReqBtClearBlackTradeRobCD,
      {},
      { answered: () => (Data.lootTime = 0), reads: () => this.GReqBlackTradeRobMatch(RaidTarget.Current) },
    );
  }
}

/**
 * The class above uses this constant inside its methods, so those that do must not be called while
 * this module is still loading.
 */
const showStock = (stock: GResBtOpenShop): void => notify(Command.REFRESH_STOREVIEW, stock);

function putOutReward(): void {
  Data.haveReward = false;
  lumo.RedPoint.putOut(lumo.RedPointType.BlackModelHaveReward);
}

function flyCoins(coins: number): void {
  if (coins) lumo.GainEffectManager.getInstance().AddMessage(null, coins, null, 'FBlackMarket_BigGold_png');
}

/**
 * The callback travels inside the view's data, and it is up to the view to call it. Null means
 * that nothing is left to do after the fight.
 */
function replay(battle: GResBattle | null, callback: (() => void) | null): void {
  notify(lumo.ClanCommand.AthleticeVsView, { battle, isPirate: true, callback });
}
