/*
 * Offers two ways to pay and hands the chosen one to the shell, together with the payment that
 * waits in `NativeHelper.pay_data`. That payment has to be there before a choice is tapped.
 */
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { PopUpComponent } from '../../../ui/panel/PopUpComponent.ts';

const PAY_TYPE = { wechat: 1, alipay: 2 };

/** Lets the player choose how to pay, for the one shell that does not ask by itself. */
export class PaymentPanel extends BasePanel {
  declare m_gpWechat: Group;
  declare m_gpAlipay: Group;

  constructor() {
    super();
    this.initApp('pay/PaymentPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    PopUpComponent.setTitle(this, text('pay.how'), false);
    // An unset flag becomes false, so the choice is hidden unless the app is known to be
    // installed.
    this.m_gpWechat.visible = Boolean(lumo.AppConfig.isWXAppInstalled);
    this.tap(this.m_gpWechat, () => this.payBy(PAY_TYPE.wechat), { spring: true });
    this.tap(this.m_gpAlipay, () => this.payBy(PAY_TYPE.alipay), { spring: true });
  }

  private payBy(pay_type: number): void {
    const { NativeHelper, UpManager } = lumo;
    // `pay_type` is written into the waiting object itself, not into a copy. With nothing waiting
    // no payment starts, yet the panel still closes.
    if (NativeHelper.pay_data) NativeHelper.pay(Object.assign(NativeHelper.pay_data, { pay_type }));
    UpManager.history();
  }
}
