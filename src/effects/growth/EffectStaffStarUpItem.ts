import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { Container } from '../../engine/display/Container.ts';
import { Image } from '../../engine/kit/Image.ts';
import { spriteOn } from '../spriteOn.ts';
import { type Drop, type StaffResult, StaffResultCard } from './StaffResultCard.ts';

export interface StarResult extends StaffResult {
  /** After the try. */
  stars: number;
}

/** The frame after which nothing moves on a face. */
const SETTLED = 120;
const FADED = 0xbbb7b7;

const picturesIn = ({ children }: Container): Image[] =>
  children.flatMap((child) => {
    if (child instanceof Image) return [child];
    return child instanceof Container ? picturesIn(child) : [];
  });

/** A card that tells whether a star was gained. */
export class EffectStaffStarUpItem extends StaffResultCard<StarResult> {
  private winLightE!: EImageSprite;
  private iconEffect2!: EImageSprite;
  private eff_lightning1!: EImageSprite;

  constructor() {
    super('staff/EffectStaffStarUpItemSkin');
  }

  protected get drop(): Drop {
    return { next: 8, rises: [15, 25], sound: 20, landed: 30 };
  }

  override refreshHireInfo(result: StarResult): void {
    super.refreshHireInfo(result);
    const { Eff_HaloYellow, Eff_SmallStar, Eff_lightning1 } = ImageEffectType;
    if (result.status) {
      this.winLightE = spriteOn(this, Eff_HaloYellow, this.group_Effect, 0.25);
      this.iconEffect2 = spriteOn(this, Eff_SmallStar, this.Group_Main, 1.2, -78);
    } else {
      this.eff_lightning1 = spriteOn(this, Eff_lightning1, this.group_Effect, 0.8, 40);
    }
  }

  /** With the stars that he had before the try. */
  override setStaffInfo(result: StarResult, gray = false): void {
    super.setStaffInfo(result, gray);
    this.m_pStar.visible = true;
    this.showStars(result.status ? result.stars - 1 : result.stars);
  }

  override StartEffect(): void {
    super.StartEffect();
    this.atFrame(SETTLED, this.keepFace);
  }

  /** A table full of faces costs as much as the rest of the scene, unless each is a single picture from then on. */
  private keepFace(): void {
    // Few cards are larger, and would be blurred.
    if (this.scaleX !== 1) return;
    const keep = (): void => this.face.node.cacheAsBitmap(true, true);
    for (const picture of picturesIn(this.face)) this.listen(picture, Image.LOADED, keep);
    keep();
  }

  protected showBefore(result: StarResult): void {
    this.setStaffInfo(result);
  }

  protected playSuccess({ stars }: StarResult): void {
    const row = NTweenAction.create(this.m_pStar, 0, 0, true).wait(30).next(40).scaleTo(90);
    row.call(() => {
      this.showStars(stars);
      ImageEffect.runAction(this.iconEffect2);
    });
    row.next(50).scaleTo(55).next(60).scaleTo(70).play();
    const mark = NTweenAction.create(this.group_Success).wait(40).set().scaleTo(155).alphaTo(0);
    mark
      .next(55)
      .scaleTo(80)
      .alphaTo(1)
      .call(() => ImageEffect.runAction(this.winLightE));
    mark.next(65).scaleTo(100).play();
  }

  protected playFailure(result: StarResult): void {
    const { y } = this.img_fail;
    const mark = NTweenAction.create(this.img_fail)
      .wait(35)
      .set()
      .next(45)
      .orderToY(y + 6.9);
    mark.call(() => {
      this.fadeSavvy();
      this.showFigure(result, true);
      ImageEffect.runAction(this.eff_lightning1);
    });
    mark.next(55).orderToY(y).play();
  }

  playEffect(): void {
    if (!this.m_pStaffInfo) return;
    this.showStars(this.m_pStaffInfo.stars);
    if (this.m_pStaffInfo.status) this.group_Success.visible = true;
    else this.fadeSavvy();
  }

  private showStars(stars: number): void {
    this.m_pStar.setStaffStar(stars, false, true);
  }

  private fadeSavvy(): void {
    const { Lbl_Savvy: grade, savvyPlate: plate } = this;
    Object.assign(grade, { textColor: FADED, strokeColor: FADED, stroke: 0 });
    plate.width = grade.textWidth * grade.scaleX + 24;
    plate.anchorX = plate.width / 2;
    plate.visible = true;
  }
}
