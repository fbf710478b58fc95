/*
 * Shows a challenged holding with the votes so far and casts the player's tickets for one side.
 * onCreate wires the controls before `begin`, which draws the page or closes it if the holding has
 * gone. RefreshView redraws from the newest record and starts the countdown once a vote is
 * running; the countdown closes the window when the time or the term runs out. Side and slider
 * hold the player's choice until OnVote has checked it and sends the request.
 */
import { Config } from '../../core/tables/Config.ts';
import { clock } from '../../core/utils/clock.ts';
import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { ConfigOfficial } from '../model/ConfigOfficial.ts';
import { isMe } from '../model/DataUserOfficialInfo.ts';
import { nameLink, postTitle, showCard } from '../people.ts';
import { buyTickets, HoldingPage, ticketsHeld, timeLeft } from './HoldingPage.ts';
import { agreeShare, Side } from './rules.ts';

export const SIDE_NAMES = { [Side.Agree]: 741136, [Side.Oppose]: 741137 };
const TEXT = { startedBy: 741134, bonus: 741278, records: 741195, noVote: 741142, level: 741089, noSide: 741201 };
const BAR_MOVES = 100;

/**
 * Width of the agreeing part at 100 percent; a share of 25 is drawn 155 wide.
 */
export const BAR_WIDTH = 620;

/** Spends tickets for or against a running impeachment. */
export class OfficialDelateVoteView extends HoldingPage {
  declare Img_Portrait: Image;
  declare Lbl_Post: Label;
  declare Lbl_Name: Rich;
  declare Lbl_Impeacher: Rich;
  declare Lbl_Time: Label;
  declare Img_AgreeShare: Image;
  declare Lbl_AgreeVotes: Label;
  declare Lbl_OpposeVotes: Label;
  declare Group_Bonus: Group;
  declare Lbl_Bonus: Label;
  declare Img_AgreeArrow: Image;
  declare Img_OpposeArrow: Image;
  declare Lbl_Records: Rich;
  declare Btn_Agree: Group;
  declare Btn_Oppose: Group;
  declare Lbl_Agree: Label;
  declare Lbl_Oppose: Label;
  declare Img_AgreeCheck: Group;
  declare Img_OpposeCheck: Group;
  declare Slider: SelectProgress;
  declare Lbl_Tickets: Label;
  declare Btn_Buy: ComButton;
  declare Btn_Vote: ComButton;

  /**
   * Null until one is chosen. OnVote tests it by truth value, so a side numbered 0 would count as
   * none.
   */
  protected side: Side | null = null;
  /**
   * Null before the first drawing, which sets the bar without a tween.
   */
  private shownShare: number | null = null;
  /**
   * RefreshView can run many times, but the countdown must be started once.
   */
  private isTicking = false;

  constructor(unique_id: number) {
    super(unique_id);
    this.initApp('Official/OfficialDelateVoteSkin');
  }

  protected get chosenCount(): number {
    return Math.floor(this.Slider.getValue());
  }

  override onCreate(): void {
    super.onCreate();
    this.initView();
    this.hear(lumo.OfficialCommand.DELATE_VOTE_REFRESH, this.RefreshView);
    this.hear(lumo.BagCommand.REFRESH_LIST, () => {
      // The bag changes for other items too; the slider is set up again just when the number of
      // tickets differs from the one shown.
      if (this.Lbl_Tickets.text !== String(ticketsHeld())) this.RefreshVoteSlider();
    });
    this.begin();
  }

  override onrefresh(): void {
    this.RefreshView();
  }

  protected initView(): void {
    // showCount writes the tip instead, since it must read at least 1 even where the slider's
    // value is 0.
    this.Slider.canAutoChangeTipText(false);
    this.Slider.addChangeCallBack(() => this.showCount());
    this.tap(this.Btn_Vote, () => this.OnVote());
    this.tap(this.Btn_Agree, () => this.chooseVote(Side.Agree), { spring: true });
    this.tap(this.Btn_Oppose, () => this.chooseVote(Side.Oppose), { spring: true });
    this.tap(this.Btn_Buy, buyTickets);
    this.listen(this.Lbl_Records, RichTextEvent.Link, this.LinkClick);
    for (const line of [this.Lbl_Name, this.Lbl_Impeacher]) {
      this.listen(line, RichTextEvent.Link, ({ text: rid }: RichTextEvent) => showCard(rid));
    }
  }

  protected showHolding(): void {
    this.chooseVote(null);
    lumo.OfficialModule.ReqOfficialInformation(this.unique_id);
    // Draws the record at hand without waiting for the answer to the request.
    this.RefreshView();
  }

  private setBaseData(): void {
    const { official_id, head, rid, nick, impeacher_rid, impeacher } = this.official;
    this.Img_Portrait.source = lumo.IconHelper.getPlayerHalf(`Role${head}`);
    this.Lbl_Post.text = postTitle(official_id);
    this.Lbl_Name.text = nameLink(rid, nick);
    this.Lbl_Impeacher.text = impeacher_rid ? rich(TEXT.startedBy, impeacher_rid, impeacher ?? '') : '';
  }

  private RefreshView(): void {
    // This comes first because it may close the window, and the rest would draw a holding whose
    // term is over.
    if (this.closesWithTerm()) return;
    this.setBaseData();
    // Stays where no vote is running; otherwise UpdateCD overwrites it below.
    this.Lbl_Time.text = '--';
    this.showVotes();
    this.RefreshVoteSlider();
    this.showBonus();
    this.Lbl_Records.text = rich(TEXT.records, 1);
    if (!this.isVoting) return;
    if (!this.isTicking) this.every(1000, this.UpdateCD);
    this.isTicking = true;
    this.UpdateCD();
  }

  private showVotes(): void {
    const [agree, oppose] = [this.official.agree, this.official.oppose];
    const share = agreeShare(agree, oppose);
    const width = (BAR_WIDTH * share) / 100;
    if (this.shownShare === null) this.Img_AgreeShare.width = width;
    else if (this.shownShare !== share) this.tween(this.Img_AgreeShare).to({ width }, BAR_MOVES);
    this.shownShare = share;
    this.Lbl_AgreeVotes.text = lumo.Utils.ConvertNumberCommon(agree);
    this.Lbl_OpposeVotes.text = lumo.Utils.ConvertNumberCommon(oppose);
  }

  /** The player's own challenge decides it only in a referendum of his own: others may call one on the same holder. */
  private get favouredSide(): Side | null {
    const [{ unique_id, pkIsWin }, { referendum_state, impeacher_rid }] = [lumo.OfficialModule2, this.official];
    if (!referendum_state) return null;
    // Own means both that the module's `unique_id` is this holding and that the player is its
    // challenger. Then `pkIsWin` decides; otherwise `referendum_state` does, and a set state other
    // than Agree favours Oppose. Without a state there is no side, so neither arrow nor bonus
    // shows.
    const isOwn = unique_id === this.unique_id && isMe(impeacher_rid);
    const agreeGains = isOwn ? pkIsWin : referendum_state === Number(Side.Agree);
    return agreeGains ? Side.Agree : Side.Oppose;
  }

  private showBonus(): void {
    const side = this.favouredSide;
    this.Img_AgreeArrow.visible = side === Side.Agree;
    this.Img_OpposeArrow.visible = side === Side.Oppose;
    this.Lbl_Bonus.text = side ? text(TEXT.bonus, text(SIDE_NAMES[side]), this.referendumBonus) : '';
  }

  /** With no more than the smallest vote there is nothing to choose, and one ticket is cast. */
  private RefreshVoteSlider(): void {
    const [{ Slider }, held] = [this, ticketsHeld()];
    const least = Number(Config.SystemScroll.Official_Vote_Add_Min.Value);
    const hasChoice = held > least;
    // With a least of 10, 50 tickets offer 10 to 50, starting at 10. Holding just 10 gives a range
    // from 0 with the value at 1, and the grey slider cannot be moved.
    Slider.offer(hasChoice ? least : 0, held, hasChoice ? least : 1);
    Slider.setStepValue(least);
    Slider.setGray(!hasChoice);
    Slider.touchEnabled = Slider.touchChildren = hasChoice;
    this.Lbl_Tickets.text = String(held);
    this.showCount();
  }

  private showCount(): void {
    this.Slider.setTipText(String(Math.max(1, this.chosenCount)));
  }

  private chooseVote(side: Side | null): void {
    this.side = side;
    this.Img_AgreeCheck.visible = side === Side.Agree;
    this.Img_OpposeCheck.visible = side === Side.Oppose;
  }

  /** Says whether the vote has passed every check. */
  protected OnVote(send = true): boolean {
    const { MessageTip } = lumo;
    const [count, level] = [this.chosenCount, ConfigOfficial.setting('Vote_Limit_Level')];
    // The first failed check speaks and the rest are skipped, so the order sets what the player
    // hears: no running vote, too few tickets, too low a level, no side. With `send` false the
    // same checks run without the request.
    if (!this.isVoting) MessageTip.AddMessageError(text(TEXT.noVote));
    else if (!count || count > ticketsHeld()) buyTickets();
    else if (lumo.RoleData.CompanyLevel < level) MessageTip.AddMessageError(text(TEXT.level, level));
    else if (!this.side) MessageTip.AddMessageError(text(TEXT.noSide));
    else {
      this.Slider.isSet = false;
      if (send) lumo.OfficialModule.ReqImpeachVote(this.unique_id, this.side, count);
      return true;
    }
    return false;
  }

  private UpdateCD(): void {
    if (this.closesWithTerm()) return;
    // Milliseconds keep the fraction: 0.4 seconds left still shows as 0, and the window closes
    // once the value is below zero.
    const left = this.official.impeach_time - clock.getServerTimeMill() / 1000;
    if (left < 0) this.closeAtEnd();
    else this.Lbl_Time.text = timeLeft(Math.floor(left));
  }

  private LinkClick(): void {
    lumo.OfficialModule.ImpeachRecordInfo(this.official.official_id, this.official.rid);
  }
}
