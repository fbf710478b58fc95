/*
 * Tells the tour how to open each view of the login, with made-up news for the announcement.
 * Entries are keyed by view name, and `open` runs only when the tour calls it, so `lumo` and the
 * language are read at that moment. Most of the entries are marked as coming before the login.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/** As a platform sends them: a title, then the news. */
const NEWS = {
  english: [
    'News',
    'Bay District|The <font color="#e43571">Bay District</font> opens today.',
    'Weekend market|All week long, shops at the harbour sell twice as much fish.',
  ],
  chinese: [
    '公告',
    '海湾新区|<font color="#e43571">海湾新区</font>今天开放，欢迎各位老板前来开店。',
    '周末集市|本周港口的店铺鲜鱼销量翻倍，别忘了提前进货。',
  ],
};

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
    // The first line of NEWS becomes the window's title, and each further line is cut at the bar
    // into title and content. A second bar in a line would drop the text behind it. The list is
    // given twice, so two pieces of news make four entries.
    open: () => {
      const [title, ...news] = lumo.Language.isEnglish() ? NEWS.english : NEWS.chinese;
      const data = news.map((line) => ({ title: line.split('|')[0], content: line.split('|')[1] }));
      lumo.UpManager.popSmallView(new lumo.SystemAnnouncement({ title, data: [...data, ...data] }), title);
    },
  },
  RealNameVerTipsView: {
    // Unlike the other entries, this one is not marked beforeLogin.
    open: () => lumo.UpManager.popView(new lumo.RealNameVerTipsView()),
    stays: 'The app closes it when the name is confirmed.',
    allow: { aged: { lblContent: 'Its time is over, and it waits on.' } },
  },
};
