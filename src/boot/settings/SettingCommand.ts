/*
 * Ties notification names to the windows they open. The static fields register their handlers
 * while the class is being defined, but texts and view classes are looked up only when a handler
 * runs, so neither has to be ready at definition.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GoodsEntry } from '../gift/SettingModule.ts';

/** Opens the settings, and the small windows around the account. */
export class SettingCommand extends FeatureCommand {
  static readonly SETTING = this.answers('setting', () =>
    lumo.UpManager.tabView(text(290), [text(290), text(291)], ['SettingView', 'ServerPanel']),
  );
  static readonly SETTING_LANGUAGE = this.answers('setting_language', () =>
    lumo.UpManager.tabOneView(text(300), text(360), 'LanguageSelectView'),
  );
  static readonly EXCHANGE_CODE = this.answers('exchange_code', () =>
    lumo.UpManager.popSmallView(new lumo.ExchangeCodeView(), text(350)),
  );
  /**
   * The body of the notification is the list that SettingModule has made from the answer.
   */
  static readonly GOODS_GET = this.answers('goods_get', (goods: GoodsEntry[]) =>
    lumo.UpManager.popSmallView(new lumo.GoodsGetView(goods), text(355)),
  );
  static readonly Binding_Account = this.answersAtOnce('Binding_Account', () =>
    lumo.UpManager.popSmallView(new lumo.BindingAccount()),
  );
  static readonly VersionUpdateView = this.answersAtOnce('VersionUpdateView', () =>
    lumo.UpManager.popSmallView(new lumo.VersionUpdateView(), text('versionUpdateTitle')),
  );
  static readonly AgeTipsView = this.answersAtOnce('AgeTipsView', () =>
    lumo.UpManager.popSmallView(new lumo.AgeTipsView(), text('ageTipsTitle')),
  );
}
