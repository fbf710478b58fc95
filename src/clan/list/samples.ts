import { seatAs } from '../../../practice/clan/posts.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';

const [OPEN_CLAN, FULL_CLAN] = [9001, 9005];

const founding: Sample['open'] = async (game) => {
  await game.open(lumo.ClanCommand.ClanListPanel);
  await game.open(lumo.ClanCommand.CreateClanPanel);
};

export const samples: Samples = {
  ClanListPanel: (game) => game.open(lumo.ClanCommand.ClanListPanel),
  async 'ClanListPanel.empty'(game) {
    await game.open(lumo.ClanCommand.ClanListPanel);
    const view = game.view('ClanListPanel');
    await game.type(view.input, 'zzz');
    await game.tap(view.btnSearch);
  },
  CreateClanPanel: { open: founding },
  RoleClanInfoPanel: (game) => game.open(lumo.ClanCommand.RoleClanInfoPanel, { clanId: OPEN_CLAN }),
  'RoleClanInfoPanel.full': (game) => game.open(lumo.ClanCommand.RoleClanInfoPanel, { clanId: FULL_CLAN }),
  EffectCreateClan: {
    arrange(player) {
      seatAs(player, ClanPosition.President);
      player.role.head = 6;
    },
    open: () => lumo.EffectManager.startupEffect(lumo.IEffectType.CreateClan, {}),
    moment: 1600,
  },
};
