/*
 * Describes the states in which the main panels are put on show. A key names a panel, with a
 * variant after the dot where there is one; its value either opens the panel or says which kind of
 * player to take, how to arrange the practice world and what to do in the client. The season
 * variants share `inSeason`, while the guided one builds a small street of its own.
 */
import { chooseSeason, type Season, table } from '../../../practice/kit/index.ts';
import { earn } from '../../../practice/kit/purse.ts';
import { bareShop } from '../../../practice/land/sites.ts';
import { employAt, StaffPost } from '../../../practice/staff/roster.ts';
import { progress } from '../../../practice/task/progress.ts';
import { type Sample, type Samples, triedElsewhere } from '../../../tests/tour/sample.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/** Whoever may do everything has the most buttons, and most of all where no event waits for its turn. */
const inSeason = (season: Season | 'turning'): Sample => ({
  like: 'tycoon',
  arrange: (_, world) => chooseSeason(world, season),
  open: () => {},
  allow: {
    ...triedElsewhere('MenuPanel'),
    cut: { m_gpActBtn: 'Its further rows lie free over the city.' },
  },
});

export const samples: Samples = {
  MenuPanel: () => {},
  'MenuPanel.today': inSeason('turning'),
  'MenuPanel.sales': inSeason('sales'),
  'MenuPanel.winter': inSeason('winter'),
  'MenuPanel.fairs': inSeason('fairs'),
  'MenuPanel.games': inSeason('games'),
  'MenuPanel.opening': inSeason('opening'),
  'MenuPanel.rich': {
    like: 'tycoon',
    arrange: (player) => earn(player, 'gold', 987_654_321, MoneyEvent.UpRoleHonor),
    open: () => {},
  },
  ToolBarPanel: () => {},
  'ToolBarPanel.longName': { like: 'tycoon', open: () => {} },
  // Shops stand among their trees, and the arrow points at a button below the task.
  'ToolBarPanel.guided': {
    like: 'unattended',
    arrange(player) {
      player.role.secretary_id = 3;
      player.role.company_level = 6;
      for (const x of [2, 3]) {
        const { buildings, map_type } = bareShop(player, { x, y: 7 }, 1000 + x);
        // `place` leaves out the shop's id and type, so the trees copied from it below cannot take
        // them over, while `at` tells `employAt` which shop is meant.
        const [{ building_id, building_type, ...place }] = buildings;
        const at = { building_id, building_type, map_type };
        for (const post of [StaffPost.KEEPER, StaffPost.CLERK]) employAt(player, post, {}, { at });
        for (const pos_y of [0, 2, 4, 6, 8, 10]) {
          // The rows 0, 2, 4, 6, 8 and 10 give the types 4001 to 4006: at `pos_y` 4 it is 4001 + 2
          // = 4003.
          const plant = { ...place, building_type: 4001 + pos_y / 2, pos_x: 6, pos_y };
          buildings.push({ ...plant, building_id: player.world.newId() });
        }
      }
      // Agrees with the company level 6 set above: tasks of lower levels count as claimed, and the
      // empty array drops the others from the list.
      progress(player).claimed = table('TaskNew').flatMap((task) => (task.CompanyLevel < 6 ? task.TaskId : []));
    },
    async open(game) {
      while (!lumo.TaskGuide.map_block_list_resp) await game.wait(100);
      lumo.TaskGuide.hideArrow();
      // Must be set before the call below, which then finds this task as the current one.
      Object.assign(lumo.TaskData, { CurrTaskGuidanceId: 6006, IsGuiding: true });
      lumo.TaskGuide.HandleAllUIClosed();
      await game.wait(1000);
    },
  },
  ExpandPanel1: () => lumo.UpManager.tabOneView(text(217), text(217), 'ExpandPanel1'),
};
