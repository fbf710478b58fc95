/*
 * Shows the player's share of his friends' recharges and lets him claim it. `onrefresh` merely
 * asks the server; the answer is stored in `InviteData`, and its notification runs `showProfit`,
 * which draws it. A claim takes the same way back, since `getProfit` reads the profit again.
 */
import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { RechargingFriend } from '../../../../net/messages.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { openShareMenu } from './InviteRow.ts';

const TEXT = { ready: 731035, growing: 731036, notYet: 731051 };

/** A share of what the invited friends recharge, paid each week. */
export class FriendRechargeRewardView extends BasePanel {
  declare lbl_weekRecharge: Label;
  declare lbl_allProfit: Label;
  declare lblHeading: Label;
  declare lblAmount: Label;
  declare list: ListBox<RechargingFriend>;
  declare btnInvite: ComButton;
  declare btnClaim: ComButton;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/InviteFriends/FriendRechargeRewardViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.FriendRechargeReward_Refresh, () => this.showProfit());
    this.tap(this.btnInvite, openShareMenu);
    this.tap(this.btnClaim, this.claim);
    // Draws what an earlier visit left in `InviteData`, so the page need not stand blank until the
    // new answer.
    this.showProfit();
    this.onrefresh();
  }

  override onrefresh(): void {
    lumo.InviteData.getRechargeProfit();
  }

  private showProfit(): void {
    const info = lumo.InviteData.friendRechargeProfitInfo;
    // Null until the first answer, and again after a logout.
    if (!info) return;
    const { ConvertNumberCommon } = lumo.Utils;
    this.lbl_weekRecharge.text = ConvertNumberCommon(info.weekRecharge);
    this.lbl_allProfit.text = ConvertNumberCommon(info.allProfit);
    this.lblHeading.text = text(info.isCanGet ? TEXT.ready : TEXT.growing);
    // The amount follows the heading: the finished `profit` when it can be claimed, else the
    // `weekProfit` still growing.
    this.lblAmount.text = ConvertNumberCommon(info.isCanGet ? info.profit : info.weekProfit);
    this.btnClaim.gray = !info.isCanGet;
    this.list.items = info.friends;
  }

  private claim(): void {
    const info = lumo.InviteData.friendRechargeProfitInfo;
    // Without any info a tap asks for it again instead of claiming blindly.
    if (!info) this.onrefresh();
    else if (info.isCanGet) lumo.InviteData.getProfit();
    else lumo.MessageTip.AddMessageInfo2Tag(TEXT.notYet);
  }
}
