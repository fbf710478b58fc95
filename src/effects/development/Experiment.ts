import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { letGo } from '../../net/holds.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import { Celebration } from '../Celebration.ts';
import { throwConfetti } from '../confetti.ts';
import { raiseCrowd } from '../raiseCrowd.ts';
import { spriteOn } from '../spriteOn.ts';
import { TrialBar, TrialEnding } from '../trial/Trial.ts';

/** The title's word drops from so far above its place. */
const DROP = 120;
/** So high the fireworks burst, behind the ribbon, and leave the thing clear. */
const ABOVE = 140;

export interface Outcome {
  /** What was won, or would have been. */
  item_id: number;
  is_success: boolean;
  building_type: number;
}

/** A try of the development department: a bar runs, and a title tells how it went. The bag waits until it has. */
export abstract class Experiment extends Celebration<Outcome> {
  declare haloGroup: Group;
  declare EffGroup: Group;
  declare m_pProgressBar: YProgressBar;
  declare m_pTitle: Image;
  declare m_pTitleName: Label;
  declare crowd: Image;
  declare letDown: Image;

  protected is_success = false;
  protected bar!: TrialBar;
  /** Behind the thing: a turning halo, or a dark cloud. */
  protected aura!: EImageSprite;
  private ending!: TrialEnding;

  constructor(
    skin: string,
    private readonly titles: { won: number; failed: number },
  ) {
    super({ skin, taps: 'ignored', capped: true });
  }

  override SetData({ is_success }: Outcome): void {
    this.is_success = is_success;
    this.bar = new TrialBar(this, this.m_pProgressBar);
    this.ending = new TrialEnding(this, this.EffGroup, 3, ABOVE);
    this.aura = spriteOn(
      this,
      is_success ? ImageEffectType.Eff_HaloPaleBlue : ImageEffectType.Eff_Heiyunshi,
      this.haloGroup,
      is_success ? 1.6 : 3,
    );
    this.m_pTitleName.text = text(is_success ? this.titles.won : this.titles.failed);
    if (is_success) return;
    this.m_pTitle.source = 'FCommonEffect_UnSuccessTitle_png';
    Object.assign(this.m_pTitleName, { textColor: 0xa8a8a8, strokeColor: 0x424040 });
  }

  /** The ribbon opens, and the word drops onto it and springs up again. */
  protected showTitle(opening: number, landed: (() => void) | null, done: () => void): void {
    Object.assign(this.m_pTitle, { scaleX: 0.2, alpha: 0.2 });
    this.tween(this.m_pTitle).to({ scaleX: 1, alpha: 1 }, opening);
    const { y } = this.m_pTitleName;
    this.m_pTitleName.y -= DROP;
    this.tween(this.m_pTitleName)
      .wait(100)
      .to({ y, alpha: 1, scaleY: 0.2 }, 100)
      .call(() => {
        landed?.();
        raiseCrowd(this, this.is_success ? this.crowd : this.letDown);
        if (!this.is_success) return this.ending.mourn();
        this.ending.cheer();
        throwConfetti(this);
      })
      .to({ scaleY: 1.2 }, 100)
      .to({ scaleY: 1 }, 50)
      .call(done);
  }

  protected override beforeClose(): void {
    letGo('items');
  }
}
