import { SimpleCommand, type Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';

/** Opens the settings, and the small windows around the account. */
export class SettingCommand extends SimpleCommand {
  static readonly SETTING = 'setting';
  static readonly SETTING_LANGUAGE = 'setting_language';
  static readonly EXCHANGE_CODE = 'exchange_code';
  /** With what was received. */
  static readonly GOODS_GET = 'goods_get';
  static readonly Binding_Account = 'Binding_Account';
  static readonly VersionUpdateView = 'VersionUpdateView';
  static readonly AgeTipsView = 'AgeTipsView';

  register(): void {
    const facade = lumo.ApplicationFacade.getInstance();
    for (const name of [
      SettingCommand.SETTING,
      SettingCommand.SETTING_LANGUAGE,
      SettingCommand.EXCHANGE_CODE,
      SettingCommand.GOODS_GET,
      SettingCommand.Binding_Account,
      SettingCommand.VersionUpdateView,
      SettingCommand.AgeTipsView,
    ]) {
      facade.registerCommand(name, SettingCommand);
    }
  }

  override execute({ name, body }: Notification): void {
    const { UpManager } = lumo;
    const text = (key: string | number): string => lumo.Language.getLanguage(key);
    switch (name) {
      case SettingCommand.SETTING:
        UpManager.tabView(text(290), UpManager.tabTitles([290, 291]), ['SettingView', 'ServerPanel']);
        break;
      case SettingCommand.SETTING_LANGUAGE:
        UpManager.tabOneView(text('300'), text('360'), 'LanguageSelectView');
        break;
      case SettingCommand.EXCHANGE_CODE:
        UpManager.popSmallView(new lumo.ExchangeCodeView(), text('350'));
        break;
      case SettingCommand.GOODS_GET:
        UpManager.popSmallView(new lumo.GoodsGetView(body), text('355'));
        break;
      case SettingCommand.Binding_Account:
        UpManager.popSmallView(new lumo.BindingAccount());
        break;
      case SettingCommand.VersionUpdateView:
        UpManager.popSmallView(new lumo.VersionUpdateView(), text('versionUpdateTitle'));
        break;
      case SettingCommand.AgeTipsView:
        UpManager.popSmallView(new lumo.AgeTipsView(), text('ageTipsTitle'));
        break;
    }
  }
}
