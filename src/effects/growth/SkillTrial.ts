/*
 * Sets the common stage for celebrations of a single skill and leaves the movement to subclasses.
 * The constructor picks the skin, whose parts fill the declared fields; initEffect then writes the
 * name and prepares the progress bar and two sprites. A subclass has to call initEffect before it
 * touches bar, winE or winLightE.
 */
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import { Celebration, type TapRule } from '../Celebration.ts';
import { spriteOn } from '../spriteOn.ts';
import { TrialBar } from '../trial/Trial.ts';

/** The stage on which a skill is learned or raised: its icon on a halo, a bar, and the word of the outcome. */
export abstract class SkillTrial<Result> extends Celebration<Result> {
  /**
   * A declared field emits no code, so class initialisation cannot reset a part that the skin has
   * already set.
   */
  declare IconGroup: Group;
  declare haloGroup: Group;
  declare cardFace: Image;
  declare m_pIcon1: Image;
  declare m_pLv: Label;
  declare Lbl_Name: Label;
  declare m_pProgressBar: YProgressBar;
  declare ResultIcon: Label;
  declare FailIcon: Label;
  declare EffGroup: Group;
  declare crowd: Image;
  declare letDown: Image;

  protected bar!: TrialBar;
  protected winE!: EImageSprite;
  protected winLightE!: EImageSprite;

  constructor(taps: TapRule) {
    super({ skin: 'staff/EffectStaffSkillUpSkin', taps, capped: true });
  }

  protected initEffect(skill: string): void {
    this.Lbl_Name.text = skill;
    this.bar = new TrialBar(this, this.m_pProgressBar);
    this.winE = spriteOn(this, ImageEffectType.Eff_Yanhua, this.EffGroup, 4);
    this.winLightE = spriteOn(this, ImageEffectType.Eff_HaloPaleBlue, this.haloGroup);
  }
}
