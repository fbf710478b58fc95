import type { Group } from '../../../../engine/display/Group.ts';
import { taps } from '../../../../engine/display/TouchInput.ts';
import { TouchEvent } from '../../../../engine/events.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import { Shape } from '../../../../engine/kit/Shape.ts';
import { notify, text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResRewards } from '../../../../net/messages.ts';
import { isWaiting } from '../../../../net/request.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ScratchTicketItem } from './ScratchTicketItem.ts';

const PEN_COLOUR = 0xff0000;

/** One ticket or ten. The prizes lie over the foil, and are to be seen only where the finger has been. */
export class ScratchCardView extends BasePanel<1 | 10> {
  declare img_mask: Image;
  declare grp_card: Group;
  declare grp_one: Group;
  declare img_reward: ScratchTicketItem;
  declare grp_item: Group;
  /** Its ten places. */
  declare prizes: Group;
  declare btn_close: ComButton;

  /** Until the finger first moves over the foil: that is when the tickets are used. */
  firstClk = true;
  readonly penThickness = 30;
  private readonly pen = new Shape();
  private tip = { x: 0, y: 0 };

  constructor(type: 1 | 10) {
    super(type);
    this.initApp('activity/ScratchTicket/ScratchCardSkin');
    // Of the other card not a cell is made.
    (type === 10 ? this.grp_one : this.grp_item).removeFromParent();
  }

  get type(): 1 | 10 {
    return this.viewData;
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btn_close, () => lumo.UpManager.history());
    this.grp_card.addChild(this.pen);
    (this.type === 10 ? this.grp_item : this.grp_one).mask = this.pen;
    this.listen(this.img_mask, TouchEvent.BEGIN, ({ localX: x, localY: y }) => (this.tip = { x, y }));
    this.listen(this.img_mask, TouchEvent.MOVE, ({ localX, localY }) => this.scratch(localX, localY));
    this.hear(lumo.ActivityCommand.ScratchCardView_Refresh, ({ rewards }) => this.showPrizes(rewards));
  }

  private scratch(x: number, y: number): void {
    if (this.firstClk) {
      this.firstClk = false;
      notify(lumo.ActivityCommand.ScratchTicketView_Open, this.type);
      // The first stroke is as much the player's own doing as a tap: if its answer is lost, he is told.
      taps.hear(() => lumo.ScratchTicketData.GReqScratchCard(this.type), this.img_mask);
    }
    this.pen.moveTo(this.tip.x, this.tip.y).lineTo(x, y).stroke(this.penThickness, PEN_COLOUR);
    this.tip = { x, y };
  }

  private showPrizes(rewards: readonly GResRewards[]): void {
    // These are of the card before.
    if (this.firstClk || isWaiting(ConfigProto.GReqScratchCard)) return;
    Object.assign(this.btn_close, { currentState: 'Yellow', text: text('scratch.done') });
    const places = this.type === 10 ? (this.prizes.children as ScratchTicketItem[]) : [this.img_reward];
    for (const [place, cell] of places.entries()) {
      const [prize] = lumo.ActivityData.ParseServerGResRewards(rewards.at(place));
      cell.visible = prize !== undefined;
      if (prize) cell.setItemId(prize.itemId, prize.itemType, prize.itemCount);
    }
  }
}
