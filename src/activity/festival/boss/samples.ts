import { bossOf, effort } from '../../../../practice/activity/boss.ts';
import { midnight, MINUTE, type Player, type World } from '../../../../practice/kit/index.ts';
import type { Samples, Visitor } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

const openBoss = (game: Visitor) => game.open(lumo.ActivityCommand.WorldBoss);
const openTab = (tab: number) => async (game: Visitor) => {
  await openBoss(game);
  lumo.UpManager.currentTagPanal!.selectTab(tab);
  await game.wait(300);
};
const beat = (_: Player, world: World): void => void (bossOf(world).hp = 0);

export const samples: Samples = {
  WorldBoss: {
    like: 'tycoon',
    arrange: (_, world) => void (bossOf(world).hp = 212),
    async open(game) {
      await openBoss(game);
      await game.wait(400);
      for (const total_hp of [196, 171]) {
        lumo.WorldBossData.UpdateBossHP({ total_hp });
        await game.wait(500);
      }
    },
    allow: { aged: { hp: 'The sample itself hurts him.', effectGroup: 'So it says how much.' } },
  },
  'WorldBoss.beaten': { arrange: beat, open: openBoss },
  'WorldBoss.closed': {
    arrange: (player) =>
      void (player.clockOffset += (midnight(player.seconds, 1) - 3 * MINUTE - player.seconds) * 1000),
    open: openBoss,
  },
  WorldBossRank: { like: 'tycoon', open: openTab(1) },
  IntegralReward: { like: 'tycoon', arrange: (player) => void (effort(player).points = 640), open: openTab(2) },
  ExtraReward: { open: openTab(3) },
};
