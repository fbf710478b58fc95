/*
 * Ties the team war's notifications to the windows they open. Those declared with `answers` and a
 * handler open something when sent; those declared with `note` have no handler here and reach
 * whichever panels listen for them. `CrossWarModule` sends many of both kinds, after it has stored
 * what the server said, so a screen reads its data elsewhere unless the notification carries a
 * payload. The main window is put together afresh on each opening, since its tabs depend on the
 * stage and on who leads.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import type { TeamBattle } from '../../effects/teamwar/EffectBattleResultPanel.ts';
import { lumo } from '../../lumo.ts';
import type { GResApplyTeamInfo, WarRecord } from '../../net/messages.ts';
import type { FinalStanding } from './charts/CrossWarFinalRank.ts';
import { ProgressState } from './stages.ts';

const TITLE = { war: 714000, search: 714400, result: 1 };
const TAB = {
  team: 714100,
  applications: 714381,
  rewards: 714200,
  search: 740689,
  records: 714951,
  teams: 723601,
  teamInfo: 714751,
};

/**
 * The view is passed on by name, so this union is what lets the compiler catch a misspelt one.
 */
type LonePage = `CrossWar${'TeamEdit' | 'ScoreRank' | 'FinalRank' | 'Record' | 'WeedOut' | 'Reward' | 'TeamList'}`;

/**
 * Returns a function, so that the texts and `UpManager` are looked up when the command is sent and
 * not while the class's static fields are being set.
 */
const opens = (tab: number, view: LonePage) => (): void => lumo.UpManager.tabOneView(text(TITLE.war), text(tab), view);

/** The team war's screens. */
export class CrossWarCommand extends FeatureCommand {
  static readonly CROSSWAR_TEAM = this.answers('CROSSWAR_TEAM', showWar);
  static readonly CROSSWAR_SEARCH = this.answers('CROSSWAR_SEARCH', () =>
    lumo.UpManager.tabOneView(text(TITLE.search), text(TAB.search), 'CrossWarSearch'),
  );
  static readonly CROSSWAR_CREATE_TEAM = this.answers('CROSSWAR_CREATE_TEAM', () =>
    lumo.UpManager.popSmallView(new lumo.CrossWarCreateTeam(), text('teamWar.founding')),
  );
  static readonly CROSSWAR_TEAM_EDIT = this.answers('CROSSWAR_TEAM_EDIT', opens(TAB.team, 'CrossWarTeamEdit'));
  static readonly CROSSWAR_SCORE_RANK = this.answers('CROSSWAR_SCORE_RANK', opens(TAB.team, 'CrossWarScoreRank'));
  static readonly CROSSWAR_MATCH_RANK = this.answers('CROSSWAR_MATCH_RANK', opens(TAB.team, 'CrossWarFinalRank'));
  static readonly CROSSWAR_RECORD = this.answers('CROSSWAR_RECORD', opens(TAB.records, 'CrossWarRecord'));
  static readonly CROSSWAR_WEED_OUT = this.answers('CROSSWAR_WEED_OUT', opens(TAB.team, 'CrossWarWeedOut'));
  static readonly CROSSWAR_REWARD = this.answers('CROSSWAR_REWARD', opens(TAB.rewards, 'CrossWarReward'));
  static readonly CROSSWAR_BUILD_TEAM = this.answers('CROSSWAR_BUILD_TEAM', opens(TAB.teams, 'CrossWarTeamList'));
  /**
   * A match just fought brings a `callback` along with the battle; one looked up from the records
   * comes without it.
   */
  static readonly CROSSWAR_RESULT = this.answers('CROSSWAR_RESULT', (battle: TeamBattle) =>
    lumo.UpManager.popView(new lumo.EffectBattleResultPanel(battle), text(TITLE.result), lumo.UpManager.STYLE_FULL),
  );
  static readonly CREATE_ORTHER_TEAM_INFO = this.answers('CREATE_ORTHER_TEAM_INFO', (team: GResApplyTeamInfo) =>
    lumo.UpManager.tabOneView(text(TITLE.war), text(TAB.teamInfo), 'CrossWarTeamInfo', team),
  );
  static readonly SEND_WEEDOUT_TIMER_STOP = this.answers('SEND_WEEDOUT_TIMER_STOP');

  /** The team's panel draws what is known; on the second it asks first. */
  static readonly CROSSWAR_TEAM_REFRESH = note('CROSSWAR_TEAM_REFRESH');
  /**
   * `CrossWarFactory` listens to this one too, and changes its view if the stage has moved on.
   */
  static readonly CROSSWAR_TEAM_VIEW_REFRESH = note('CROSSWAR_TEAM_VIEW_REFRESH');
  static readonly SEARCHLIST_REFRESH = note('SEARCHLIST_REFRESH');
  static readonly TEAM_EDIT_REFRESH = note('TEAM_EDIT_REFRESH');
  /**
   * The records arrive with their stage already translated from the server's number.
   */
  static readonly RECORD_REFRESH = note<readonly WarRecord[]>('RECORD_REFRESH');
  static readonly CLOSE_SEARCH_EFFECT = note('CLOSE_SEARCH_EFFECT');
  static readonly SCORE_RANK_REFRESH = note('SCORE_RANK_REFRESH');
  static readonly MATCH_RANK_REFRESH = note('MATCH_RANK_REFRESH');
  static readonly FINAL_RANK_REFRESH = note<FinalStanding[]>('FINAL_RANK_REFRESH');
  static readonly WEED_OUT_REFRESH = note('WEED_OUT_REFRESH');
  static readonly CROSSWARVERIFY_REFRESH = note('CROSSWARVERIFY_REFRESH');
}

/**
 * The last title, for the rewards, is added here, so `tabs` must hold one title for `CrossWarTeam`
 * and one for each view in `between`. A leader before the war gets three tabs, another player two.
 * `CrossWarData` recognises the leader's window by these view names and by the place of the
 * applications tab, so a change of order here must be made there as well.
 */
function showWar(): void {
  const { CrossWarData, UpManager } = lumo;
  const show = (tabs: readonly number[], between: ('CrossWarFactory' | 'CrossWarTeamVerify')[]): unknown =>
    UpManager.tabView(text(TITLE.war), UpManager.tabTitles([...tabs, TAB.rewards]), [
      'CrossWarTeam',
      ...between,
      'CrossWarReward',
    ]);
  // Without a timetable there is no stage to show.
  if (CrossWarData.allTimes.length) CrossWarData.updateTitleStage(false);
  // Relies on the stages being numbered in the order in which they are played. From here on leader
  // and member see the same tabs.
  if (CrossWarData.titleState > ProgressState.Apply) show(CrossWarData.getTitleName(), ['CrossWarFactory']);
  else if (CrossWarData.isLeader()) show([TAB.team, TAB.applications], ['CrossWarTeamVerify']);
  else show([TAB.team], []);
}
