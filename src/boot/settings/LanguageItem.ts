/*
 * Draws one language row from its entry and the language now set. The mark is worked out only when
 * the row gets its data, so whoever changes the setting must refresh the list.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Component } from '../../engine/kit/Component.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { LanguageChoice } from './LanguageSelectView.ts';

/** A language, marked when it is the one that holds. */
export class LanguageItem extends ListItemRenderer<LanguageChoice> {
  declare lbl_language: Label;
  declare rb_select_btn: Component;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('setting', 'LanguageItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, text } = this.data;
    this.lbl_language.text = text;
    // The comparison is strict, so the id has to be a number, as LanguageSelectView makes it.
    this.rb_select_btn.currentState = id === lumo.SettingData.CurLanguageType ? 'down' : 'up';
  }
}
