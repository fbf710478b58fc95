import type { SpritePlace } from '../../core/chores.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { TapRule } from '../Celebration.ts';
import { ClaimScene } from '../claim/ClaimScene.ts';

/** A red packet in the middle of the screen, for whoever sends or opens one. */
export abstract class RedPacketScene<Data> extends ClaimScene<Data> {
  /** Its origin is the middle of the packet. */
  declare m_pRedPackGroup: Group;
  /** For a packet that nobody has asked for. */
  declare lblGreeting: Label;

  constructor(taps: TapRule) {
    super({ skin: 'LoginRedPack/EffectLoginRedPackSkin', taps });
  }

  /** Takes the place of the animation before, and stays on its last frame if it plays once. */
  protected playPacket(effect: string, place: SpritePlace, onEnd?: () => void): void {
    this.playAct(this.addSprite(effect, this.m_pRedPackGroup, place), onEnd);
  }
}
