import { sized } from '../../anim/actions/enter.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Ease } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { Celebration } from '../Celebration.ts';
import { raiseCrowd } from '../raiseCrowd.ts';
import { crestfallen } from '../sceneLook.ts';
import { spriteOn } from '../spriteOn.ts';
import { flyOff, play, popAndTurn, QUIET } from './moves.ts';

interface Swap {
  old_skill_id: number;
  new_skill_id: number;
  /** Only a swap that was aimed can fail. */
  is_success?: boolean;
}

/** A skill turns over, and is another; in grey, if that one was missed. */
export class EffectStaffSkillTrans extends Celebration<Swap> {
  declare IconGroup: Group;
  declare haloGroup: Group;
  declare cardFace: Image;
  declare Lbl_Name: Label;
  declare m_pIcon: Image;
  declare m_pIcon1: Image;
  declare headline: Label;
  declare crowd: Image;
  declare letDown: Image;

  private winE!: EImageSprite;
  private winLightE!: EImageSprite;

  constructor() {
    super({ skin: 'staff/EffectStaffSkillTransSkin', taps: 'ignored', capped: true });
  }

  override SetData({ old_skill_id, new_skill_id, is_success }: Swap): void {
    this.m_pIcon.source = lumo.IconHelper.getStaffSkillIcon(old_skill_id);
    this.m_pIcon1.source = lumo.IconHelper.getStaffSkillIcon(new_skill_id, is_success === false);
    this.Lbl_Name.text = lumo.StaffUtil.skillName(old_skill_id);
    this.initEffects();
  }

  private initEffects(): void {
    this.winE = spriteOn(this, ImageEffectType.Eff_Yanhua, this.haloGroup, 3);
    this.winLightE = spriteOn(this, ImageEffectType.Eff_HaloPaleBlue, this.haloGroup);
  }

  override StartEffect(): void {
    super.StartEffect();
    play('staffSkillTrans');
    const icon = popAndTurn(
      this.IconGroup,
      { rise: 318.1, turned: 110, settled: 120 },
      { popped: () => ImageEffect.runAction(this.winLightE), turned: () => this.showNewSide() },
    );
    icon
      .call(this.popNewSkill, this)
      .wait(140)
      .call(() => flyOff(this, this.IconGroup));
    icon
      .next(152)
      .scaleTo(165)
      .call(() => play('EffXiu'));
    icon.next(167).scaleTo(20).alphaTo(0).play(this.onClose, this);
  }

  private showNewSide(): void {
    this.m_pIcon.visible = false;
    this.m_pIcon1.visible = true;
    this.Lbl_Name.text = lumo.StaffUtil.skillName(this.m_pViewData.new_skill_id);
  }

  private popNewSkill(): void {
    const isMissed = this.m_pViewData.is_success === false;
    if (isMissed) this.mourn();
    this.headline.text = text(isMissed ? 'staff.result.noSkill' : 'staff.result.newSkill');
    Object.assign(this.headline, { visible: true, ...sized(0.4) });
    this.tween(this.headline).to(sized(1), 300, Ease.backOut);
    raiseCrowd(this, isMissed ? this.letDown : this.crowd);
    ImageEffect.runAction(this.winE);
    const pop = this.tween(this.m_pIcon1);
    for (const scale of [2, 0.8, 1]) pop.to(sized(scale), 100);
  }

  private mourn(): void {
    this.haloGroup.alpha = QUIET;
    lumo.Utils.setGray(this.cardFace);
    const { textColor, strokeColor } = crestfallen;
    Object.assign(this.headline, { textColor, strokeColor });
  }
}
