import { lanterns } from '../../../../practice/rules/37-lanterns.ts';
import { chooseSeason, type Player } from '../../../../practice/kit/index.ts';
import type { World } from '../../../../practice/world.ts';
import type { Samples, Visitor } from '../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';

const withLit = (lit: number) => (player: Player, world: World) => {
  chooseSeason(world, 'sales');
  Object.assign(lanterns(player), { matches: 9, lit });
};

const openFestival = (game: Visitor) => game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.LanternFestival);

const allow = { overlap: { img_light: 'Each lantern shines on its neighbours.' } };

export const samples: Samples = {
  LanternFestivalView: { arrange: withLit(2), open: openFestival, allow },
  'LanternFestivalView.allLit': { arrange: withLit(4), open: openFestival, allow },
  LanternRewardsView: {
    arrange: withLit(2),
    async open(game) {
      await openFestival(game);
      await game.open(lumo.ActivityCommand.ShowLanterRewards, { lanter_id: 1 });
    },
  },
};
