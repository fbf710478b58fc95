/*
 * Lays out the page about a holder before any vote: his post and bonuses, the conditions, the
 * gains and the buttons. `showHolding` fills in the holder first and then calls the subclass's
 * `RefreshView`, which is expected to supply the conditions and times through the helpers here.
 * `RefreshState` settles which of the shield plaque, the vote button and the action button is
 * seen. Subclasses also supply `OnDelate`, the answer to the action button.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { ROOM } from '../../ui/pieces/frames.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { UpgradeCom } from '../../ui/upgrade/UpgradeCom.ts';
import { openHolding } from '../model/holdingWindow.ts';
import type { OfficalHead } from '../../map/boards/OfficalHead.ts';
import { postTitle } from '../people.ts';
import { popupOf } from '../popupOf.ts';
import { HoldingPage, secondsUntil, timeLeft } from './HoldingPage.ts';

const TEXT = { conditions: 306503, met: 741078, unmet: 741079 };
const BONUS_LINES = 1000001;
const CONDITION = { height: 49, margin: 8 };

export type Condition = readonly [line: string, isMet: boolean];

/** Who the holder is, what it takes to move against him, and the button that does. */
export abstract class StartPage extends HoldingPage {
  /**
   * These are types only and create no fields. The names match the `part` attributes in
   * `OfficialDelateSkin`, so a part and its declaration must be renamed together.
   */
  declare Head: OfficalHead;
  declare Lbl_Post: Label;
  declare Lbl_Addition: Label;
  declare Lbl_Privilege: Rich;
  declare Lbl_Term: Label;
  declare Lbl_ConditionTitle: Label;
  declare Conditions: UpgradeCom;
  declare Lbl_WinTitle: Label;
  declare Group_Win: Group;
  declare ProtectTip: Group;
  declare Lbl_Shield: Label;
  declare DelateBtn: ComButton;
  declare Btn_Vote: ComButton;

  constructor(unique_id: number) {
    super(unique_id);
    this.initApp('Official/OfficialDelateSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { Conditions } = this;
    Conditions.setTitle(text(TEXT.conditions));
    Conditions.hideTitle();
    // The hidden title still has its height, which is subtracted so that the rows start just
    // `margin` from the top.
    Conditions.setLeftTopSpan(20, CONDITION.margin - Conditions.m_pTitleBg.height, 20);
    this.tap(this.DelateBtn, this.OnDelate);
    this.tap(this.Btn_Vote, this.OnVote);
    this.begin();
  }

  protected abstract RefreshView(): void;

  protected abstract OnDelate(): void;

  protected showHolding(): void {
    this.initView();
    this.RefreshView();
  }

  protected initView(): void {
    const { official_id, nick, head, rid, head_url, hanger_id } = this.official;
    this.Lbl_Post.text = postTitle(official_id);
    this.Head.name = nick ?? '';
    this.Head.setHead(head, rid, head_url, hanger_id);
    this.Lbl_Addition.text = text(BONUS_LINES + 100 * official_id, this.post.Addition / 10);
    this.setPrivilegeValue();
  }

  protected setPrivilegeValue(): void {
    this.Lbl_Privilege.text = lumo.OfficialModule.setPrivilege(this.official.official_id);
  }

  protected showConditions(title: number | string, conditions: readonly Condition[]): void {
    const { Conditions } = this;
    this.Lbl_ConditionTitle.text = text(title);
    Conditions.clearItems();
    for (const [line, isMet] of conditions) {
      const row = Conditions.appendNormalItem(line, text(isMet ? TEXT.met : TEXT.unmet), isMet);
      row.height = CONDITION.height - 4;
      // There is room for one line.
      Object.assign(row.m_pInfoLbl, { right: 110, fit: 'shrink' });
    }
    // Four conditions take 4 * 49 + 2 * 8 = 212, replacing the height of 140 that the skin starts
    // with.
    Conditions.height = conditions.length * CONDITION.height + 2 * CONDITION.margin;
  }

  /** The skin has five lines; those that are not needed go. */
  protected showWinning(title: number | string, lines: readonly string[]): void {
    this.Lbl_WinTitle.text = text(title);
    // Many lines would hide all but the edges of what stands in the hall.
    if (lines.length > 2) (this.getChildByName(ROOM) as Image).source = 'FRoom_MarbleWalls_png';
    this.Group_Win.children.forEach((row, n) => {
      row.visible = n < lines.length;
      // The label has to stay the last child of its row in the skin, because it is found by
      // position.
      ((row as Group).children.at(-1) as Label).text = lines[n] ?? '';
    });
  }

  protected showTimes(): void {
    const { end_time, impeach_shield } = this.official;
    this.Lbl_Term.text = timeLeft(secondsUntil(end_time));
    this.RefreshState();
    // Zero is still written, so the countdown can end on it; after that the label is left alone,
    // as the plaque is hidden.
    if (secondsUntil(impeach_shield) >= 0) this.Lbl_Shield.text = timeLeft(secondsUntil(impeach_shield));
  }

  /**
   * Exactly one of the three is visible: the plaque while a shield lasts, else the vote button if
   * a vote is offered, else the action button. The default is read afresh at each call.
   */
  protected RefreshState(offersVote = this.isVoting): void {
    const isShielded = secondsUntil(this.official.impeach_shield) > 0;
    this.ProtectTip.visible = isShielded;
    this.Btn_Vote.visible = !isShielded && offersVote;
    this.DelateBtn.visible = !isShielded && !offersVote;
  }

  protected OnVote(): void {
    if (!this.isVoting) return lumo.MessageTip.AddMessageError2Tag(this.endText);
    // The popup is found before the holding opens anew. It is dismissed only if another panel is
    // now on top, so a panel that was reused is not closed.
    const popup = popupOf(this);
    openHolding(this.official);
    // It was opened before somebody called this vote, and has no page for it.
    if (popup && popup !== lumo.UpManager.CurrentPanel) lumo.UpManager.dismiss(popup);
  }
}
