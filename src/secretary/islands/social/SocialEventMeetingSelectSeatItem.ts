/*
 * Draws a seat as free, picked or opened. Without a prize in the data only the frame shows, in one
 * of two pictures. With a prize the frame is hidden, a shake is played, and the end of the shake
 * brings out the frame, the prize and a light.
 */
import type { EImageSprite } from '../../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../../anim/sprites/ImageEffectType.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResItem } from '../../../net/messages.ts';

export interface Seat {
  /**
   * Counted from 0, as the panel takes it from the position in the list.
   */
  seat: number;
  isSelect: boolean;
  /** What lay under it. */
  prize?: GResItem;
}

/** A seat in the meeting's hall. A prize shakes in its box before it shows. */
export class SocialEventMeetingSelectSeatItem extends ListItemRenderer<Seat> {
  declare imgFrame: Image;
  declare grpEffects: Group;
  declare grpPrize: Group;
  declare imgPrize: Image;
  declare lblCount: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper/island', 'SocialEventMeetingSelectSeatItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { isSelect, prize } = this.data;
    this.imgFrame.source = isSelect ? 'SocialEventMeetingSeat_Select_png' : 'SocialEventMeetingSeat_Normal_png';
    // The frame stays away while the box shakes; the callback in `reveal` brings it back.
    this.imgFrame.visible = !prize;
    // Hidden at first even when there is a prize, or it would be seen before the box opens.
    this.grpPrize.visible = false;
    if (prize) this.reveal(prize);
  }

  private reveal({ item_id, number }: GResItem): void {
    this.imgPrize.source = lumo.IconHelper.getItemIcon(item_id);
    this.lblCount.text = String(number);
    // Object.assign returns the very sprite it was given, so the centred sprite can go straight to
    // the effect runner.
    const centred = (effect: string, scale: number): EImageSprite =>
      Object.assign(this.addSprite(effect, this.grpEffects, { scale }), { horizontalCenter: 0, verticalCenter: 0 });
    const [shake, light] = [
      centred(ImageEffectType.Eff_MeetingSeat, 0.62),
      centred(ImageEffectType.Eff_MeetingSeatLight, 1),
    ];
    // Both sprites are made at once, but the light waits for the end of the shake.
    light.visible = false;
    lumo.Sound.loadSound('socialEventSeatShake', true);
    ImageEffect.runAction(shake, () => {
      this.imgFrame.visible = this.grpPrize.visible = true;
      lumo.Sound.loadSound('socialEventSeatOpen', true);
      ImageEffect.runAction(light);
    });
  }
}
