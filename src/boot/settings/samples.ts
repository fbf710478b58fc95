import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

async function typeCode(game: Visitor): Promise<void> {
  await game.open(lumo.SettingCommand.EXCHANGE_CODE);
  await game.type(game.view('ExchangeCodeView').label_code, 'LUMO');
}

export const samples: Samples = {
  SettingView: (game) => game.open(lumo.SettingCommand.SETTING),
  PopTabView: (game) => game.open(lumo.SettingCommand.SETTING),
  ServerPanel: async (game) => {
    await game.open(lumo.SettingCommand.SETTING);
    await game.tap(lumo.UpManager.getTabViewWithIndex(1));
  },
  LanguageSelectView: {
    open: (game) => game.open(lumo.SettingCommand.SETTING_LANGUAGE),
    allow: { wording: { lbl_language: 'Each language is named in itself.' } },
  },
  BindingAccount: (game) => game.open(lumo.SettingCommand.Binding_Account),
  FAQView: (game) => game.open(lumo.SSecretaryCommand.SSECRETARY_OPEN_FAQ),
  'ExchangeCodeView.empty': (game) => game.open(lumo.SettingCommand.EXCHANGE_CODE),
  ExchangeCodeView: typeCode,
  GoodsGetView: async (game) => {
    await typeCode(game);
    await game.tap(game.view('ExchangeCodeView').cb_exchange_btn);
  },
};
