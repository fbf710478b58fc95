/*
 * Builds a table of samples, each telling how to arrange a player's season and which steps then
 * bring one screen of the team war into view. Most entries go through `inWar`, which turns an
 * arrangement, a tab and an optional follow-up into the `arrange` and `open` of a sample. The
 * arrangement sets up the practice side first; `open` then works the client by commands and taps.
 * Screens that need no season, or whose data is easier to hand over directly, open by command with
 * rows made up here. Where a sample carries `allow`, it is spread in beside the result of `inWar`.
 */
import type { Player } from '../../../practice/Player.ts';
import { beginSeason, gatherTeam, seasonAt } from '../../../practice/teamwar/season.ts';
import { foundTeam } from '../../../practice/teamwar/teams.ts';
import { Round, war } from '../../../practice/teamwar/war.ts';
import { type Sample, type Samples, triedElsewhere, type Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

/**
 * The result is `unknown` so that one-line arrangements may return whatever their last call gives;
 * `inWar` throws it away.
 */
type Arrange = (player: Player) => unknown;

/**
 * The season has begun, but this arrangement founds no team for the player.
 */
const called: Arrange = (player) => beginSeason(player);
const gathered: Arrange = (player) => gatherTeam(player);
/**
 * The season has to begin before the team is founded, so the two calls must keep this order.
 */
const founded: Arrange = (player) => {
  beginSeason(player);
  foundTeam(player, 'Lumo');
};
/**
 * Takes the round by its key and returns an arrangement, so nothing happens until a player is
 * passed in. `at('Quarter', 70)` ends as `seasonAt(player, Round.Quarter, 70, { plays: true })`;
 * only `CrossWarTeam.out` passes false for `plays`.
 */
const at =
  (round: keyof typeof Round, seconds: number, plays = true): Arrange =>
  (player) =>
    seasonAt(player, Round[round], seconds, { plays });

/** The war's panel on this tab, and whatever is done from there. */
const inWar = (arrange: Arrange, tab = 0, then?: (game: Visitor) => unknown): Sample => ({
  arrange: (player) => void arrange(player),
  async open(game) {
    await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM);
    // Tab 0 counts as false and is not tapped: the panel stays as it opened.
    if (tab) await game.tap(lumo.UpManager.getTabViewWithIndex(tab)!);
    // Runs last, so a follow-up can rely on the war's panel, and the chosen tab, being open
    // already.
    await then?.(game);
  },
});
/**
 * A function rather than a constant, so `lumo` is read when a sample runs and not while this
 * module loads.
 */
const command = () => lumo.CrossWarCommand;
const match = (game: Visitor) => game.tap(game.view('CrossWarTeam').btn_right);
const search = () => lumo.EffectManager.startupEffect(lumo.IEffectType.CrossWarSearch);

/**
 * Row 0 must exist, so the arrangement has to leave at least one record; the sample that uses this
 * stands 20 seconds into the second group round.
 */
async function watchLatest(game: Visitor): Promise<void> {
  await game.open(command().CROSSWAR_RECORD);
  await game.tap(
    (game.view('CrossWarRecord').list_record.rowAt(0) as InstanceType<typeof lumo.CrossWarRecordItem>).btn_find,
  );
}

function loseFinal(game: Visitor): Promise<void> {
  // Five fighters who differ only in `head`. The winner follows from the score: the rival's 5 is
  // above 3 and wins, the player's 2 is not and loses.
  const team = (nick: string, rid: number, score: number) =>
    [1, 2, 3, 4, 5].map((head) => ({ rid, nick, head, head_url: 0, company_level: 12, score, isWinner: score > 3 }));
  const { Nick, RoleID } = lumo.RoleData;
  // The player's side is the defending one. Type 7 is the server's number for `WeedOut_2`, as
  // `toServer(6)` gives 7.
  const battle = { type: 7, att_roles: team(game.rival, 1, 5), def_roles: team(Nick, Number(RoleID), 2) };
  return game.open(command().CROSSWAR_RESULT, battle);
}

const duels = triedElsewhere('group_blue', 'group_red');
const teamCard = triedElsewhere('grp_role', 'label_edit', 'label_record');
const unused = { noScreen: 'Nothing opens it, and it has no look.' };

/** Meanwhile the teams are closed, and the points race has begun. */
const raceBegins = {
  aged: {
    y_TabBar: 'Its tabs are those of the stage at which it was opened.',
    CrossWarSearch: 'The others have found their teams.',
  },
};

export const samples: Samples = {
  CrossWarTeam: { ...inWar(gathered), allow: raceBegins },
  'CrossWarTeam.alone': { ...inWar(called), allow: { ...triedElsewhere('grp_role', 'btn_right'), ...raceBegins } },
  'CrossWarTeam.racing': { ...inWar(at('SecondGroups', 20)), allow: triedElsewhere('grp_role', 'label_record') },
  'CrossWarTeam.knockOut': { ...inWar(at('Quarter', 70)), allow: teamCard },
  'CrossWarTeam.out': { ...inWar(at('Points', 20, false)), allow: teamCard },
  CrossWarTeamVerify: inWar(founded, 1),
  'CrossWarTeamVerify.empty': {
    ...inWar(gathered, 1, (game) => game.tap(game.view('CrossWarTeamVerify').SettingBtn)),
    allow: { untapped: { Setting2: 'As the first rule.', Setting3: 'As the first rule.' } },
  },
  CrossWarTeamList: inWar(called, 0, match),
  'CrossWarTeamList.empty': inWar((player) => (beginSeason(player), (war(player).teams = [])), 0, match),
  CrossWarCreateTeam: inWar(called, 0, (game) => game.open(command().CROSSWAR_CREATE_TEAM)),
  CrossWarTeamInfo: inWar(gathered, 0, () => lumo.CrossWarModule.GReqApplyTeamInfo(lumo.CrossWarData.teamData!.tid)),
  CrossWarSearch: {
    ...inWar(founded, 0, async (game) => {
      // The three steps build on each other: the search must be open to be typed into, and the
      // text must be there before the button is tapped. The `.empty` sample below stops after the
      // first step.
      await game.open(command().CROSSWAR_SEARCH);
      await game.type(game.view('CrossWarSearch').AccountInput, 'or');
      await game.tap(game.view('CrossWarSearch').SearchBtn);
    }),
    allow: raceBegins,
  },
  'CrossWarSearch.empty': inWar(founded, 0, (game) => game.open(command().CROSSWAR_SEARCH)),
  CrossWarTeamEdit: inWar(gathered, 0, (game) => game.open(command().CROSSWAR_TEAM_EDIT)),
  CrossWarRecord: inWar(at('Semi', 20), 0, (game) => game.open(command().CROSSWAR_RECORD)),
  'CrossWarRecord.empty': (game) => game.open(command().CROSSWAR_RECORD),
  CrossWarReward: inWar(called, 1),

  CrossWarFactory: { ...inWar(at('Quarter', 130), 1), polls: 'GReqCSWAllKnockOutRecords' },
  CrossWarScoreRank: inWar(at('SecondGroups', 100), 1),
  'CrossWarScoreRank.empty': {
    // Opens the chart by its own command instead of through the panel's tab, with a season that
    // has only just begun.
    arrange: (player) => beginSeason(player),
    open: (game) => game.open(command().CROSSWAR_SCORE_RANK),
    allow: triedElsewhere('btn_right'),
  },
  CrossWarMatchRank: inWar(at('Points', 182), 1),
  CrossWarWeedOut: inWar(at('Prizes', 10), 1),
  'CrossWarWeedOut.semiFinals': {
    ...inWar(at('Semi', 70), 1),
    polls: 'GReqCSWAllKnockOutRecords',
    allow: triedElsewhere('pageview', 'btn_left'),
  },
  async CrossWarFinalRank(game) {
    // The chart must be open before the refresh below, which brings it the final ranks.
    await game.open(command().CROSSWAR_MATCH_RANK);
    const { RoleID, Nick } = lumo.RoleData;
    // The order of these rows decides everything that is numbered below, so the rival comes first
    // and the player second.
    const rows = [
      { rid: 1, nick: game.rival },
      { rid: Number(RoleID), nick: Nick },
    ];
    // Rank, head and score come from the row's place: the rival gets rank 1, head 1 and 60 points,
    // the player rank 2, head 2 and 60 - 12 = 48.
    await game.open(
      command().FINAL_RANK_REFRESH,
      rows.map((row, n) => ({ ...row, rank: n + 1, head: n + 1, head_url: 0, server_name: 'S1', score: 60 - 12 * n })),
    );
  },

  // Without a match of its own, whose answer would end the search at any moment.
  EffectCrossWarSearch: { ...inWar(at('FirstGroups', 20), 0, search), moment: 1500 },
  EffectBattleResultPanel: { ...inWar(at('SecondGroups', 20), 0, watchLatest), moment: 3500 },
  'EffectBattleResultPanel.lost': { open: loseFinal, moment: 3500, allow: duels },
  'EffectBattleResultPanel.meeting': { open: loseFinal, moment: 2000, allow: duels },

  CrossWarApply: unused,
  CrossWarPkRecord: unused,
  CrossWarPkResult: unused,
};
