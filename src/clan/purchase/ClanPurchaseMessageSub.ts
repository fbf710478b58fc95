/*
 * Shows the seats of one purchase market with a countdown to its settlement, and lets the player
 * contend for a seat or call his clan to help. Opening clears the shared GroupBuying data, paints
 * once and asks the server. The refresh command then leads either to a repaint or, if it carries a
 * seat's index, to an attempt on that seat. A tick each second repaints the clock and the
 * protection times, asks again as the minutes pass, and leaves the panel when time is up.
 */
import type { Stop } from '../../core/chores.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { letGo } from '../../net/holds.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { ClanPurchaseRoleItem, type Seat } from './ClanPurchaseRoleItem.ts';

/**
 * The entry called names is a base to which the market's type is added: type 2 has its title at
 * 311002.
 */
const TEXT = {
  names: 311000,
  settledIn: 311101,
  teamIncomplete: 308110,
  postTooLow: 311025,
  isProtected: 311112,
  callTitle: 321682,
  callPrompt: 321683,
  called: 321684,
};
const DAY = 86400;
const NO_HEAD = 999999;
/** The row of `MessagePush` that prices the call, and the target that means the clan. */
const [CALL, TO_CLAN] = [3, 2];

/** The seats of one market, and the taking of one. */
export class ClanPurchaseMessageSub extends BasePanel<number> {
  declare imgBanner: Image;
  declare lblTitle: Label;
  declare lblCountdown: Label;
  declare lblScore: Label;
  declare seats: ListBox<Seat>;
  declare btnCall: ComButton;

  /**
   * The server time in seconds at which the market settles.
   */
  private settlement = 0;
  /**
   * The seconds that were left at the last request. The tick compares minutes with it.
   */
  private askedAt = 0;
  private stopTicking?: Stop;

  constructor(private readonly type: number) {
    super(type);
    this.initApp('clanPurchase/ClanPurchaseMessageSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanInfo, ConfigSystem, Utils } = lumo;
    // What is held may be of another market.
    ClanInfo.GroupBuying = {};
    ClanInfo.GroupBuyingRank = {};
    const midnight = Utils.getCurDayTime(0, 0, 0);
    // A setting that is missing, zero or not a number falls back to a full day, which puts the
    // settlement at the coming midnight.
    this.settlement = midnight + (Number(ConfigSystem.getValue('Group_Purchase_Settlement_Time')) || DAY);
    this.imgBanner.source = lumo.IconHelper.getClanPurchaseIcon(this.type);
    this.lblTitle.text = text(TEXT.names + this.type);
    this.seats.rowClass = ClanPurchaseRoleItem;
    this.tap(this.btnCall, this.callClan);
    // One command serves two purposes. A row's button sends its seat index, which starts an
    // attempt; without an index, or with 0, the panel is only painted again.
    this.hear(lumo.ClanCommand.refresh_ClanPurchaseMessageSub, (seat) => (seat ? this.take(seat) : this.fill()));
    // The rows judge by this index whether the player already holds a seat, so it must not outlast
    // the panel.
    this.atEnd(() => (lumo.ClanPurchaseData.myOccupyShopIndex = 0));
    this.stopTicking = this.every(1000, this.tick);
    this.fill();
    this.ask();
  }

  override onrefresh(): void {
    this.fill();
  }

  private get secondsLeft(): number {
    return Math.max(0, this.settlement - lumo.Utils.getServerTime());
  }

  private ask(): void {
    this.askedAt = this.secondsLeft;
    lumo.ClanMudule.GReqGroupBuyingScoreRank(this.type);
    lumo.ClanMudule.GReqGroupBuyingCompeteUI(this.type);
  }

  /**
   * Asks again when the rounded-up minute changes. Asked at 125 seconds, which is minute 3, it
   * stays quiet down to 121 and asks at 120, which is minute 2; the next request follows at 60.
   */
  private tick(): void {
    this.fill();
    const minuteOf = (seconds: number): number => Math.ceil(seconds / 60);
    if (this.secondsLeft < 1) {
      // A replay that lies above plays to its end first.
      if (!lumo.UpManager.CurrentPanel?.contains(this)) return;
      this.stopTicking?.();
      lumo.UpManager.history();
    } else if (minuteOf(this.secondsLeft) !== minuteOf(this.askedAt)) this.ask();
  }

  private fill(): void {
    const { ClanInfo, ClanPurchaseData, Utils } = lumo;
    const held = ClanInfo.GroupBuyingRank.occupied_arr;
    const { score } = ClanInfo.GroupBuying;
    this.lblCountdown.text = text(TEXT.settledIn) + Utils.diffTimeFormat('hh:mm:ss', this.secondsLeft);
    this.lblScore.text = score === undefined ? '' : Utils.toFixed(score, 1);
    // Until the ranking has arrived there are no seats to show. The countdown and the score above
    // are painted all the same.
    if (!held) return;
    ClanPurchaseData.myOccupyShopIndex = ClanPurchaseData.getMyOccupyShopIndex(held);
    // The seats come from the table, not from the answer, so a seat that nobody holds gets a row
    // too, filled from the empty values.
    this.seats.items = Object.values(Config.GroupPurchasePosition).map(({ Number: index, Position, Integral }) => {
      const { nick, ...holder } = held[index] ?? {};
      const empty = {
        clan_id: 0,
        occupied: index,
        head: NO_HEAD,
        head_url: 0,
        rid: 0,
        time: 0,
        clan_name: '',
        level: 0,
      };
      // Later parts win: the holder's data replaces the empty values, and the index, post and
      // points of the table replace anything of the same name in the answer.
      return { ...empty, ...holder, name: nick ?? '', index, position: Position, integral: Integral };
    });
  }

  private take(location: number): void {
    const { ClanInfo, MessageTip } = lumo;
    const seat = this.seats.items.find(({ index }) => index === location);
    if (!seat) return;
    if (!lumo.ClanUtil.GetTeamSize()) return MessageTip.AddMessageError2Tag(TEXT.teamIncomplete);
    // A larger number is a lower post. A director may not take a seat meant for the vice
    // president, but the president may take either.
    if (ClanInfo.Position > seat.position) {
      const posts = [ClanInfo.Position, seat.position].map((post) => ClanInfo.getPosition(post));
      return MessageTip.AddMessageError(rich(TEXT.postTooLow, ...posts));
    }
    if (seat.time > lumo.Utils.getServerTime()) return MessageTip.AddMessageError2Tag(TEXT.isProtected);

    // Lets go of the three things named under hold in the request below, so that the outcome of a
    // fight is not shown ahead of its replay.
    const callback = (): void => {
      letGo('labels', 'coins', 'items');
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.joinClanGroupBuying);
    };
    request(
      ConfigProto.GReqClanGroupBuyingCompetePK,
      { type: this.type, location },
      { hold: ['labels', 'coins', 'items'], answered() {}, reads: () => this.ask() },
    ).for(this, ({ battle }) => {
      // With rounds to show, the callback travels with the battle to the replay view. A seat won
      // without a fight has no replay, so it must be called here or the display would stay held.
      if (battle?.rounds.length) {
        notify(lumo.ClanCommand.AthleticeVsView, { battle, callback });
      } else callback();
      this.ask();
    });
  }

  private callClan(): void {
    const { MoneyManager, OnlineMessageModule, OnlineMessageType, Utils } = lumo;
    const price = Config.MessagePush[CALL].ClanNeedGold;
    // Runs only after the player has agreed and the money check has passed. The note in the clan's
    // chat waits in turn for the push request to call back.
    const call = (): void => {
      OnlineMessageModule.GReqPushingMessageData(OnlineMessageType.ClanPurchase, TO_CLAN, 0, () => {
        lumo.MessageTip.AddMessageInfo2Tag(TEXT.called);
        const market = text(TEXT.names + this.type);
        OnlineMessageModule.pushChatOnClanChannel(OnlineMessageType.ClanPurchase, market, lumo.MsgRule.GroupBuyTypeClk);
      });
    };
    const answered = (agreed: boolean) =>
      agreed && MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, price, MoneyEvent.Pushing, call);
    lumo.UpManager.dialog(rich(TEXT.callPrompt, markup(Utils.getRichSilver()), price), answered, text(TEXT.callTitle));
  }
}
