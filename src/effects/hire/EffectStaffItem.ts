import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Star } from '../../ui/controls/Star.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

export interface CardFace {
  head: number;
  family_name: number;
  savvy: number;
  stars?: number;
  level?: number;
}

/** The picture's size on the card. */
const FIGURE = { width: 193, height: 236 };
/** Talents above this one make the frame glow. */
const PLAIN_SAVVY = 3;

/** A member of staff on a playing card. */
export class EffectStaffItem<Face extends CardFace = CardFace> extends CComponent {
  declare Group_Main: Group;
  /** All that tells who it is, without what plays on the card. */
  declare face: Group;
  declare Group_Halo: Group;
  declare Group_Lv: Group;
  declare Img_SavvyBg: Image;
  declare Img_Icon: Image;
  declare Img_SaoGuang: Image;
  declare Lbl_Savvy: Label;
  declare Lbl_Name: Label;
  declare Lbl_LvNum: Label;
  declare m_pStar: Star;

  /** Its slot in the grid, and where that is. */
  index = 0;
  order_x = 0;
  order_y = 0;
  m_pStaffInfo: Face | null = null;
  protected m_pHaloSprite!: EImageSprite;
  protected m_pEStarSprite!: EImageSprite;
  protected m_pEKuangSprite!: EImageSprite;

  constructor(skin = 'staff/EffectStaffItem') {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', skin);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { Eff_HaloYellow, Eff_HireStar, Eff_HireKuang } = ImageEffectType;
    this.m_pHaloSprite = this.addSprite(Eff_HaloYellow, this.Group_Halo, { x: 50, y: 50, scale: 0.3 });
    this.m_pEStarSprite = this.addSprite(Eff_HireStar, this, { x: -126, y: -69, scale: 2 });
    this.m_pEKuangSprite = this.addSprite(Eff_HireKuang, this, { x: -66, y: -44, scale: 2.04, below: true });
  }

  setStaffInfo(staff: Face, gray = false): void {
    const { StaffUtil } = lumo;
    this.m_pStaffInfo = staff;
    this.showFigure(staff, gray);
    this.Lbl_Savvy.text = StaffUtil.savvyName(staff.savvy);
    this.Lbl_Savvy.textColor = StaffUtil.getSavvyColor(staff.savvy);
    this.Lbl_Name.text = StaffUtil.nameOf(staff);
    this.Lbl_LvNum.text = String(staff.level ?? '');
    this.m_pStar.setStaffStar(staff.stars ?? 0, false, true);
  }

  protected showFigure({ head, savvy }: Face, gray: boolean): void {
    Object.assign(this.Img_Icon, FIGURE, { source: lumo.IconHelper.getStaffBodyIcon(head, gray) });
    this.Img_SavvyBg.source = lumo.IconHelper.getStaffEffSavvyBg(gray ? 0 : savvy);
  }

  /** Not to be recognised yet. */
  refreshHireInfo(staff: Face): void {
    this.setStaffInfo(staff, true);
    this.Group_Lv.visible = this.Lbl_Savvy.visible = false;
  }

  /** Drops onto the pile, flies to its slot, shows who it is, and fades. */
  doIdentifyAnim(): void {
    const staff = this.m_pStaffInfo;
    if (!staff) return;
    this.deal();
    NTweenAction.create(this.Lbl_Name).set().alphaTo(0).wait(90).next(109).alphaTo(1).play();
    NTweenAction.create(this.Lbl_Savvy)
      .wait(90)
      .set()
      .alphaTo(0)
      .scaleTo(21)
      .next(98)
      .alphaTo(1)
      .scaleTo(77)
      .next(104)
      .scaleTo(40)
      .call(() => ImageEffect.runAction(this.m_pHaloSprite))
      .next(110)
      .scaleTo(52)
      .play();
    NTweenAction.create(this.Img_Icon, 0, 0, true)
      .wait(93)
      .play(() => this.showFigure(staff, false));
    NTweenAction.create(this.m_pStar)
      .wait(98)
      .set()
      .scaleTo(0)
      .next(100)
      .scaleTo(100)
      .wait(106)
      .next(112)
      .scaleTo(55)
      .next(118)
      .scaleTo(60)
      .play();
    this.sweep(118, 153, () => staff.savvy > PLAIN_SAVVY && ImageEffect.runAction(this.m_pEKuangSprite));
  }

  /** A light runs over the card, between these frames. */
  protected sweep(from: number, to: number, then?: () => void): void {
    const light = this.Img_SaoGuang;
    const run = NTweenAction.create(light).wait(from).set().orderTo(-217, 0).next(to).orderTo(205, 0);
    run.play(() => {
      light.visible = false;
      then?.();
    });
  }

  private deal(): void {
    const script = () => NTweenAction.create(this, 0, 0, true).set();
    script().alphaTo(0).wait(7).next(14).alphaTo(0.1).next(23).alphaTo(1).wait(170).next(175).alphaTo(0).play();
    script().wait(37).next(43).orderTo(this.order_x, this.order_y).play();
    const size = script().scaleTo(145).wait(8).next(16).scaleTo(90).next(24).scaleTo(109).next(37).scaleTo(100);
    if (this.index % 2 === 0) {
      size.next(43).scaleTo(109).next(90).scaleTo(118).next(95).scaleTo(81);
      size.call(() => ImageEffect.runAction(this.m_pEStarSprite));
    } else {
      size.next(43).scaleTo(54).next(90).scaleTo(58).next(95).scaleTo(118);
    }
    size.next(100).scaleTo(100).play();
  }

  /** Lets go of its sprites and stops what moves in it. */
  onDestroy(): void {
    this.endChores();
    lumo.Utils.removeAllTween(this);
  }
}
