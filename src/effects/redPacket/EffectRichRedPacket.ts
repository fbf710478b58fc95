import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { notify } from '../../core/words.ts';
import type { OpenedPacket } from '../../activity/festival/packets/RedPacketData.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import { RedPacketScene } from './RedPacketScene.ts';

const PLACE = { x: -400, y: -350, scale: 1.44 };
const BEFORE = 300;

/** The player has taken a share of a packet. It cannot be skipped. */
export class EffectRichRedPacket extends RedPacketScene<OpenedPacket> {
  private opened!: OpenedPacket;
  private isOpened = false;

  constructor() {
    super('ignored');
  }

  /** It begins at once, even while another celebration still hides it. */
  override SetData(opened: OpenedPacket): void {
    this.opened = opened;
    const { Eff_RichRedPacket_Show, Eff_RichRedPacket_Loop, Eff_RichRedPacket_Open } = ImageEffectType;
    this.after(BEFORE, () => {
      lumo.Sound.loadSound('richRedPacketShow', true);
      this.playPacket(Eff_RichRedPacket_Show, PLACE, () =>
        this.playPacket(Eff_RichRedPacket_Loop, PLACE, () =>
          this.playPacket(Eff_RichRedPacket_Open, PLACE, () => this.finish()),
        ),
      );
    });
  }

  override StartEffect(): void {
    super.StartEffect();
    if (this.isOpened) this.onClose();
  }

  private finish(): void {
    this.isOpened = true;
    // Until its turn has come, closing would start the next one over the one that plays.
    if (this.m_pWorking) this.onClose();
  }

  /** Whoever gets a share passes the packet's wish on. */
  protected override afterClose(): void {
    const { word } = this.opened.packet;
    if (this.isOpened) {
      if (word) lumo.ChatModel.GroupChatReq(lumo.ChatServerTypeConfig.World, word, true, true);
      notify(lumo.ActivityCommand.RedPacketResultView_Open, this.opened);
    }
    letGo('coins');
  }
}
