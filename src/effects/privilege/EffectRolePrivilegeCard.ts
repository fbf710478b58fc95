/*
 * Shows one privilege card in either of two ways, chosen by the show flag. SetData fills the face
 * of the card and, for one that was just used, also works out the time left and makes the burst.
 * StartEffect pops the card in both times; a used card then gets its stamp and its time as well.
 * Both ways end with the shine, and only its last step settles the scene, which the tap rule waits
 * for.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { Celebration } from '../Celebration.ts';
import { spriteOn } from '../spriteOn.ts';

interface ShownCard {
  item_id: number;
  /** It is only looked at; otherwise it has just been put in use. */
  show: boolean;
}

/**
 * The strip is 240 wide, so at -250 it ends at -10, left of the card, and at 660 it is past the
 * card's 658. It is therefore out of sight before and after its run.
 */
const SHINE = { from: -250, to: 660, frames: 20 };

/**
 * Gives back a function to hand to call(), so nothing sounds yet. To play at once, call the result
 * too, as explode does.
 */
const sound = (name: string) => (): void => void lumo.Sound.loadSound(name, true);

/** A privilege card pops in and shines; one that was just used also gets its stamp and its time. */
export class EffectRolePrivilegeCard extends Celebration<ShownCard> {
  declare effectBackground: DisplayObject;
  declare group_burst: Group;
  declare group_card: Group;
  declare image_card: Image;
  declare label_name: Label;
  declare label_info: Rich;
  declare image_active: Image;
  declare image_effect: Image;
  declare group_time: Group;
  declare label_time_title: Label;
  declare label_time: Label;
  declare group_shine: Group;
  declare image_shape: Image;
  declare Img_SaoGuang: Image;

  /**
   * Stays null for a card that is only looked at, and explode then leaves out the sound as well.
   */
  private burst: EImageSprite | null = null;

  constructor() {
    super({ skin: 'role/EffRolePrivilegeCardSkin', taps: 'onceSettled', capped: true });
    lumo.Sound.fetch('EffPrivilegeBg');
  }

  override SetData({ item_id, show }: ShownCard): void {
    const { rank, picture, ink, outline, description } = lumo.PrivilegeCards.faceOf(item_id);
    this.image_card.source = this.image_shape.source = picture;
    // The mask has the same picture and size as the card, so the shine keeps to the card's
    // outline.
    this.group_shine.mask = this.image_shape;
    this.label_name.textColor = this.label_info.textColor = ink;
    this.label_name.text = lumo.IconHelper.getItemName(item_id);
    this.label_info.text = description;
    this.group_time.visible = !show;
    if (show) return;
    const left = Number(lumo.RoleData.precious_card_time) - lumo.Utils.getServerTime();
    this.image_effect.source = `FPrivilege_effect_${rank}_png`;
    this.label_time_title.strokeColor = this.label_time.strokeColor = outline;
    // A card whose time has run out shows zero: an end of 1000 at server time 1010 leaves -10,
    // which becomes 0.
    this.label_time.text = lumo.Utils.formatTime3(Math.max(0, left));
    this.burst = spriteOn(this, ImageEffectType.Eff_HireBao, this.group_burst, 5);
  }

  override StartEffect(): void {
    super.StartEffect();
    NTweenAction.create(this.group_card)
      .wait(30)
      .set()
      .scaleTo(25)
      .alphaTo(0)
      .next(40)
      .scaleTo(120)
      .alphaTo(1)
      .call(() => this.explode())
      .next(48)
      .scaleTo(100)
      .play();
    // The card comes to rest at frame 48, so the shine can pass at 55. With stamp and time the
    // last move ends at 105, hence 110 below.
    if (this.m_pViewData.show) return this.shineAt(55);
    NTweenAction.create(this.effectBackground).set().alphaTo(0).next(10).alphaTo(1).play();
    this.stamp();
    this.showTime();
    this.shineAt(110);
  }

  private explode(): void {
    if (!this.burst) return;
    sound('EffPrivilegeBg')();
    ImageEffect.runAction(this.burst);
  }

  /**
   * The stamp shrinks from 200 percent to 40, sounds at frame 66 and springs back to 100 by 74.
   * Only then does the glow start, in a tween of its own, since a loop in this chain would repeat
   * the stamp. Its frames count from its own start: down to 0.2 at 60, back to 1 at 120.
   */
  private stamp(): void {
    NTweenAction.create(this.image_active)
      .wait(55)
      .set()
      .scaleTo(200)
      .alphaTo(0)
      .next(60)
      .alphaTo(1)
      .next(66)
      .scaleTo(40)
      .call(sound('EffPrivilegeMedal'))
      .next(74)
      .scaleTo(100)
      .call(() =>
        NTweenAction.create(this.image_effect).set().next(60).alphaTo(0.2).next(120).alphaTo(1).loop(true).play(),
      )
      .play();
  }

  /**
   * The time starts when its title is fully there, at frame 84. It rises from 24 below its place
   * to 8 above it, then sinks back to the y read here beforehand.
   */
  private showTime(): void {
    const { y } = this.label_time;
    NTweenAction.create(this.label_time_title).wait(74).set().alphaTo(0).next(84).alphaTo(1).play();
    NTweenAction.create(this.label_time)
      .wait(84)
      .set()
      .scaleTo(70)
      .alphaTo(0)
      .orderToY(y + 24)
      .next(94)
      .scaleTo(115)
      .alphaTo(1)
      .orderToY(y - 8)
      .call(sound('EffPrivilegeTime'))
      .next(105)
      .scaleTo(100)
      .orderToY(y)
      .play();
  }

  private shineAt(frame: number): void {
    NTweenAction.create(this.Img_SaoGuang)
      .wait(frame)
      .set()
      .orderToX(SHINE.from)
      .call(sound('EffPrivilegeGuang'))
      .next(frame + SHINE.frames)
      .orderToX(SHINE.to)
      .call(() => this.settle())
      .play();
  }
}
