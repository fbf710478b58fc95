/*
 * A row for one draw, which shows either the heads of the winners or a line of state, never both.
 * `dataChanged` decides between them whenever the row gets a prize, and a tap on the heads or
 * their number asks for the full list by a command.
 */
import { notify, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import { FancyCarpDrawRoleItem } from './FancyCarpDrawRoleItem.ts';
import { KoiItem } from './KoiItem.ts';

const TEXT = { joined: 734462, winners: 734463, caption: 734461, waits: 734464, nobody: 734482 };

/** One draw: when it will be, or who has won. */
export class FancyCarpDrawItem extends KoiItem {
  declare lblCaption: Label;
  declare winners: Group;
  /** How many have won; leads to their list, as their heads do. */
  declare lblCount: Label;
  declare lblState: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/DoubleEleven', 'FancyCarpDrawItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.lblCaption.text = text(TEXT.caption);
    // The prize is looked up at the tap, so the id is that of the prize the row shows then.
    const showAll = (): void => notify(lumo.ActivityCommand.FancyCarpDrawListView, this.data!.id);
    this.tap(this.winners, showAll);
    this.tap(this.lblCount, showAll);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { is_reward, join_num, reward_num, reward_time, winners } = this.data;
    this.lblJoined.text = text(TEXT.joined, join_num);
    this.lblWinners.text = text(TEXT.winners, reward_num);
    // Not drawn yet: the state tells the date. Drawn with 0 entrants: it says that nobody won.
    // Drawn with 5 entrants: the heads show instead.
    const hasWinners = is_reward && join_num > 0;
    this.winners.visible = this.lblCount.visible = hasWinners;
    this.lblState.visible = !hasWinners;
    const drawnAt = lumo.Utils.shortDate('MM.dd hh:mm', reward_time);
    this.lblState.text = is_reward ? text(TEXT.nobody) : text(TEXT.waits, drawnAt, join_num);
    // Cleared before the return below, or the heads of an earlier prize would stay in a row that
    // now shows another.
    this.winners.removeChildren();
    if (!hasWinners) return;
    this.lblCount.text = String(winners.length);
    for (const winner of winners) this.winners.addChild(new FancyCarpDrawRoleItem()).show(winner);
  }
}
