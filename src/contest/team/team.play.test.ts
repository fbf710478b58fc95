/*
 * Plays the team editor through real taps against a practice game, and compares what the client
 * shows with what the practice player holds. The helpers open the editor and carry a replacement
 * as far as the question about cards; each test then answers, refuses or goes another way. The
 * cases cover filling at one tap, nobody idle, moving cards, a refused request, the guide, and the
 * layout of many skills.
 */
import { expect, test } from 'vitest';
import { sideOf, strengthOfSide } from '../../../practice/contest/battle.ts';
import type { Player } from '../../../practice/kit/index.ts';
import { dismiss, staffOf, StaffPostKind, teamOf, unseat } from '../../../practice/staff/roster.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { SelectStaffItem } from './SelectStaffItem.ts';

type Game = Awaited<ReturnType<typeof play>>;

const team = (player: Player) => teamOf(player, StaffPostKind.Contest);
const disband = (player: Player) => team(player).forEach((staff) => unseat(player, staff));
/**
 * Cuts both sides down to the same three fields, so that the client's staff and the practice
 * roster can be compared whole.
 */
const seats = (members: { staff_id: number; position: number; card_list: number[] }[]) =>
  members.map(({ staff_id, position, card_list }) => ({ staff_id, position, card_list }));
const clientSeats = () => seats(lumo.StaffData.GetAthleticsStaff().filter(Boolean));

async function openEditor(game: Game) {
  await game.open(lumo.ClanCommand.EditTeamSubView);
  return game.view(lumo.EditTeamSubView);
}

/** Seat 1 holds a card. */
async function chooseForFirstSeat(game: Game) {
  // Ends with the dialog open: the member in seat 1 has a card, so no placing is sent until the
  // test answers.
  const editor = await openEditor(game);
  await game.tap(game.row<SelectStaffItem>(editor.m_pListView.list, 0).Button);
  const { m_pListView } = editor.picker!;
  const [chosen] = m_pListView.items;
  await game.tap(game.row<SelectStaffItem>(m_pListView.list, 0).Button);
  return { editor, chosen };
}

test('an incomplete team leads to the editor, where one tap seats the best six', async () => {
  const game = await play({ given: disband });
  // Taken before the filling, while these people are still idle.
  const best = lumo.StaffData.GetIdleStaffList().sort((a, b) => b.score - a.score);
  lumo.ClanUtil.showTeamCheck(1);
  // Longer than the 400 that showTeamCheck waits before it looks at the team.
  await game.wait(600);
  expect(await game.confirm()).toContain(text(711171));
  const editor = game.view(lumo.EditTeamSubView);
  await game.tap(editor.AppointBtn);

  await game.until(() => team(game.player).length === 6);
  const strength = strengthOfSide(sideOf(game.player));
  await game.until(() => editor.GradeLab.text === lumo.Utils.ConvertNumberCommon(strength));
  expect(team(game.player).map(({ staff_id }) => staff_id)).toEqual(best.slice(0, 6).map(({ staff_id }) => staff_id));
  // Seven is the boss and six members, and the client's own reckoning must agree with the practice
  // side's strength.
  expect(lumo.ClanUtil.GetTeamNumsScore()).toEqual([7, strength]);
  expect([editor.AppointBtn.visible, editor.TrainBtn.visible]).toEqual([false, true]);
  expect(game.toasts).toContain(text(308206));
});

test('with nobody idle, filling and choosing both say so', async () => {
  const game = await play({
    given(player) {
      // Disbanding first makes the members idle too, so the loop below dismisses them with the
      // others.
      disband(player);
      for (const staff of staffOf(player)) if (!staff.position) dismiss(player, staff);
    },
  });
  const editor = await openEditor(game);
  await game.tap(editor.AppointBtn);
  expect(game.toasts).toContain(text(308207));
  // Row 3 is seat 4, which is empty, so the tap goes to the invitation and not to the button.
  await game.tap(game.row<SelectStaffItem>(editor.m_pListView.list, 3).m_pNoStaffGroup);
  expect(game.read(editor.picker!)).toContain(text(308207));
});

test.each([
  ['confirm', 1],
  ['cancel', 0],
] as const)('replacing a member with a card: %s leaves the new one %d', async (answer, cards) => {
  const game = await play();
  const { editor, chosen } = await chooseForFirstSeat(game);
  await game[answer]();
  expect(team(game.player)[0].staff_id).toBe(chosen.staff_id);
  expect(team(game.player)[0].card_list).toHaveLength(cards);
  expect(clientSeats()).toEqual(seats(team(game.player)));
  expect(editor.m_pListView.items[0]).toMatchObject({ staff_id: chosen.staff_id });
  expect(editor.picker!.visible).toBe(false);
});

test('a refused placing puts seats and cards back', async () => {
  const game = await play();
  const before = clientSeats();
  const { editor, chosen } = await chooseForFirstSeat(game);
  // Refused from here on: the placing goes out with the answer to the dialog, not with the tap on
  // the candidate.
  game.refuse('GReqStaffSetPosition');
  await game.confirm();
  expect(clientSeats()).toEqual(before);
  // The candidate must be idle again and without the card that the client had already moved to
  // him.
  expect(lumo.StaffData.staff_list[chosen.staff_id]).toMatchObject({ position: 0, card_list: [] });
  expect(editor.m_pListView.items[0]).toMatchObject({ staff_id: before[0].staff_id });
});

test('an empty seat asks nothing about cards, also after a replacement was left; the guide points at it', async () => {
  // Empties the sixth seat, so the guide has one vacancy to find.
  const game = await play({ given: (player) => unseat(player, team(player)[5]) });
  const editor = await openEditor(game);
  // Opening seat 1 remembers its member, who has a card, and going back leaves him remembered. The
  // tap on the empty seat must clear that; otherwise a dialog would hold up the placing and the
  // team would stay at five.
  await game.tap(game.row<SelectStaffItem>(editor.m_pListView.list, 0).Button);
  await game.tap(editor.picker!.m_pBackBtn);
  await game.tap(editor.getGuideNode()!);
  await game.tap(game.row<SelectStaffItem>(editor.picker!.m_pListView.list, 0).Button);
  expect(team(game.player)).toHaveLength(6);
});

test('a card shows seven skills, clear of each other', async () => {
  const game = await play({
    given: (player) =>
      Object.assign(team(player)[0], {
        skills: [101, 102, 103, 104, 105, 106, 107].map((skill_id) => ({ skill_id, level: 9 })),
      }),
  });
  const { m_pListView } = await openEditor(game);
  const { cells } = game.row<SelectStaffItem>(m_pListView.list, 0).m_pGroupSkillGroup;
  const places = cells.filter(({ visible }) => visible).map(({ x, y }) => `${x} ${y}`);
  // Seven skills in 167 stand about 23.9 apart, and seven different places show that no two signs
  // share one.
  expect(new Set(places).size).toBe(7);
});
