import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { inColour, text } from '../../core/words.ts';
import { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import type { TypedRewardEntry } from '../awards/rewardEntries.ts';
import { hasRoomForCars } from '../awards/room.ts';
import { ExchangeCell } from './ExchangeCell.ts';
import { held } from './held.ts';

/** A sign stands at half the height of the things beside it, whatever is written below them. */
const SIGN = { size: 26, height: 88 };

/** What a thing takes, what the two mats and the arrow add, and what there is. */
const [CELL, MATS, ROOM] = [98, 170, 620];
const [LARGEST, PRIZE] = [1.1, 1.3];

/** Items that are given, what comes for them, and how often that is possible. */
export interface Exchange {
  /** Items, unless a cost says that it is money. */
  costs: readonly { type?: ActivityRewardType; id: number; num: number }[];
  rewards: readonly TypedRewardEntry[];
  made: number;
  limit: number;
}

/** The one kind of exchange row: costs against the bag, an arrow, the reward, and how often it can still be made. */
export abstract class ExchangeRow<T> extends ListItemRenderer<T> {
  declare group_item: Group;
  declare costs: Group;
  declare prizes: Group;
  declare lbl_exchangeTimes: Rich;
  declare cb_exchange: ComButton;

  protected readonly words = { left: 710723, noneLeft: 710783 };

  /** Writes the names of all things below them, and not only those of cars. */
  protected get namesAll(): boolean {
    return false;
  }

  abstract exchangeOf(data: T): Exchange;

  /** Asks the server; by now the bag and the limit allow it. */
  abstract exchange(data: T): void;

  /** What is said when the bag holds too little. */
  abstract lackOf(data: T): string;

  /** False stops the tap: the event is over, or its last exchange still on its way. */
  mayExchange(): boolean {
    return true;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.cb_exchange, this.onExchange);
    lumo.ActivityReItem.explainIn(this, this.group_item);
    // What an exchange has cost may be told after its answer.
    for (const news of [lumo.BagCommand.REFRESH_LIST, lumo.MenuCommand.UPDATEINFO]) this.hear(news, this.dataChanged);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { costs, rewards, made, limit } = this.exchangeOf(this.data);
    const left = Math.max(0, limit - made);
    const [many, most] = [inColour(left, left ? colours.met : colours.unmet), inColour(limit, colours.met)];
    this.lbl_exchangeTimes.text = `${text(this.words.left)}${many}/${most}`;
    const isBarred = this.whyNot() !== null;
    // On grey the blue state's white letters read better.
    this.cb_exchange.currentState = isBarred ? 'SBlue' : 'SYellow';
    this.cb_exchange.gray = isBarred;

    this.costs.removeChildren();
    this.prizes.removeChildren();
    costs.forEach(({ type = ActivityRewardType.Item, id, num }, place) => {
      if (place) this.addSign();
      this.addCell(this.costs, { type, typeId: id, value: num }, held(id, type));
    });
    for (const reward of rewards) this.addCell(this.prizes, reward);
    const width = (costs.length + rewards.length) * CELL + (costs.length - 1) * SIGN.size + MATS;
    this.group_item.scaleX = this.group_item.scaleY = Math.min(LARGEST, ROOM / width);
  }

  private addCell(mat: Group, thing: TypedRewardEntry, stock?: number): void {
    const isNamed = this.namesAll || thing.type === ActivityRewardType.Car;
    const cell = mat.addChild(new ExchangeCell());
    cell.show(thing, isNamed, stock);
    // What one wants is larger than what one gives. Names below it take the room.
    if (stock === undefined && !isNamed) cell.scaleX = cell.scaleY = PRIZE;
  }

  private addSign(): void {
    const [place, sign] = [new Group(), new Image()];
    place.height = SIGN.height;
    Object.assign(sign, { source: 'FActivity_Add_png', width: SIGN.size, height: SIGN.size, verticalCenter: 0 });
    place.addChild(sign);
    this.costs.addChild(place);
  }

  private whyNot(): string | null {
    const { costs, made, limit } = this.exchangeOf(this.data!);
    if (made >= limit) return text(this.words.noneLeft);
    return costs.some(({ id, num, type }) => held(id, type) < num) ? this.lackOf(this.data!) : null;
  }

  private onExchange(): void {
    if (!this.data || !this.mayExchange()) return;
    const reason = this.whyNot();
    if (reason !== null) return lumo.MessageTip.message(reason, false);
    const { rewards } = this.exchangeOf(this.data);
    const cars = rewards.filter(({ type }) => type === ActivityRewardType.Car).map(({ value }) => ({ num: value }));
    if (hasRoomForCars(cars)) this.exchange(this.data);
  }
}
