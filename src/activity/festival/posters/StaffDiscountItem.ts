/*
 * Draws one training discount: the time left, a picture by type and the price as a share of the
 * full one. The row's record gives the type and the end, while the rate is looked up by that type
 * in ActivityData.
 */
import { daysAndHours } from '../../../core/lasting.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResActivity } from '../../../net/messages.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { atPrice } from './atPrice.ts';

const TIME_LEFT = 724711;
const FULL_PRICE = 10;

const LOOKS: Record<number, { picture: string; tip: number } | undefined> = {
  [ActivityTyps.StaffStarDiscount]: { picture: 'FActivity_Discount_star_png', tip: 724701 },
  [ActivityTyps.StaffSkillDiscount]: { picture: 'FActivity_Discount_skill_png', tip: 724702 },
  [ActivityTyps.StaffLuckyDiscount]: { picture: 'FActivity_Discount_lucky_png', tip: 724703 },
};

/** One discount. */
export class StaffDiscountItem extends ListItemRenderer<GResActivity> {
  declare imgBg: Image;
  declare lblTip: Rich;
  declare lblTime: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'StaffDiscount/StaffDiscountItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, end_date } = this.data;
    // An end already passed counts as no time left, not as a negative span. The figure is taken
    // when the row gets its data and does not count down by itself.
    const left = Math.max(0, end_date - lumo.Utils.getServerTime());
    this.lblTime.text = text(TIME_LEFT) + daysAndHours(left);
    const look = LOOKS[type];
    const rate = lumo.ActivityData.StaffDiscount[type]?.rate;
    this.imgBg.source = look?.picture ?? '';
    // Rates are in thousandths: 850 gives 8.5 tenths, which English writes as 85%. A missing or
    // zero rate is shown as the full price, 10 tenths, and a type without a look gets neither
    // picture nor text.
    this.lblTip.text = look ? atPrice(look.tip, rate ? rate / 100 : FULL_PRICE) : '';
  }
}
