import { lumo } from '../../lumo.ts';
import { PurchaseData } from './PurchaseData.ts';
import { PurchaseModule } from './PurchaseModule.ts';
import { TreatmentPopup } from './TreatmentPopup.ts';
import { centreName, presides } from './wording.ts';

const NOT_PRESIDENT = 350192;

/** Different treatment at one centre. */
export class DiffOperView extends TreatmentPopup {
  constructor(private readonly centerId: number) {
    super();
    this.initApp('Purchase/PurchaseDiffViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.showSubject(lumo.IconHelper.getBuildingIcon(this.centerId), centreName(this.centerId));
  }

  protected switchOn(): void {
    if (!presides()) lumo.MessageTip.AddMessageError2Tag(NOT_PRESIDENT);
    else if (!lumo.ClanInfo.ClanId) this.sayNoClan();
    else if (PurchaseData.GetShop(this.centerId)?.open_dif_treat === 1) this.sayAlreadyOn();
    else PurchaseModule.treatDifferently(this.centerId).for(this, { done: () => this.finish() });
  }
}
