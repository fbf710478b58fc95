import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  ActivityNoticePanel: () => lumo.UpManager.popView(new lumo.ActivityNoticePanel(), text(724300)),
  ActivityNotice: () => lumo.UpManager.tabOneView(text(724300), text(724300), 'ActivityNotice'),
  NSActivityNotice: () => lumo.UpManager.tabOneView(text(724300), text(724300), 'NSActivityNotice'),
  RaidersPanel: { noScreen: "An empty frame, over which the app's shell lays a web page." },
};
