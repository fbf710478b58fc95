import { UIColorTypeStr } from '../../core/shared/uiStyles.ts';
import { ConfigRadioList } from '../../core/tables/ConfigRadioList.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { CoinProgress } from '../../ui/bars/CoinProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { PurchaseData } from './PurchaseData.ts';
import { PurchaseModule } from './PurchaseModule.ts';
import { shareOf } from './terms.ts';
import { asShare, centreName } from './wording.ts';

const SHARE = 350161;
const STOPS = [1, 2, 3, 4];

/** An investment of one of four parts of the player's cash. */
export class InvestOperView extends BasePanel {
  declare imgShop: Image;
  declare lblName: Label;
  declare stops: CoinProgress;
  declare lblRate: Label;
  declare lblGain: Label;
  declare btnInvest: ComButton;

  private amount = 0;

  constructor(private readonly centerId: number) {
    super();
    this.initApp('Purchase/PurchaseInvestSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { Utils } = lumo;
    const { Cash } = lumo.RoleData;
    this.imgShop.source = lumo.IconHelper.getBuildingIcon(this.centerId);
    this.lblName.text = centreName(this.centerId);
    const amounts = STOPS.flatMap((stop) => ConfigRadioList.GetConfigByKey('Purchase_Investment', stop) ?? []).map(
      ({ Value, Limit }) => Math.max(Limit, Math.floor((Cash * Value) / 1000)),
    );
    this.stops.setDatas(
      amounts.map((Value) => {
        const colour = Value <= Cash ? UIColorTypeStr.Blue : UIColorTypeStr.Red;
        const Text = Utils.getRichCash() + Utils.getColorStr(Utils.ConvertNumberCommon(Value, 0), colour);
        return { Value, Text, clearStroke: true };
      }),
    );
    this.stops.addRadioChangeListener(this, (index) => this.choose(amounts[index]));
    this.stops.selectIndex = 0;
    this.tap(this.btnInvest, () => {
      PurchaseModule.ReqPurchaseInvest(this.centerId, this.amount);
      lumo.UpManager.history();
    });
  }

  private choose(amount: number): void {
    this.amount = amount;
    const { role_cash = 0, total_cash = 0 } = PurchaseData.GetShop(this.centerId) ?? {};
    const share = shareOf(role_cash, total_cash);
    this.lblRate.text = text(SHARE, asShare(share));
    this.lblGain.text = ` + ${asShare(total_cash ? shareOf(role_cash + amount, total_cash + amount) - share : 0)}`;
  }
}
