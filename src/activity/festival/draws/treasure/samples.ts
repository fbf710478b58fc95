/*
 * Tells how to bring the windows of the treasure draw on screen, in a world set to the 'games'
 * season. The samples share that arrangement and differ in how they open.
 */
import { chooseSeason } from '../../../../../practice/kit/index.ts';
import { triedElsewhere, type Sample, type Samples, type Visitor } from '../../../../../tests/tour/sample.ts';
import { lumo } from '../../../../lumo.ts';

const openWindow = (game: Visitor) => game.open(lumo.ActivityCommand.TimelimitIndiana);

const hunt: Sample = { like: 'tycoon', arrange: (_, world) => chooseSeason(world, 'games'), open: openWindow };

/**
 * A round that is over, such as 1, leads to the result instead of a page.
 */
const openTreasure = (round: number, place: number) => async (game: Visitor) => {
  await openWindow(game);
  const { itemInfos } = lumo.TimelimitIndianaData.rounds[round]!;
  lumo.TimelimitIndianaData.getItemDetailInfo(round, itemInfos[place].key);
  await game.wait(300);
};

export const samples: Samples = {
  TimelimitIndianaPanel: hunt,
  IndianaInfoPanel: { ...hunt, allow: triedElsewhere('m_pListView') },
  IndianaPanel: {
    ...hunt,
    async open(game) {
      await openWindow(game);
      // The panel must exist to hear this, and it looks the key up among the current round's tabs.
      await game.open(lumo.ActivityCommand.ChangeToDetailPanel, lumo.TimelimitIndianaData.rounds[3]!.itemInfos[0].key);
    },
  },
  IndianaResult: {
    ...hunt,
    open: openTreasure(1, 0),
    allow: { aged: { IndianaResult: 'Each day has a first round of its own.' } },
  },
  IndianaDesc: { ...hunt, open: (game) => game.open(lumo.ActivityCommand.IndianaDescribe) },
};
