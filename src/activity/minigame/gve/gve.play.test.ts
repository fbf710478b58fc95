/*
 * Plays scenes of the team fight from the first tap to the last window, and checks what the views,
 * the client's data and the practice server hold afterwards. Each test starts a game of its own
 * with `play`, where `given` can arrange teams and applicants beforehand. The steps build on each
 * other: a view can be asked for its parts once it is open, so taps are followed by waits where an
 * answer has to come first. Several tests lose, hold or refuse an answer by the name of its
 * request, and this must be set before the tap that sends it.
 */
import { expect, test } from 'vitest';
import {
  answerCall,
  foundTeam,
  gatherFighters,
  ownTeam,
  sendInvitation,
  teamMessage,
  teamsOf,
  today,
} from '../../../../practice/gve/teams.ts';
import { inbox } from '../../../../practice/kit/index.ts';
import { play } from '../../../../tests/support/play.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GVEMemberIcon } from './GVEMemberIcon.ts';
import type { GVERecordItem } from './GVERecordItem.ts';
import type { GVETeamEditItem } from './GVETeamEditItem.ts';
import type { GVETeamListItem } from './GVETeamListItem.ts';

type Game = Awaited<ReturnType<typeof play>>;

const chooseTab = (game: Game, tab: number) => game.tap(lumo.UpManager.getTabViewWithIndex(tab)!);
/**
 * Places count from 0 along the children of `grp_role`, so place 4 is the fifth seat.
 */
const slot = (game: Game, place: number) => (game.view(lumo.GVEMain).grp_role.children[place] as GVEMemberIcon).Icon;

test('a leader calls for members, accepts four, reorders them, wins silver and replays a duel', async () => {
  const game = await play();
  await game.open(lumo.GVECommand.GVEList);
  await game.tap(game.view(lumo.GVEList).ListView.rowAt(0)!);
  await game.tap(game.view(lumo.GVETeamList).CreateTeam);
  await game.until(() => game.shows(lumo.GVEMain));
  expect(game.shows(lumo.GVETeamList)).toBe(false);
  // The team has just been founded, and the tap is expected to bring a toast; further down the
  // same button brings the result panel, once the team has five members.
  await game.tap(game.view(lumo.GVEMain).btn_fight);
  expect(game.toasts).toContain(text(723788));
  await game.tap(game.view(lumo.GVEMain).btn_recruit);
  await game.tap(game.view(lumo.GVEMain).btn_recruit);
  // The newest toast is that of the second tap. Comparing five characters keeps the check free of
  // the value that the message carries further on.
  expect(game.toasts.at(-1)).toContain(text(723782, '').slice(0, 5));

  await chooseTab(game, 1);
  const { apply_data_list } = game.view(lumo.GVETeamVerify);
  expect(apply_data_list.map(({ is_select }) => is_select)).toEqual([true, false, false, false]);
  // The id is noted before the taps on `AcceptBtn`, because an accepted applicant leaves the list
  // and the places shift.
  const second = apply_data_list[1].rid;
  await game.tap(game.view(lumo.GVETeamVerify).m_pListView.rowAt(1)!);
  for (let n = 0; n < 4; n++) await game.tap(game.view(lumo.GVETeamVerify).AcceptBtn);
  const team = ownTeam(game.player)!;
  // Founder and four accepted applicants make five. The applicant chosen by hand was accepted
  // first and so has place 1, right behind the founder.
  expect([team.members.length, team.members[1]]).toEqual([5, second]);
  expect(lumo.GVEData.getRids()).toEqual(team.members);

  await chooseTab(game, 0);
  await game.tap(game.view(lumo.GVEMain).label_edit);
  const editor = game.view(lumo.GVETeamEdit);
  // Moving row 0 down exchanges the first two places: the member from place 1 must be at place 0
  // of the server's team after saving.
  await game.tap(game.row<GVETeamEditItem>(editor.list_team, 0).btn_down);
  await game.tap(editor.btn_save);
  expect(team.members[0]).toBe(second);
  await game.open(lumo.GVECommand.GVEMyTeam);

  // Read before the fight, so that the prize can be checked as a difference: with 500 silver
  // before, client and server must both hold 3500 afterwards.
  const silver = Number(lumo.RoleData.Silver);
  await game.tap(game.view(lumo.GVEMain).btn_fight);
  await game.skip({ seconds: 4 });
  await game.wait(100);
  const result = game.view(lumo.GVEEffectBattleResultPanel);
  expect(result.isWin).toBe(true);
  expect(Number(lumo.RoleData.Silver)).toBe(silver + 3000);
  expect([lumo.GVEData.RewardReaminTime, game.player.role.silver]).toEqual([2, silver + 3000]);
  await game.tap(result.group_red.children[2]);
  await game.until(() => game.shows(lumo.AthleticeVsView));
});

test('a record of a past fight opens its result again', async () => {
  const game = await play({ given: (player) => void gatherFighters(player) });
  await game.open(lumo.GVECommand.GVEMyTeam);
  await game.tap(game.view(lumo.GVEMain).btn_fight);
  await game.skip({ seconds: 4 });
  await game.wait(100);
  // The last line waits for this same panel, so it proves something only if the panel has gone in
  // the meantime.
  await game.tap(game.view(lumo.GVEEffectBattleResultPanel).EnterBtn);
  await chooseTab(game, 2);
  await game.tap(game.row<GVERecordItem>(game.view(lumo.GVERecord).list_record, 0).btn_find);
  await game.until(() => game.shows(lumo.GVEEffectBattleResultPanel));
});

test('a fight whose answer was lost has used up a reward all the same', async () => {
  const game = await play({ given: (player) => void gatherFighters(player) });
  await game.open(lumo.GVECommand.GVEMyTeam);
  const { lblTimes, btn_fight } = game.view(lumo.GVEMain);
  const left = Number(lblTimes.text);
  // The request still counts on the server while its answer is dropped, so the label has to fall,
  // say from 3 to 2, without that answer.
  game.loseAnswer('GReqGveFight');
  await game.tap(btn_fight);
  await game.until(() => Number(lblTimes.text) === left - 1);
});

test('the leader hears how the fight has ended, although he has left meanwhile', async () => {
  const game = await play({ given: (player) => void gatherFighters(player) });
  await game.open(lumo.GVECommand.GVEMyTeam);
  // Holding the answer makes room to close the window between request and result. Once released,
  // the answer must open the result panel with no team window there.
  game.hold('GReqGveFight');
  await game.tap(game.view(lumo.GVEMain).btn_fight);
  await game.close();
  await game.release('GReqGveFight');
  await game.until(() => game.shows(lumo.GVEEffectBattleResultPanel));
});

test('a fight that another has led uses up a reward, too', async () => {
  const game = await play({ given: (player) => void gatherFighters(player) });
  await game.open(lumo.GVECommand.GVEMyTeam);
  const { lblTimes } = game.view(lumo.GVEMain);
  const left = Number(lblTimes.text);
  // The count is raised directly on the server and nothing is sent to the client, as when another
  // member has led the fight.
  today(game.player).paid++;
  // Going to another tab and back gives the view the occasion to learn the new count.
  await chooseTab(game, 2);
  await chooseTab(game, 0);
  expect(lblTimes.text).toBe(String(left - 1));
});

test('a member sees two tabs, cannot invite, and is out of the view when he is kicked', async () => {
  const game = await play();
  game.world.isLively = true;
  const open = teamsOf(game.player).find(({ chapter, rule }) => chapter === 1 && rule === 0)!;
  await game.open(lumo.GVECommand.GVETeamList, 1);
  const list = game.view(lumo.GVETeamList).ListView;
  // A row's place is the team's position among those of its chapter, not among all teams. With
  // chapters 2, 1, 1 and the wanted team last, the place is 1.
  const place = teamsOf(game.player)
    .filter(({ chapter }) => chapter === 1)
    .indexOf(open);
  await game.tap(game.row<GVETeamListItem>(list, place).JoinButton);
  await game.until(() => game.shows(lumo.GVEMain));
  // The panel's name joins the names of its tabs, so it tells that a member has two, without the
  // tab for applicants that a leader gets.
  expect([lumo.GVEData.isLeader(), lumo.UpManager.CurrentTagPanel!.name]).toEqual([false, 'GVEMain_GVERecord']);
  await game.tap(slot(game, 4));
  expect(game.toasts).toContain(text(723777));
  await game.skip({ seconds: 100 });
  await game.until(() => !game.shows(lumo.GVEMain));
  // Both sides are checked: the client's type is back at 0, and the server finds no team for the
  // player.
  expect([lumo.GVEData.CurTypeId, ownTeam(game.player)]).toEqual([0, undefined]);
  expect(game.toasts).toContain(text(723774, lumo.RoleData.Nick));
});

test('with five applications the mark stays, and a refused application can be sent again', async () => {
  const game = await play({ given: (player) => (foundTeam(player, 1), answerCall(player, 5)) });
  await game.open(lumo.GVECommand.GVEMyTeam);
  await chooseTab(game, 1);
  const view = game.view(lumo.GVETeamVerify);
  await game.tap(view.m_pListView.rowAt(2)!);
  // A tap on the third row is answered with a toast, and the first applicant keeps the mark.
  expect([view.apply_data_list[0].is_select, game.toasts.at(-1)]).toEqual([true, text(714369)]);

  // Another account goes on from here, as one who applies instead of one who leads.
  await game.changeAccount('complete');
  await game.open(lumo.GVECommand.GVETeamList, 1);
  game.refuse('GReqGveApplyJoin');
  const { JoinButton } = game.row<GVETeamListItem>(game.view(lumo.GVETeamList).ListView, 0);
  await game.tap(JoinButton);
  // The refusal must leave the button as it was, neither gray nor with other words, or the player
  // could not apply again.
  expect([JoinButton.gray, JoinButton.text]).toEqual([false, text(723622)]);
});

test('a leader who waits by the list sees who applies', async () => {
  const game = await play({ given: (player) => void foundTeam(player, 1) });
  await game.open(lumo.GVECommand.GVEMyTeam);
  await chooseTab(game, 1);
  const view = game.view(lumo.GVETeamVerify);
  expect(view.NoticeLbl.visible).toBe(true);
  // The applications are made on the server while the view stands open, and no tap follows: the
  // list has to fill by itself.
  game.world.act(() => answerCall(game.player, 2));
  await game.until(() => view.apply_data_list.length === 2);
});

test('who was accepted as the line broke is off the list', async () => {
  const game = await play({ given: (player) => (foundTeam(player, 1), answerCall(player, 3)) });
  await game.open(lumo.GVECommand.GVEMyTeam);
  await chooseTab(game, 1);
  const view = game.view(lumo.GVETeamVerify);
  // The line breaks during the tap. Of three applicants two must remain once the view has caught
  // up with the server.
  await game.breakLine(() => game.tap(view.AcceptBtn));
  await game.until(() => view.apply_data_list.length === 2);
});

test('a rule that was changed although nobody said so is marked', async () => {
  const game = await play({ given: (player) => void foundTeam(player, 1) });
  await game.open(lumo.GVECommand.GVEMyTeam);
  await chooseTab(game, 1);
  const { SettingBtn, Setting3 } = game.view(lumo.GVETeamVerify);
  await game.tap(SettingBtn);
  game.loseAnswer('GReqCrossWarChangeAuto');
  await game.tap(Setting3);
  // The answer that would confirm the new rule is lost, so the mark has to come from somewhere
  // else within these eleven seconds.
  await game.wait(11_000);
  expect(Setting3.yimg_BtnBg.source).toBe('FCommon_ButtonSRed_png');
});

test('a team that keeps changing is asked for only once more', async () => {
  const game = await play();
  const asked = () => game.requests.filter((one) => String(one).includes('GReqGveMyTeam')).length;
  game.refuse('GReqGveMyTeam', 51011);
  game.refuse('GReqGveMyTeam', 51011);
  lumo.GVEModule.GReqGveMyTeam();
  await game.wait(1000);
  expect(asked()).toBe(1);
});

test('the letter that invites into a team shows who writes, and leads into it', async () => {
  // With the mailbox emptied first, the invitation is sure to be the letter in row 0.
  const game = await play({ like: 'tycoon', given: (player) => (inbox(player).mails = []) });
  game.world.act(() => sendInvitation(game.player));
  await game.open(lumo.SSecretaryCommand.SSECRETARY_OPEN_EMAIL);
  const box = game.view(lumo.EmailView);
  await game.tap(box.contentList.list.rowAt(0)!);
  const letter = box.ReceiveView as InstanceType<typeof lumo.SecretaryReceiveView>;
  const { data } = letter;
  expect(lumo.SecretaryData.GetBriefString(data, data.type, false)).toContain(`<clk=15,${data.sender_rid}>`);
  await game.tap(letter.AgreeBtn);
  await game.until(() => game.shows(lumo.GVEMain));
});

test('a team that comes while the player is elsewhere lies above his window', async () => {
  const game = await play({ given: (player) => void foundTeam(player, 1) });
  // Type 0 is what the client holds without a team, so the message pushed below brings a team that
  // is new to it.
  lumo.GVEData.CurTypeId = 0;
  await game.open(lumo.SettingCommand.SETTING);
  await game.push('GResGveMyTeam', teamMessage(game.player));
  await game.until(() => game.shows(lumo.GVEMain));
  // One step back must uncover the settings, which shows that the team's window was laid above
  // them and did not replace them.
  lumo.UpManager.history(false);
  expect(game.shows(lumo.SettingView)).toBe(true);
});

test('the list counts down as soon as its hours begin', async () => {
  // Months count from 0 in `Date`, so 4 is May. The clock starts at 0:03, and three skipped
  // minutes later the label must have changed its words.
  const game = await play({ at: +new Date(2026, 4, 20, 0, 3) });
  await game.open(lumo.GVECommand.GVEList);
  const view = game.view(lumo.GVEList);
  expect(view.TimeLabel0.text).toBe(text(723619));
  expect(view.TimeLabel1.globalBounds.right).toBeLessThanOrEqual(view.globalBounds.right);
  await game.skip({ minutes: 3 });
  await game.until(() => view.TimeLabel0.text === text(723641));
});

test('the list that goes at the end of its hours leaves the team above it, which goes with its last day', async () => {
  const game = await play({
    at: +new Date(2026, 4, 20, 23, 54),
    given: (player) => void foundTeam(player, 1),
  });
  await game.open(lumo.GVECommand.GVEList);
  await game.open(lumo.GVECommand.GVEMyTeam);
  await game.skip({ minutes: 2 });
  // The clock stands at 23:56 now. The empty `panels` shows that the list is gone from beneath the
  // team's window, too.
  expect([game.shows(lumo.GVEMain), lumo.UpManager.panels]).toEqual([true, []]);

  await game.open(lumo.SettingCommand.SETTING);
  // A message without a team takes the team's window away, although the settings lie above it and
  // stay.
  await game.push('GResGveMyTeam', {});
  expect([game.shows(lumo.SettingView), lumo.UpManager.panels]).toEqual([true, []]);
});

test('the window of yesterday’s team closes at midnight', async () => {
  const given = (player: Parameters<typeof foundTeam>[0]) => void foundTeam(player, 1);
  const game = await play({ at: +new Date(2026, 4, 20, 23, 50), given });
  await game.open(lumo.GVECommand.GVEMyTeam);
  expect(game.shows(lumo.GVEMain)).toBe(true);
  // From 23:50 this leads to 0:10 of the next day.
  await game.skip({ minutes: 20 });
  await game.wait(1000);
  expect(game.shows(lumo.GVEMain)).toBe(false);
});

test('who becomes the leader has his window in place of the members’', async () => {
  const game = await play({ given: (player) => void gatherFighters(player) });
  const { rid } = game.player.role;
  // Only the message names another leader; the team on the server stays as it is.
  const ledBy = (leader_rid: number) => ({ ...teamMessage(game.player), leader_rid });
  // The player is first shown as a plain member, so that the second message is a change of leader
  // and not a first arrival.
  await game.push('GResGveMyTeam', ledBy(ownTeam(game.player)!.members.find((one) => one !== rid)!));
  await game.push('GResGveMyTeam', ledBy(rid));
  await game.until(() => game.shows(lumo.GVEMain));
  const { CurrentPanel, panels } = lumo.UpManager;
  // The name has the leader's three tabs, and no panel of the member's window is left beneath.
  expect([CurrentPanel?.name, panels]).toEqual(['GVEMain_GVETeamVerify_GVERecord', []]);
});
