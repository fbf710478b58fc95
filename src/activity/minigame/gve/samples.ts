/*
 * Provides the scenes in which the tour visits the windows of the team fight. A scene first
 * arranges the player's team on the practice server where it needs one, then opens the window and
 * brings it to the wanted state. Most of them go through `inTeam`, which opens the team, picks a
 * tab and runs a last step; `allow` tells which parts a scene may leave out.
 */
import { answerCall, fightChapter, foundTeam, gatherFighters, teamsOf, day } from '../../../../practice/gve/teams.ts';
import type { Player } from '../../../../practice/Player.ts';
import { type Sample, type Samples, triedElsewhere, type Visitor } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

/**
 * Looked up at the call, so loading the module does not yet read anything from `lumo`.
 */
const command = () => lumo.GVECommand;

/** The player's team on this tab, and whatever is done from there. */
const inTeam = (arrange: (player: Player) => unknown, tab = 0, then?: (game: Visitor) => unknown): Sample => ({
  arrange: (player) => void arrange(player),
  async open(game) {
    await game.open(command().GVEMyTeam);
    // Waits at most 100 times 50 ms, about five seconds, for a panel; the tab below cannot be
    // found before one is there.
    for (let tries = 0; tries < 100 && !lumo.UpManager.havePanel; tries++) await game.wait(50);
    await game.wait(350);
    if (tab) await game.tap(lumo.UpManager.getTabViewWithIndex(tab)!);
    await then?.(game);
  },
});

const alone = (player: Player) => foundTeam(player, 1);
const called = (player: Player) => (foundTeam(player, 1), answerCall(player, 4));
/**
 * Writes the player straight into the first team with a free seat, without an application or a
 * leader's consent.
 */
const member = (player: Player) =>
  teamsOf(player)
    .find(({ members }) => members.length < 5)!
    .members.push(player.role.rid);
/**
 * Four fights are fought beforehand, so that the tab of records has something to list.
 */
function veteran(player: Player): void {
  const team = gatherFighters(player);
  for (let n = 0; n < 4; n++) fightChapter(player, team);
}
// Only the server has what this file imports from there, so nothing names it outside a function.
const full = (player: Player) => gatherFighters(player);
const team = triedElsewhere('grp_role', 'label_edit', 'btn_leave');

export const samples: Samples = {
  GVEList: (game) => game.open(command().GVEList),
  'GVEList.holding': { ...inTeam(alone, 0, (game) => game.open(command().GVEList)), allow: triedElsewhere('ListView') },
  GVETeamList: (game) => game.open(command().GVETeamList, 1),
  'GVETeamList.empty': {
    // The result of `teamsOf` is dropped; the call stands before the emptying so that the day's
    // list ends up empty.
    arrange: (player) => (teamsOf(player), void (day(player.world).teams = [])),
    open: (game) => game.open(command().GVETeamList, 1),
    allow: triedElsewhere('CreateTeam'),
  },
  GVEMain: inTeam(full),
  'GVEMain.alone': {
    ...inTeam(alone),
    allow: { ...team, once: { btn_recruit: 'A call rests for a minute, whether the chat has taken it or not.' } },
  },
  'GVEMain.member': { ...inTeam(member), allow: team },
  GVETeamVerify: inTeam(called, 1),
  'GVETeamVerify.empty': {
    ...inTeam(alone, 1, (game) => game.tap(game.view('GVETeamVerify').SettingBtn)),
    allow: { untapped: { Setting2: 'As the first rule.', Setting3: 'As the first rule.' } },
  },
  GVERecord: inTeam(veteran, 2),
  'GVERecord.empty': inTeam(alone, 2),
  GVETeamEdit: {
    ...inTeam(full, 0, (game) => game.open(command().GVETeamEdit)),
    allow: { aged: { GVETeamEdit: 'Each day has teams of its own.' } },
  },
  GVESearch: inTeam(alone, 0, async (game) => {
    await game.open(command().GVESearch);
    await game.type(game.view('GVESearch').AccountInput, 'or');
    await game.tap(game.view('GVESearch').SearchBtn);
  }),
  GVEEffectBattleResultPanel: {
    ...inTeam(full, 0, (game) => game.tap(game.view('GVEMain').btn_fight)),
    moment: 3500,
  },
};
