/*
 * Tells the tour how to bring up each window, mostly by the command that opens it.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  SettingView: (game) => game.open(lumo.SettingCommand.SETTING),
  // The same command serves twice, because the settings open inside a PopTabView.
  PopTabView: (game) => game.open(lumo.SettingCommand.SETTING),
  ServerPanel: async (game) => {
    await game.open(lumo.SettingCommand.SETTING);
    // Index 1 is the second tab, which holds the servers.
    await game.tap(lumo.UpManager.getTabViewWithIndex(1));
  },
  LanguageSelectView: {
    open: (game) => game.open(lumo.SettingCommand.SETTING_LANGUAGE),
    allow: { wording: { lbl_language: 'Each language is named in itself.' } },
  },
  BindingAccount: (game) => game.open(lumo.SettingCommand.Binding_Account),
  FAQView: (game) => game.open(lumo.SSecretaryCommand.SSECRETARY_OPEN_FAQ),
};
