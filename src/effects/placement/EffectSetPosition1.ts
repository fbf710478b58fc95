/*
 * Shows a search with cards, a magnifier and a progress bar, and then one of two endings.
 * StartEffect sets the search going, and a timer leads to OtherAction, which branches on the staff
 * flag. A find uses the portrait and title of Placement and closes by a timer. A failure drops in
 * a line of text, and the end of that movement starts the closing timer.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import { raiseCrowd } from '../raiseCrowd.ts';
import { MIDDLE } from '../sceneLook.ts';
import { spriteOn } from '../spriteOn.ts';
import { type BarScript, TrialBar } from '../trial/Trial.ts';
import { type Placed, Placement } from './Placement.ts';

const FOUND = 599497;
const NOBODY = 599498;

/** In milliseconds. The scene goes by the clock, so that a sprite whose pictures do not come holds nothing up. */
const SEARCH = 1200;
/**
 * At 60 frames a second this is 155 frames, and the portrait, which leaves at 142, is gone at 142
 * + 13 = 155.
 */
const FOUND_SHOWN = 2583;
/**
 * Counts from the moment the failure text has landed, not from the start of the scene.
 */
const LIGHTNING = 1333;

const FILLS: BarScript = {
  fadeIn: [3, 18],
  start: 28,
  steps: [
    [50, 43],
    [70, 58],
    [100, 78],
  ],
  fadedOut: 83,
};
/**
 * Goes by way of 50 and 70 like the other script, but ends at 0 instead of 100.
 */
const FALLS_BACK: BarScript = {
  fadeIn: [0, 15],
  start: 25,
  steps: [
    [50, 55],
    [70, 75],
    [0, 91],
  ],
  fadedOut: 101,
};

/**
 * The staff fields are partial because a failed hunt has nobody to describe. Placement therefore
 * checks head and staff_id before it uses them.
 */
interface Hunted extends Partial<Placed> {
  /** Whether somebody was found. */
  staff: boolean;
}

/** A headhunter searches for a supervisor or a director, and finds one or not. */
export class EffectSetPosition1 extends Placement<Hunted> {
  /** A fan of cards, over which the magnifier goes. */
  declare candidates: Image;
  declare magnifier: Image;
  private search!: EImageSprite;
  private bar!: TrialBar;

  constructor() {
    super('any', 'gala', 'Fans', true);
    // The skin keeps the progress bar hidden except in this state.
    this.currentState = 'public';
  }

  override SetData(hunted: Hunted): void {
    super.SetData(hunted);
    if (hunted.staff) this.lbl_title_fnt.text = text(FOUND);
    else this.ResultName.text = text(NOBODY);
    this.search = spriteOn(this, ImageEffectType.Eff_Search, this.haloGroup, 2.6);
    this.bar = new TrialBar(this, this.m_pProgressBar);
  }

  override StartEffect(): void {
    super.StartEffect();
    ImageEffect.runAction(this.search);
    NTweenAction.create(this.candidates).set().wait(66).next(76).alphaTo(0).play();
    // The glass swings from 170 left of the middle to 170 right of it by frame 30, is back in the
    // middle at 60, and fades between 66 and 76 together with the cards.
    const glass = NTweenAction.create(this.magnifier)
      .set()
      .orderToX(MIDDLE - 170)
      .rotateTo(-12);
    glass
      .next(30)
      .orderToX(MIDDLE + 170)
      .rotateTo(12);
    glass.next(60).orderToX(MIDDLE).rotateTo(0).next(66).next(76).alphaTo(0).play();
    this.progressAction();
    this.after(SEARCH, this.OtherAction);
  }

  private progressAction(): void {
    this.bar.run(this.m_pViewData.staff ? FILLS : FALLS_BACK);
  }

  private OtherAction(): void {
    // Must come before either ending, as both start from a stage without the search sprite's
    // action.
    ImageEffect.removeAction(this.search);
    if (this.m_pViewData.staff) this.showFound();
    else this.showNobody();
  }

  private showFound(): void {
    // The unlock sound plays at frame 30 and the voice waits until the portrait settles at 50. The
    // halo goes at 146, the top of the hop.
    this.playPortrait(142, {
      appeared: () => lumo.Sound.loadSound('EffectNpcUnlock', true),
      settled: () => this.playVoice(),
      hopped: () => ImageEffect.removeAction(this.halo),
    });
    this.playTitle();
    this.after(FOUND_SHOWN, this.onClose);
  }

  private showNobody(): void {
    NTweenAction.create(this.ResultTitle).set().scaleToX(12).next(15).scaleToX(100).play();
    // Read before the chain moves the label. The text rises 35 while still transparent, then drops
    // back to this y as it fades in.
    const { y } = this.ResultName;
    const word = NTweenAction.create(this.ResultName)
      .set()
      .alphaTo(0)
      .next(13)
      .orderToY(y - 35);
    word
      .next(22)
      .orderToY(y)
      .alphaTo(1)
      .play(() => {
        lumo.Sound.loadSound('EffFailed', true);
        this.ending.mourn();
        raiseCrowd(this, this.letDown);
        this.after(LIGHTNING, this.onClose);
      });
  }
}
