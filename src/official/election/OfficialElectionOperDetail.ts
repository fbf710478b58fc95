import { Config } from '../../core/tables/Config.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { UpgradeCom } from '../../ui/upgrade/UpgradeCom.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { DataUserOfficialInfo as Store } from '../model/DataUserOfficialInfo.ts';
import { OfficialConditionUnReach as Reason, OfficialElectionState as State } from '../model/enums.ts';
import { isEntryPost, listsPost, needsNoPost, treeOf } from '../model/posts.ts';
import type { Refusal } from '../model/records.ts';
import type { OfficalHead } from '../../map/boards/OfficalHead.ts';
import { clanPositionName } from '../people.ts';
import { popupOf } from '../popupOf.ts';
import {
  closedState,
  closeElection,
  type Condition,
  conditionText,
  confirmFee,
  ELECTION_TEXT,
  listConditions,
  raisesCapital,
  seatsToElect,
} from './standing.ts';

const TEXT = {
  electing: 741052,
  post: 741051,
  conditions: 741067,
  howToWin: 741080,
  mostCapital: 741081,
  mostVotes: 741127,
  notNow: 741097,
};
const RANK_TAB = 1;

/** A post that is being elected: what it brings, what it asks for, and the way to stand. */
export class OfficialElectionOperDetail extends BasePanel<number> {
  declare m_pHeadView: OfficalHead;
  declare ElectStateText: Label;
  declare SectorText: Label;
  declare WorkTime: Label;
  declare privilegeLabel: Label;
  /** The headings over the conditions for standing and for winning. */
  declare innerFrame: Label;
  declare innerFrame1: Label;
  declare m_pUpgradeCondition: UpgradeCom;
  declare conditionSlots: Group;
  declare WinConditionGroup: Group;
  declare Win1: Label;
  /** Here it is the button to stand. */
  declare DelateBtn: ComButton;
  declare VoteBtn: ComButton;

  readonly official_id = this.viewData;
  unreach_condition: Refusal = [];
  cur_rank_list_count = 0;
  /** He has asked to stand: the next list of candidates is shown to him. */
  open_rank = false;

  constructor(post: number) {
    super(post);
    this.initApp('Official/OfficialElectionDetailSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { m_pHeadView: head, m_pUpgradeCondition: conditions } = this;
    head.Img_Head.source = 'FOfficialSeat_Throne_png';
    head.setHead(0);
    head.name = text(TEXT.electing);
    this.DelateBtn.text = text(ELECTION_TEXT.stand);
    this.innerFrame.text = text(TEXT.conditions);
    this.innerFrame1.text = text(TEXT.howToWin);
    conditions.setTitle(text(TEXT.conditions));
    conditions.hideTitle();
    this.tap(this.DelateBtn, this.OnElect);
    this.tap(this.VoteBtn, this.OnVote);
    this.hear(lumo.OfficialCommand.ELECTION_DETAIL, this.showDetail);
    this.hear(lumo.OfficialCommand.OPEN_RANK, this.onCandidates);
    lumo.OfficialModule.ReqOfficialRankInfo(this.official_id);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.later(this.offerRankTab);
    this.showDetail();
  }

  private showDetail(): void {
    const post = this.official_id;
    const closed = closedState(post);
    this.ElectStateText.text = closed ?? text(TEXT.post);
    this.SectorText.text = lumo.ConfigOfficial.postName(post);
    this.WorkTime.text = lumo.TimeUtil.FormatTime6(Config.Official[post].InTime, 3);
    lumo.Utils.setRichLabel(this.privilegeLabel, lumo.OfficialModule.setPrivilege(post));
    this.Win1.text = text(raisesCapital(post) ? TEXT.mostCapital : TEXT.mostVotes, seatsToElect(post));

    const { conditions, refusal } = judge(post);
    this.unreach_condition = refusal;
    listConditions(this.m_pUpgradeCondition, this.conditionSlots.children, conditions);
    const isFit = conditions.every(({ isMet }) => isMet) && !refusal.length;
    this.DelateBtn.gray = !isFit || closed !== null || Store.GetElectionState(post) === State.Waiting;
    this.RefreshElectBtn();
  }

  RefreshElectBtn(): void {
    const post = this.official_id;
    const isElecting = Store.GetElectionState(post) === State.Electing;
    const stands = isElecting && Store.GetMyElectingPosition() === post;
    this.DelateBtn.visible = !stands;
    this.VoteBtn.visible = stands || (isElecting && !raisesCapital(post) && this.cur_rank_list_count > 0);
    this.VoteBtn.text = text(raisesCapital(post) ? ELECTION_TEXT.raise : ELECTION_TEXT.vote);
  }

  OnElect(): void {
    const { OfficialModule, MessageTip } = lumo;
    const post = this.official_id;
    if (this.DelateBtn.gray) {
      return MessageTip.AddMessageError(OfficialModule.getLanByCondition(this.unreach_condition) ?? text(TEXT.notNow));
    }
    confirmFee(post, () => {
      this.open_rank = true;
      OfficialModule.ReqJoinElection(post).for(this, { failed: () => (this.open_rank = false) });
    });
  }

  OnVote(): void {
    const popup = popupOf(this);
    if (popup && popup.curViewIndex !== RANK_TAB) popup.selectTab(RANK_TAB);
  }

  private offerRankTab(): void {
    const popup = popupOf(this);
    const tab = popup?.getTabWithIndex(RANK_TAB);
    if (tab) tab.visible = this.cur_rank_list_count > 0 || popup?.curViewIndex === RANK_TAB;
  }

  private onCandidates(): void {
    const post = this.official_id;
    if (!seatsToElect(post)) return closeElection(this);
    // An update brings no candidates, and so says nothing of them.
    const isTold = Store.rankedPost === post;
    if (isTold) this.cur_rank_list_count = Store.OfficialRankList.length;
    this.showDetail();
    if (!isTold) return;
    this.offerRankTab();
    // He has turned back to this tab himself.
    if (whereabouts.isRenewing) return;
    const hasNothingToDoHere = !raisesCapital(post) || this.VoteBtn.visible || this.DelateBtn.gray;
    if (this.cur_rank_list_count && (hasNothingToDoHere || this.open_rank)) this.OnVote();
    this.open_rank = false;
  }
}

/** The refusal is the term's, else the clan's, else the level's, else the first of the others. */
function judge(post: number): { conditions: Condition[]; refusal: Refusal } {
  const { ElectNeedCompanyLevel: level, ElectNeedPresident: position, ElectTime } = Config.Official[post];
  const [own, standsFor] = [Store.GetMyOfficial(treeOf(post)), Store.GetMyElectingPosition()];
  const conditions: Condition[] = [];
  let refusal: Refusal = [];
  const ask = (line: string | null, isMet: boolean, reason: Refusal, prevails: boolean): void => {
    if (line === null) return;
    conditions.push({ line, isMet });
    if (!isMet && (prevails || !refusal.length)) refusal = reason;
  };

  ask(conditionText(post, 1, level), lumo.RoleData.CompanyLevel >= level, [Reason.CompanyLevel, level], true);
  const hasPosition = lumo.ClanInfo.isNeedPresidentUp(position);
  ask(conditionText(post, 2, clanPositionName(position)), hasPosition, [Reason.ClanPosition, position], true);
  const obstacle = obstacleOfPosts(post, own?.official_id ?? 0, standsFor);
  ask(conditionText(post, 3), !obstacle.length, obstacle, false);
  ask(conditionText(post, 4), !Store.GetPublicNum(), [Reason.OfficialInPublic, standsFor], false);
  if (!isEntryPost(post)) {
    const left = own ? own.end_time - lumo.Utils.getServerTime() : 0;
    const line = conditionText(post, 5, lumo.Utils.diffTimeFormat('h', ElectTime));
    ask(line, left > ElectTime, [Reason.OfficialNoTime, standsFor], true);
  }
  return { conditions, refusal };
}

/** A holder is judged by his post alone; only one without a post is asked whether he stands elsewhere. */
function obstacleOfPosts(post: number, held: number, standsFor: number): Refusal {
  const needed = Config.Official[post].ElectNeedOfficial;
  if (held) return listsPost(needed, held) ? [] : [Reason.OfficialInOffice, held];
  if (standsFor) return [Reason.OfficialInElection, standsFor];
  return needsNoPost(needed) ? [] : [Reason.OfficialPosition, needed, post];
}
