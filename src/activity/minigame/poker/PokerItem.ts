import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { PokerData } from './PokerData.ts';

const [FACE, BACK] = ['poker_face_png', 'poker_bg_png'];
/** Of a turn from one side to the other. */
const HALF_TURN = 100;
const LIES = 300;
const DEALT_AFTER = 100;
const [JACK, KING] = [11, 13];

/** A playing card. */
export class PokerItem extends CComponent {
  /** All that turns. */
  declare card: Group;
  declare imageBg: Image;
  declare imageGroup: Group;
  declare imageType_up: Image;
  declare imageType_down: Image;
  declare imageType_center: Image;
  /** The portrait of a jack, a queen or a king, which leaves the suit the lower corner. */
  declare court: Image;
  declare num_up: Image;
  declare num_down: Image;

  private face = [0, 0];
  private isKept = false;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/PokerGame', 'PokerItemSkin');
  }

  updatePokerData(suit: number, num: number): void {
    this.face = [suit, num];
    // What lies under a card that is about to be turned is not seen before.
    if (!this.isKept) this.drawFace();
  }

  private drawFace(): void {
    const [suit, num] = this.face;
    this.imageType_up.source = this.imageType_down.source = PokerData.getPokerTypeImage(suit);
    this.imageType_center.source = PokerData.getPokerTypeImage(suit, true);
    this.court.visible = num >= JACK && num <= KING;
    if (this.court.visible) this.court.source = `FPoker_Court${num}_png`;
    this.imageType_center.horizontalCenter = this.court.visible ? -18 : 0;
    this.imageType_center.verticalCenter = this.court.visible ? 44 : 0;
    this.num_up.source = this.num_down.source = PokerData.getPokerNumImage(suit, num);
  }

  private show(isUp: boolean): void {
    this.imageBg.source = isUp ? FACE : BACK;
    this.imageGroup.visible = isUp;
  }

  /** What it has become is first seen as it is turned over, however early the server tells it. */
  keepFace(): void {
    this.isKept = true;
  }

  showFace(): void {
    this.isKept = false;
    this.drawFace();
  }

  /** Over, and back again with what it is by then. */
  turnPoker(): void {
    PokerData.isClick = true;
    this.keepFace();
    this.tween(this.card)
      .to({ scaleX: 0 }, HALF_TURN)
      .call(() => {
        this.showFace();
        this.show(false);
      })
      .to({ scaleX: -1 }, HALF_TURN)
      .wait(LIES)
      .to({ scaleX: 0 }, HALF_TURN)
      .call(() => this.show(true))
      .to({ scaleX: 1 }, HALF_TURN)
      .call(() => (PokerData.isClick = false));
  }

  /** Dealt face down as the `place`th of its hand, and turned up in its turn. */
  quickShow(place: number): void {
    this.show(false);
    this.card.scaleX = -1;
    this.tween(this.card)
      .wait(DEALT_AFTER * place)
      .to({ scaleX: 0 }, HALF_TURN)
      .call(() => this.show(true))
      .to({ scaleX: 1 }, HALF_TURN);
  }
}
