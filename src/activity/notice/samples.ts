import { chooseSeason } from '../../../practice/kit/index.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  ActivityNoticePanel: (game) => game.open(lumo.ActivityCommand.ActivityNoticePanel),
  ActivityNotice: (game) => game.open(lumo.ActivityCommand.Act_Activities, lumo.ActivityTyps.ActivityNotice),
  NSActivityNotice: {
    arrange: (_, world) => chooseSeason(world, 'opening'),
    open: () => lumo.UpManager.tabOneView(text(724300), text(724300), 'NSActivityNotice'),
  },
  RaidersPanel: { noScreen: "An empty frame, over which the app's shell lays a web page." },
};
