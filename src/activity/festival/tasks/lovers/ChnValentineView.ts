/*
 * Gives the shared TaskEventView what belongs to this event: its two lists, the goals, the test
 * for a claimable group and the request for details. Its own work is the heading, with a title, a
 * text that holds a link, the dates and a button that sends the command for the ranking. When
 * ChnValentine_Refresh is heard, the list is rebuilt and the dates are written again from
 * ChnValentineData.
 */
import { notify, rich, text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import type { List } from '../../../../engine/kit/List.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../../../ui/text/RichTextEvent.ts';
import type { Goal } from '../../../tiers/goals.ts';
import { TaskEventView } from '../shared/TaskEventView.ts';

const TEXT = { title: 734556, about: 734302 };

/** The tasks of lovers' day. */
export class ChnValentineView extends TaskEventView {
  declare title_lbl: Rich;
  declare label_text: Rich;
  declare time_lbl: Label;
  declare to_rank: ComButton;
  declare m_pTaskList: List;
  declare m_pListView: ListBox<Goal>;

  constructor() {
    super();
    this.initApp('activity/ChnValentine/ChnValentineSkin');
  }

  protected get tabList(): List {
    return this.m_pTaskList;
  }

  protected get taskList(): ListBox<Goal> {
    return this.m_pListView;
  }

  override onCreate(): void {
    super.onCreate();
    // The chat's link to the item wheel.
    const wheel = [lumo.MsgRule.LanternAndLover, lumo.ActivityTyps.ItemWheel].join();
    this.title_lbl.text = text(TEXT.title);
    this.label_text.text = rich(TEXT.about, wheel);
    // The tapped link hands back its text, which the chat's own handler takes, so the wheel is
    // reached here as it is from a chat message.
    this.listen(this.label_text, RichTextEvent.Link, (link) => lumo.ChatUtil.HandleItemClick(link.text));
    this.tap(this.to_rank, () => notify(lumo.ActivityCommand.ChnValentineRankView));
    this.hear(lumo.ActivityCommand.ChnValentine_Refresh, () => this.rebuild());
    this.showDates();
  }

  /** The tasks end with the display's start, which comes with the details. */
  private showDates(): void {
    const { startTime, showtimeData, endTime } = lumo.ChnValentineData;
    // While showtimeData is 0 the period runs to endTime. With a showtimeData of 500 and an
    // endTime of 800 it runs to 500.
    this.time_lbl.text = this.period(startTime, showtimeData || endTime);
  }

  protected override rebuild(): void {
    super.rebuild();
    this.showDates();
  }

  protected readGoals(): Goal[] {
    return lumo.ChnValentineData.goals();
  }

  protected hasDueTask(target: number): boolean {
    return lumo.ChnValentineData.hasCompleteTask(target);
  }

  protected askDetails(): void {
    lumo.ChnValentineData.getChnValentineInfo();
  }
}
