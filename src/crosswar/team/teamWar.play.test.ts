/*
 * Plays the team war through the client's own screens against the practice server, and compares
 * what is shown with what that server holds. Tests arrange a season, open the war's panel and move
 * the clock with `goTo`, which works from the server's timetable. Several tests refuse, hold or
 * lose an answer on purpose, to prove that the client neither counts twice nor gets stuck. Views,
 * rows and lists are mostly looked up again at each use, because panels are reopened and pages
 * turned on the way.
 */
import { expect, test } from 'vitest';
import { chooseSeason, inbox, sendMail } from '../../../practice/kit/index.ts';
import { beginSeason, gatherTeam, seasonAt } from '../../../practice/teamwar/season.ts';
import { postLine } from '../../../practice/social/chat.ts';
import { foundTeam, freeAgents, homeServer, sendInvitation } from '../../../practice/teamwar/teams.ts';
import { companyOf, ownTeam, Round, war } from '../../../practice/teamwar/war.ts';
import { play } from '../../../tests/support/play.ts';
import { followLink, openMail } from '../../../tests/support/mailbox.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { notify, text } from '../../core/words.ts';
import type { EffectBattleResultPanel } from '../../effects/teamwar/EffectBattleResultPanel.ts';
import { lumo } from '../../lumo.ts';
import type { ChatItemRender } from '../../social/chat/ChatItemRender.ts';
import { ChatServerTypeConfig, ChatTypeConfig } from '../../social/ChatConfig.ts';
import type { CrossWarWeedOutItem } from './bracket/CrossWarWeedOutItem.ts';
import type { CrossWarContent } from './bracket/CrossWarContent.ts';
import type { CrossWarRankContent } from './charts/CrossWarRankContent.ts';
import type { CrossWarScoreRankItem } from './charts/CrossWarScoreRankItem.ts';
import type { CrossWarIconItem } from './home/CrossWarIconItem.ts';
import type { CrossWarTeamEditItem } from './home/CrossWarTeamEditItem.ts';
import type { CrossWarTeamListItem } from './recruiting/CrossWarTeamListItem.ts';

type Game = Awaited<ReturnType<typeof play>>;

/**
 * The type of `given` is taken from `play` itself; `NonNullable` is needed because the argument of
 * `play` may be left out.
 */
async function inWar(given: NonNullable<Parameters<typeof play>[0]>['given']): Promise<Game> {
  const game = await play({ given });
  await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM);
  return game;
}

/**
 * Looks the view up at every call, so it still finds the right one after the panel was closed and
 * opened again.
 */
const home = (game: Game) => game.view(lumo.CrossWarTeam);
const slot = (game: Game, place: number) => (home(game).grp_role.children[place] as CrossWarIconItem).Icon;
const chooseTab = (game: Game, tab: number) => game.tap(lumo.UpManager.getTabViewWithIndex(tab)!);
const said = (game: Game) => String(game.read());

/**
 * Moves the clock to `later` seconds after an edge of a round, by skipping the difference from the
 * player's present time: with an edge at 1000, `later` 1 and the time at 400 it skips 601. A
 * negative `later` stops before the edge. The wait afterwards gives the client a little over a
 * second to take in the new time.
 */
async function goTo(game: Game, round: Round, edge: 'startTime' | 'endTime', later: number): Promise<void> {
  await game.skip({ seconds: war(game.player).rows[round][edge] + later - game.player.seconds });
  await game.wait(1100);
}

/**
 * Plays one match from the tap to the closed result. The panel must be gone again at the end,
 * since the next call starts with a tap on the button of the home panel.
 */
async function playMatch(game: Game): Promise<void> {
  await game.tap(home(game).btn_right);
  await game.until(() => game.shows(lumo.EffectBattleResultPanel));
  await game.skip({ seconds: 4 });
  await game.wait(100);
  await game.tap(game.view(lumo.EffectBattleResultPanel).EnterBtn);
}

test('the war takes its button along, also while the player is in the game', async () => {
  const game = await play({ given: beginSeason });
  // Asks the menu's list anew each time, as the button has to vanish from it while the game runs
  // on.
  const hasButton = (): boolean => lumo.MenuBtnData.btnList!.has('CrossWarBtn');
  expect(hasButton()).toBe(true);
  // The last row's wording ends at `transformTime`; 31 seconds later the button must be gone
  // without a new login.
  await game.skip({ seconds: war(game.player).rows.at(-1)!.transformTime + 31 - game.player.seconds });
  expect(hasButton()).toBe(false);
});

test('a team is founded, filled and signed up, and plays a whole season with its panel open', async () => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'sales') });
  // Enters the way a player does, by the command of the menu's button, and not by the war's own
  // command.
  lumo.MenuBtnData.btnList!.get('CrossWarBtn')!.command();
  await game.wait(400);
  await game.tap(home(game).btn_right);
  await game.tap(game.view(lumo.CrossWarTeamList).CreateTeam);
  // The name is typed with two spaces in a row, which vanish, while the single one before Inc
  // stays.
  await game.type(game.view(lumo.CrossWarCreateTeam).m_edtName, 'Night  Owls Inc');
  await game.tap(game.view(lumo.CrossWarCreateTeam).m_btnCreate);
  expect(said(game)).toContain('NightOwls Inc');
  // The founder has taken nobody in yet, so this tap brings a message; the same button signs the
  // team up further down, once the members are there.
  await game.tap(home(game).btn_right);
  expect(game.toasts).toContain(text(714105));

  // Five have applied, and the one who is marked is the one who joins.
  await chooseTab(game, 1);
  const verify = game.view(lumo.CrossWarTeamVerify);
  // Remembered before anybody is accepted, because accepting changes the list. Rows count from 0,
  // so row 2 is the third applicant.
  const third = war(game.player).applicants[2];
  await game.tap(game.row(verify.m_pListView, 2));
  for (let n = 0; n < 5; n++) await game.tap(verify.AcceptBtn);
  // The founder is member 0, so whoever was accepted first is member 1. That has to be the marked
  // one and not the first in the list.
  expect([ownTeam(game.player)!.members[1], game.toasts.at(-1)]).toEqual([third, text(723797)]);

  await chooseTab(game, 0);
  // Read just before signing up, so that the difference is the fee of 1000 alone.
  const silver = game.player.role.silver;
  await game.tap(home(game).btn_right);
  expect([game.player.role.silver, home(game).currentState]).toEqual([silver - 1000, 'Waitting']);

  await goTo(game, Round.FirstGroups, 'startTime', 1);
  expect(home(game).currentState).toBe('PointRace');
  expect(lumo.ChatModel.GetLastBoardcastInfo().chat_msg.chat_data).toBe(text(13000011, 3));
  await game.close();
  await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM);
  for (const [round, matches] of [
    [Round.FirstGroups, 3],
    [Round.SecondGroups, 3],
    [Round.Points, 5],
  ]) {
    // The clock already stands in the first group round, so only the later rounds need the jump.
    if (round > Round.FirstGroups) await goTo(game, round, 'startTime', 1);
    // The score carries over from the first group round to the second, but starts again from 0 in
    // the points race. `before` is therefore 0 there, and the check below fails if old points
    // remain.
    const before = round === Round.Points ? 0 : lumo.CrossWarData.getScore();
    expect([lumo.CrossWarData.getMacthTime(), lumo.CrossWarData.getScore()]).toEqual([matches, before]);
    await playMatch(game);
    // The message names what the match brought, which is the new score less the one before it.
    expect(game.toasts).toContain(text(714616, lumo.CrossWarData.getScore() - before));
    // Starts at 1 because one match has been played above: with 3 matches, two more follow.
    for (let n = 1; n < matches; n++) await playMatch(game);
  }
  expect(said(game)).toContain(text(714651));

  await goTo(game, Round.Points, 'endTime', 3);
  expect(said(game)).toContain(text(714806, text(714603)));
  await chooseTab(game, 1);
  // The quarter-finals have four ties of two teams, so only a rank up to 8 keeps the team in the
  // war for the rounds below.
  expect(game.view(lumo.CrossWarMatchRank).myRank).toBeLessThanOrEqual(8);

  // The stage's tab takes the watcher from round to round, and the bouts come in as they are played.
  const ties = () => (game.view(lumo.CrossWarWeedOut).pageview.currentPageView as CrossWarContent).list_content;
  for (const [round, count] of [
    [Round.Quarter, 4],
    [Round.Semi, 2],
    [Round.Final, 1],
  ]) {
    await goTo(game, round, 'startTime', 1);
    // The number of ties halves from 4 to 2 to 1, and right after the start there is no bout to
    // watch yet.
    expect([ties().dataSource!.length, game.row<CrossWarWeedOutItem>(ties(), 0).watch.visible]).toEqual([count, false]);
    await goTo(game, round, 'endTime', 1);
    await game.wait(5000);
    const { grp_winLeft, grp_winRight } = game.row<CrossWarWeedOutItem>(ties(), 0);
    // Exactly one side is marked as the winner; both or neither would fail here.
    expect(grp_winLeft.visible).toBe(!grp_winRight.visible);
  }
  await goTo(game, Round.Prizes, 'startTime', 1);

  await game.tap(game.row<CrossWarWeedOutItem>(ties(), 0).click_item);
  await game.tap(text(714912));
  const result = game.view(lumo.EffectBattleResultPanel) as EffectBattleResultPanel;
  // The chosen menu entry must lead to the second bout of the last tie, index 1, and not to the
  // first or the latest.
  expect([result.titleName.text, result.data.recordId]).toEqual([text(714823), war(game.player).ties.at(-1)!.bouts[1]]);
  await game.wait(3800);
  // The second child of the red group belongs to the second duel, so the fight that opens must
  // have the attacker and the points of entry 1 in `dataList`.
  await game.tap(result.group_red.children[1]);
  const { battle } = game.view(lumo.AthleticeVsView).viewData;
  expect([battle!.rounds[0].attacker!.rid, battle!.atk_point]).toEqual([
    result.dataList[1].att.rid,
    result.dataList[1].att.score,
  ]);
  // Picks the prize mails by a range of types, which leans on the order of the numbers in
  // `SecretaryType`: the invitation itself is excluded, the champion's mail included.
  const prizes = inbox(game.player).mails.filter(
    ({ type }) => type > SecretaryType.MGetInviteBattle && type <= SecretaryType.MChampionBattle,
  );
  expect(prizes).toHaveLength(3);
  lumo.UpManager.close(false);
  // A rank of 1 alone is not enough to pick the champion; the team must not be out either.
  const champion = war(game.player).teams.find(({ rank, isOut }) => rank === 1 && !isOut)!;
  const letter = String(game.read(await openMail(game, SecretaryType.MCWResult)));
  // The letter names the champion between the words for first and second place. Cutting out that
  // part makes the test fail if the name stands only under a later place.
  expect(letter.slice(letter.indexOf('冠军'), letter.indexOf('亚军'))).toContain(champion.name);
  lumo.UpManager.closeAll(false);

  // The next season wipes the bracket, and finds the team still together.
  await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM);
  await chooseTab(game, 1);
  // The bracket's tab stays open across the change of season, so it has to clear itself: no pages,
  // no arrow, only the notice.
  await goTo(game, Round.Prizes, 'endTime', 40);
  const { pageview, notice, btn_left } = game.view(lumo.CrossWarWeedOut);
  expect([pageview.visible, btn_left.visible, notice.visible]).toEqual([false, false, true]);
  await chooseTab(game, 0);
  // The state is back at signing up, with all five members kept.
  expect([home(game).currentState, lumo.CrossWarData.getTeamList().length]).toEqual(['Apply', 5]);
});

test('no company of this city fights for another', async () => {
  const { player, world } = await play({ given: (founder) => seasonAt(founder, Round.FirstGroups, 5) });
  // Guests are the teams whose server is not the player's own; their members are then compared by
  // name with the companies of this world.
  const guests = war(player).teams.filter(({ server }) => server !== homeServer());
  const names = guests.flatMap(({ members }) => members.map((id) => companyOf(player, id).role.nick));
  // Guards the next check, which would also pass if there were no guests at all.
  expect(names.length).toBeGreaterThan(20);
  expect(world.companies.filter(({ role }) => names.includes(role.nick))).toEqual([]);
});

test('a refused match ends the search and costs nothing; with none left, one is bought', async () => {
  const game = await inWar((player) => seasonAt(player, Round.FirstGroups, 5));
  // The refusal comes while the search is already running, so the client has to undo what it
  // began.
  game.refuse('GReqCSWStartBattle');
  await game.tap(home(game).btn_right);
  await game.wait(1300);
  // Three things must be back as they were: no effect playing, the lock released, and all 3
  // matches still there.
  expect([lumo.EffectManager.getIsPlaying(), lumo.EffAddLabel.IsLock, lumo.CrossWarData.getMacthTime()]).toEqual([
    false,
    false,
    3,
  ]);

  // Changed on the server's side only; the refresh that follows is what brings the 0 to the client
  // before the button is tapped.
  war(game.player).matchesLeft = 0;
  await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM_VIEW_REFRESH);
  await game.tap(home(game).btn_right);
  expect(await game.confirm()).toContain(text(714613, 10, 1));
  // One purchase gives one match, and buying does not use it up.
  expect([lumo.CrossWarData.getMacthTime(), lumo.CrossWarData.buyTime]).toEqual([1, 1]);
});

test("a match and a purchase count once, though the team's news overtake their answers", async () => {
  const game = await inWar((player) => seasonAt(player, Round.FirstGroups, 5));
  // The order is the point here: the match is played on the server, the refresh brings the new
  // count, and only then does the answer arrive. Taking one off again at that moment would leave
  // the client one below the server.
  game.hold('GReqCSWStartBattle');
  await game.tap(home(game).btn_right);
  await game.wait(1300);
  await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM_VIEW_REFRESH);
  await game.release('GReqCSWStartBattle');
  expect(lumo.CrossWarData.getMacthTime()).toBe(war(game.player).matchesLeft);
  await game.skip({ seconds: 4 });
  await game.wait(100);
  await game.tap(game.view(lumo.EffectBattleResultPanel).EnterBtn);
  // The season has just reached the first group round and this is the first match, so the gain
  // equals the whole score.
  expect(game.toasts).toContain(text(714616, lumo.CrossWarData.getScore()));

  // The same overtaking for a purchase: the refresh already reports it, and the late answer must
  // not add another.
  game.hold('GReqCSWBuyTimes');
  await game.tap(home(game).img_addTimes);
  await game.confirm();
  await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM_VIEW_REFRESH);
  await game.release('GReqCSWBuyTimes');
  expect(lumo.CrossWarData.buyTime).toBe(war(game.player).purchases);

  // This time the answer never arrives. The test does nothing more than wait, so the client has to
  // find out by itself that the second purchase went through.
  game.loseAnswer('GReqCSWBuyTimes');
  await game.tap(home(game).img_addTimes);
  await game.confirm();
  await game.until(() => lumo.CrossWarData.buyTime === 2);
  expect(lumo.CrossWarData.getMacthTime()).toBe(war(game.player).matchesLeft);
});

test('a refused application can be made again, and an open team lets one in and out', async () => {
  const game = await inWar((player) => beginSeason(player));
  await game.tap(home(game).btn_right);
  // Finds the row at every call, since the list may be drawn anew between two taps.
  const join = (place: number) =>
    game.row<CrossWarTeamListItem>(game.view(lumo.CrossWarTeamList).ListView, place).JoinButton;
  // Refuses the first application. The button must keep its wording and still work: the second tap
  // changes it and leaves a single entry in `asked`, not two.
  game.refuse('GReqCrossWarApplyJoin');
  await game.tap(join(1));
  expect(join(1).text).toBe(text(714363));
  await game.tap(join(1));
  expect([join(1).text, war(game.player).asked.length]).toEqual([text(714364), 1]);
  // The team in row 0 takes the player in at once, without a leader's consent, and has five
  // members with him.
  await game.tap(join(0));
  expect([home(game).currentState, lumo.CrossWarData.getTeamList().length]).toEqual(['LeaveTeam', 5]);
  await game.tap(home(game).btn_left);
  // Leaving takes effect on the server and also closes the panel.
  expect([ownTeam(game.player), lumo.UpManager.havePanel]).toEqual([undefined, false]);
});

test('who was let in, or has founded a team, although nobody said so is taken to it', async () => {
  const game = await inWar((player) => beginSeason(player));
  await game.tap(home(game).btn_right);
  // The player is let in, but the answer is lost. After 11 seconds the client must have noticed,
  // closed the list and shown the team.
  game.loseAnswer('GReqCrossWarApplyJoin');
  await game.tap(game.row<CrossWarTeamListItem>(game.view(lumo.CrossWarTeamList).ListView, 0).JoinButton);
  await game.wait(11_000);
  expect([home(game).currentState, game.shows(lumo.CrossWarTeamList)]).toEqual(['LeaveTeam', false]);
  // Leaves that team again, as the second half founds one and needs a player who has none.
  await game.tap(home(game).btn_left);

  await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM);
  await game.tap(home(game).btn_right);
  await game.tap(game.view(lumo.CrossWarTeamList).CreateTeam);
  // Founding a team goes through another request, so its lost answer is tried separately.
  game.loseAnswer('GReqCSWTeamInfo');
  await game.tap(game.view(lumo.CrossWarCreateTeam).m_btnCreate);
  await game.wait(11_000);
  expect([home(game).currentState, game.shows(lumo.CrossWarTeamList)]).toEqual(['Apply', false]);
});

test('a rule that was changed although nobody said so is marked', async () => {
  // The comma runs both calls in order, the season first, and `void` drops the result.
  const game = await play({ given: (player) => void (beginSeason(player), foundTeam(player, 'Lumo')) });
  await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM);
  await chooseTab(game, 1);
  const { SettingBtn, Setting3 } = game.view(lumo.CrossWarTeamVerify);
  await game.tap(SettingBtn);
  // The server changes the rule while the client hears nothing of it. The third button must still
  // turn to the picture of the chosen rule in the end.
  game.loseAnswer('GReqCrossWarChangeAuto');
  await game.tap(Setting3);
  await game.wait(11_000);
  expect(Setting3.yimg_BtnBg.source).toBe('FCommon_ButtonSRed_png');
});

test('applications are marked after a login too, until the leader has looked at them', async () => {
  const game = await play({ given: (player) => void (beginSeason(player), foundTeam(player, 'Lumo')) });
  // Reads the mark on the second tab from whichever tab panel is current, so it also works after
  // the reload.
  const isMarked = (): boolean => lumo.UpManager.currentTagPanal!.Group_Tips.getChildAt(1)!.visible;
  // The new login makes the client build its knowledge of the applications afresh instead of
  // keeping what it was told while running.
  await game.reload();
  await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM);
  expect(isMarked()).toBe(true);
  await chooseTab(game, 1);
  // Opening the tab is enough to clear the mark; nobody has to be accepted or turned down.
  expect(isMarked()).toBe(false);
});

test('answers that come late move no choice, and close nothing that was opened meanwhile', async () => {
  const game = await inWar((player) => beginSeason(player));
  await game.tap(home(game).btn_right);
  await game.tap(game.view(lumo.CrossWarTeamList).CreateTeam);
  // Holds the answer to the founding while another panel opens. When it arrives, the data must be
  // taken in, hence `isLeader`, but the panel opened meanwhile must stay the current one.
  game.hold('GReqCSWTeamInfo');
  await game.tap(game.view(lumo.CrossWarCreateTeam).m_btnCreate);
  await game.open(lumo.CarCommand.CAR_OPEN);
  const { CurrentPanel } = lumo.UpManager;
  await game.release('GReqCSWTeamInfo');
  expect([lumo.UpManager.CurrentPanel === CurrentPanel, lumo.CrossWarData.isLeader()]).toEqual([true, true]);
  lumo.UpManager.close(false);

  await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM);
  await chooseTab(game, 1);
  const { AcceptBtn, m_pListView } = game.view(lumo.CrossWarTeamVerify);
  game.hold('GReqCrossWarApplyRoles');
  await game.tap(AcceptBtn);
  // Say A, B and C have applied. The server has already let A in, so C is at index 1 there, while
  // the client still waits for its answer and shows C in row 2.
  const third = war(game.player).applicants[1];
  await game.tap(game.row(m_pListView, 2));
  // The answer removes the first row, so the mark has to move along with the applicant. If it
  // stayed on the row number, the next tap would accept somebody else.
  await game.release('GReqCrossWarApplyRoles');
  await game.tap(AcceptBtn);
  expect(ownTeam(game.player)!.members.at(-1)).toBe(third);

  const before = m_pListView.dataSource!.length;
  // The tap falls into a broken connection. Once that is over, the list must be shorter by one,
  // which shows that the request was neither lost nor carried out twice.
  await game.breakLine(() => game.tap(AcceptBtn));
  await game.until(() => m_pListView.dataSource!.length === before - 1);
});

test('an invitation by mail leads into the team', async () => {
  const game = await play({ given: (player) => (beginSeason(player), sendInvitation(player)) });
  // The leader is read before the mail is answered, to be compared with the leader of the team the
  // player ends up in.
  const { leader } = war(game.player).teams[1];
  await game.tap((await openMail(game, SecretaryType.MGetInviteBattle)).AgreeBtn);
  await game.wait(400);
  expect([home(game).currentState, lumo.CrossWarData.getTeamLeaderId()]).toEqual(['LeaveTeam', leader]);
  // The panel must be open to use as well: nothing may lie over its left button, such as the mail
  // it was opened from.
  expect(game.obstacle(home(game).btn_left)).toBeFalsy();
});

test('the call for teams leads into the war, and a leader invites from the chat', async () => {
  const game = await play({
    given(player) {
      // The season and the team come before the mail, so the link leads a leader straight to a
      // team that can be signed up.
      beginSeason(player);
      foundTeam(player, 'Owls');
      sendMail(player, SecretaryType.RStartBattle);
    },
  });
  await game.open(lumo.SSecretaryCommand.SSECRETARY_MAIN, { tabs: 1 });
  await followLink(game, game.row(game.view(lumo.RemindView).contentList.list, 0), '96,0');
  // `obstacle` may give nothing at all, which is turned into an empty string to fit the
  // comparison.
  expect([home(game).currentState, game.obstacle(home(game).btn_right) ?? '']).toEqual(['Apply', '']);
  lumo.UpManager.closeAll(false);

  // Takes somebody without a team, as only such a company can follow the invitation.
  const guest = game.world.playerOf(freeAgents(game.player)[0])!;
  await game.open(lumo.ChatCommand.CHAT, ChatTypeConfig.All);
  game.world.act(() => postLine(guest, ChatServerTypeConfig.World, 'Any team?'));
  await game.wait(300);
  // The guest has just spoken, so the newest visible line is his, and his head opens the menu with
  // the invitation.
  await game.tap((game.view(lumo.ChatMain).chatListView.visibleRows.at(-1) as ChatItemRender).headIcon);
  // Switched on for the tap that sends the invitation and off again right after it; the 7 seconds
  // skipped below leave the guest time to come.
  game.world.isLively = true;
  await game.tap(text(lumo.UIMenuType.InviteMember));
  game.world.isLively = false;
  expect(game.toasts).toContain(text(714407));
  await game.skip({ seconds: 7 });
  // Whoever joins is put at the end of the list.
  expect(lumo.CrossWarData.getTeamList().at(-1)!.rid).toBe(guest.role.rid);
});

test('the leader expels a member and invites another, who comes', async () => {
  const game = await inWar((player) => gatherTeam(player));
  // Kept before the expulsion, since afterwards the team no longer leads to this company. Index 4
  // is the fifth and last place.
  const expelled = game.world.playerOf(ownTeam(game.player)!.members[4])!.role;
  await game.tap(slot(game, 4));
  await game.tap(text(714155));
  // The same slot does two things: while taken it offers the menu with the expulsion, and once
  // empty it opens the search.
  await game.tap(slot(game, 4));
  const search = game.view(lumo.CrossWarSearch);
  await game.type(search.AccountInput, expelled.nick);
  await game.tap(search.SearchBtn);
  // Nobody is chosen in the list yet, so this tap must only bring a message.
  await game.tap(search.ProboBtn);
  expect(game.toasts.at(-1)).toBe(text(714416));
  await game.tap(game.row(search.contentList, 0));
  // A new search begins without a choice, also when it finds the same company.
  await game.tap(search.SearchBtn);
  // The earlier choice was row 0, and the same company stands there again, so a choice that was
  // kept would not show in any other way.
  expect(search.m_iSelectIndex).toBe(-1);
  await game.tap(game.row(search.contentList, 0));
  game.world.isLively = true;
  await game.tap(search.ProboBtn);
  game.world.isLively = false;
  await game.skip({ seconds: 7 });
  // The guest takes the place that was freed, index 4.
  expect(lumo.CrossWarData.getTeamList()[4].rid).toBe(expelled.rid);
});

test('a new line-up counts only once it is saved', async () => {
  const game = await inWar((player) => seasonAt(player, Round.FirstGroups, 5));
  const [first, second, third, ...rest] = ownTeam(game.player)!.members;
  // Opens the editor and lifts the third member above the second, without saving.
  const moveUp = async () => {
    await game.tap(home(game).label_edit);
    await game.tap(game.row<CrossWarTeamEditItem>(game.view(lumo.CrossWarTeamEdit).list_team, 2).btn_up);
  };
  await moveUp();
  // Leaves the editor without saving. Had the order 1, 3, 2 survived, the second round would lift
  // 2 again and save 1, 2, 3; the expected 1, 3, 2 proves that the editor started afresh.
  lumo.UpManager.history();
  await game.wait(200);
  await moveUp();
  await game.tap(game.view(lumo.CrossWarTeamEdit).btn_save);
  expect(lumo.CrossWarData.getTeamList().map(({ rid }) => rid)).toEqual([first, third, second, ...rest]);
});

test('the groups are turned by the arrows, and the best of each are marked when the race is over', async () => {
  const game = await inWar((player) => seasonAt(player, Round.SecondGroups, 182));
  await chooseTab(game, 1);
  const chart = game.view(lumo.CrossWarScoreRank);
  // `own` is the page of the player's group, on which the chart opens.
  const { myRank, currentPage: own } = chart;
  await game.tap(chart.btn_left);
  await game.wait(500);
  // The first page has no arrow to the left. The player's own rank must stay as it was, even
  // though another group is shown.
  expect([chart.label_title.text, chart.btn_left.visible, chart.myRank]).toEqual([text(714621), false, myRank]);
  // Turning pages must not change which group the player belongs to.
  expect(lumo.CrossWarData.groupId).toBe(own);
  const { list_content } = chart.pageview.currentPageView as CrossWarRankContent;
  // Places count from 0, so the mark ends after the fourth of the group.
  expect([3, 4].map((place) => game.row<CrossWarScoreRankItem>(list_content, place).img_up.visible)).toEqual([
    true,
    false,
  ]);
  await game.tap(chart.rankBand);
  await game.wait(200);
  // The wordings of the groups follow one another, so the page number added to the first gives the
  // title. A tap on the player's own band leads back to that page.
  expect(chart.label_title.text).toBe(text(714621 + own));
});

test("a spectator of an earlier round's bout gets no stamp, and comes back to that round", async () => {
  const game = await inWar((player) => seasonAt(player, Round.Semi, 10));
  await chooseTab(game, 1);
  const bracket = game.view(lumo.CrossWarWeedOut);
  // The bracket opened on the semi-finals; one page to the left are the quarter-finals.
  await game.tap(bracket.btn_left);
  await game.wait(500);
  const { list_content } = bracket.pageview.currentPageView as CrossWarContent;
  const { click_item } = game.row<CrossWarWeedOutItem>(list_content, 3);
  // Each tap on the same spot turns the menu on or off. The third leaves it open for the choice
  // below.
  for (const isShown of [true, false, true]) {
    await game.tap(click_item.localToGlobal(30, click_item.height / 2));
    expect(lumo.UIMenuManager.Instance.isShow()).toBe(isShown);
  }
  await game.tap(text(714911));
  await game.skip({ seconds: 4 });
  await game.wait(100);
  const { img_result, img_versus, EnterBtn } = game.view(lumo.EffectBattleResultPanel);
  // The stamp tells the player's own result, which a spectator does not have, so the versus
  // picture stands there instead.
  expect([img_result.visible, img_versus.visible]).toEqual([false, true]);
  await game.tap(EnterBtn);
  // Closing the bout must not throw the watcher back to the round being played: page 0 is still
  // the quarter-finals.
  expect([bracket.label_title.text, bracket.pageview.nowPage]).toEqual([text(714821), 0]);
  // Leaving the tab and returning does start from the present round again, page 1.
  await chooseTab(game, 0);
  await chooseTab(game, 1);
  expect([bracket.label_title.text, bracket.pageview.nowPage]).toEqual([text(714822), 1]);
});

test('the deadline passes under an open panel, which keeps its tabs', async () => {
  const game = await inWar((player) => (beginSeason(player), foundTeam(player, 'Late')));
  // The team is never signed up, and the panel is not opened again after the jump. Both texts must
  // therefore appear on the one that was open when the race began.
  await goTo(game, Round.Points, 'startTime', 1);
  expect(said(game)).toContain(text(714108));
  expect(said(game)).toContain(text(714381));
});

test('a panel that was opened ahead of the timetable is drawn when that comes', async () => {
  const game = await play();
  // Begun only after the player is in the game, so the panel is asked for before the client has
  // the timetable. It has to draw itself once that arrives.
  beginSeason(game.player);
  await game.open(lumo.CrossWarCommand.CROSSWAR_TEAM);
  expect(home(game).currentState).toBe('CreateTeam');
});

test('the records say when there are none, and three duels of five are a win', async () => {
  const game = await play();
  await game.open(lumo.CrossWarCommand.CROSSWAR_RECORD);
  const { label_tip, list_record } = game.view(lumo.CrossWarRecord);
  expect(label_tip.visible).toBe(true);
  // The name carries a tag and a placeholder on purpose. Both must come out as plain full-width
  // characters instead of changing the style or being filled in.
  const record = { type: 2, server_name: 'S1', accepter_name: '<b>%s', round: 1, battle_time: 1, recordId: 1 };
  await game.open(
    lumo.CrossWarCommand.RECORD_REFRESH,
    [3, 2].map((point) => ({ ...record, point })),
  );
  const [won, lost] = [0, 1].map((place) => game.read(game.row(list_record, place)));
  expect([label_tip.visible, won, lost]).toEqual([
    false,
    expect.stringContaining('战胜了S1的＜b＞％s，拿下3局'),
    expect.stringContaining('不敌'),
  ]);
});

test('a rival who leads signs the team up and fights for it, while the member watches', async () => {
  const game = await play({ given: (player) => beginSeason(player) });
  // Lively before the player joins, so that the leader, who is run by the practice side, can
  // answer and act.
  game.world.isLively = true;
  lumo.CrossWarModule.joinTeam(war(game.player).teams[2].leader);
  await game.wait(400);
  game.world.isLively = false;
  await game.skip({ seconds: 61 });
  // Stops 10 seconds before the end of the round, while matches can still be played.
  await goTo(game, Round.FirstGroups, 'endTime', -10);
  expect(said(game)).toContain(text(714611));
  // A member sees the time but no button, as the leader is the one who starts the matches.
  expect([home(game).label_time1.visible, home(game).btn_right.visible]).toEqual([true, false]);
  expect(lumo.CrossWarData.getScore()).toBeGreaterThanOrEqual(6);
});

test('a search that is closed while it waits leaves the playing scene alone, and never shows', async () => {
  const game = await play();
  // The first effect occupies the scene, so the search started next has to wait in the queue.
  lumo.EffectManager.startupEffect(IEffectType.BankMultiple, { multiple: 2, size: 1 });
  lumo.EffectManager.startupEffect(IEffectType.CrossWarSearch);
  notify(lumo.CrossWarCommand.CLOSE_SEARCH_EFFECT);
  await game.wait(100);
  // One action is left, the one that plays: the closed search was taken out of the queue and the
  // other effect not touched.
  expect([game.shows(lumo.BankMultiple), lumo.EffectManager.m_pActionsArr.length]).toEqual([true, 1]);
  await game.wait(4000);
  // After the first effect has run out nothing follows it, so the search did not start late.
  expect(lumo.EffectManager.getIsPlaying()).toBe(false);
});
