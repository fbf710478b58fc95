import { notify, rich, text } from '../../../core/words.ts';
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
import { unmarkApplications } from './GVECommand.ts';
import { GVEData } from './GVEData.ts';
import { type Applicant, GVETeamVerifyItem } from './GVETeamVerifyItem.ts';

const TEXT = { accept: 303005, reject: 303006, firstRule: 321051 };
const TOAST = {
  tooMany: 714369,
  accepted: 723778,
  rejected: 723779,
  ruleChanged: 723780,
  nobody: 723786,
  full: 723797,
};

/** The leader's tab: who asks to join, and who may. */
export class GVETeamVerify extends BasePanel {
  declare m_pListView: List;
  declare NoticeLbl: Label;
  declare AcceptBtn: ComButton;
  declare RejectBtn: ComButton;
  declare SettingBtn: ComButton;
  declare m_pSettingGroup: Group;
  declare Setting1: ComButton;
  declare Setting2: ComButton;
  declare Setting3: ComButton;

  apply_data_list: Applicant[] = [];
  private readonly rows = new Collection<Applicant>();

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/GVE/GVETeamVerifySkin');
  }

  private get ruleButtons(): ComButton[] {
    return [this.Setting1, this.Setting2, this.Setting3];
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pSettingGroup.visible = false;
    this.tap(this.SettingBtn, () => (this.m_pSettingGroup.visible = !this.m_pSettingGroup.visible));
    this.AcceptBtn.text = text(TEXT.accept);
    this.RejectBtn.text = text(TEXT.reject);
    this.tap(this.AcceptBtn, this.accept);
    this.tap(this.RejectBtn, this.reject);
    for (const [setting, button] of this.ruleButtons.entries()) {
      button.text = text(TEXT.firstRule + setting);
      this.tap(button, () => this.choose(setting));
    }
    this.m_pListView.rowClass = GVETeamVerifyItem;
    this.listen(this.m_pListView, List.ITEM_TAP, ({ itemIndex }) => this.select(itemIndex));
    const { RedPoint, RedPointType, ToolBarCommand } = lumo;
    if (RedPointType.ClanVerify in RedPoint.data) notify(ToolBarCommand.HideRedPoint, RedPointType.ClanVerify);
    this.showSetting();
    this.load();
  }

  private load(): void {
    GVEData.NewApply = 0;
    lumo.GVEModule.GReqGveApplyList();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'GVETeamVerify');
  }

  override regNotification(): string[] {
    return [lumo.GVECommand.refresh_GVETeamVerify];
  }

  override onrefresh(): void {
    lumo.UIMenuManager.Instance.HiddenMenu();
    // More have come since the list was read.
    if (GVEData.NewApply) return this.load();
    this.showSetting();
    this.apply_data_list = GVEData.TeamVerifyList.map((one, place) => ({ ...one, is_select: place === 0 }));
    this.rows.source = this.apply_data_list;
    this.m_pListView.dataSource = this.rows;
    this.NoticeLbl.visible = this.apply_data_list.length === 0;
    if (this.NoticeLbl.visible) unmarkApplications();
  }

  private showSetting(): void {
    const { ST_SRED, ST_BLUE } = lumo.ComButton;
    for (const [setting, button] of this.ruleButtons.entries()) {
      button.setStyle(setting === GVEData.TeamVerifySetting ? ST_SRED : ST_BLUE);
    }
  }

  private choose(setting: number): void {
    this.m_pSettingGroup.visible = false;
    lumo.GVEModule.GReqCrossWarChangeAuto(setting).for(this, () => {
      lumo.MessageTip.AddMessageInfo(text(TOAST.ruleChanged, text(TEXT.firstRule + setting)));
      this.showSetting();
    });
  }

  private select(index: number): void {
    if (this.apply_data_list.length === GVEData.TeamMemberLimit)
      return lumo.MessageTip.AddMessageError2Tag(TOAST.tooMany);
    for (const [place, one] of this.apply_data_list.entries()) {
      one.is_select = place === index;
      this.rows.itemUpdated(one);
    }
  }

  /** Says so when there is none. */
  private chosen(): Applicant | undefined {
    const applicant = this.apply_data_list.find(({ is_select }) => is_select);
    if (!applicant) lumo.MessageTip.AddMessageInfo2Tag(TOAST.nobody);
    return applicant;
  }

  private accept(): void {
    const applicant = this.chosen();
    if (!applicant) return;
    if (GVEData.isFull()) lumo.MessageTip.AddMessageInfo2Tag(TOAST.full);
    else this.settle(lumo.GVEModule.GReqGveAgree(applicant.rid), TOAST.accepted, applicant);
  }

  private reject(): void {
    const applicant = this.chosen();
    if (applicant) this.settle(lumo.GVEModule.GReqGveReject(applicant.rid), TOAST.rejected, applicant);
  }

  private settle(asked: Asked<object> | null, toast: number, { nick }: Applicant): void {
    asked?.for(this, () => {
      lumo.MessageTip.AddMessageInfo(rich(toast, nick ?? ''));
      this.load();
    });
  }
}
