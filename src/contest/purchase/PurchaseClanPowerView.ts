import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { type ClanPowerRow, clanPowerRow, PurchaseClanPowerItem } from './PurchaseClanPowerItem.ts';
import { PurchaseData } from './PurchaseData.ts';
import { PurchaseModule } from './PurchaseModule.ts';
import { presides } from './wording.ts';

const [NOT_PRESIDENT, NOT_FIRST, ALREADY_ON] = [350192, 350193, 350218];

/** The clans of a centre, by their share. The first may switch on different treatment. */
export class PurchaseClanPowerView extends BasePanel<number> {
  declare box: ListBox<ClanPowerRow>;
  declare btnTreatment: ComButton;

  constructor(private readonly centerId: number) {
    super(centerId);
    this.initApp('Purchase/PurchaseClanPowerViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.box.rowClass = PurchaseClanPowerItem;
    this.tap(this.btnTreatment, () => {
      const obstacle = this.obstacle();
      if (obstacle) lumo.MessageTip.AddMessageError2Tag(obstacle);
      else notify(lumo.PurchaseCommand.DiffOperView, this.centerId);
    });
    this.onrefresh();
    PurchaseModule.GReqPurchaseRankInfo(this.centerId).for(this, {
      shows: ({ ranks }) => {
        this.box.items = ranks.map(clanPowerRow).sort((a, b) => a.rank - b.rank);
      },
    });
  }

  override onrefresh(): void {
    this.btnTreatment.gray = Boolean(this.obstacle());
  }

  /** The text that says why not; 0 when he may. */
  private obstacle(): number {
    if (!presides()) return NOT_PRESIDENT;
    if (!PurchaseData.isFirstPowerClan(this.centerId)) return NOT_FIRST;
    return PurchaseData.GetShop(this.centerId)?.open_dif_treat === 1 ? ALREADY_ON : 0;
  }
}
