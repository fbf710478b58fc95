/*
 * Tells the sample tour how to bring up each screen of the visits, and with which kind of player.
 */
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

/**
 * Takes the tab first and the game later, so that open(0) can itself serve as a sample.
 */
const open = (tab: number) => (game: Visitor) => game.open(lumo.RoleCommand.ROLE_VIP_VISIT, tab);

export const samples: Samples = {
  VipExchangeVisitView: { like: 'tycoon', open: open(0) },
  'VipExchangeVisitView.empty': open(0),
  ChangeMapEffectManagerView: { like: 'tycoon', open: open(1) },
  async VipEditGreetingPanel(game) {
    await game.open(lumo.RoleCommand.ROLE_GREETINGS);
    await game.type(game.view('VipEditGreetingPanel').input, 'Come in, we are open!');
  },
};
