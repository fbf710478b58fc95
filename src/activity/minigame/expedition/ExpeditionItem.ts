/*
 * Draws one cell of the board from its kind and the event that belongs to it. The LOOKS table
 * gives the ground and, for some kinds, a fixed picture; the other kinds take their picture from
 * the event's first reward. That reward is kept as the prize, and a tap on the cell asks for its
 * details. Cells are filled again when the map changes, so setData puts back whatever an earlier
 * prize altered.
 */
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ExplorationEvent } from '../../../net/messages.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import type { ServerRewardEntry } from '../../awards/rewardEntries.ts';
import { ExpeditionItemType as Kind } from './ExpeditionItemType.ts';

const NOTHING_HERE = 724814;
/** Ground and content of each kind; where the content is missing, it is the event's first reward. */
const LOOKS: Record<number, [ground: number, content?: number] | undefined> = {
  [Kind.SuperBox]: [1, 6],
  [Kind.MiddleBox]: [2, 7],
  [Kind.LowBox]: [3, 5],
  [Kind.Sliver]: [4, 4],
  [Kind.CashA]: [4, 2],
  [Kind.CashB]: [4, 3],
  [Kind.ItemA]: [6],
  [Kind.ItemB]: [6],
  [Kind.ItemC]: [6],
  [Kind.ItemD]: [6],
  [Kind.ItemE]: [6],
  [Kind.ItemF]: [6],
  [Kind.DiceAdd]: [5, 1],
  [Kind.Nothing]: [6],
};
/**
 * Scales for the icons of prizes; the fixed pictures stay at 1.
 */
const [CAR_SCALE, ITEM_SCALE] = [0.5, 0.8];
/** So far a prize gives way to the band above it. */
const BELOW_BAND = 13;

/** One cell of the board. */
export class ExpeditionItem extends CComponent {
  declare img_bg: Image;
  declare img_icon: Image;
  declare lbl_tip: Label;
  declare lbl_num: Label;
  /** Tells how long a car or a thing stays. */
  declare band: Group;
  declare lbl_time: Label;

  kind = 0;
  event: ExplorationEvent | null = null;
  /**
   * Set just for cells that show a reward; while it is undefined, a tap does nothing.
   */
  private prize: ServerRewardEntry | undefined;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/Expedition', 'ExpeditionItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, () => {
      if (!this.prize) return;
      const { itemId, itemType } = this.prize;
      notify(lumo.ActivityCommand.AwardItemInfo, { itemId, itemType });
    });
  }

  setData(kind: number, event: ExplorationEvent | null): void {
    this.kind = kind;
    this.event = event;
    // Cleared before the table is consulted, so that a tap cannot tell of the previous prize.
    this.prize = undefined;
    const look = LOOKS[kind];
    // A kind outside the table keeps the picture drawn before.
    if (!look) return;
    const [ground, content] = look;
    this.img_bg.source = `Expedition_GridBg${ground}_png`;
    this.img_icon.visible = kind !== Kind.Nothing;
    // Undoes the scale and offset that showPrize may have left on this cell.
    this.img_icon.scaleX = this.img_icon.scaleY = 1;
    this.img_icon.verticalCenter = 0;
    this.lbl_tip.visible = kind === Kind.Nothing;
    this.lbl_tip.text = text(NOTHING_HERE);
    this.lbl_num.visible = this.band.visible = false;
    // CashA has [4, 2], giving Expedition_GridBg4_png and Expedition_Cell2_png; ItemA has [6]
    // alone and goes on to showPrize.
    if (content) this.img_icon.source = `Expedition_Cell${content}_png`;
    else if (kind !== Kind.Nothing) this.showPrize(lumo.ActivityData.ParseServerGResRewards(event?.rewards).at(0));
  }

  private showPrize(prize: ServerRewardEntry | undefined): void {
    this.prize = prize;
    // An event without rewards leaves the bare ground.
    this.img_icon.visible = prize !== undefined;
    if (!prize) return;
    const isCar = prize.itemType === ActivityRewardType.Car;
    this.img_icon.source = isCar ? lumo.IconHelper.getCarIcon(prize.itemId) : lumo.IconHelper.getItemIcon(prize.itemId);
    this.img_icon.scaleX = this.img_icon.scaleY = isCar ? CAR_SCALE : ITEM_SCALE;
    this.band.visible = Boolean(prize.etime);
    // With an etime the band is visible and the icon moves 13 off the centre to make room for it.
    this.img_icon.verticalCenter = prize.etime ? BELOW_BAND : 0;
    this.lbl_time.text = prize.etime ?? '';
    // A car shows no count, nor does a prize whose count is 0.
    this.lbl_num.visible = prize.itemCount > 0 && !isCar;
    this.lbl_num.text = `x${prize.itemCount}`;
  }
}
