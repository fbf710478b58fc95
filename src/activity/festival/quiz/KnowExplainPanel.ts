/*
 * Shows the number of questions and either the time left with the button to begin, or the hours of
 * the quiz while it is closed. A check every second switches between the two. When the quiz opens
 * or closes, turnOver opens the whole window anew, because its tabs are chosen only at opening.
 */
import { markup, notify, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { quizHours } from './KnowledgeData.ts';
import { questionsInRun } from './questions.ts';

const TEXT = { count: 723012, closed: 723021 };

/** What the quiz is about, and the way into it. */
export class KnowExplainPanel extends BasePanel {
  declare label_num: Label;
  declare group_open: Group;
  declare label_time: Label;
  declare label_unOpen: Rich;
  declare btn_begin: ComButton;

  /**
   * Fixed when the page is made; showTime compares against it to notice the change.
   */
  private readonly wasOpen = Boolean(lumo.KnowledgeData.isOpen());

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/Knowledge/KnowExplainSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.label_num.text = text(TEXT.count, questionsInRun());
    this.label_unOpen.text = rich(TEXT.closed, markup`<color=#FFFFFF>${quizHours().join('-')}</color>`);
    this.tap(this.btn_begin, () => lumo.KnowledgeData.GResAnswerStart());
    this.every(1000, this.showTime);
    this.showTime();
  }

  private showTime(): void {
    // Serves both as the seconds left and, when falsy, as the sign that the quiz is closed.
    const left = lumo.KnowledgeData.isOpen();
    this.group_open.visible = this.btn_begin.visible = Boolean(left);
    this.label_unOpen.visible = !left;
    if (left) this.label_time.text = lumo.Utils.formatTime(left);
    if (Boolean(left) !== this.wasOpen) this.turnOver();
  }

  /** The ranking beside this page is that of the running quiz, or else of the last. */
  private turnOver(): void {
    const window = lumo.UpManager.CurrentPanel;
    // Another window may be in front, and that one must not be closed.
    if (!(window instanceof lumo.PopTabView) || !window.contains(this)) return;
    // Read before the window goes, so that the new one opens on the same tab.
    const index = window.curViewIndex;
    lumo.UpManager.history(false);
    notify(lumo.KnowCommand.Main_Explain, { index });
  }
}
