/*
 * Lets the player give part of the company's cash and claim the votes won by yesterday's gifts.
 * The panel first shows what CharityData already holds, then fetches, and is drawn again when the
 * refresh notification arrives. A gift runs from the slider through the money checks, and through
 * a question if it is large, to the request; its answer sets the total rolling. The slider's
 * bounds are worked out again on each refresh and whenever UPDATEINFO is heard.
 */
import type { NumberRollAction } from '../../anim/actions/NumberRollAction.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { figure, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { CharityData, type OwnDonor } from './CharityData.ts';
import { priceTip } from './priceTip.ts';
import { donationBounds, perMille, untilSettlement, votePictures } from './terms.ts';

const TEXT = {
  thanks: 340106,
  lastRank: 340201,
  unranked: 340206,
  claim: 340208,
  rules: 340504,
  claimed: 340553,
  gotVotes: 340582,
  repayFirst: 340583,
  sure: 340584,
  go: 720255,
};
const REPAY_TAB = 2;

/**
 * A missing row reads as 0, so callers need no check of their own, but they have to cope with 0.
 */
const setting = (table: 'System' | 'SystemScroll' | 'SystemStr' | 'BankSystem', key: string): number =>
  Number(lumo.Config[table][key]?.Value ?? 0);
/**
 * In thousandths of the cash: 500 stands for half.
 */
const largestShare = (): number => setting('SystemScroll', 'Charity_Donate_Max_Rate');

/** Where the player gives, and claims the votes that yesterday's gifts have won. */
export class CharityReward extends BasePanel {
  declare donation_btn: ComButton;
  declare m_pSelectProgress: SelectProgress;
  declare donation_label: Label;
  declare donation_time_label: Label;
  declare rewardInfo: Label;
  declare lastRank: Label;
  declare voteInfo: Group;
  declare voteImage: Image;
  declare voteCaption: Label;
  declare voteNumLabel: Label;
  declare luckyInfo: Group;
  declare luckFeedbackLabel: Label;
  declare cb_get_reward_btn: ComButton;

  charity_data: OwnDonor | undefined;
  /** The gift just made, until the next refresh: the total is the roller's then. */
  add_money = 0;
  /** The company owes the bank too much to give anything away. */
  hasRepay = false;
  /**
   * Created in onCreate before initView binds the buttons, because an answered gift uses it at
   * once.
   */
  private roller!: NumberRollAction;

  constructor() {
    super();
    this.initApp('Charity/CharityRewardSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.roller = new lumo.NumberRollAction();
    this.atEnd(() => this.roller.onDestroy());
    this.initView();
    this.showGuideWithType(lumo.GuideUI.CharityReward);
  }

  initView(): void {
    this.tap(this.donation_btn, this.onDonation);
    this.tap(this.cb_get_reward_btn, this.claimVotes);
    // The tip is written by refreshSelectTip, which adds the player's cash and colours in whether
    // the minimum can be paid.
    this.m_pSelectProgress.canAutoChangeTipText(false);
    this.m_pSelectProgress.addChangeCallBack(this.refreshSelectTip, this);
    this.every(1000, this.UpdateTimeText);
    this.hear(lumo.CharityCommand.CHARITY_TOP_REFRESH, this.onrefresh);
    this.hear(lumo.MenuCommand.UPDATEINFO, this.initSlider);
    // The day has been settled.
    this.hear(lumo.ToolBarCommand.ShowRedPoint, ({ red_point_type: type }) => {
      if (type === lumo.RedPointType.Charity) CharityData.getSelfCharityData();
    });
    // Called once by hand, as the timer would leave the label unset for the first second.
    this.UpdateTimeText();
    // Draws from the stored record, which may still be undefined; the query below brings the
    // refresh.
    this.show();
    CharityData.getSelfCharityData();
  }

  override onrefresh(): void {
    this.showGuideWithType(lumo.GuideUI.CharityReward);
    this.show();
  }

  private show(): void {
    this.charity_data = CharityData.self_charity_data;
    this.setRewardUI();
    // The first pass after a gift only clears the mark and leaves the label to the roller. Writing
    // the total here would cut the roll short; the next pass writes it again.
    if (this.add_money > 0) this.add_money = 0;
    else this.roll(this.givenToday);
    this.initSlider();
    // Worked out anew on each pass, so a loan repaid in the meantime frees the button at the next
    // refresh.
    this.hasRepay = !lumo.BankData.canCharityDonate();
    this.donation_btn.gray = this.hasRepay;
  }

  private get givenToday(): number {
    return CharityData.self_charity_data?.donation_money ?? 0;
  }

  roll(value: number): void {
    this.donation_label.text = figure(value);
  }

  UpdateTimeText(): void {
    const left = untilSettlement(new Date(clock.date()), setting('System', 'Charity_Rank_Settlement_Time'));
    this.donation_time_label.text = lumo.TimeUtil.FormatTime(left, 3);
  }

  // ── Giving ─────────────────────────────────────────────────────────────────────────────────────────────────────

  initSlider(): void {
    const slider = this.m_pSelectProgress;
    const [minimum, maximum] = donationBounds(
      lumo.RoleData.Cash,
      setting('SystemScroll', 'Charity_Donate_Min'),
      largestShare(),
    );
    // The first proposal is what wins the day's medal.
    const forMedal = Number(lumo.Config.RoleMedal[lumo.MedalType.MTLove]?.ConditionalValue ?? maximum);
    slider.hs_sliderBar.grows = true;
    // A minimum of 0 means there is nothing to offer, so the slider takes no touches.
    slider.touchEnabled = slider.touchChildren = minimum > 0;
    // The proposal is capped by what may be given: with 5000 needed for the medal and a maximum of
    // 3000, it starts at 3000. Without a medal entry it starts at the maximum.
    slider.offer(minimum, maximum, Math.min(forMedal, maximum));
    this.refreshSelectTip();
  }

  refreshSelectTip(): void {
    const slider = this.m_pSelectProgress;
    // Measured against the minimum, not the chosen value, so moving the slider does not change
    // this answer.
    const canPay = lumo.RoleData.Cash >= slider.getMinimum();
    slider.setTipText(lumo.Utils.getRichCash() + priceTip(slider.getValue(), canPay));
  }

  onDonation(): void {
    if (this.hasRepay) return this.offerRepayment();
    const { MoneyManager } = lumo;
    const amount = this.m_pSelectProgress.getValue();
    // An amount of 0 ends here silently, before any money check.
    if (!amount || !MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, amount, MoneyEvent.CharityDonation)) return;
    if (!MoneyManager.MoneySub(MoneyTypeConfig.MTC_CASH, amount, MoneyEvent.CharityDonation)) return;

    const ofCash = amount / lumo.RoleData.Cash;
    // Both tests must hold: the amount exceeds a fixed sum, and it takes up a large part of the
    // permitted share. With cash reading 1000, a gift of 200 and a largest share of 500, the gift
    // is 0.2 / 0.5 = 0.4 of the limit, which exceeds a proportion setting of 30 but not one of 40.
    const isLarge =
      amount > setting('SystemStr', 'Contribution_Confirm') &&
      ofCash / (largestShare() / 1000) > setting('SystemStr', 'Contribution_Confirm_Proportion') / 100;
    if (!isLarge) return this.charityDonation(amount);
    const question = rich(TEXT.sure, figure(amount), Math.round(ofCash * 100));
    // Unless the player agrees, no request is sent.
    lumo.UpManager.dialog(question, (ok) => ok && this.charityDonation(amount));
  }

  private offerRepayment(): void {
    const why = rich(TEXT.repayFirst, figure(setting('BankSystem', 'Loan_Limit_CharityDonation')));
    lumo.UpManager.offer(why, text(TEXT.go), () => notify(lumo.BankCommand.LOAN_PANEL, { index: REPAY_TAB }));
  }

  charityDonation(amount: number): void {
    CharityData.getCharityDonation(amount).for(this, () => {
      // Has to be set before onrefresh below, since show reads it to decide who writes the total.
      this.add_money = amount;
      lumo.MessageTip.AddMessageInfo(text(TEXT.thanks));
      // Rolls to the total that the answer raised in CharityData, with roll writing each figure
      // into the label.
      this.roller.roll(this.givenToday, 1, this.roll, this);
      this.onrefresh();
    });
  }

  /** The guide proposes what its task still lacks. */
  override getGuideNode(): ComButton {
    const goal = lumo.ConfigTaskNew.getConfigByTaskId(lumo.TaskData.CurrTaskGuidanceId)?.Condition;
    if (goal) {
      const slider = this.m_pSelectProgress;
      // A goal of 1000 with 400 already given leaves 600 to propose; a goal already met gives 0,
      // not a negative amount.
      const lacking = Math.max(0, Number(goal.value ?? 0) - this.givenToday);
      // The task may lack more than the slider allows, so its maximum is raised to fit. Whether
      // the player can pay is still decided by MoneyCheck in onDonation.
      if (lacking > slider.getMaximum()) slider.setMaximum(lacking);
      slider.setValue(lacking, true);
    }
    return this.donation_btn;
  }

  // ── Yesterday's reward ─────────────────────────────────────────────────────────────────────────────────────────

  setRewardUI(): void {
    const { rank, yesterday_money, state, lucky, vote_type } = this.charity_data ?? {};
    const feedback = setting('System', 'Charity_Feedback_Percent');
    // The leading 0 keeps an empty table from yielding minus infinity.
    const lastPlace = Math.max(0, ...Object.values(lumo.Config.CharityRank).map((row) => Number(row?.Rank)));
    // The setting is in thousandths, so 15 reads as 1.5%.
    this.rewardInfo.text = text(TEXT.rules, lastPlace, `${feedback / 10}%`);

    const given = yesterday_money ?? 0;
    // Rank 0 counts as taking part, because those who gave without reaching a place win votes too;
    // hence the type check instead of a truth test.
    const tookPart = typeof rank === 'number' && given > 0;
    const isKnown = Boolean(this.charity_data);
    // Three outcomes: a place above 0 is printed, a known record without one reads as unranked,
    // and before the first answer the place stays blank.
    this.lastRank.text = `${text(TEXT.lastRank)}: ${(tookPart && rank) || (isKnown ? text(TEXT.unranked) : '')}`;
    this.voteImage.source = votePictures[vote_type ?? 0] ?? this.voteImage.source;
    this.voteCaption.text = isKnown ? text(tookPart ? 'charity.votes' : 'charity.gaveNothing') : '';
    this.voteNumLabel.visible = tookPart;
    this.voteNumLabel.text = figure(CharityData.votesOf(rank ?? 0));
    this.luckyInfo.visible = tookPart && lucky === 1;
    this.luckFeedbackLabel.text = figure(perMille(given, feedback));

    // State 1 alone is not enough: someone who gave nothing yesterday must not read that the votes
    // are claimed.
    const isClaimed = tookPart && state === 1;
    const button = this.cb_get_reward_btn;
    button.text = text(isClaimed ? TEXT.claimed : TEXT.claim);
    // The reason for having given nothing comes first, then that of having claimed already; null
    // means there is no objection to claiming.
    button.whyNot = !tookPart ? text('charity.gaveNothing') : isClaimed ? text('charity.claimedAlready') : null;
  }

  private claimVotes(): void {
    // The callback runs once the record is marked as claimed. The redraw is passed separately
    // through for, together with this panel, and then shows the claimed state.
    CharityData.getCharityGetVotes(() => {
      lumo.MessageTip.AddMessageInfo(text(TEXT.gotVotes));
      lumo.RedPoint.putOut(lumo.RedPointType.Charity);
    }).for(this, () => this.onrefresh());
  }
}
