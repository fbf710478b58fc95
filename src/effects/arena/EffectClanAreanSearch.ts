/*
 * Fades a dark scene in, rocks the seeker and fades it all out again. The background's fade is the
 * clock: when it ends, the scene closes.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { MOMENT } from '../../engine/resource/showWhenWhole.ts';
import { Celebration } from '../Celebration.ts';
import { spriteOn } from '../spriteOn.ts';

/**
 * Frames count from the start: unseen until 25, full from 35 to 100, gone at 110, or about 1.8
 * seconds. The action is returned unplayed, so that the caller can say what follows it.
 */
const fadeInAndOut = (node: DisplayObject): NTweenAction =>
  NTweenAction.create(node).set().alphaTo(0).wait(25).next(35).alphaTo(1).wait(100).next(110).alphaTo(0);

/** Darkens the arena while a post is looked for. */
export class EffectClanAreanSearch extends Celebration {
  declare Group_Main: Group;
  declare effectBackground: Group;
  declare imgSeeker: Image;
  private eSearch!: EImageSprite;

  constructor() {
    super({ skin: 'clan/EffectClanAreanSearchSkin', taps: 'ignored', capped: true });
  }

  /** The fight begins by the clock. */
  protected override get patience(): number {
    return MOMENT;
  }

  protected override childrenCreated(): void {
    // `resize` fits only `m_pMainGroup`, and this skin names its picture otherwise. Set before the
    // base goes on, so that it finds the picture.
    this.m_pMainGroup = this.Group_Main;
    super.childrenCreated();
  }

  override SetData(): void {
    this.effectBackground.visible = false;
    this.eSearch = spriteOn(this, ImageEffectType.Eff_Search, this.Group_Main, 3.6, -130);
    // Behind the seeker.
    this.Group_Main.setChildIndex(this.eSearch, 0);
  }

  override StartEffect(): void {
    super.StartEffect();
    fadeInAndOut(this.effectBackground).play(() => this.onClose());
    fadeInAndOut(this.eSearch).play();
    ImageEffect.runAction(this.eSearch);
    // The wait of 400 ms and four turns of 300 ms end at 1600 ms, upright and before the fade-out
    // starts at about 1667.
    const search = this.tween(this.imgSeeker).wait(400);
    for (const rotation of [-3, 3, -2, 0]) search.to({ rotation }, 300);
  }
}
