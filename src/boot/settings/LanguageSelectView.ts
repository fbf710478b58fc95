/*
 * Turns the configured languages into rows and stores a choice as soon as a row is tapped. The
 * rows read the stored setting themselves, so choose has to save first and refresh afterwards.
 */
import { Collection } from '../../engine/kit/Collection.ts';
import { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';

/** One language that the game speaks. */
export interface LanguageChoice {
  id: number;
  text: string;
}

/** Lets the player choose the language; the texts change with the next start. */
export class LanguageSelectView extends BasePanel {
  declare list_language: List;
  declare cb_select_language_btn: ComButton;

  constructor() {
    super();
    this.initApp('setting/LanguageSelectView');
  }

  override onCreate(): void {
    super.onCreate();
    const { Config, Language, UpManager } = lumo;
    // Id is converted because LanguageItem compares it strictly with the current setting; as a
    // string it would never be marked.
    const languages = Object.values(Config.LanguageType).map(({ Id, Text }) => ({
      id: Number(Id),
      text: String(Text),
    }));
    this.list_language.rowClass = lumo.LanguageItem;
    this.list_language.dataSource = new Collection<LanguageChoice>(languages);
    this.list_language.on(List.ITEM_TAP, ({ item }) => this.choose(item as LanguageChoice), this);
    this.cb_select_language_btn.text = Language.getLanguage('sureBtn');
    // Nothing is saved here, since the tap on the row has already done it.
    this.tap(this.cb_select_language_btn, () => UpManager.history());
  }

  private choose({ id }: LanguageChoice): void {
    lumo.SettingData.setCurLanguageType(id);
    // The entries are unchanged, but refreshing them makes the rows move the mark.
    this.list_language.dataSource?.refresh();
  }
}
