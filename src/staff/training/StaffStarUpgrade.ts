import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import type { GResStaffUpstar } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Star } from '../../ui/controls/Star.ts';
import { StaffGrowth } from '../model/StaffGrowth.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { StarWish } from '../StaffCommand.ts';
import { whenPaid } from './paying.ts';
import { StaffMemberPage } from './StaffMemberPage.ts';
import { hasAllStars, showStarOffer, starBillOf } from './starOffers.ts';

const { MTC_SILVER, MTC_GOLD } = MoneyTypeConfig;

/** One member tries for one more star. */
export class StaffStarUpgrade extends StaffMemberPage<StarWish> {
  declare Img_Icon: Image;
  declare Lbl_Name: Label;
  declare m_pStarNow: Star;
  declare m_pStarNext: Star;
  declare Lbl_ScoreNow: Label;
  declare Lbl_ScoreNext: Label;
  declare Img_Arrow: Image;
  declare Group_Next: Group;
  declare Lbl_Hint: Label;
  declare Group_Offers: Group;
  /** In place of the offers for whoever has all stars. */
  declare Group_Top: Group;
  declare Btn_SilverUp: ComButton;
  declare Btn_GoldUp: ComButton;
  declare Lbl_SilverChance: Label;
  declare Lbl_GoldChance: Label;

  constructor(wish: StarWish) {
    super(wish);
    this.initApp('staff/staffInfo/StaffStarUpgradeSkin');
  }

  protected get staffId(): number {
    return this.viewData.staff_id;
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.Btn_SilverUp, () => this.tryStar(MTC_SILVER));
    this.tap(this.Btn_GoldUp, () => this.tryStar(MTC_GOLD));
  }

  protected show(staff: StaffModel): void {
    const { staff_id, stars } = staff;
    const isTop = hasAllStars(staff);
    const scoreAt = (count: number) => lumo.Utils.ConvertNumberCommon(lumo.StaffData.GetStaffScore(staff_id, count));
    this.Img_Icon.source = lumo.IconHelper.getStaffBodyIcon(staff.head);
    this.Lbl_Name.text = StaffUtil.nameOf(staff);
    this.m_pStarNow.setStaffStar(stars, true, true);
    this.m_pStarNext.setStaffStar(stars + 1, true, true);
    this.Lbl_ScoreNow.text = scoreAt(stars);
    this.Lbl_ScoreNext.text = scoreAt(stars + 1);
    this.Group_Next.visible = this.Img_Arrow.visible = !isTop;
    this.Lbl_Hint.visible = this.Group_Offers.visible = !isTop;
    this.Group_Top.visible = isTop;
    showStarOffer(this.Btn_SilverUp, this.Lbl_SilverChance, isTop ? [] : [staff], MTC_SILVER);
    showStarOffer(this.Btn_GoldUp, this.Lbl_GoldChance, isTop ? [] : [staff], MTC_GOLD);
    this.showGuideWithType(lumo.GuideUI.StaffStarUpgrade);
  }

  /** Who was sent here for a post is led back to it. */
  override getGuideNode(): DisplayObject | null {
    const { asked = Infinity } = this.viewData;
    return Number(this.staff?.stars) < asked ? this.Btn_SilverUp : lumo.UpManager.getBackBtn();
  }

  private tryStar(money: number): void {
    const { staff } = this;
    if (!staff) return;
    whenPaid(starBillOf([staff], money), () =>
      StaffGrowth.tryStar(staff.staff_id, money).for(this, (answer) => this.callStaffUpstar(answer)),
    );
  }

  private callStaffUpstar({ success }: GResStaffUpstar): void {
    const { staff } = this;
    if (!staff) return letGo('labels');
    const { stars, head } = staff;
    lumo.EffectManager.startupEffect(IEffectType.StaffUpStar, { success, stars, head });
  }
}
