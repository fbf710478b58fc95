import { chooseSeason } from '../../../practice/kit/index.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  ActivityNoticePanel: (game) => game.open(lumo.ActivityCommand.ActivityNoticePanel),
  // The practice platform publishes no notice.
  ActivityNotice() {
    const title = text(724300);
    lumo.ActivityData.ActivityNoticeData = {
      type: lumo.ActivityTyps.ActivityNotice,
      title,
      image_url: 'FActivityHub_Poster_png',
      data: [{ content: [724301, 724302, 724306].map((line) => text(line)).join('\n') }],
    };
    lumo.UpManager.tabOneView(title, title, 'ActivityNotice');
  },
  NSActivityNotice: {
    arrange: (_, world) => chooseSeason(world, 'opening'),
    open: () => lumo.UpManager.tabOneView(text(724300), text(724300), 'NSActivityNotice'),
  },
  RaidersPanel: { noScreen: "An empty frame, over which the app's shell lays a web page." },
};
