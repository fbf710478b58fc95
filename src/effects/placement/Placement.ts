/*
 * Holds what the scenes of somebody taking a post have in common: scenery, portrait, title, voice
 * and the news sent on closing. SetData has to run first, since it creates the sprites and the
 * ending that the play methods use. A subclass then calls playPortrait and playTitle in the same
 * go, because their frame numbers are meant to interlock. In the chains, next and wait name a
 * frame counted from the start, not a length. The subclass also decides when the scene closes.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { notify } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import { Celebration, type TapRule } from '../Celebration.ts';
import { openRibbon } from '../badge/badgeMoves.ts';
import { throwConfetti } from '../confetti.ts';
import { raiseCrowd } from '../raiseCrowd.ts';
import { facesOf, type Onlookers, type Place, sceneryOf } from '../scenery.tsx';
import { spriteOn } from '../spriteOn.ts';
import { TrialEnding } from '../trial/Trial.ts';

/** Starters hand over a copy of the staff record, lest the callback stay on the roster's own. */
export interface Placed {
  head: number;
  staff_id: number;
  callback?: (() => unknown) | null;
}

/** The portrait's box, which is shown two and a half times as large, and the shape of a body picture. */
const BOX = 200;
/**
 * In per cent: the box of 200 is shown 500 high.
 */
const SHOWN_AT = 250;
/**
 * Makes the box 200 * 360 / 440, about 164 wide, and so about 409 as shown.
 */
const ASPECT = 360 / 440;

/** Somebody takes a post: the portrait pops up on a halo, and the title rises under fireworks. */
export abstract class Placement<Result extends Partial<Placed>> extends Celebration<Result> {
  declare m_pMainGroup: Group;
  declare rect_bg: DisplayObject;
  declare scenery: Image;
  /** Behind the portrait. */
  declare haloGroup: Group;
  declare Img_Icon: Image;
  /** Behind the title; the portrait ends at it. */
  declare ribbon: Image;
  declare lbl_title_fnt: Label;
  declare m_pProgressBar: YProgressBar;
  declare EffGroup: Group;
  declare ResultTitle: Image;
  declare ResultName: Label;
  declare crowd: Image;
  declare letDown: Image;

  protected halo!: EImageSprite;
  protected ending!: TrialEnding;
  private fireworks!: EImageSprite;

  constructor(
    taps: TapRule,
    private readonly place: Place,
    private readonly onlookers: Onlookers,
    capped = false,
  ) {
    super({ skin: 'shop/EffectShopSetPositionSkin', taps, capped });
  }

  override SetData({ head }: Result): void {
    this.scenery.source = sceneryOf(this.place);
    [this.crowd.source, this.letDown.source] = facesOf(this.onlookers);
    const [width, height] = [BOX * ASPECT, BOX];
    // With the anchor in the middle, the portrait grows and shrinks about its centre.
    Object.assign(this.Img_Icon, { width, height, anchorX: width / 2, anchorY: height / 2 });
    // A hunt that found nobody brings no head, and the picture is left without a source from here.
    if (head) this.Img_Icon.source = lumo.IconHelper.getStaffBodyIcon(head);
    this.halo = spriteOn(this, ImageEffectType.Eff_HaloPaleBlue, this.haloGroup, 1.6);
    this.fireworks = spriteOn(this, ImageEffectType.Eff_Fireworks, this.haloGroup, 2.8);
    this.ending = new TrialEnding(this, this.EffGroup, 4);
  }

  /** The portrait appears at frame 30, and stays until it hops away at `leaves`. */
  protected playPortrait(leaves: number, { appeared = () => {}, settled = () => {}, hopped = () => {} }): void {
    const portrait = this.Img_Icon;
    // The resting height, kept because the hop goes 125 above it and comes back to it.
    const { y } = portrait;
    const gone = leaves + 13;
    // The scales that follow are relative to this base. The portrait shrinks to 50 while still
    // transparent, shoots up to 150 by frame 43 and settles at 100 by frame 50.
    const size = NTweenAction.create(portrait).baseScale(SHOWN_AT);
    size.set().base2Scale(100).next(30).base2Scale(50);
    size.call(() => ImageEffect.runAction(this.halo)).call(appeared);
    size.next(43).base2Scale(150).next(50).base2Scale(100).call(settled);
    size
      .wait(leaves)
      .next(leaves + 4)
      .orderToY(y - 125)
      .call(hopped)
      .next(gone)
      .orderToY(y)
      .play();

    // Opacity has a chain of its own because its fade from 30 to 50 runs across the size's turning
    // point at 43. With leaves at 142, it fades from 142 to 155, during the hop.
    const opacity = NTweenAction.create(portrait).set().alphaTo(0).wait(30).next(50).alphaTo(1);
    opacity.wait(leaves).next(gone).alphaTo(0).play();
  }

  protected playTitle(): void {
    openRibbon(this.ribbon, 28, 150);
    throwConfetti(this, 50);
    raiseCrowd(this, this.crowd, 50);
    // All the heights below are offsets from this one, so the title lands where the skin puts it.
    const { y } = this.lbl_title_fnt;
    const title = NTweenAction.create(this.lbl_title_fnt)
      .set()
      .alphaTo(0)
      .next(50)
      .orderToY(y + 280);
    // The title shoots up stretched to 130, six above its place, is squashed to 63 at frame 69,
    // and comes to rest at 74, when the cheering starts.
    title
      .next(62)
      .orderToY(y - 6)
      .alphaTo(1)
      .scaleToY(130)
      .call(() => ImageEffect.runAction(this.fireworks));
    title
      .next(69)
      .orderToY(y + 71)
      .scaleToY(63);
    title
      .next(74)
      .orderToY(y)
      .scaleToY(100)
      .call(() => this.ending.cheer());
    // Stands still until 150, the last frame given to the ribbon too, then floats up and is gone
    // at 169.
    title
      .wait(150)
      .next(169)
      .orderToY(y - 392)
      .alphaTo(0)
      .play();
  }

  protected playVoice(): void {
    const { head } = this.m_pViewData;
    // Without a head, or with staff sounds off, the name is empty and nothing is played.
    const voice = head && lumo.SourceUtils.needStaffSound() ? lumo.Sound.getStaffSetPosition(head) : '';
    if (voice) lumo.Sound.loadSound(voice, true);
  }

  /**
   * The refresh goes out before the callback, so the callback runs after the news was sent. A
   * failed hunt has no staff_id and skips the refresh, and a null callback is allowed. The
   * callback is called without a receiver, so it cannot rely on its own this.
   */
  protected override beforeClose({ staff_id, callback }: Result): void {
    if (staff_id) notify(lumo.StaffCommand.RefreshStaffInfo, staff_id);
    callback?.();
  }
}
