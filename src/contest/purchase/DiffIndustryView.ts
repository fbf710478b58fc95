import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { PurchaseData } from './PurchaseData.ts';
import { PurchaseModule } from './PurchaseModule.ts';
import { TreatmentPopup } from './TreatmentPopup.ts';
import { centreName, industryOf } from './wording.ts';

const BEFORE_FIRST_INDUSTRY = 500290;
/** By industry, less one. */
const ICONS = ['GVE_Icon3_png', 'GVE_Icon1_png', 'GVE_Icon6_png', 'GVE_Icon4_png'];

/** Different treatment at all the centres of an industry that the player's clan leads. */
export class DiffIndustryView extends TreatmentPopup {
  declare lblCentres: Label;

  constructor(private readonly industry: number) {
    super();
    this.initApp('Purchase/DiffIndustrySkin');
  }

  /** The centres at which it can be switched on. */
  get operate_shops(): number[] {
    return PurchaseData.center_infos
      .filter(({ rank, open_dif_treat }) => rank === 1 && open_dif_treat !== 1)
      .map(({ center_id }) => center_id)
      .filter((id) => industryOf(id) === this.industry);
  }

  override onCreate(): void {
    super.onCreate();
    this.showSubject(ICONS[this.industry - 1], text(BEFORE_FIRST_INDUSTRY + this.industry));
    this.lblCentres.text = this.operate_shops.map(centreName).join(text('purchase.between'));
  }

  protected switchOn(): void {
    const centres = this.operate_shops;
    if (!centres.length) this.sayAlreadyOn();
    else if (!lumo.ClanInfo.ClanId) this.sayNoClan();
    else PurchaseModule.treatAllDifferently(centres).for(this, { done: () => this.finish() });
  }
}
