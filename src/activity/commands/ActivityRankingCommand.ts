import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type {
  GResNewServerRank,
  GResOfficialStriveDataInfos,
  GResTopNegoScoreList,
  topNegoScoreBean,
  WorldBossRank,
} from '../../net/messages.ts';
import { showHub } from '../hub/showHub.ts';
import type { Standings } from '../newServer/contests/NewServerRank.ts';
import type { Holders } from '../rankings/office/OfficialStriveRankPage.ts';
import { RichRankCommand } from '../rankings/wealth/RichRankCommand.ts';

const BOSS = {
  title: 716000,
  tabs: [716001, 716101, 716201, 716301],
  views: ['WorldBoss', 'WorldBossRank', 'IntegralReward', 'ExtraReward'],
} as const;
const TITLE = {
  help: 267,
  customerService: 268,
  goals: 718200,
  loginGift: 744201,
  newServer: 722200,
  contests: 724200,
  standings: 724281,
  rich: 725000,
  royal: 745401,
  negotiators: 715100,
  negotiatorsTab: 715151,
};

/** The share of `ActivityCommand` for the rankings, the world boss and the events of a young server. */
export class ActivityRankingCommand extends FeatureCommand {
  static readonly SevenDayGoalCenter = this.answers('SevenDayGoalCenter', () =>
    lumo.UpManager.popView(new lumo.SevenDayGoalCenter(), text(TITLE.goals)),
  );
  static readonly SevenDayGoalLoginPopView = this.answers('SevenDayGoalLoginPopView', (day: number) =>
    lumo.UpManager.popSmallView(new lumo.SevenDayGoalLoginPreView(day), text(TITLE.loginGift, day)),
  );
  static readonly ActivityRank = this.answers('ActivityRank', () =>
    lumo.UpManager.popView(new lumo.ActivityRankCenter(), text(TITLE.contests)),
  );
  static readonly NSActivityNotice = this.answers('NSActivityNotice', () =>
    showHub(new lumo.NSActivityCenter(), text(TITLE.newServer)),
  );
  static readonly NSActivityCenter_JumpToView = this.answers('NSActivityCenter_JumpToView', (type: number) =>
    showHub(new lumo.NSActivityCenter(), text(TITLE.newServer), type),
  );
  static readonly WorldBoss = this.answers('WorldBossPanel', () => {
    lumo.UpManager.tabView(
      text(BOSS.title),
      BOSS.tabs.map((tab) => text(tab)),
      BOSS.views,
    );
    if (lumo.WorldBossData.checkHaveReward()) lumo.WorldBossData.showMark();
  });
  static readonly RaidersPanel = this.answers('RaidersPanel', (isCustomerService: boolean | undefined) =>
    lumo.UpManager.popView(
      new lumo.RaidersPanel(isCustomerService),
      text(isCustomerService ? TITLE.customerService : TITLE.help),
    ),
  );
  static readonly NewServerRank = this.answers('NewServerRank', (standings: Standings) =>
    lumo.UpManager.tabOneView(text(TITLE.contests), text(TITLE.standings), 'NewServerRank', standings),
  );
  static readonly TopNegoScoreRank = this.answers('TopNegoScoreRank', (ranking: topNegoScoreBean[]) =>
    lumo.UpManager.tabView(text(TITLE.negotiators), [text(TITLE.negotiatorsTab)], ['TopNegoScoreRank'], 0, ranking),
  );
  static readonly OfficialStriveRank = this.answers('OfficialStriveRank', (holders: Holders) =>
    lumo.UpManager.tabView(
      text(715200),
      [text(715250), text(715251)],
      ['OfficialStriveIndustryRank', 'OfficialStriveAreaRank'],
      0,
      holders,
    ),
  );
  static readonly RichRankingsView = this.answers('RichRankingsView', () =>
    lumo.UpManager.tabView(
      text(TITLE.rich),
      [text(725001), text(725002)],
      ['RichRankingsView', 'RichTotleRankingsView'],
    ),
  );
  static readonly RichRankingsListView = this.answers('RichRankingsListView', () =>
    lumo.UpManager.tabView(
      text(TITLE.rich),
      [text(725009), text(725010)],
      ['RichRankingsListView', 'RichRankingsYesListView'],
    ),
  );
  static readonly RichTotleRankingsListView = this.answers('RichTotleRankingsListView', () =>
    lumo.UpManager.tabOneView(text(TITLE.rich), text(725011), 'RichTotleRankingsListView'),
  );
  static readonly RoyalRankView = this.answers('RoyalRankView', () => {
    lumo.UpManager.tabView(
      text(TITLE.royal),
      [text(745402), text(745403)],
      ['RoyalRankRewardView', 'RoyalRankListView'],
    );
    lumo.RoyalRankData.RoyalRankRedPoint = false;
    lumo.MenuBtnData.RefreshBtn('RoyalRankBtn');
  });

  static readonly NewServerClanRank = this.answers<unknown>('NewServerClanRank');
  static readonly RichRankingsView_Refresh = this.answers('RichRankingsView_Refresh');
  static readonly RichTotleRankingsView = this.answers<unknown>('RichTotleRankingsView');
  static readonly RichRankingsYesListView = this.answers<unknown>('RichRankingsYesListView');
  static readonly RichRankingsAwardItemInfo = this.answers<unknown>('RichRankingsAwardItemInfo');
  static readonly RichToday_refresh = this.answers(RichRankCommand.RichToday_refresh);

  static readonly SevenDayGoalCenter_ShowTips = note('SevenDayGoalCenter_ShowTips');
  static readonly SevenDayGoalCenter_Refresh = note('SevenDayGoalCenter_Refresh');
  static readonly RefreshNewServerAcitvity = note<unknown>('RefreshNewServerAcitvity');
  static readonly NSSingleRefrensh = note('NSSingleRefrensh');
  static readonly WorldBossRefresh = note('WorldBossRefresh');
  static readonly WorldBossDefPoint = note('WorldBossDefPoint');
  static readonly WorldBossPKTimes = note('WorldBossPKTimes');
  static readonly WorldBossInfoRefresh = note('WorldBossInfoRefresh');
  static readonly WorldBossRankRefresh = note<WorldBossRank[]>('WorldBossRankRefresh');
  static readonly WorldBossRewardInfo = note('WorldBossRewardInfo');
  static readonly NewServerRankRefresh = note<GResNewServerRank>('NewServerRankRefresh');
  static readonly TopNegoScoreRefresh = note<GResTopNegoScoreList>('TopNegoScoreRefresh');
  static readonly OfficialStriveRefresh = note<GResOfficialStriveDataInfos>('OfficialStriveRefresh');
  static readonly RichRankingsTotleView_Refresh = note('RichRankingsTotleView_Refresh');
  static readonly RoyalRankRewardView_Refresh = note('RoyalRankRewardView_Refresh');
  static readonly RoyalRankListView_Refresh = note('RoyalRankListView_Refresh');
}
