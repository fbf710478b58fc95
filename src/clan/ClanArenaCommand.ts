import type { BattleGood } from '../contest/battle/ClanBattle_ShopView.ts';
import { FeatureCommand } from '../core/FeatureCommand.ts';
import { note, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { ClanArenaLevel, GResClanCompetitionInfo } from '../net/messages.ts';
import { inClan } from './inClan.ts';

const TEXT = {
  arena: 322400,
  levels: 322401,
  contest: 322100,
  closed: 320481,
  battle: 732400,
  levelTooLow: 320474,
  opponents: 732600,
  shop: 732551,
};
const TEAM_TAB = 1;

/** The share of `ClanCommand` that opens the arena and the clan battle. */
export class ClanArenaCommand extends FeatureCommand {
  static readonly ClanArenaView = this.answers('ClanArenaView', inClan(showLevels));
  static readonly ClanArena = this.answers(
    'ClanArena',
    inClan(() => {}),
  );
  /** With a level's record; 1 leads to the team's tab of the level that was opened last. */
  static readonly ClanArenaMaching = this.answers('ClanArenaMaching', inClan(showLevel));
  /** The body is the tab shown first. */
  static readonly ClanBattleView = this.answers('ClanBattleView', inClan(showBattle));
  static readonly ClanBattleOpponentsList = this.answers(
    'ClanBattleOpponentsList',
    inClan(() => lumo.UpManager.popSmallView(new lumo.ClanBattle_OpponentView(), text(TEXT.opponents))),
  );
  static readonly ClanBattleExchangeView = this.answers(
    'ClanBattleExchangeView',
    inClan((good: BattleGood) =>
      lumo.UpManager.popSmallView(new lumo.ClanBattle_ShopExchangeView(good), text(TEXT.shop)),
    ),
  );

  static readonly refresh_ClanActivitySubView = note('refresh_ClanActivitySubView');
  static readonly refresh_ClanAreanLevelList = note('refresh_ClanAreanLevelList');
  static readonly refresh_ClanArenalRecord = note('refresh_ClanArenalRecord');
  static readonly refresh_ClanBattle_ChallengeView = note<GResClanCompetitionInfo>('refresh_ClanBattle_ChallengeView');
  static readonly refresh_ClanBattle_MemberView = note('refresh_ClanBattle_MemberView');
  static readonly refresh_ClanBattle_OpponentView = note('refresh_ClanBattle_OpponentView');
  static readonly refresh_ClanBattle_ShopView = note('refresh_ClanBattle_ShopView');
}

function admitsToArena(): boolean {
  const [isOpen] = lumo.ClanMudule.IsClanBattleOpen();
  if (!isOpen) lumo.MessageTip.AddMessageError(text(TEXT.closed));
  return isOpen;
}

function showLevels(): void {
  if (!admitsToArena()) return;
  lumo.UpManager.tabOneView(text(TEXT.arena), text(TEXT.levels), 'ClanArenaLevelList');
}

function showLevel(body: ClanArenaLevel | typeof TEAM_TAB): void {
  const { ClanArenaData, ClanCommand, ClanData, ClanUtil, UpManager } = lumo;
  if (!admitsToArena()) return;
  ClanData.curr_activity = ClanCommand.ClanArenaMaching;
  const wantsTeam = body === TEAM_TAB;
  const level = wantsTeam
    ? ClanArenaData.ClanArenaInfo?.find(({ type }) => type === ClanArenaData.currClanLevel)
    : body;
  if (!level) return showLevels();
  if (!wantsTeam) ClanUtil.showTeamCheck(TEAM_TAB);
  UpManager.tabView(
    text(TEXT.contest),
    UpManager.tabTitles([322400, 307900, 322450]),
    ['ClanArenaMaching', 'EditTeamSubView', 'ClanArenalRecord'],
    wantsTeam ? TEAM_TAB : 0,
    level,
  );
}

function showBattle(tab: number | undefined): void {
  const { ClanBattleModel, ClanCommand, ClanData, ClanInfo, MessageTip, UpManager } = lumo;
  const needed = ClanBattleModel.setting('Need_Clan_Level');
  if (ClanInfo.ClanLevel < needed) return MessageTip.AddMessageInfo(text(TEXT.levelTooLow, needed));
  ClanData.curr_activity = ClanCommand.ClanBattleView;
  UpManager.tabView(
    text(TEXT.battle),
    UpManager.tabTitles([732401, 307900, 732501, 732551]),
    ['ClanBattle_ChallengeView', 'EditTeamSubView', 'ClanBattle_MemberView', 'ClanBattle_ShopView'],
    tab ?? 0,
  );
}
