import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { Asked } from '../../../net/request.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import type { VerifyAutoType } from '../stages.ts';
import { type Application, CrossWarTeamVerifyItem } from './CrossWarTeamVerifyItem.ts';
import { TeamApplicants } from './TeamApplicants.ts';

export class CrossWarTeamVerify extends TeamApplicants<Application> {
  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarTeamVerifySkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pListView.rowClass = CrossWarTeamVerifyItem;
    lumo.RedPoint.putOut(lumo.RedPointType.ClanVerify);
    this.onrefresh();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'CrossWarTeamVerify');
  }

  override regNotification(): string[] {
    return [lumo.CrossWarCommand.CROSSWARVERIFY_REFRESH];
  }

  override onrefresh(): void {
    lumo.CrossWarData.isShowRedPoint = false;
    lumo.CrossWarData.hideApplyRedPoint();
    lumo.CrossWarModule.GReqCrossWarApplyList().for(this, { shows: () => this.initData() });
  }

  private initData(): void {
    const { TeamVerifyList = [], AutoTag } = lumo.CrossWarData;
    this.showApplicants(TeamVerifyList);
    if (!TeamVerifyList.length) lumo.CrossWarData.hideApplyRedPoint();
    this.changeTeamVerifySetting(AutoTag);
  }

  protected settingClick(rule: VerifyAutoType): void {
    lumo.CrossWarModule.GReqCrossWarChangeAuto(rule).for(this, {
      answered: () => this.changeTeamVerifySetting(rule),
      // The list comes with the rule that holds.
      failed: () => this.onrefresh(),
    });
  }

  protected get isTeamFull(): boolean {
    return lumo.CrossWarData.getTeamList().length >= lumo.CrossWarData.TeamMemberLimit;
  }

  protected agree(rid: number): Asked<object> | null {
    return lumo.CrossWarModule.GReqCrossWarAgree(rid);
  }

  protected refuse(rid: number): Asked<object> | null {
    return lumo.CrossWarModule.GReqCrossWarReject(rid);
  }
}
