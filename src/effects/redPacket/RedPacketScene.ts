import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Celebration, type TapRule } from '../Celebration.ts';

/** A red packet in the middle of the screen, for whoever sends or opens one. */
export abstract class RedPacketScene<Data> extends Celebration<Data> {
  /** Its origin is the middle of the packet. */
  declare m_pRedPackGroup: Group;
  private packet: EImageSprite | null = null;

  constructor(taps: TapRule) {
    super({ skin: 'LoginRedPack/EffectLoginRedPackSkin', taps });
  }

  /** Takes the place of the animation before. */
  protected playPacket(effect: string, place: { x: number; y: number; scale: number }, onEnd: () => void): void {
    ImageEffect.removeAction(this.packet);
    this.packet = this.addSprite(effect, this.m_pRedPackGroup, place);
    ImageEffect.runAction(this.packet, onEnd);
  }
}
