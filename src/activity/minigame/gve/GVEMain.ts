/*
 * Shows the team that GVEData holds and lets its leader recruit and fight. Drawing reads from
 * GVEData alone; requests go through GVEModule, which stores the answers there and sends
 * refresh_GVEMain when the window has to draw again. The buttons test their conditions at the tap,
 * so a refusal can name its reason.
 */
import { notify, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { returnToMap } from '../../../ui/panel/closeWindow.ts';
import { markApplications } from './GVECommand.ts';
import { GVEData } from './GVEData.ts';
import type { GVEMemberIcon } from './GVEMemberIcon.ts';
import { chapterName } from './GVEModule.ts';
import { showFightsLeft } from './GVETeamList.ts';

const TEXT = { lineUp: 714500, leave: 723656 };
const REFUSAL = { nobodyJoins: 723655, calledJustNow: 723782, notLeader: 723787, notFull: 723788, full: 723797 };
const CLOSED = 2;

/** The player's team: its chapter, its five, and the leader's fight. */
export class GVEMain extends BasePanel {
  declare lblTeamScore: Label;
  declare lblReward: Label;
  declare lblLevel: Label;
  declare lblTimes: Label;
  declare lblName: Label;
  declare imgGround: Image;
  declare imgName: Image;
  declare imgIcon: Image;
  declare grp_role: Group;
  declare grp_fight: DisplayObject;
  declare grp_recruit: DisplayObject;
  declare label_edit: Label;
  declare btn_fight: ComButton;
  declare btn_leave: ComButton;
  declare btn_recruit: ComButton;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/GVE/GVEMainSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.Utils.setLineLabel(this.label_edit, text(TEXT.lineUp));
    this.tap(this.btn_fight, this.clickFight);
    this.tap(this.btn_leave, this.clickLeave);
    this.tap(this.btn_recruit, this.clickRecruit);
    this.tap(this.label_edit, () => notify(lumo.GVECommand.GVETeamEdit));
    // Decided once, since a change of leader brings up another window: GResGveMyTeam opens the one
    // for the new part and dismisses the former.
    if (!GVEData.isLeader()) this.grp_fight.visible = this.grp_recruit.visible = false;
    this.refreshRole();
    this.askFightsLeft();
  }

  /** A fight that another leads uses up a reward as well, and nobody tells. */
  private askFightsLeft(): void {
    // The callback takes nothing from the answer. GResGveFirstView keeps it in GVEData, and the
    // label is drawn from there.
    lumo.GVEModule.GReqGveFirstView().for(this, { shows: () => showFightsLeft(this.lblTimes) });
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'GVEMain');
  }

  override regNotification(): string[] {
    return [lumo.GVECommand.refresh_GVEMain];
  }

  /** By itself it would ask for the team, whose record brings it here again. */
  override refreshPanel(): void {
    // Asking for the team here would go round in circles: GResGveMyTeam answers with
    // refresh_GVEMain while this window is on top.
    this.refreshRole();
    markApplications();
  }

  override onrefresh(): void {
    this.askFightsLeft();
    // No callback is needed: GResGveMyTeam stores the team and then notifies this window, or
    // closes it if the team is gone.
    lumo.GVEModule.GReqGveMyTeam();
  }

  refreshRole(): void {
    const { CurTypeId, TeamMebmerList, TeamScore, TeamVerifySetting } = GVEData;
    const { ConvertNumberCommon } = lumo.Utils;
    // The order of the group's children is the order of the places. With three members, the
    // children at 0 to 2 get a member and the others get null, which clears places that a former
    // member held.
    (this.grp_role.children as GVEMemberIcon[]).forEach((icon, place) => icon.setInfo(TeamMebmerList[place] ?? null));
    // The line-up can be edited once the team is complete, and by its leader.
    this.label_edit.visible = GVEData.isLeader() && GVEData.isFull();
    this.btn_recruit.gray = TeamVerifySetting === CLOSED || GVEData.isFull();
    showFightsLeft(this.lblTimes);
    const chapter = lumo.Config.DailyGve[CurTypeId];
    // Without a row for the chapter, as when CurTypeId is 0, the places and the count are already
    // drawn and the chapter's labels stay as they were.
    if (!chapter) return;
    this.lblTeamScore.text = ConvertNumberCommon(TeamScore);
    this.lblReward.text = ConvertNumberCommon(chapter.Reward.silver ?? 0);
    this.lblLevel.text = String(chapter.NeedLevel);
    this.lblName.text = chapterName(CurTypeId);
    this.imgGround.source = `FGVE_Chapter${CurTypeId}_png`;
    this.imgName.source = `GVE_NameText${CurTypeId}_png`;
    this.imgIcon.source = `GVE_Icon${CurTypeId}_png`;
  }

  private clickFight(): void {
    // Leadership is tested first, so a member of an incomplete team hears that he is not the
    // leader.
    if (!GVEData.isLeader()) lumo.MessageTip.AddMessageInfo2Tag(REFUSAL.notLeader);
    else if (!GVEData.isFull()) lumo.MessageTip.AddMessageInfo2Tag(REFUSAL.notFull);
    else lumo.GVEModule.GReqGveFight();
  }

  private clickLeave(): void {
    lumo.UpManager.dialog(text(TEXT.leave), (isSure) => {
      // The module's own handler takes the player out of GVEData's list; this one leaves the
      // window. Nothing is sent unless the dialog is confirmed.
      if (isSure) lumo.GVEModule.GReqGveLeaveTeam(GVEData.TeamId).for(this, () => void returnToMap(this));
    });
  }

  private clickRecruit(): void {
    const { MessageTip, Utils } = lumo;
    // GveRecruitCd is a moment of server time, not a length. If it is 1060 and the time is 1000,
    // 60 remain and the call is refused; at 0 or below it goes out.
    const wait = GVEData.GveRecruitCd - Utils.getServerTime();
    if (GVEData.TeamVerifySetting === CLOSED) MessageTip.AddMessageInfo2Tag(REFUSAL.nobodyJoins);
    else if (GVEData.isFull()) MessageTip.AddMessageInfo2Tag(REFUSAL.full);
    else if (wait > 0) MessageTip.AddMessageInfo(text(REFUSAL.calledJustNow, Utils.formatTime3(wait)));
    else lumo.GVEModule.GReqGveRecruitMember(() => this.restAfterCall());
  }

  /**
   * GReqGveRecruitMember runs this after it has set the new GveRecruitCd. Run any earlier, the
   * timer would compare with the old moment and stop at its first tick.
   */
  private restAfterCall(): void {
    this.btn_recruit.gray = true;
    const stop = this.every(1000, () => {
      // The end itself still counts as waiting: with GveRecruitCd 1060, the tick at 1060 returns
      // and one at 1061 goes on.
      if (lumo.Utils.getServerTime() <= GVEData.GveRecruitCd) return;
      stop();
      // Worked out afresh, because the team may have filled up or closed during the wait.
      this.btn_recruit.gray = GVEData.TeamVerifySetting === CLOSED || GVEData.isFull();
    });
  }
}
