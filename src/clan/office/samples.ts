/*
 * Sets up the views of this folder for the tour of samples. Each entry first arranges the player's
 * post and data, then opens its view by a command; the automatic mails open through the mail
 * command with 1 as argument. States such as empty or editing are entries of their own.
 */
import { seatAs } from '../../../practice/clan/posts.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';

/**
 * The void drops what seatAs returns, which other samples use to change the clan's data.
 */
const asVice: Sample['arrange'] = (player) => void seatAs(player, ClanPosition.VicePresident);
const rules: Sample['open'] = (game) => game.open(lumo.ClanCommand.ClanRulesPanel);
const cashLog: Sample['open'] = (game) => game.open(lumo.ClanCommand.ClanCashLogView);

export const samples: Samples = {
  ClanNoticePanel: { arrange: asVice, open: (game) => game.open(lumo.ClanCommand.ClanNoticePanel) },
  ClanRulesPanel: { arrange: asVice, open: rules },
  'ClanRulesPanel.empty': { arrange: (player) => void (seatAs(player, ClanPosition.Member).rules = []), open: rules },
  'ClanRulesPanel.editing': {
    arrange: asVice,
    async open(game) {
      await rules(game);
      // Editing can be reached through the button alone, so the sample taps it after opening.
      await game.tap(game.view('ClanRulesPanel').btnEdit);
    },
  },
  ClanMailView: {
    arrange: asVice,
    async open(game) {
      await game.open(lumo.ClanCommand.ClanMailView);
      await game.type(game.view('ClanMailView').inputTitle, '20:00');
    },
  },
  ClanAutoMailView: { arrange: asVice, open: (game) => game.open(lumo.ClanCommand.ClanMailView, 1) },
  ClanCashLogView: { arrange: asVice, open: cashLog },
  'ClanCashLogView.empty': {
    // With a cash of 0 the view also shows its red figure and the words for a broke clan.
    arrange: (player) => void Object.assign(seatAs(player, ClanPosition.Member), { cash: 0, cashLog: [] }),
    open: cashLog,
  },
};
