import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { notify } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { MOMENT } from '../../engine/resource/showWhenWhole.ts';
import { Celebration } from '../Celebration.ts';
import { spriteOn } from '../spriteOn.ts';

/** The search gives up when no battle has come by then. */
const PATIENCE = 10_000;

/** Covers the team's panel from the tap on the match button until the battle has come. */
export class EffectCrossWarSearch extends Celebration {
  declare Group_Main: Group;
  declare effectBackground: Group;
  private eSearch!: EImageSprite;
  /** Set once it plays. */
  private closeTimer: (() => void) | null = null;
  /** It was told to close while it waited behind another. */
  private isOver = false;

  constructor() {
    super({ skin: 'Battle/EffectWarSearchSkin', taps: 'ignored', capped: true });
  }

  /** The battle may come in a second. */
  protected override get patience(): number {
    return MOMENT;
  }

  protected override childrenCreated(): void {
    this.m_pMainGroup = this.Group_Main;
    this.hear(lumo.CrossWarCommand.CLOSE_SEARCH_EFFECT, () => {
      this.isOver = true;
      if (this.closeTimer) this.onClose();
    });
    super.childrenCreated();
  }

  override SetData(): void {
    this.effectBackground.visible = false;
    this.eSearch = spriteOn(this, ImageEffectType.Eff_Search1, this.Group_Main, 2.5, -130);
    // Behind the seeker.
    this.Group_Main.setChildIndex(this.eSearch, 0);
  }

  override StartEffect(): void {
    super.StartEffect();
    if (this.isOver) return void this.after(0, this.onClose);
    for (const node of [this.effectBackground, this.eSearch])
      NTweenAction.create(node).set().wait(25).next(35).alphaTo(1).play();
    ImageEffect.runAction(this.eSearch);
    this.closeTimer = this.after(PATIENCE, () => notify(lumo.CrossWarCommand.CLOSE_SEARCH_EFFECT));
  }
}
