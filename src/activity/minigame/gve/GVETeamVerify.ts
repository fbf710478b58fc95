/*
 * Shows the leader who has applied and changes the rule for joining. The applicants come by way of
 * GVEData: GReqGveApplyList stores them and sends refresh_GVETeamVerify, and onrefresh draws them.
 * NewApply tells whether more have come since the last request; that request sets it to 0 as it is
 * sent.
 */
import { text } from '../../../core/words.ts';
import { TeamApplicants } from '../../../crosswar/team/recruiting/TeamApplicants.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { Asked } from '../../../net/request.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { unmarkApplications } from './GVECommand.ts';
import { GVEData } from './GVEData.ts';
import { type Applicant, GVETeamVerifyItem } from './GVETeamVerifyItem.ts';

const TEXT = { tooMany: 714369, ruleChanged: 723780, firstRule: 321051 };

export class GVETeamVerify extends TeamApplicants<Applicant> {
  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/GVE/GVETeamVerifySkin');
  }

  get apply_data_list(): readonly Applicant[] {
    return this.applicants.source;
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pListView.rowClass = GVETeamVerifyItem;
    lumo.RedPoint.putOut(lumo.RedPointType.ClanVerify);
    // Who asks while the leader waits by the list is on it.
    this.hear(lumo.GVECommand.refresh_GVEMain, () => {
      // The rule may have changed along with the team's record.
      this.changeTeamVerifySetting(GVEData.TeamVerifySetting);
      // While the window is tabbed away NewApply keeps its value, and onrefresh makes up for the
      // request later.
      if (GVEData.NewApply && !this.isTabbedAway) lumo.GVEModule.GReqGveApplyList();
    });
    // Shows the rule already known, without waiting for the list.
    this.changeTeamVerifySetting(GVEData.TeamVerifySetting);
    lumo.GVEModule.GReqGveApplyList();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'GVETeamVerify');
  }

  override regNotification(): string[] {
    return [lumo.GVECommand.refresh_GVETeamVerify];
  }

  override onrefresh(): void {
    // More have come since the list was read.
    if (GVEData.NewApply) return void lumo.GVEModule.GReqGveApplyList();
    this.changeTeamVerifySetting(GVEData.TeamVerifySetting);
    this.showApplicants(GVEData.TeamVerifyList);
    // The marks go once nobody is waiting; with applicants left they stay.
    if (!GVEData.TeamVerifyList.length) unmarkApplications();
  }

  protected settingClick(rule: number): void {
    lumo.GVEModule.GReqCrossWarChangeAuto(rule).for(this, () => {
      // The rules' texts follow one another: rule 2 is text 321051 + 2 = 321053.
      lumo.MessageTip.AddMessageInfo(text(TEXT.ruleChanged, text(TEXT.firstRule + rule)));
      // GReqCrossWarChangeAuto's own handler stores the accepted rule in GVEData, which is what
      // gets drawn here.
      this.changeTeamVerifySetting(GVEData.TeamVerifySetting);
    });
  }

  protected override onListSelect(index: number): void {
    if (this.apply_data_list.length === GVEData.TeamMemberLimit) lumo.MessageTip.AddMessageError2Tag(TEXT.tooMany);
    else super.onListSelect(index);
  }

  protected get isTeamFull(): boolean {
    return GVEData.isFull();
  }

  /**
   * Null means that nothing was sent, because the company's own line-up is incomplete.
   */
  protected agree(rid: number): Asked<object> | null {
    return lumo.GVEModule.GReqGveAgree(rid);
  }

  protected refuse(rid: number): Asked<object> | null {
    return lumo.GVEModule.GReqGveReject(rid);
  }
}
