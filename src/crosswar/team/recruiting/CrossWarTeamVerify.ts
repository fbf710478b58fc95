import { rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { List } from '../../../engine/kit/List.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { Asked } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { hideMenu } from '../menu.ts';
import type { VerifyAutoType } from '../stages.ts';
import { type Application, CrossWarTeamVerifyItem } from './CrossWarTeamVerifyItem.ts';

const TEXT = {
  accept: 303005,
  reject: 303006,
  firstRule: 321051,
  accepted: 723778,
  rejected: 723779,
  nobodyChosen: 723786,
  teamIsFull: 723797,
};

/** The leader's tab: who asks to join, and who may. */
export class CrossWarTeamVerify extends BasePanel {
  declare m_pListView: List;
  declare NoticeLbl: Label;
  declare AcceptBtn: ComButton;
  declare RejectBtn: ComButton;
  declare SettingBtn: ComButton;
  declare m_pSettingGroup: Group;
  declare Setting1: ComButton;
  declare Setting2: ComButton;
  declare Setting3: ComButton;

  private readonly applications = new Collection<Application>();

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarTeamVerifySkin');
  }

  /** In the order of the rules. */
  private get ruleButtons(): ComButton[] {
    return [this.Setting1, this.Setting2, this.Setting3];
  }

  override onCreate(): void {
    super.onCreate();
    this.initUI();
    this.onrefresh();
  }

  private initUI(): void {
    this.m_pSettingGroup.visible = false;
    this.AcceptBtn.text = text(TEXT.accept);
    this.RejectBtn.text = text(TEXT.reject);
    for (const [rule, button] of this.ruleButtons.entries()) {
      button.text = text(TEXT.firstRule + rule);
      this.tap(button, () => this.settingClick(rule));
    }
    this.m_pListView.rowClass = CrossWarTeamVerifyItem;
    this.tap(this.SettingBtn, () => (this.m_pSettingGroup.visible = !this.m_pSettingGroup.visible));
    this.tap(this.AcceptBtn, this.AcceptBtnClick);
    this.tap(this.RejectBtn, this.RejectBtnClick);
    this.listen(this.m_pListView, List.ITEM_TAP, ({ itemIndex }) => this.onListSelect(itemIndex));
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'CrossWarTeamVerify');
  }

  override regNotification(): string[] {
    return [lumo.CrossWarCommand.CROSSWARVERIFY_REFRESH];
  }

  override onrefresh(): void {
    hideMenu();
    lumo.CrossWarData.isShowRedPoint = false;
    lumo.CrossWarData.hideApplyRedPoint();
    lumo.CrossWarModule.GReqCrossWarApplyList().for(this, () => this.initData());
  }

  private initData(): void {
    const { TeamVerifyList = [], AutoTag } = lumo.CrossWarData;
    this.applications.source = TeamVerifyList.map((applicant, place) => ({ ...applicant, is_select: place === 0 }));
    this.m_pListView.dataSource = this.applications;
    this.NoticeLbl.visible = TeamVerifyList.length === 0;
    if (!TeamVerifyList.length) lumo.CrossWarData.hideApplyRedPoint();
    this.changeTeamVerifySetting(AutoTag);
  }

  private settingClick(rule: VerifyAutoType): void {
    this.m_pSettingGroup.visible = false;
    lumo.CrossWarModule.GReqCrossWarChangeAuto(rule).for(this, () => this.changeTeamVerifySetting(rule));
  }

  private changeTeamVerifySetting(chosen: number): void {
    const { ST_SRED, ST_BLUE } = lumo.ComButton;
    this.ruleButtons.forEach((button, rule) => button.setStyle(rule === chosen ? ST_SRED : ST_BLUE));
  }

  private onListSelect(index: number): void {
    for (const [place, application] of this.applications.source.entries()) {
      application.is_select = place === index;
      this.applications.itemUpdated(application);
    }
  }

  /** Says so when there is none. */
  private chosen(): Application | undefined {
    const application = this.applications.source.find(({ is_select }) => is_select);
    if (!application) lumo.MessageTip.AddMessageInfo2Tag(TEXT.nobodyChosen);
    return application;
  }

  private AcceptBtnClick(): void {
    const [application, war] = [this.chosen(), lumo.CrossWarData];
    if (!application) return;
    if (war.getTeamList().length >= war.TeamMemberLimit) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.teamIsFull);
    this.settle(lumo.CrossWarModule.GReqCrossWarAgree(application.rid), TEXT.accepted, application);
  }

  private RejectBtnClick(): void {
    const application = this.chosen();
    if (application) this.settle(lumo.CrossWarModule.GReqCrossWarReject(application.rid), TEXT.rejected, application);
  }

  private settle(asked: Asked<object> | null, toast: number, { nick }: Application): void {
    asked?.for(this, () => {
      lumo.MessageTip.AddMessageInfo(rich(toast, nick ?? ''));
      this.onrefresh();
    });
  }
}
