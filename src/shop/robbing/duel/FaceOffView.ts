/*
 * Fills in what all face-off screens share and runs the cooldown's display, while heirs supply the
 * team, the time left, the price and the action of the button. An heir draws its normal state
 * first and then calls `UpdateCDInfo`, which puts the cooldown over it. A tick each second redraws
 * time and price until nothing is left; then the normal group returns and `onCooldownEnd` takes
 * over. `team_timer` holds the way to stop that tick.
 */
import { markup, notify, rich, text } from '../../../core/words.ts';
import type { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Cost } from '../../../ui/pieces/Cost.tsx';
import type { Meter } from '../../../ui/pieces/Meter.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { UpgradeCom } from '../../../ui/upgrade/UpgradeCom.ts';
import type { TeamMember } from '../RobbedData.ts';
import { TEAM_SEATS } from '../terms.ts';

const TEXT = { speedUp: 508549, clearingCost: 290287, clearingPrompt: 720206, teamTooSmall: 711172 };
const SECOND = 1000;

/**
 * Two companies face each other over a building: their bosses and scores, the conditions, and one button, which ends
 * the team's cooldown while that runs.
 */
export abstract class FaceOffView<Data = unknown> extends BasePanel<Data> {
  declare m_pContent: Group;
  declare MyHeadGroup: Group;
  declare MyHead: Image;
  declare MyTeamLabel: Rich;
  declare MyScoreName: Label;
  declare MyScoreLabel: Label;
  declare OtherHeadGroup: Group;
  declare OtherHead: Image;
  declare OtherTeamLabel: Rich;
  declare OtherScoreName: Label;
  declare OtherScoreLabel: Label;
  declare imgStake: Image;
  declare lblStake: Label;
  declare lblFrameTitle: Label;
  declare m_pCondition: UpgradeCom;
  /** What gives way to the cooldown. */
  declare m_gpTip: Group;
  declare m_pTipLbl: Rich;
  declare m_pCDGroup: Group;
  declare cd_time: Label;
  declare Lbl_SpeedCost: Rich;
  declare RobbedBtn: ComButton;

  /** Only where the fight is paid for, and wears the building down. */
  declare m_pEffects: UpgradeCom;
  declare wear: Meter;
  /** How far it has come. */
  declare m_animLbl: Label;
  declare cost: Cost;
  declare label_tip: Label;

  /** Stops the cooldown's display. */
  private team_timer: (() => void) | null = null;

  abstract GetTeamList(): readonly TeamMember[];
  abstract onClickBtn(): void;
  abstract onClickMyTeam(): void;
  /**
   * Undefined or 0 makes a tap on the other side's head do nothing.
   */
  protected abstract get otherRid(): number | undefined;
  /** In seconds; nothing or less when there is none. */
  protected abstract get cooldown(): number;
  protected abstract get clearingPrice(): number;
  /**
   * Runs after the tick has stopped and the tip is back in view.
   */
  protected abstract onCooldownEnd(): void;

  override onCreate(): void {
    super.onCreate();
    // The button has one handler for both its uses, so an heir's `onClickBtn` has to tell the
    // fight from the clearing.
    this.tap(this.RobbedBtn, this.onClickBtn);
    this.tap(this.MyHeadGroup, this.onClickMyTeam);
    this.tap(this.OtherHeadGroup, this.onClickOtherRole);
  }

  /** The boss's own score counts too. */
  GetTeamScore(): number {
    // The sum starts from the boss's score, so an empty team still gives that. With 500 for him
    // and members of 120 and 80 it goes 500, 620, 700.
    return this.GetTeamList().reduce((sum, { capability }) => sum + capability, lumo.ClanUtil.GetHeroScore());
  }

  protected showOwnScore(): void {
    this.MyScoreLabel.text = lumo.Utils.ConvertNumberCommon(this.GetTeamScore());
  }

  setVSHead(own: number, other: number): void {
    this.MyHead.source = lumo.Utils.getRoleHalf(own);
    this.OtherHead.source = lumo.Utils.getRoleHalf(other);
  }

  protected showStake(type: number, name: number): void {
    this.imgStake.source = lumo.IconHelper.getBuildingIcon(type);
    this.lblStake.text = text(name);
  }

  protected showButton(caption: number, look: string, isGray = false): void {
    // The properties are set in the order written, and the wanted gray comes after them. A call
    // without `isGray` thus brings back the colour of a button that was gray.
    Object.assign(this.RobbedBtn, { gray: false, currentState: look, text: text(caption) });
    this.RobbedBtn.gray = isGray;
  }

  protected showCondition(line: string, isMet: boolean): void {
    this.m_pCondition.appendItem(line, isMet, true, true, null, false);
  }

  onClickOtherRole(): void {
    const rid = this.otherRid;
    if (!rid) return;
    lumo.PublicData.rid = rid;
    notify(lumo.RoleCommand.ROLE_CARDINFO, rid);
  }

  /** Offers the way to the team's editor while a seat is empty, and says whether one is. */
  protected asksForTeam(): boolean {
    // True tells the caller to stop. The player's reply to the dialog comes later and only through
    // the callback.
    if (this.GetTeamList().length >= TEAM_SEATS) return false;
    lumo.UpManager.dialog(text(TEXT.teamTooSmall), (isAgreed) => {
      if (isAgreed) this.onClickMyTeam();
    });
    return true;
  }

  // ── The cooldown ───────────────────────────────────────────────────────────────────────────────────────────────

  UpdateCDInfo(): void {
    // Stops an earlier tick, which would otherwise run on with no way left to end it. It also
    // shows the tip and hides the cooldown, so the visibilities below must be set after it.
    this.hideCooldown();
    this.team_timer = this.every(SECOND, this.UpdateTeamCD);
    this.showButton(TEXT.speedUp, 'Yellow');
    this.m_pCDGroup.visible = true;
    this.m_gpTip.visible = false;
    // The first tick is a second away, so the labels are filled now.
    this.UpdateTeamCD();
  }

  UpdateTeamCD(): void {
    const { Utils } = lumo;
    if (this.cooldown <= 0) {
      // Comes before `onCooldownEnd`, since an heir may redraw there and start a new cooldown,
      // which a later call would hide again.
      this.hideCooldown();
      return this.onCooldownEnd();
    }
    // Rounded up, so 0.4 seconds show as 1 and the clock does not read zero while the cooldown
    // runs.
    this.cd_time.text = Utils.formatTime(Math.ceil(this.cooldown));
    // Asked for at each tick, because an heir may work the price out from the time left.
    const price = Utils.ConvertNumberCommon(this.clearingPrice);
    this.Lbl_SpeedCost.text = `${this.clearingCaption}${Utils.getRichGold()}${markup`<color=#FFB347>${price}</color>`}`;
  }

  protected get clearingCaption(): string {
    return text(TEXT.clearingCost);
  }

  protected hideCooldown(): void {
    // Can be called with no tick running; the null keeps an old stop from being called twice.
    this.team_timer?.();
    this.team_timer = null;
    this.m_pCDGroup.visible = false;
    this.m_gpTip.visible = true;
  }

  protected payForClearing(reason: MoneyEvent | null, clear: () => void): void {
    // Read once, so that the prompt and the amount checked agree though the cooldown runs on.
    const price = this.clearingPrice;
    const prompt = rich(TEXT.clearingPrompt, markup(lumo.Utils.getRichGold()), price);
    this.IsEnoughMoney(MoneyTypeConfig.MTC_GOLD, price, clear, prompt, reason);
  }

  IsEnoughMoney(money: number, amount: number, paid: () => void, prompt = '', reason: MoneyEvent | null = null): void {
    lumo.MoneyManager.MoneyCheck(money, amount, reason, paid, prompt);
  }
}
