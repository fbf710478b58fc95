/*
 * Ways to bring a running game to the views of the map, each under the name it shows, with a
 * suffix for a variant. The steps are awaited in turn, since a tap needs the view that the step
 * before has opened.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  MapArea: (game) => game.open(lumo.MapCommand.MAP_AREA),
  'MapArea.tycoon': { like: 'tycoon', open: (game) => game.open(lumo.MapCommand.MAP_AREA) },
  ThumbnailView: async (game) => {
    await game.open(lumo.MapCommand.MAP_AREA);
    await game.tap(lumo.UpManager.getTabViewWithIndex(1));
  },
  'ThumbnailView.maps': {
    like: 'tycoon',
    async open(game) {
      await game.open(lumo.MapCommand.MAP_AREA);
      await game.tap(lumo.UpManager.getTabViewWithIndex(1));
      await game.tap(game.view('ThumbnailView').GroupSelectMap);
    },
  },
  MapServerSelect: async (game) => {
    // The picker is what asks for the wealth of the districts.
    await game.open(lumo.MapCommand.MAP_AREA);
    await game.open(lumo.MapCommand.MAP_SERVER_SELECT, 2);
  },
};
