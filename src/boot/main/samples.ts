import { chooseSeason, type Season } from '../../../practice/kit/index.ts';
import { earn } from '../../../practice/kit/purse.ts';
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
  ExpandPanel1: () => lumo.UpManager.tabOneView(text(217), text(217), 'ExpandPanel1'),
};
