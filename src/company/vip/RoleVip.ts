/*
 * Shows the VIP standing with the rates for gold and silver, and leads on to the three ways of
 * gaining points. The buttons just send commands; the points themselves are gained elsewhere. The
 * rates are written once on creation, while `onrefresh` redraws the standing and the buttons'
 * state, on creation and whenever the player's figures change.
 */
import { notify, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { VipModel } from './VipModel.ts';
import type { VipStanding } from './VipStanding.ts';

const TEXT = { goldRate: 119611, silverRate: 119614, topLevel: 119619 };

/** The VIP level and the three ways to raise it. */
export class RoleVip extends BasePanel {
  declare standing: VipStanding;
  declare lblGoldRate: Label;
  declare lblSilverRate: Label;
  declare btnRecharge: ComButton;
  declare btnSilver: ComButton;
  declare btnCode: ComButton;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/RoleVipSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // `rateOf` gives money and points as a pair, which fill the two places in the text.
    this.lblGoldRate.text = text(TEXT.goldRate, ...VipModel.rateOf('Gold_VIP'));
    this.lblSilverRate.text = text(TEXT.silverRate, ...VipModel.rateOf('Silver_VIP'));
    this.tap(this.btnRecharge, () => notify(lumo.MallCommand.MALL_RECHARGE));
    this.tap(this.btnSilver, () => notify(lumo.RoleCommand.ROLE_VIP_SLIVERUP));
    this.tap(this.btnCode, () => notify(lumo.RoleCommand.ROLE_VIP_CODEUP));
    // A payment may be told of long after the cashier has closed.
    this.hear(lumo.MenuCommand.UPDATEINFO, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.standing.show();
    // Null leaves the buttons without an objection. At the top level both carry the reason;
    // recharging gets none.
    this.btnSilver.whyNot = this.btnCode.whyNot = VipModel.isTop ? text(TEXT.topLevel) : null;
  }
}
