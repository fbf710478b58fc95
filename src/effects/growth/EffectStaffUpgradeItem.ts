/*
 * Shows one member's outcome in a batch of promotions, on a card that first stands as it was
 * before the try and then changes. refreshHireInfo fills the card and makes the sprites its
 * outcome needs, so it must come before the rest. On a dealt card showBefore then turns the
 * figures back, and playSuccess or playFailure plays the change; a card reached by scrolling goes
 * straight to playEffect. The sprites are kept in fields between these calls, and run starts
 * whichever exist.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { spriteOn } from '../spriteOn.ts';
import { type Drop, type StaffResult, StaffResultCard } from './StaffResultCard.ts';

export interface Promotion extends StaffResult {
  /** After the try. */
  level: number;
  /** Learned with the new level, or 0. */
  skill_id: number;
}

const NEW_LEVEL_COLOUR = 0xffff00;

/** A card that tells of a promotion, and of the skill that came with it. */
export class EffectStaffUpgradeItem extends StaffResultCard<Promotion> {
  declare group_skill: Group;
  declare group_SkillEffect: Group;
  declare img_skillIcon: Image;
  declare lbl_skill_name: Label;

  /**
   * Made by refreshHireInfo and loadSkill as status and skill_id ask for them; those not made stay
   * undefined, which run skips.
   */
  private eff_FontPoint1?: EImageSprite;
  private eff_lightning1?: EImageSprite;
  private eff_FontPoint2?: EImageSprite;
  private eff_HaloWhile?: EImageSprite;
  private eff_BlockRectangle?: EImageSprite;

  protected get drop(): Drop {
    // Frames at 60 a second: the next card starts 5 after this one, so the ninth of a full deal
    // starts about 40 after the first and lands 36 later.
    return { next: 5, rises: [20, 30], sound: 30, landed: 36 };
  }

  override refreshHireInfo(result: Promotion): void {
    super.refreshHireInfo(result);
    if (result.status) {
      this.eff_FontPoint1 = spriteOn(this, ImageEffectType.Eff_SmallBao, this.Group_Lv);
      // The label is added again so that it lies over the sprite just put in the same group.
      this.Group_Lv.addChild(this.Lbl_LvNum);
    } else {
      this.eff_lightning1 = spriteOn(this, ImageEffectType.Eff_lightning1, this.group_Effect, 0.36, 24);
    }
    this.group_skill.visible = result.skill_id > 0;
    if (result.skill_id > 0) this.loadSkill(result.skill_id);
  }

  private loadSkill(skillId: number): void {
    const { Eff_SmallStar, Eff_HaloYellow, Eff_BlockRectangle } = ImageEffectType;
    this.img_skillIcon.source = lumo.IconHelper.getStaffSkillIcon(skillId);
    this.lbl_skill_name.text = lumo.StaffUtil.skillName(skillId);
    this.eff_FontPoint2 = spriteOn(this, Eff_SmallStar, this.group_SkillEffect);
    this.eff_HaloWhile = spriteOn(this, Eff_HaloYellow, this.group_SkillEffect, 0.3);
    // The running light is drawn for a wide plate, so it is stood on end.
    const frame = (this.eff_BlockRectangle = this.addSprite(Eff_BlockRectangle, this.Group_Main, { x: 222, y: -10 }));
    Object.assign(frame, { rotation: 90, scaleX: 1.37, scaleY: 2.6 });
  }

  override setStaffInfo(result: Promotion, gray = false): void {
    super.setStaffInfo(result, gray);
    this.Group_Lv.visible = true;
    this.Group_Lv.scaleX = this.Group_Lv.scaleY = 0.7;
  }

  protected showBefore(result: Promotion): void {
    this.group_skill.visible = false;
    this.setStaffInfo({ ...result, level: result.status ? result.level - 1 : result.level });
    // StartEffect later hands m_pStaffInfo to playSuccess or playFailure, so it must hold the real
    // result and not the lowered copy: a rise to 8 shows 7 now and 8 afterwards.
    this.m_pStaffInfo = result;
  }

  protected playSuccess(result: Promotion): void {
    const mark = NTweenAction.create(this.group_Success).set().scaleTo(0).wait(35).next(55).scaleTo(115);
    mark.next(65).scaleTo(100).wait(80).next(90).alphaTo(0).play();
    // The old number fades out by frame 65 and is replaced while it cannot be seen; the new one
    // swells to 200 percent by frame 80 and is back at 100 by 90.
    const level = NTweenAction.create(this.Lbl_LvNum, 0, 0, true).wait(55).next(65).alphaTo(0);
    level.call(() => this.showNewLevel(result));
    level.set().alphaTo(1).next(80).scaleTo(200).next(90).scaleTo(100).play();
    this.sweep(80, 110);
    if (result.skill_id <= 0) return;
    const skill = NTweenAction.create(this.group_skill).wait(110).set().scaleTo(200).alphaTo(0);
    skill
      .next(125)
      .scaleTo(75)
      .alphaTo(1)
      .call(() => run(this.eff_FontPoint2, this.eff_HaloWhile));
    skill
      .next(130)
      .scaleTo(100)
      .play(() => {
        if (this.eff_FontPoint2) ImageEffect.removeAction(this.eff_FontPoint2);
        run(this.eff_BlockRectangle);
      });
  }

  protected playFailure(result: Promotion): void {
    const mark = NTweenAction.create(this.img_fail).set().scaleTo(0).wait(35);
    mark.call(() => {
      run(this.eff_lightning1);
      this.showFigure(result, true);
    });
    mark.next(55).scaleTo(115).next(65).scaleTo(100).play();
  }

  playEffect(): void {
    // A failed card needs no more here: refreshHireInfo has already greyed it and shown img_fail.
    if (!this.m_pStaffInfo?.status) return;
    this.showNewLevel(this.m_pStaffInfo);
    this.lbl_skill_name.visible = false;
    run(this.eff_HaloWhile, this.eff_BlockRectangle);
  }

  private showNewLevel({ level }: Promotion): void {
    Object.assign(this.Lbl_LvNum, { text: String(level), textColor: NEW_LEVEL_COLOUR });
    run(this.eff_FontPoint1);
  }
}

function run(...sprites: (EImageSprite | undefined)[]): void {
  for (const sprite of sprites) if (sprite) ImageEffect.runAction(sprite);
}
