import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  LoadingUI: { beforeLogin: true, open: () => {} },
  ServerListPanel: { beforeLogin: true, open: (game) => game.view('LoadingUI')['onServerTap']() },
  UserProtoView: {
    beforeLogin: true,
    open: () => lumo.UpManager.popView(new lumo.UserProtoView(), text('protoTitle')),
  },
  UserPrivacyView: {
    beforeLogin: true,
    open: () => lumo.UpManager.popView(new lumo.UserPrivacyView(), text('privacyTitle')),
  },
  AgeTipsView: { beforeLogin: true, open: (game) => game.open(lumo.SettingCommand.AgeTipsView) },
  VersionUpdateView: { beforeLogin: true, open: (game) => game.open(lumo.SettingCommand.VersionUpdateView) },
  SystemAnnouncement: {
    beforeLogin: true,
    open: () => {
      const news = { title: 'Bay District', content: 'The <font color="#e43571">Bay District</font> opens today.' };
      const more = { title: 'Weekend market', content: 'All week long, shops at the harbour sell twice as much fish.' };
      lumo.UpManager.popSmallView(
        new lumo.SystemAnnouncement({ title: 'News', data: [news, more, news, more] }),
        'News',
      );
    },
  },
  RealNameVerTipsView: {
    open: () => lumo.UpManager.popView(new lumo.RealNameVerTipsView()),
    stays: 'The app closes it when the name is confirmed.',
  },
};
