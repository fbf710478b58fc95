/*
 * Shows what an impeachment of one holder asks of the player, and sends the request once he has
 * agreed to the cost. RefreshView turns his standing and the remaining term into conditions; an
 * unmet one greys the button and leaves its reason in `refusal`, which OnDelate reads when the
 * grey button is tapped. A timer of one second keeps the times current and closes the window with
 * the term. The request itself goes out from the dialog's callback.
 */
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { DataUserOfficialInfo as Store, isMe } from '../model/DataUserOfficialInfo.ts';
import { OfficialConditionUnReach as Reason, OfficialDelateType } from '../model/enums.ts';
import { needsNoPost, presidentOf, treeOf } from '../model/posts.ts';
import type { Refusal } from '../model/records.ts';
import { clanPositionName } from '../people.ts';
import { buyTickets, secondsUntil, ticketsHeld } from './HoldingPage.ts';
import { type Condition, StartPage } from './StartPage.ts';

const TEXT = {
  start: 741108,
  wins: 741130,
  asPresident: 741246,
  termLeft: 741247,
  notFit: 741098,
  oneself: 741266,
  running: 741152,
  tooSoon: 20059,
  costs: 741146,
  sure: 741147,
  holdsReferendum: 741268,
  isStanding: 741267,
};
/** Ten times the post is added to these. */
const CONDITIONS = { clanPosition: 1020002, post: 1020003 };
/** Seconds after a vote before the next may start. */
const RESTART_WAIT = 10;

/** Starts an impeachment. */
export class OfficialDelateView extends StartPage {
  private refusal: Refusal | null = null;

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.OfficialCommand.DELATE_REFRESH, this.RefreshView);
    this.every(1000, this.UpdateCD);
  }

  protected override initView(): void {
    super.initView();
    this.DelateBtn.text = text(TEXT.start);
    this.showWinning('official.impeach.wins', [text(TEXT.wins, this.post.SuccessImpeachOverNumber)]);
  }

  /** A button that has turned grey stays so while the page lives. */
  protected RefreshView(): void {
    this.Conditions.clearItems();
    if (!Store.IsWork(this.unique_id)) return;
    const conditions = [...this.standingNeeded(), this.termNeeded()];
    this.showConditions('official.impeach.conditions', conditions);
    if (conditions.some(([, isMet]) => !isMet)) this.DelateBtn.gray = true;
    this.UpdateCD();
  }

  /**
   * Yields at most one line, by the first rule that fits: president of the tree, position in the
   * clan, then posts held. Being president meets the demand by itself. An empty list means that no
   * standing is asked.
   */
  private standingNeeded(): Condition[] {
    const { OfficialId: post, ImpeachNeedPresident: position, ImpeachNeedOfficial: posts } = this.post;
    const president = presidentOf(treeOf(post));
    if (Store.GetMyPosition(treeOf(post)) === president) {
      return [[text(TEXT.asPresident, lumo.NetArgDecoder.OfficialHandler(president)), true]];
    }
    if (position > 0) {
      const isMet = Store.IsPresidentReached(position);
      if (!isMet) this.refusal = [Reason.ClanPosition, position];
      const line = text(
        CONDITIONS.clanPosition + 10 * post,
        clanPositionName(position),
        this.post.ElectNeedCompanyLevel,
      );
      return [[line, isMet]];
    }
    if (needsNoPost(posts)) return [];
    const isMet = Store.IsOfficialReached(posts);
    if (!isMet) this.refusal = [Reason.OfficialPosition, posts, post];
    // Post 3 reads key 1020003 + 30 = 1020033.
    return [[text(CONDITIONS.post + 10 * post), isMet]];
  }

  private termNeeded(): Condition {
    const { ImpeachTime, ImpeachNeedPresident } = this.post;
    // Strictly more: with an ImpeachTime of 3600, 3600 seconds left fail and 3601 pass. `??=`
    // below keeps a refusal about standing, which is told first.
    const isMet = secondsUntil(this.official.end_time) > ImpeachTime;
    if (!isMet) this.refusal ??= [Reason.OfficialTimeLow, ImpeachNeedPresident];
    return [text(TEXT.termLeft, lumo.Utils.formatTime3(ImpeachTime)), isMet];
  }

  private UpdateCD(): void {
    if (!this.closesWithTerm()) this.showTimes();
  }

  protected OnDelate(): void {
    const { MessageTip, OfficialModule } = lumo;
    const { rid, impeach_time, unique_id } = this.official;
    // A vote that ended 4 seconds ago gives a wait of 6; ten seconds after the end it is 0 and the
    // check passes.
    const wait = secondsUntil(impeach_time + RESTART_WAIT);
    if (this.DelateBtn.gray) {
      return MessageTip.AddMessageError(OfficialModule.getLanByCondition(this.refusal ?? []) ?? text(TEXT.notFit));
    }
    if (isMe(rid)) return MessageTip.AddMessageInfo(text(TEXT.oneself));
    if (this.isVoting) return MessageTip.AddMessageError(text(TEXT.running));
    if (wait > 0) return MessageTip.AddMessageError(text(TEXT.tooSoon, wait));
    const { NeedVote } = this.post;
    notify(lumo.OfficialCommand.OFFICIAL_DIALOG, {
      title: TEXT.start,
      msg: [this.getTargetStateMsg(), text(TEXT.costs, NeedVote), text(TEXT.sure)].filter(Boolean).join('\n'),
      callback(agrees) {
        if (!agrees) return;
        // Tickets are counted when the player agrees, since their number may have changed while
        // the dialog lay open. With too few he is sent to buy some, and no impeachment is
        // requested.
        if (ticketsHeld() < NeedVote) buyTickets();
        else OfficialModule.ReqImpeach(unique_id);
      },
    });
  }

  /** Warns that the holder may have left this post before the votes are in. */
  private getTargetStateMsg(): string {
    const [{ rid, rank_time }, { ImpeachTime }] = [this.official, this.post];
    const nameOf = (post = 0): string => lumo.NetArgDecoder.OfficialHandler(post);
    // Looks for a public challenge that the holder himself has started and whose vote ends no
    // later than this impeachment would. It goes before the warning about an election, and one
    // warning is given at most.
    const challenged = Store.OfficialList.find(
      ({ impeacher_rid, against_type, impeach_time }) =>
        impeacher_rid === rid &&
        against_type === Number(OfficialDelateType.Public) &&
        secondsUntil(impeach_time) <= ImpeachTime,
    );
    if (challenged) return text(TEXT.holdsReferendum, nameOf(challenged.official_id));
    const electionLasts = secondsUntil(rank_time);
    // With an ImpeachTime of 3600, an election with 1800 seconds to go gives a warning; one that
    // is over or has 4000 to go gives an empty string, which OnDelate filters out.
    if (electionLasts <= 0 || electionLasts > ImpeachTime) return '';
    return text(TEXT.isStanding, nameOf(Store.GetRankRoleData(rid)?.official_id));
  }
}
