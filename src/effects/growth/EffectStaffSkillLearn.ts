import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { raiseCrowd } from '../raiseCrowd.ts';
import { spriteOn } from '../spriteOn.ts';
import type { BarScript } from '../trial/Trial.ts';
import { fillingBar, flyOff, play, popAndTurn, QUIET } from './moves.ts';
import { SkillTrial } from './SkillTrial.ts';

interface Study {
  skill_id: number;
  is_success: boolean;
}

const TEXT = { learned: 308318, failed: 308319 };

const FALLS_BACK: BarScript = {
  ...fillingBar,
  steps: [
    [60, 78],
    [70, 84],
    [0, 103],
  ],
  fadedOut: 113,
};

/** A skill is studied: it flies to its owner, or shrinks away. */
export class EffectStaffSkillLearn extends SkillTrial<Study> {
  private failE!: EImageSprite;

  constructor() {
    super('ignored');
  }

  override SetData({ skill_id }: Study): void {
    this.m_pIcon1.source = lumo.IconHelper.getStaffSkillIcon(skill_id);
    this.ResultIcon.text = text(TEXT.learned);
    this.FailIcon.text = text(TEXT.failed);
    this.initEffect(lumo.StaffUtil.skillName(skill_id));
    this.failE = spriteOn(this, ImageEffectType.Eff_lightning, this.EffGroup, 1.2, 470);
  }

  override StartEffect(): void {
    super.StartEffect();
    const popped = (): void => ImageEffect.runAction(this.winLightE);
    const icon = popAndTurn(this.IconGroup, { rise: 191, turned: 120, settled: 130 }, { popped });
    if (this.m_pViewData.is_success) this.succeed(icon);
    else this.fail(icon);
  }

  private succeed(icon: NTweenAction): void {
    this.bar.run(fillingBar);
    const word = NTweenAction.create(this.ResultIcon).wait(143).set().alphaTo(0).scaleTo(80);
    word.next(156).alphaTo(1).scaleTo(150);
    word.call(() => {
      play('staffSkillLearnS');
      raiseCrowd(this, this.crowd);
      ImageEffect.runAction(this.winE);
    });
    word.next(165).scaleTo(100).wait(190).next(210).alphaTo(0).play();
    icon.wait(196).call(() => flyOff(this, this.IconGroup));
    icon
      .next(208)
      .scaleTo(200)
      .call(() => play('EffXiu'));
    icon.next(223).scaleTo(50).alphaTo(0).play(this.onClose, this);
  }

  private fail(icon: NTweenAction): void {
    this.bar.run(FALLS_BACK);
    const word = NTweenAction.create(this.FailIcon).wait(138).set().alphaTo(0).next(150).alphaTo(1);
    word.call(() => {
      play('staffSkillLearnF');
      raiseCrowd(this, this.letDown);
      ImageEffect.runAction(this.failE);
      for (const image of [this.cardFace, this.m_pIcon1]) lumo.Utils.setGray(image, true);
      this.tween(this.haloGroup).to({ alpha: QUIET }, 300);
    });
    word.wait(180).next(195).alphaTo(0).play();
    icon.wait(210).next(215).scaleTo(200).next(225).scaleTo(30).alphaTo(0).play(this.onClose, this);
  }
}
