/*
 * Takes a gift packet through its states. SetData makes the three animations; after a second
 * StartEffect plays the first, and then the second runs until a click opens the packet. When the
 * third has ended, the reward is claimed, and the scene closes after 2.5 seconds or on a click
 * before that.
 */
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { RedPacketScene } from './RedPacketScene.ts';

/**
 * The state only moves forward. Clicks count in Show and Opened alone, so the packet cannot be
 * opened before it has appeared, and a second click during the opening does not claim again.
 */
enum RedPackState {
  StandBy = 0,
  Show = 1,
  Open = 2,
  Opened = 3,
}

/** Of the greeting. On a tall phone lanterns hang above the packet. */
const [ABOVE, BELOW] = [344, 1050];
const PLACE = { x: -416, y: -416, scale: 3 };
const [BEFORE, AFTERWARDS] = [1000, 2500];

/** A gift for coming back: a tap opens the packet and claims what is in it. */
export class EffectLoginRedPack extends RedPacketScene<null> {
  private state = RedPackState.StandBy;
  private acts: EImageSprite[] = [];

  constructor() {
    super('buttonsOnly');
  }

  override SetData(): void {
    const { Eff_RedPack_Show, Eff_RedPack_Loop, Eff_RedPack_Open } = ImageEffectType;
    const acts = [Eff_RedPack_Show, Eff_RedPack_Loop, Eff_RedPack_Open];
    // Keeps the order of the list: StartEffect takes the first two by position, and open takes the
    // third.
    this.acts = acts.map((effect) => this.addSprite(effect, this.m_pRedPackGroup, PLACE));
  }

  override resize(): void {
    super.resize();
    const isTall = lumo.ApplicationMediator.app().stageHeight > lumo.AppConfig.CONTENT_HEIGHT;
    this.lblGreeting.y = isTall ? BELOW : ABOVE;
  }

  override StartEffect(): void {
    super.StartEffect();
    const [shows, waits] = this.acts;
    this.after(BEFORE, () =>
      this.playAct(shows, () => {
        this.state = RedPackState.Show;
        this.lblGreeting.text = text('posters.redPackTip');
        this.playAct(waits);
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
    this.playAct(this.acts[2], () => {
      this.state = RedPackState.Opened;
      this.settle();
      lumo.ActivityData.getLoginRedpackReward();
      this.after(AFTERWARDS, () => this.onClose());
    });
  }
}
