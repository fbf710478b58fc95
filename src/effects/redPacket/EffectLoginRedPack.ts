import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { RedPacketScene } from './RedPacketScene.ts';

enum RedPackState {
  StandBy = 0,
  Show = 1,
  Open = 2,
  Opened = 3,
}

const PLACE = { x: -416, y: -416, scale: 3 };
const [BEFORE, AFTERWARDS] = [1000, 2500];

/** A gift for coming back: a tap opens the packet and claims what is in it. */
export class EffectLoginRedPack extends RedPacketScene<null> {
  private state = RedPackState.StandBy;

  constructor() {
    super('buttonsOnly');
  }

  override SetData(): void {}

  override StartEffect(): void {
    super.StartEffect();
    this.after(BEFORE, () =>
      this.playPacket(ImageEffectType.Eff_RedPack_Show, PLACE, () => {
        this.state = RedPackState.Show;
        this.lblGreeting.text = text('posters.redPackTip');
        this.playPacket(ImageEffectType.Eff_RedPack_Loop, PLACE, () => {});
      }),
    );
  }

  override onClickEffect(): void {
    if (this.state === RedPackState.Show) this.open();
    else if (this.state === RedPackState.Opened) this.onClose();
  }

  private open(): void {
    this.state = RedPackState.Open;
    this.lblGreeting.text = '';
    this.playPacket(ImageEffectType.Eff_RedPack_Open, PLACE, () => {
      this.state = RedPackState.Opened;
      this.settle();
      lumo.ActivityData.getLoginRedpackReward();
      this.after(AFTERWARDS, () => this.onClose());
    });
  }
}
