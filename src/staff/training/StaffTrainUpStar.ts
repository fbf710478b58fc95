/*
 * Shows a list of staff with ticks and tries for one more star for everyone ticked, paid in silver
 * or in gold. A change of ticks ends in showOffers, which writes price and chance at both buttons
 * through showStarOffer. A tap hands the ticked staff to tryStars, which works the bill out again
 * and sends the request only from the callback of whenPaid.
 */
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import type { TrainingWish } from '../StaffCommand.ts';
import { whenPaid } from './paying.ts';
import type { TrainStanding } from './StaffTrainItem.ts';
import { idsOf, StaffTrainPage } from './StaffTrainPage.ts';
import { hasAllStars, showStarOffer, starBillOf } from './starOffers.ts';

const { MTC_SILVER, MTC_GOLD } = MoneyTypeConfig;

/** Tries for one more star for each of several. */
export class StaffTrainUpStar extends StaffTrainPage {
  declare Btn_Silver: ComButton;
  declare Btn_Gold: ComButton;
  declare Lbl_SilverChance: Label;
  declare Lbl_GoldChance: Label;

  constructor(wish?: TrainingWish) {
    super('StaffTrainUpStarSkin', wish);
  }

  override onCreate(): void {
    super.onCreate();
    this.tapToAct(this.Btn_Silver, (ticked) => this.tryStars(ticked, MTC_SILVER));
    this.tapToAct(this.Btn_Gold, (ticked) => this.tryStars(ticked, MTC_GOLD));
    // The answer may come after the page has closed, so it refreshes the ticks only while
    // m_bIsClose is false.
    lumo.ActivityData.GReqStaffDiscount(() => this.m_bIsClose || this.showTicks());
  }

  protected override whyNot(staff: StaffModel): string | null {
    return hasAllStars(staff) ? text('staff.topStars') : null;
  }

  protected standingOf(staff: StaffModel): TrainStanding {
    const { staff_id, stars } = staff;
    const picture = 'FStaff_Star11_png';
    if (hasAllStars(staff)) return { picture, figure: String(stars), remark: text('staff.train.atTop'), tone: 'soft' };
    // The return above has dealt with those who have all stars, so stars + 1 still has its row in
    // Config.StaffStar.
    const gain = lumo.StaffData.GetStaffScore(staff_id, stars + 1) - lumo.StaffData.GetStaffScore(staff_id);
    return { picture, figure: `${stars} → ${stars + 1}`, remark: text('staff.train.scoreGain', gain), tone: 'met' };
  }

  protected showOffers(ticked: StaffModel[]): void {
    showStarOffer(this.Btn_Silver, this.Lbl_SilverChance, ticked, MTC_SILVER);
    showStarOffer(this.Btn_Gold, this.Lbl_GoldChance, ticked, MTC_GOLD);
  }

  private tryStars(staff: StaffModel[], money: number): void {
    whenPaid(starBillOf(staff, money), () => lumo.StaffModule.ReqBatchUpStar(money, idsOf(staff)).for(this, {}));
  }
}
