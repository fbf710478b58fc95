import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { markup, notify, rich } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { whichBuilding } from '../../block/places.ts';
import { postPrice } from '../posts.ts';

const PRICE = 599502;

/** Asks whether to pay for a locked post. */
export class PublicAddPositionPanel extends BasePanel {
  declare lblBuilding: Label;
  declare lblPrice: Rich;
  declare ConfirmBtn: ComButton;
  private readonly vacancy = lumo.PublicData.vacancy!;

  constructor() {
    super();
    this.initApp('public/PublicAddPositionSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { row, building_id } = this.vacancy;
    const building = lumo.PublicData.GetShopData(building_id);
    const price = row.AddDirectorNeedSilver;
    if (building) this.lblBuilding.text = whichBuilding(building);
    this.lblPrice.text = rich(PRICE, markup(lumo.Utils.getRichSilver()), postPrice(row));
    this.tap(this.ConfirmBtn, () =>
      lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, price, MoneyEvent.UpRoleHonor, () => this.buy()),
    );
    this.onrefresh();
  }

  override onrefresh(): void {
    this.showGuideWithType(lumo.GuideUI.PublicAddPosition);
  }

  private buy(): void {
    const { row, building_id } = this.vacancy;
    lumo.PublicData.GReqPublicDirectorOpen(row.Director, building_id).for(this, () => {
      lumo.UpManager.dismiss(this);
      notify(lumo.PublicCommand.Refresh_PublicBuildingInfo, true);
    });
  }
}
