/*
 * Shows what a referendum against an office holder demands and leads the player from the challenge
 * to the payment. `setCondition` rates the conditions, and `judge` keeps the code of the first
 * unmet one in `refusalCode`, which greys the button and is checked first when it is tapped. A tap
 * then offers a battle or, once one has been fought over this holder, goes to `showVoteTips`,
 * which the battle's event reaches too. The price depends on the clan's number of officials, so
 * `showVoteTips` may have to wait for an answer and run again.
 */
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { DataUserOfficialInfo as Store, isMe } from '../model/DataUserOfficialInfo.ts';
import { buyTickets, NO_REFERENDUM, secondsUntil, ticketsHeld } from './HoldingPage.ts';
import { referendumTickets } from './rules.ts';
import { StartPage } from './StartPage.ts';

const TEXT = {
  conditions: 741271,
  level: 741272,
  clan: 741273,
  unengaged: 741274,
  termLeft: 741275,
  won: 741276,
  lost: 741277,
  challenge: 741279,
  wins: 741281,
  start: 741291,
  ownClan: 741298,
  hours: 719006,
};
/** A refusal's code is added to it. */
const REFUSALS = 741290;
const CODE = { level: 3, clan: 4, engaged: 5, term: 6 };
const DAY = 86400;

type CodedCondition = readonly [line: string, isMet: boolean, code: number];

/** Calls a referendum: first the teams meet, then the tickets are paid. */
export class OfficialPublicView extends StartPage {
  protected override endText = NO_REFERENDUM;
  /** How many officials the clan has, which the price of a referendum depends on. */
  private knowsOfficers = false;
  /** The player is to be told it as soon as it is known. */
  private awaitsPrice = false;
  /** Of the first condition that is not met; 0 while all are. */
  protected refusalCode = 0;

  override onCreate(): void {
    super.onCreate();
    this.hearChallenge();
    this.every(1000, this.updateCd);
  }

  protected hearChallenge(): void {
    this.hear(lumo.OfficialCommand.OFFICIAL_OFFICIALVOTE, () => this.hasFought && this.showVoteTips());
  }

  private askForOfficers(): void {
    lumo.OfficialModule2.GReqOfficialReferendumPunishment().for(this, {
      shows: () => (this.knowsOfficers = true),
      answered: () => this.awaitsPrice && this.showVoteTips(),
    });
  }

  /**
   * The module has one `battle` field for whichever holder was fought over, so the ids must match
   * or a fight over someone else would count here.
   */
  private get hasFought(): boolean {
    const { battle, unique_id } = lumo.OfficialModule2;
    return battle !== null && unique_id === this.unique_id;
  }

  protected override initView(): void {
    lumo.OfficialModule.ReqOfficialInformation(this.unique_id);
    this.askForOfficers();
    super.initView();
    this.DelateBtn.text = text(TEXT.start);
  }

  protected RefreshView(): void {
    if (!Store.IsWork(this.unique_id)) return;
    this.setCondition();
    this.updateCd();
  }

  protected setCondition(): void {
    const { ElectNeedCompanyLevel: level, ReferendumTime: term } = this.post;
    const isEngaged = Store.GetPublicNum() > 0 || Object.values(Store.MyRankInfo).some(Boolean);
    const termText = term === DAY ? 24 + text(TEXT.hours) : lumo.Utils.formatTime3(term);
    // The order matters: when several fail, the refusal names the topmost. The term left must
    // exceed `term`; exactly `term` seconds is too little.
    this.judge(TEXT.conditions, [
      [text(TEXT.level, level), lumo.RoleData.CompanyLevel >= level, CODE.level],
      [text(TEXT.clan), lumo.ClanInfo.ClanId !== 0, CODE.clan],
      [text(TEXT.unengaged), !isEngaged, CODE.engaged],
      [text(TEXT.termLeft, termText), secondsUntil(this.official.end_time) > term, CODE.term],
    ]);
    const lines = [1, 2, 3, 4, 5].map((n) => text(TEXT.wins + n, this.referendumBonus));
    this.showWinning(TEXT.wins, lines);
  }

  protected judge(title: number, conditions: readonly CodedCondition[]): void {
    const rows = conditions.map(([line, isMet]) => [line, isMet] as const);
    this.showConditions(title, rows);
    // With the clan and the term unmet, the clan's 4 is kept; with all met, `find` yields
    // undefined and the code is 0.
    this.refusalCode = conditions.find(([, isMet]) => !isMet)?.[2] ?? 0;
    this.DelateBtn.gray = this.refusalCode !== 0;
  }

  private updateCd(): void {
    if (!this.closesWithTerm()) this.showTimes();
  }

  protected OnDelate(): void {
    const { MessageTip, ClanUtil } = lumo;
    const { rid, clan_id, unique_id } = this.official;
    if (this.refusalCode) {
      return MessageTip.AddMessageError(text(REFUSALS + this.refusalCode, this.post.ElectNeedCompanyLevel));
    }
    // The clan condition has passed by now, so `ClanId` is not 0 and two clanless people are never
    // taken for clanmates.
    if (isMe(rid) || clan_id === lumo.ClanInfo.ClanId) return MessageTip.AddMessageError(text(TEXT.ownClan));
    if (this.hasFought) return this.showVoteTips();
    lumo.UpManager.dialog(text(TEXT.challenge), (agrees) => {
      if (!agrees) return;
      if (!ClanUtil.checkTeamEnable(lumo.StaffData.GetAthleticsStaff())) ClanUtil.offerTeamEditor();
      else lumo.OfficialModule2.GReqOfficialReferendumBattle(unique_id);
    });
  }

  private showVoteTips(): void {
    // Without the number of officials this only asks for it; the flag makes `answered` call this
    // method again.
    this.awaitsPrice = !this.knowsOfficers;
    if (this.awaitsPrice) return this.askForOfficers();
    const [{ OfficialModule2 }, { unique_id }] = [lumo, this];
    const punishments = Object.values(Config.OfficialReferendumPunishment);
    const needed = referendumTickets(this.post.ReferendumNeedVote, OfficialModule2.menberNum, punishments);
    notify(lumo.OfficialCommand.OFFICIAL_DIALOG, {
      title: TEXT.start,
      msg: text(OfficialModule2.pkIsWin ? TEXT.won : TEXT.lost, this.referendumBonus, needed),
      callback(agrees) {
        // A no asks for another battle; a yes pays, or offers tickets when too few are held.
        if (!agrees) OfficialModule2.GReqOfficialReferendumBattle(unique_id);
        else if (needed > ticketsHeld()) buyTickets();
        else OfficialModule2.GReqReferendum(unique_id);
      },
    });
  }
}
