/*
 * Shows the clan's rules and lets the higher posts edit them. Whether copy is null decides nearly
 * everything: which rules are shown, the class of the rows, the banner and what the button does.
 * Rows report their edits to change, which alters the copy and calls showRules. Saving sends the
 * copy, and editing ends when a Saved change is heard.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { isWaiting } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { clanSetting } from '../model/clanSetting.ts';
import { ClanRulesEditItem, ClanRulesItem } from './ClanRulesItem.ts';
import { NEW_RULE, RuleChange, type RuleEdit, type RuleRow } from './ruleEdits.ts';

const TEXT = {
  modified: 301104,
  deleted: 301105,
  saved: 301106,
  empty: 301107,
  edit: 301151,
  save: 301154,
  keepOne: 'clan.keepOneRule',
};

/** The clan's rules. Its two highest posts edit a copy, which counts once it is saved. */
export class ClanRulesPanel extends BasePanel {
  declare banner: Group;
  declare rules: ListBox<RuleRow>;
  declare btnEdit: ComButton;

  /** Null unless he is editing. */
  private copy: string[] | null = null;

  constructor() {
    super();
    this.initApp('ClanFunction/ClanRulesSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.RedPoint.putOut(lumo.RedPointType.ClanRules);
    this.hear(lumo.ClanCommand.refresh_ClanRulesPanel, this.change);
    this.tap(this.btnEdit, () => (this.copy ? this.save(this.copy) : this.edit()));
    lumo.ClanMudule.getClanRulesList();
  }

  override get losesWhenRemade(): boolean {
    return this.copy !== null;
  }

  getRulesLength(): number {
    return (this.copy ?? storedRules()).length;
  }

  /**
   * Counts the copy while he edits, so rules added but not yet saved use up places too.
   */
  isFull(): boolean {
    return this.getRulesLength() >= clanSetting('Clan_Regulation_Num');
  }

  private showRules(): void {
    const { copy, rules } = this;
    const shown = copy ?? storedRules();
    const rows: RuleRow[] = shown.map((rule) => ({ rule, isOnly: shown.length === 1 }));
    // With a limit of 20, 19 rules are followed by an add row and 20 are not.
    if (copy && !this.isFull()) rows.push({ rule: null });
    // The taller rows need its room, or the button that adds one would lie out of sight.
    this.banner.visible = !copy;
    rules.rowClass = copy ? ClanRulesEditItem : ClanRulesItem;
    rules.items = rows;
    this.btnEdit.visible = lumo.ClanInfo.isViceUp();
    this.btnEdit.text = text(copy ? TEXT.save : TEXT.edit);
  }

  private edit(): void {
    // storedRules builds a new array, so edits leave ClanInfo untouched. A clan without rules
    // starts with one that holds the prompt text.
    this.copy = this.getRulesLength() ? storedRules() : [text(NEW_RULE)];
    this.showRules();
    this.rules.scroller.scrollY = 0;
  }

  private save(copy: string[]): void {
    // A second tap while the first request is under way does nothing.
    if (isWaiting(ConfigProto.GReqEditClanRules)) return;
    // A stored rule that was null is an empty string in the copy, and one such rule holds back the
    // whole save.
    if (copy.includes('')) return lumo.MessageTip.AddMessageError2Tag(TEXT.empty);
    lumo.ClanMudule.editClanRules(copy.map((rule) => ({ rule })));
  }

  private change(edit?: RuleEdit): void {
    // Without an edit the type stays undefined, no branch applies and the rules are just drawn
    // again.
    const { type, index = -1, rule = '' } = edit ?? {};
    const { MessageTip } = lumo;
    const { copy } = this;
    // Saved has the value 0, so the type must be compared and not tested for truth.
    if (type === RuleChange.Saved) {
      this.copy = null;
      MessageTip.AddMessageInfo2Tag(TEXT.saved);
    } else if (copy && type === RuleChange.Delete) {
      if (copy.length <= 1) return MessageTip.AddMessageError2Tag(TEXT.keepOne);
      copy.splice(index, 1);
      MessageTip.AddMessageInfo2Tag(TEXT.deleted);
    } else if (copy && type === RuleChange.Modify) {
      if (!rule) return MessageTip.AddMessageError2Tag(TEXT.empty);
      // Leaving a field unchanged gives no message. An index beyond the copy falls back to the
      // rule itself, so it counts as unchanged and adds nothing.
      if ((copy[index] ?? rule) === rule) return;
      copy[index] = rule;
      MessageTip.AddMessageInfo2Tag(TEXT.modified);
    } else if (copy && type === RuleChange.Add && !this.isFull()) {
      copy.push(text(NEW_RULE));
      // Put off so that the list has its new row before it scrolls there.
      this.later(() => this.rules.scrollToItem(copy.length - 1));
    }
    this.showRules();
  }
}

const storedRules = (): string[] => lumo.ClanInfo.RulesList?.map(({ rule }) => rule ?? '') ?? [];
