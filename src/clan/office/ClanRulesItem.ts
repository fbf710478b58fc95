/*
 * Draws the rows of the clan's rules, one class for reading and one for editing. An editing row
 * changes no list itself: it sends a RuleEdit over refresh_ClanRulesPanel, and the panel applies
 * it to its copy and redraws. Rows are therefore known by their index alone.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { clanSetting } from '../model/clanSetting.ts';
import { NEW_RULE, RuleChange, type RuleEdit, type RuleRow } from './ruleEdits.ts';

export class ClanRulesItem extends ListItemRenderer<RuleRow> {
  declare lblNumber: Label;
  declare lblRule: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('ClanFunction', 'ClanRulesItemSkin');
  }

  protected override dataChanged(): void {
    this.lblNumber.text = String(this.itemIndex + 1);
    // Empty lines would only push the next rules away.
    this.lblRule.text = (this.data?.rule ?? '').replace(/\s*\n\s*/g, '\n');
  }
}

/** A rule that can be rewritten or deleted, or the button that adds one. */
export class ClanRulesEditItem extends ListItemRenderer<RuleRow> {
  declare grpRule: Group;
  declare lblNumber: Label;
  declare input: TextInput;
  declare btnDelete: ComButton;
  declare btnAdd: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('ClanFunction', 'ClanRulesEditItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { input } = this;
    input.maxChars = clanSetting('Clan_Regulation_Content_Num');
    // Those words only ask for his own, and are not to be written on.
    this.listen(input, TextInput.FOCUS_IN, () => {
      if (input.text === text(NEW_RULE)) input.text = '';
    });
    this.listen(input, TextInput.FOCUS_OUT, () => {
      const rule = input.text.trim();
      // An emptied field gets its former rule back, yet the report below still carries the empty
      // string, which makes the panel show its message and leave the copy alone. For "  Be kind "
      // both the field and the report get "Be kind".
      input.text = rule || (this.data?.rule ?? '');
      this.report({ type: RuleChange.Modify, index: this.itemIndex, rule });
    });
    this.tap(this.btnDelete, () => this.report({ type: RuleChange.Delete, index: this.itemIndex }));
    this.tap(this.btnAdd, () => this.report({ type: RuleChange.Add }));
  }

  /**
   * One row class serves both uses, because a null rule hides the rule's group and shows the add
   * button. Each part is set both ways, so a row that is given other data keeps no old state.
   */
  protected override dataChanged(): void {
    const { rule = null, isOnly } = this.data ?? {};
    this.btnAdd.visible = rule === null;
    this.grpRule.visible = rule !== null;
    // Keeps the hidden field of the add row from being used.
    this.setTextInputEnable(rule !== null);
    this.lblNumber.text = String(this.itemIndex + 1);
    this.input.text = rule ?? '';
    this.btnDelete.visible = !isOnly;
  }

  setTextInputEnable(isEnabled: boolean): void {
    this.input.enabled = isEnabled;
  }

  private report(edit: RuleEdit): void {
    // Reaches the panel's change method, which also hears the server's news on this command.
    notify(lumo.ClanCommand.refresh_ClanRulesPanel, edit);
  }
}
