import { Config } from '../../core/tables/Config.ts';
import { inColour, notify, rich } from '../../core/words.ts';
import type { Stop } from '../../core/chores.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import { goldMark, speedUp } from './speedUp.ts';

const COST = 599385;

/** A bar for the cooldown of the relations or the purchase department, and the button that ends it. */
export class ShopCDPanel extends CComponent {
  declare bar: Meter;
  declare lblCost: Rich;
  declare btnSpeed: ComButton;

  private servesRelations = false;
  private remaining = 0;
  private total = 0;
  private stopTimer: Stop | null = null;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'ShopCDViewSkin');
  }

  /** A late answer leaves it alone then. */
  get m_bIsClose(): boolean {
    return !this.stage;
  }

  initUI(servesRelations: boolean): void {
    const { DepartmentData } = lumo;
    const department = servesRelations ? DepartmentData.DT_RELATIONS : DepartmentData.DT_PURCHASE;
    this.servesRelations = servesRelations;
    this.tap(this.btnSpeed, () =>
      speedUp(this, department, this.gold, () =>
        this.UpdateInfo(DepartmentData.GetDepartmentCDTime(department), this.total),
      ),
    );
  }

  /** Both in seconds. */
  UpdateInfo(remaining: number, total: number): void {
    this.remaining = Math.max(0, remaining);
    this.total = total;
    this.show();
    this.stopTimer?.();
    this.stopTimer = this.countSeconds(this.tick);
  }

  private get gold(): number {
    return Math.ceil(this.remaining / Config.Exchange[this.servesRelations ? 'PrCd_Gold' : 'PurchaseCd_Gold'].Value1);
  }

  private tick(passed: number): void {
    this.remaining = Math.max(0, this.remaining - passed);
    this.show();
    if (!this.remaining) notify(lumo.ShopCommand.refresh_purchase_panel, undefined);
  }

  private show(): void {
    this.bar.progress = [this.remaining, this.total];
    this.bar.figure.text = lumo.Utils.formatTime(this.remaining);
    this.lblCost.text = rich(COST, goldMark(), inColour(this.gold, colours.gold));
  }
}
