import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { raiseCrowd } from '../raiseCrowd.ts';
import { spriteOn } from '../spriteOn.ts';
import type { BarScript } from '../trial/Trial.ts';
import { play } from './moves.ts';
import { SkillTrial } from './SkillTrial.ts';

interface SkillRise {
  skill_id: number;
  /** After the rise. */
  skill_level: number;
}

const LEVEL_UP = 308318;
/** These stand for a whole kind of skills, and have no icon. */
const KINDS = [100, 200];
const FIRST_SKILL = 101;
const NEW_LEVEL_COLOUR = 0xfff66d;

const FILLS: BarScript = {
  fadeIn: [22, 37],
  start: 47,
  steps: [
    [50, 77],
    [70, 106],
    [100, 120],
  ],
  fadedOut: 129,
};

/** A skill has risen by a level. */
export class EffectStaffSkillUp extends SkillTrial<SkillRise> {
  private circleE!: EImageSprite;

  constructor() {
    super('fromLevel25');
  }

  override SetData({ skill_id, skill_level }: SkillRise): void {
    const isKind = KINDS.includes(skill_id);
    this.m_pIcon1.source = lumo.IconHelper.getStaffSkillIcon(isKind ? FIRST_SKILL : skill_id, isKind);
    this.m_pLv.visible = skill_level > 0;
    this.m_pLv.text = String(skill_level - 1);
    this.ResultIcon.text = text(LEVEL_UP);
    this.initEffect(isKind ? text('staff.skills') : lumo.StaffUtil.skillName(skill_id));
    this.circleE = spriteOn(this, ImageEffectType.Eff_Pao1, this.IconGroup, 2);
  }

  override StartEffect(): void {
    super.StartEffect();
    this.bar.run(FILLS);
    this.playIcon();
    this.playLevel();
    const word = NTweenAction.create(this.ResultIcon).wait(124).set().alphaTo(0).scaleTo(80);
    word.next(132).alphaTo(1).scaleTo(150).next(138).scaleTo(100);
    word.call(() => {
      play('staffSkillUpS');
      raiseCrowd(this, this.crowd);
      ImageEffect.runAction(this.winE);
    });
    word.wait(154).next(174).alphaTo(0).play();
  }

  private playIcon(): void {
    const { y } = this.IconGroup;
    const icon = NTweenAction.create(this.IconGroup).set().scaleTo(0).alphaTo(0);
    icon
      .next(5)
      .alphaTo(1)
      .call(() => play('EffWu'));
    icon
      .next(11)
      .scaleTo(150)
      .orderToY(y - 208.3);
    icon
      .next(18)
      .scaleTo(130)
      .orderToY(y - 191);
    icon.call(() => [this.winLightE, this.circleE].forEach((sprite) => ImageEffect.runAction(sprite)));
    icon
      .wait(170)
      .next(182)
      .scaleTo(200)
      .orderToY(y - 318.1)
      .call(() => play('EffXiu'));
    icon
      .next(197)
      .scaleTo(50)
      .alphaTo(0)
      .orderToY(y + 207.6)
      .play(this.onClose, this);
  }

  private playLevel(): void {
    const raised = { text: String(this.m_pViewData.skill_level), textColor: NEW_LEVEL_COLOUR };
    const level = NTweenAction.create(this.m_pLv, 0, 0, this.m_pLv.visible).wait(124);
    level.call(() => Object.assign(this.m_pLv, raised));
    level.next(132).scaleTo(140).next(138).scaleTo(100).play();
  }
}
