/*
 * Fills a popup with goal rows that a subclass supplies. Opening draws the rows from what is
 * already known and then requests the activity's details; onrefresh reads goalRows anew, so later
 * figures show once it is called again.
 */
import { rich } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../../ui/text/RichTextEvent.ts';
import type { GoalData } from './MatchModel.ts';

/** The prizes for won matches, under a line that leads to what a single match brings. */
export abstract class MatchRewardView extends BasePanel {
  declare lblContent: Rich;
  declare itemList: ListBox<GoalData>;

  protected abstract readonly type: number;
  protected abstract goalRows(): GoalData[];

  /**
   * A click on the link raises an event whose text is the link's argument, and that goes unchanged
   * to HandleItemClick.
   */
  protected explain(key: number, rewardedMatches: number, link: number): void {
    this.lblContent.text = rich(key, rewardedMatches, link);
    this.listen(this.lblContent, RichTextEvent.Link, ({ text: argument }) => lumo.ChatUtil.HandleItemClick(argument));
  }

  override onCreate(): void {
    super.onCreate();
    this.onrefresh();
    lumo.ActivityData.getActivityDetailedInfo([this.type]);
  }

  override onrefresh(): void {
    this.itemList.items = this.goalRows();
  }
}
