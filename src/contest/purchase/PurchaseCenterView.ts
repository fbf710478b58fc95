import { notify } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { type CentreRow, PurchaseCenterItem, rowOf } from './PurchaseCenterItem.ts';
import { PurchaseData } from './PurchaseData.ts';
import { PurchaseModule } from './PurchaseModule.ts';
import { industryOf, presides } from './wording.ts';

const [INVESTED, DIVIDENDS] = [1, 2];

/** The centres of one industry; those that the player's clan leads come first. */
export class PurchaseCenterView extends BasePanel {
  declare lblInvested: Label;
  declare lblDividends: Label;
  declare box: ListBox<CentreRow>;
  declare btnNews: ComButton;
  declare btnTreatment: ComButton;

  constructor(private readonly industry: number) {
    super();
    this.initApp('Purchase/Center/PurchaseCenterSkin');
  }

  override mediator(): BaseMediator {
    return new BaseMediator(this, 'PurchaseCenterView');
  }

  override regNotification(): string[] {
    return [lumo.PurchaseCommand.refresh_PurchaseCenterView];
  }

  override onCreate(): void {
    super.onCreate();
    const { PurchaseCommand } = lumo;
    this.box.rowClass = PurchaseCenterItem;
    this.tap(this.btnNews, () => notify(PurchaseCommand.PurchaseIndustryNewsView));
    this.tap(this.btnTreatment, () => notify(PurchaseCommand.DiffIndustryView, this.industry));
    PurchaseModule.ReqPurchaseSimpleInfo();
    this.onrefresh();
    lumo.MainTaskModule.ReqTaskFinishByKey(lumo.TaskKey.openPurchaseCenterView);
  }

  override onrefresh(): void {
    const rows = PurchaseData.center_infos
      .filter(({ center_id }) => industryOf(center_id) === this.industry)
      .map(rowOf)
      .sort((a, b) => Number(b.isMine) - Number(a.isMine) || a.shopType - b.shopType);
    this.box.items = rows;
    this.btnTreatment.visible = presides() && rows.some(({ isMine, usedDiff }) => isMine && !usedDiff);
    const total = (kind: number): string =>
      lumo.Utils.ConvertNumberCommon(Math.trunc(PurchaseData.getTotalValue(kind)), 0);
    this.lblInvested.text = total(INVESTED);
    this.lblDividends.text = total(DIVIDENDS);
  }
}

export class PurchaseCenterView1 extends PurchaseCenterView {
  constructor() {
    super(1);
  }
}

export class PurchaseCenterView2 extends PurchaseCenterView {
  constructor() {
    super(2);
  }
}

export class PurchaseCenterView3 extends PurchaseCenterView {
  constructor() {
    super(3);
  }
}

export class PurchaseCenterView4 extends PurchaseCenterView {
  constructor() {
    super(4);
  }
}
