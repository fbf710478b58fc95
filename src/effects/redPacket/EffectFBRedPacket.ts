import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { hold, letGo } from '../../net/holds.ts';
import { RedPacketScene } from './RedPacketScene.ts';

interface PacketLink {
  id: number;
  red_packet_id: number;
}

/** A packet that the player sends at a banquet, or opens there. */
export class EffectFBRedPacket extends RedPacketScene<PacketLink | null> {
  private isOpening = false;

  constructor() {
    super('ignored');
  }

  showRedPack(): void {
    this.isOpening = false;
  }

  /** What was inside comes up after the packet has opened. */
  openRedPack(): void {
    this.isOpening = true;
    hold('coins', 'items');
  }

  override SetData(): void {}

  override StartEffect(): void {
    super.StartEffect();
    if (this.isOpening) {
      const place = { x: -416, y: -416, scale: 3 };
      this.playPacket(ImageEffectType.Eff_RedPack_Open, place, () => this.onClose());
    } else {
      lumo.Sound.loadSound('richRedPacketShow', true);
      const place = { x: -400, y: -350, scale: 1.44 };
      this.playPacket(ImageEffectType.Eff_RichRedPacket_Show, place, () => this.onClose());
    }
  }

  /** However it ends, nothing stays held back. */
  protected override beforeClose(packet: PacketLink | null): void {
    lumo.GainEffectManager.getInstance().startEffect();
    if (!this.isOpening) return;
    if (packet) notify(lumo.FamousBanquetCommand.FamousBanquetRedPacket_Open, packet);
    letGo('coins', 'items');
  }
}
