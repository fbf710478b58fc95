/*
 * Shows the investor's contract, which appears slightly enlarged and settles to full size before
 * its guide starts. Creation hides the close button and switches off closing by the back tap; the
 * accept handler switches that back on, so both depend on one flag of UpManager. Accepting asks
 * for the guide reward, moves the guidance on and then calls the callback, as the view does not
 * close itself.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { PopUpComponent } from '../../ui/panel/PopUpComponent.ts';
import { GuideUI } from '../guide/guideTypes.ts';
import { GuideRewardId } from '../TaskState.ts';

const POP_IN = 200;

/** The investor's offer to a new company. Accepting is the only way on. */
export class TaskInvestView extends BasePanel {
  declare titleBar: PopUpComponent;
  declare ContentGroup: Group;
  declare AcceptBtn: ComButton;
  declare InvestorName: Label;
  declare PlayerName: Label;
  declare Investment: Label;

  private isAccepted = false;

  constructor(private readonly accepted?: () => void) {
    super();
    this.initApp('MainTask/TaskInvestSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.DotUtils.sendDot(lumo.RoleDot.D_ON_INVEST);
    lumo.UpManager.IsClickBackClose = false;
    this.titleBar.setCloseVisible(false);
    this.titleBar.historyShow = false;
    this.PlayerName.text = lumo.RoleData.Nick;
    this.Investment.text = lumo.Utils.ConvertNumberCommon(Number(lumo.Config.TaskSystem.InvestCash.Value));
    this.tap(this.AcceptBtn, this.accept);
    // Object.assign sets the start pose at once and hands back the same group, so scale runs from
    // 1.1 to 1 and alpha from 0.7 to 1. The guide waits for the end, when the content has its
    // final size.
    this.tween(Object.assign(this.ContentGroup, { scaleX: 1.1, scaleY: 1.1, alpha: 0.7 }))
      .to({ scaleX: 1, scaleY: 1, alpha: 1 }, POP_IN)
      .call(() => this.showGuideWithType(GuideUI.TaskInvestView));
  }

  /** Once only: the view still takes taps while the screen fades. */
  private accept(): void {
    if (this.isAccepted) return;
    this.isAccepted = true;
    lumo.DotUtils.sendDot(lumo.RoleDot.D_CLK_INVEST);
    lumo.MainTaskModule.GReqGetGuideReward(GuideRewardId.AcceptInvest);
    lumo.UpManager.IsClickBackClose = true;
    lumo.TaskGuide.stopGuide(true);
    lumo.TaskGuide.ReqTaskUpdateGuidance();
    lumo.TaskGuidanceUtil.nextGuideStep();
    this.accepted?.();
  }
}
