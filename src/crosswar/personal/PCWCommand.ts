import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type * as Message from '../../net/messages.ts';
import type { PopTabView } from '../../ui/panel/PopTabView.ts';
import type { Competitor } from './PCWData.ts';
import type { Race } from './race/PCWArenaView.ts';
import { Watching } from './stages.ts';
import type { Ware } from './tabs/wares.ts';

const TEXT = { war: 717100, records: 717701, bets: 717301, vote: 717311, buy: 740004 };
const TABS = [717101, 717400, 717501, 717601];
/** These stand beside the tab of every stage. */
const STANDING = ['PCWRuleView', 'PCWRewardView', 'PCWShopView'] as const;

const title = (): string => text(TEXT.war);
const tabs = (): string[] => lumo.UpManager.tabTitles(TABS);

const watched = new WeakSet<PopTabView>();

/** The server pushes the stages until it hears that their popup has closed, which may show several of them in turn. */
function watch(popup: PopTabView | null): void {
  if (!popup || watched.has(popup)) return;
  watched.add(popup);
  popup.atEnd(() => lumo.PCWModel.GReqIndividualCombatMain(Watching.Ends));
}

export class PCWCommand extends FeatureCommand {
  static readonly PCWApplyView = this.answers('PCWApplyView', (record: Message.GResIndividualCombatSignUp) =>
    watch(lumo.UpManager.tabView(title(), tabs(), ['PCWApplyView', ...STANDING], 0, record)),
  );
  static readonly PCWArenaView = this.answers('PCWArenaView', (race: Race) =>
    watch(lumo.UpManager.tabView(title(), tabs(), ['PCWArenaView', ...STANDING], 0, race)),
  );
  static readonly PCWKnockoutView = this.answers('PCWKnockoutView', () =>
    watch(lumo.UpManager.tabView(title(), tabs(), ['PCWKnockoutView', ...STANDING])),
  );
  static readonly WorshipChampionView = this.answers('WorshipChampionView', (champion: Message.CombatChampion) =>
    watch(lumo.UpManager.tabView(title(), tabs(), ['WorshipChampionView', ...STANDING], 0, champion)),
  );

  static readonly PCWRankView = this.answers('PCWRankView', (board: { title: string; group_id: number }) =>
    lumo.UpManager.tabOneView(title(), board.title, 'PCWRankView', board.group_id),
  );
  static readonly PCWAthleticRecordView = this.answers(
    'PCWAthleticRecordView',
    (records: Message.GResIndividualCombatRecord) =>
      lumo.UpManager.tabOneView(title(), text(TEXT.records), 'PCWAthleticRecordView', records),
  );
  static readonly PCWBetView = this.answers('PCWBetView', (votes: Message.GResIndividualCombatHotRank) =>
    lumo.UpManager.tabOneView(title(), text(TEXT.bets), 'PCWBetView', votes),
  );
  static readonly PCWBetSubView = this.answers('PCWBetSubView', (competitor: Competitor) =>
    lumo.UpManager.popSmallView(new lumo.PCWBetSubView(competitor), text(TEXT.vote)),
  );
  static readonly PCWShopBuyView = this.answers('PCWShopBuyView', (ware: Ware) =>
    lumo.UpManager.popSmallView(new lumo.PCWShopBuyView(ware), text(TEXT.buy)),
  );

  static readonly ApplySucceed = note<boolean>('ApplySucceed');
  static readonly refresh_ArenaView = note<Race>('refresh_ArenaView');
  static readonly refresh_Knockout = note('refresh_Knockout');
  static readonly WorshipSucceed = note('WorshipSucceed');
  static readonly PCWRankViewRefresh = note<Message.CombatRanks>('PCWRankViewRefresh');
  static readonly VoteSucceed = note<Competitor>('VoteSucceed');
  static readonly BuyPKTimes = note<Message.GResIndividualCombatBuy>('BuyPKTimes');
  static readonly PCWArenaPKRefresh = note('PCWArenaPKRefresh');
  static readonly PCWArenaScoreRefresh = note('PCWArenaScoreRefresh');
  static readonly PCWArenaRankRefresh = note<number>('PCWArenaRankRefresh');
  static readonly PCWShopCoinRefresh = note('PCWShopCoinRefresh');
  static readonly PCWShopBoughtTimesRefresh = note<number>('PCWShopBoughtTimesRefresh');
}
