/*
 * Shows a prize for a number of won matches and lets the player claim it. The row's data gives the
 * goal and the rewards, while a subclass supplies the season's progress and the request that
 * claims. `getCurState` weighs the two, and both the drawing and the tap go by its answer.
 * `matchRewards` turns a cell of the tables into the entries that the icons are filled from.
 */
import type { GResRewards } from '../../../../data/schema/messages.d.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { markup, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { TouchEvent } from '../../../engine/events.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { TypedRewardEntry } from '../../awards/rewardEntries.ts';
import { lightTray } from '../../hub/tray.ts';
import type { GoalData, MatchProgress } from './MatchModel.ts';

export enum DecodeRewardItemState {
  unreach = 1,
  unreceived = 2,
  received = 3,
}

/**
 * A second name for the same enum object; it serves as a value, not as a type.
 */
export const DelimitLandRewardItemState = DecodeRewardItemState;

const TEXT = { goal: 718515, claim: 720250, go: 720255, taken: 744423 };
const COLOUR = 0x7a55d0;
const [REACHED, SHORT] = ['#209D0F', '#CE6C6C'];

/** The tables of both matches spell some goods in their own way. */
interface RewardCell {
  item?: { id: number; num: number }[];
  cars?: { car_id: number; time?: number }[];
  /**
   * Whatever is neither `item` nor `cars` counts as an amount of money under its own key.
   */
  [money: string]: unknown;
}

/** The rewards of a cell in the order in which both matches show them. */
export function matchRewards(cell: unknown): TypedRewardEntry[] {
  // A cell that is empty or no object gives no goods at all. From `{ item: [{ id: 5, num: 2 }],
  // bindingGold: 100 }` come one item with `item_id` 5 and `number` 2, and 100 as `binding_gold`.
  const { item = [], cars = [], ...money } = (cell && typeof cell === 'object' ? cell : {}) as RewardCell;
  return lumo.ActivityData.parseReward({
    items: item.map(({ id, num }) => ({ item_id: id, number: num })),
    cars: cars.map(({ car_id, time }) => ({ car_id, time })),
    money: { ...money, binding_gold: money.bindingGold },
  } as unknown as GResRewards);
}

/** A number of wins with its prize: the button leads back to the match, then claims, then is a stamp. */
export abstract class MatchRewardItem extends ListItemRenderer<GoalData> {
  declare getTip: Label;
  declare btn: ComButton;
  declare hasGet: Group;
  declare label_condition: Rich;
  declare tray: Image;
  declare hoard: Image;
  declare rewardGroup: Group;

  /**
   * May be null while the details are still to come; the row then counts 0 wins.
   */
  protected abstract get progress(): MatchProgress | null;
  /**
   * Receives the goal's number of wins, not the place of the row.
   */
  protected abstract claim(wins: number): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.getTip.text = text(TEXT.taken);
    this.tap(this.btn, this.btnClick);
    // The listener sits on the group, so it goes on working when the icons inside are filled anew.
    this.listen(this.rewardGroup, TouchEvent.TAP, ({ target }) => {
      const icon = lumo.ActivityReItem.around(target);
      if (icon?.itemType === ActivityRewardType.Item) icon.explain();
    });
  }

  /**
   * For a goal of 5, three wins give `unreach`; from five on, the flag in the data decides between
   * the other two.
   */
  private getCurState(): DecodeRewardItemState {
    if (!this.data || (this.progress?.win_times ?? 0) < this.data.condition) return DecodeRewardItemState.unreach;
    return this.data.alreadly_reward ? DecodeRewardItemState.received : DecodeRewardItemState.unreceived;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { condition, rewards } = this.data;
    const state = this.getCurState();
    const isShort = state === DecodeRewardItemState.unreach;
    // Set before the button and the tray, which both read it back.
    this.hasGet.visible = state === DecodeRewardItemState.received;
    this.btn.visible = !this.hasGet.visible;
    lightTray(this, isShort ? 'short' : this.hasGet.visible ? 'taken' : 'due', COLOUR);
    this.btn.currentState = isShort ? 'SBlue' : 'SYellow';
    this.btn.text = text(isShort ? TEXT.go : TEXT.claim);
    const colour = isShort ? SHORT : REACHED;
    const { getColorStr } = lumo.Utils;
    // A reached goal shows its own number, not the wins: seven wins for a goal of 5 read 5/5,
    // three read 3/5.
    const won = isShort ? (this.progress?.win_times ?? 0) : condition;
    this.label_condition.text = rich(
      TEXT.goal,
      markup(getColorStr(String(won), colour) + getColorStr(`/${condition}`, colour)),
    );
    lumo.ActivityReItem.fill(this.rewardGroup, matchRewards(rewards), lumo.Utils.ConvertNumberCommon2);
  }

  /**
   * The state is worked out again at the tap. Without data it is `unreach`, so the claim can rely
   * on `data`; a prize already received does nothing.
   */
  private btnClick(): void {
    const state = this.getCurState();
    if (state === DecodeRewardItemState.unreceived) this.claim(this.data!.condition);
    else if (state === DecodeRewardItemState.unreach) lumo.UpManager.history();
  }
}
