/*
 * Arranges players for the two upgrade views and the title effect. Both views also have a sample
 * at the top, where no next level is to be had.
 */
import { membership } from '../../../practice/clan/membership.ts';
import { seatAs } from '../../../practice/clan/posts.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  ClanUpgradeView: {
    // `void` drops the value of the assignment, so that the arrow returns nothing.
    arrange: (player) => void (seatAs(player, ClanPosition.VicePresident).cash = 86_000_000),
    open: (game) => game.open(lumo.ClanCommand.ClanUpgradeView),
  },
  'ClanUpgradeView.top': {
    arrange: (player) => void (seatAs(player, ClanPosition.President).level = 30),
    open: (game) => game.open(lumo.ClanCommand.ClanUpgradeView),
  },
  HeadUpgradeView: { like: 'tycoon', open: (game) => game.open(lumo.ClanCommand.HeadUpgradeView) },
  'HeadUpgradeView.top': {
    arrange(player) {
      seatAs(player, ClanPosition.Member);
      // The ladder in the skin has eight towers, so 8 puts the player on the last one.
      membership(player).member_level = 8;
    },
    open: (game) => game.open(lumo.ClanCommand.HeadUpgradeView),
  },
  EffectUpgradeClanTitle: {
    arrange: (player) => void (player.role.head = 1),
    open: () => lumo.EffectManager.startupEffect(lumo.IEffectType.UpgradeClanTitle, { new_clan_title: 6 }),
    moment: 1600,
  },
};
