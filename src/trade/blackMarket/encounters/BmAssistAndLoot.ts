/*
 * Shows another player's boat and offers one of two dealings with it, chosen in onCreate by
 * showType. Helping draws the boat it was given and sends its request from the button. Robbing
 * first asks the server for a target, draws it when REFRESH_LOOT brings one, and then counts down
 * two waits: the rest after a raid and the pause between searches. Both waits are worked out from
 * times kept in BlackMarketData, so the buttons check them afresh when tapped.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { figure, known, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { AssistedBoat, GResBlackTradeRobMatch } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { PopUpComponent } from '../../../ui/panel/PopUpComponent.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketData as Data } from '../BlackMarketData.ts';
import { BlackMarketModel as Model, RaidTarget } from '../BlackMarketModel.ts';
import { type BmMainEffect, ShipState } from '../sea/BmMainEffect.ts';
import { goldToSkip } from '../voyage.ts';

/** 1 helps that clan mate; 2 robs whomever the server finds. */
export type Encounter = { showType: 1; viewData: AssistedBoat } | { showType: 2 };

const TEXT = {
  skipCosts: 290287,
  skip: 599386,
  milesLeft: 690214,
  helpEarns: 690215,
  escort: 690216,
  escorted: 690218,
  rob: 690250,
  sighted: 690251,
  strength: 690252,
  robEarns: 690253,
  change: 690254,
  robsLeft: 690255,
  robTitle: 690256,
  stillSearching: 690257,
  skipQuestion: 690258,
  noRobsLeft: 690260,
  crewShort: 690262,
};

/** A button's colour brings letters of its own size. */
const LETTERS = 28;

const restLeft = (): number => Data.waitAfter(Data.lootTime, 'Rob_CD');
const searchLeft = (): number => Data.waitAfter(Data.lootMatchingTime, 'Rob_Change_Target_CD');
/**
 * Worked out anew at each call, so the price follows the rest still left.
 */
const skipPrice = (): number => goldToSkip(restLeft(), Number(lumo.Config.Exchange.Cd_Gold?.Value1));
const robsPerDay = (): number => Data.setting('Rob_Times_Limit_Per_Day');

/** Another player's boat at sea: to escort, or to raid. */
export class BmAssistAndLoot extends BasePanel<Encounter> {
  declare bar: PopUpComponent;
  declare mainEffect: BmMainEffect;
  declare label_title: Label;
  declare roleHead: RoleHead;
  declare label_name: Label;
  declare label_detail: Label;
  declare label_income: Label;
  declare label_tip: Label;
  declare grp_cd: Group;
  declare label_cd: Label;
  declare label_price: Rich;
  declare btn_change: ComButton;
  declare btn_deal: ComButton;

  /**
   * Null until the server has found a boat; until then both robbing buttons do nothing.
   */
  private target: GResBlackTradeRobMatch | null = null;
  private stopCountdown: (() => void) | null = null;

  constructor(encounter: Encounter) {
    super(encounter);
    this.initApp('BlackMarket/BmAssistAndLootSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const encounter = this.viewData;
    for (const button of [this.btn_change, this.btn_deal]) button.setFontSize(LETTERS);
    this.btn_change.visible = this.label_tip.visible = encounter.showType === 2;
    if (encounter.showType === 1) this.offerHelp(encounter.viewData);
    else this.lookForPrey();
    this.mainEffect.setCurState(ShipState.Sailing);
  }

  /** The day's raids are counted anew. */
  override beginDay(): void {
    // Helping shows no daily count, so it has nothing to ask for.
    if (this.viewData.showType === 2) Model.GReqBlackTradeRobMatch(RaidTarget.Current);
  }

  private showBoat(boat: AssistedBoat | GResBlackTradeRobMatch): void {
    this.roleHead.role = boat;
    this.label_name.text = known`${boat.nick} Lv ${boat.company_level}`;
    // Levels begin at 1 and ship types at 0: a boat of level 3 is drawn as type 2.
    this.mainEffect.setShipType(boat.boat_level - 1);
  }

  // ── Helping ────────────────────────────────────────────────────────────────────────────────────────────────────

  private offerHelp(mate: AssistedBoat): void {
    const showDone = (isDone: boolean): void => {
      this.btn_deal.disabled = isDone;
      this.btn_deal.text = text(isDone ? TEXT.escorted : TEXT.escort);
    };
    this.showBoat(mate);
    this.label_title.text = text('blackMarket.mateAtSea');
    this.label_detail.text = text(TEXT.milesLeft) + figure(mate.left_distance);
    this.label_income.text = text(TEXT.helpEarns, figure(mate.expect_income));
    showDone(false);
    this.tap(this.btn_deal, () => {
      // Disabled before the request goes out, so a second tap cannot send another. A refusal or a
      // failure enables it again.
      showDone(true);
      Model.GReqBtAssist(mate.rid).for(this, {
        answered: ({ success }) => {
          showDone(Boolean(success));
          if (!success) lumo.MessageTip.AddMessageError(text('blackMarket.noEscortNeeded'));
        },
        failed: () => showDone(false),
      });
    });
  }

  // ── Robbing ────────────────────────────────────────────────────────────────────────────────────────────────────

  private lookForPrey(): void {
    this.btn_deal.text = text(TEXT.rob);
    this.tap(this.btn_change, this.changeTarget);
    this.tap(this.btn_deal, this.rob);
    // Listening starts before the first request is sent, since the target is drawn from this
    // command.
    this.hear(BlackMarketCommand.REFRESH_LOOT, this.showTarget);
    Model.GReqBlackTradeRobMatch(RaidTarget.Current);
  }

  private get robsLeft(): number {
    // With a limit of 5, 3 raids leave 2, and 6 leave 0 rather than -1. Without a target the
    // result is NaN, so callers make sure of one first.
    return Math.max(0, robsPerDay() - Number(this.target?.rob_times));
  }

  private showTarget(target: GResBlackTradeRobMatch): void {
    // Set first, because robsLeft reads it further down.
    this.target = target;
    this.showBoat(target);
    this.bar.setTitle(text(TEXT.robTitle));
    this.label_title.text = text(TEXT.sighted);
    this.label_detail.text = text(TEXT.strength) + figure(target.total_score);
    this.label_income.text = text(TEXT.robEarns, figure(target.expect_rob));
    this.label_tip.text = text(TEXT.robsLeft, this.robsLeft, robsPerDay());
    // A new target may come while the old countdown still runs; without this, two would tick at
    // once.
    this.stopCountdown?.();
    // Each second redraws the waits. The tick that finds both over has already drawn the final
    // state; it gets false and stops the countdown.
    if (this.showWaits()) this.stopCountdown = this.every(1000, () => this.showWaits() || this.stopCountdown?.());
  }

  /** True while either runs. */
  private showWaits(): boolean {
    const [rest, search] = [restLeft(), searchLeft()];
    this.grp_cd.visible = rest > 0;
    // The raids left give way to the clock and the price while the rest lasts.
    this.label_tip.visible = rest <= 0;
    this.btn_deal.setFontSize(LETTERS);
    this.btn_deal.text = text(rest > 0 ? TEXT.skip : TEXT.rob);
    this.btn_change.gray = search > 0;
    this.btn_change.text = search > 0 ? `${search}s` : text(TEXT.change);
    if (rest > 0) {
      this.label_cd.text = lumo.Utils.diffTimeFormat('hh:mm:ss', rest);
      this.label_price.text = text(TEXT.skipCosts) + lumo.Utils.getRichGold() + skipPrice();
    }
    return rest > 0 || search > 0;
  }

  private changeTarget(): void {
    if (!this.target) return;
    if (!this.robsLeft) lumo.MessageTip.AddMessageInfo2Tag(TEXT.noRobsLeft);
    else if (searchLeft() > 0) lumo.MessageTip.AddMessageInfo2Tag(TEXT.stillSearching);
    else Model.GReqBlackTradeRobMatch(RaidTarget.Another);
  }

  /**
   * The refusals come first, so paying to skip the rest is offered only when a raid could follow:
   * with raids left and a full crew.
   */
  private rob(): void {
    if (!this.target) return;
    if (!this.robsLeft) lumo.MessageTip.AddMessageInfo2Tag(TEXT.noRobsLeft);
    else if (!Data.hasFullCrew()) lumo.MessageTip.AddMessageInfo2Tag(TEXT.crewShort);
    else if (restLeft() > 0) this.offerToSkip();
    else Model.GReqBlackTradeRob(this.target.target_rid, this.target.server_id);
  }

  private offerToSkip(): void {
    // Redraws at once when the answer comes, without waiting for the next tick.
    const skip = (): void => Model.GReqBtClearBlackTradeRobCD().for(this, () => this.showWaits());
    lumo.UpManager.dialog(rich(TEXT.skipQuestion, skipPrice()), (agreed) => {
      // The dialog can stay open while the rest runs out, and then nothing is paid. The price
      // below is worked out again, so it may differ from the one in the question.
      if (!agreed || restLeft() <= 0) return;
      lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, skipPrice(), MoneyEvent.BuyItem, skip);
    });
  }
}
