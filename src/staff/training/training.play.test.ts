/*
 * Plays staff training from the player's side: promotions, courses and tries for stars, from the
 * tap to the result. Tests load the dice to fix the outcome and can refuse, hold or delay a
 * request to reach the awkward moments. They then compare what the views show, what the client's
 * records hold and what the player has paid.
 */
import { expect, test } from 'vitest';
import { departmentOf, DepartmentType } from '../../../practice/company/departments.ts';
import { employ, makeStaff, memberOf, staffOf, type Traits } from '../../../practice/staff/roster.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { StaffTrainItem } from './StaffTrainItem.ts';

const READY = { level: 5, exp: 700, ability: 700, loyalty: 700, savvy: 3 };
/**
 * A roll of 0 succeeds, one just under 1 fails.
 */
const [WIN, LOSE] = [0, 0.999];
const sent = (game: Playing, name: string): number => game.requests.filter((one) => one === name).length;

/**
 * Newcomers are employed at the end, so the last entries of the client's list are they, in the
 * order given.
 */
async function playWith(...newcomers: Traits[]) {
  const game = await play({ given: (player) => newcomers.forEach((one) => employ(player, makeStaff(player, one))) });
  return { game, list: lumo.StaffData.everybody.slice(-newcomers.length) };
}

test('over button 3, Train and the cash button to the result list: the salary bill rises', async () => {
  const game = await play();
  const bill = lumo.StaffData.getTotalSalary();
  await game.open(lumo.StaffCommand.STAFF_CENTER);
  await game.tap(game.view(lumo.StaffCenter).m_pContent.button(3));
  await game.tap(game.view(lumo.StaffList).Btn_Train);
  game.world.dice.load(WIN);
  await game.tap(game.view(lumo.StaffTrainUp).Btn_Cash);
  const result = game.view(lumo.EffectStaffUpgrade);
  // The button appears only after a while, so tapping at once would miss it.
  await game.until(() => result.m_pSureBtn.visible);
  await game.tap(result.m_pSureBtn);
  expect(lumo.StaffData.getTotalSalary()).toBeGreaterThan(bill);
  expect([game.view(lumo.StaffTrainUp).Btn_Cash.visible, lumo.EffAddLabel.IsLock]).toEqual([true, false]);
});

// Of the three, the first has only his level and lacks experience; the other two are ready.
test('only those who are ready are ticked and paid for; one rises with a skill, one fails', async () => {
  const { game, list } = await playWith({ level: 5 }, READY, READY);
  const cash = game.player.role.cash;
  await game.open(lumo.StaffCommand.STAFF_TRAIN_UP, { list });
  const page = game.view(lumo.StaffTrainUp);
  // Tapping the third row does not tick him but tells that 250 experience is the matter.
  await game.tap(game.row(page.m_pList.list, 2));
  expect(game.toasts.at(-1)).toContain(text('staff.train.amount.Exp', 250));
  // One losing roll, then wins: one of the two fails, the other reaches level 6 and gains skill
  // 101.
  game.world.dice.load(LOSE, WIN, WIN, WIN);
  await game.tap(page.Btn_Cash);
  const { m_pShowData, m_pAddPercent } = game.view(lumo.EffectStaffUpgrade);
  expect(m_pShowData).toMatchObject([
    { staff_id: list[2].staff_id, status: 1, level: 6, skill_id: 101 },
    { staff_id: list[1].staff_id, status: 0, level: 5 },
  ]);
  // Two tries at 5200 make 10400: the failed one is paid for as well, the one who was not ready is
  // not.
  expect([cash - game.player.role.cash, m_pAddPercent > 0]).toEqual([2 * 5200, true]);
  const { salary, score, skills } = memberOf(game.player, list[2].staff_id);
  // The client's record must agree with the server's after the rise.
  expect(list[2]).toMatchObject({ salary, score, skill: skills });
});

test('the guide ticks no more of the staff than its task wants promoted', async () => {
  const game = await play({
    // Makes everybody ready, so that readiness alone would not keep the ticks down to one.
    given: (player) => staffOf(player).forEach((one) => Object.assign(one, { ...READY, level: 1 })),
  });
  Object.assign(lumo.TaskData, { IsGuiding: true, CurrTaskGuidanceId: 8001 });
  await game.open(lumo.StaffCommand.STAFF_TRAIN_UP);
  expect(game.view(lumo.StaffTrainUp)['ticked']).toHaveLength(1);
});

test('a refused promotion gives the buttons back; so does a list that is tapped away early', async () => {
  const { game, list } = await playWith(READY);
  await game.open(lumo.StaffCommand.STAFF_TRAIN_UP, { list });
  const page = game.view(lumo.StaffTrainUp);
  game.refuse('GReqStaffUpgrade');
  await game.tap(page.Btn_Cash);
  // After a refusal nothing may stay locked, or the player could not try again.
  expect([page.Btn_Cash.visible, lumo.EffAddLabel.IsLock]).toEqual([true, false]);
  lumo.RoleData.CompanyLevel = 25;
  await game.tap(page.Btn_Cash);
  // Taps near the corner, without waiting for the result list to finish.
  await game.tap({ x: 20, y: 20 });
  expect([game.shows(lumo.EffectStaffUpgrade), page.Btn_Cash.visible]).toEqual([false, true]);
});

test('who has gone on to a card before the answer came sees the promotion there', async () => {
  const { game, list } = await playWith(READY);
  await game.open(lumo.StaffCommand.STAFF_TRAIN_UP, { list });
  const page = game.view(lumo.StaffTrainUp);
  game.world.dice.load(WIN);
  // Keeps the answer back, so that the card can be opened while the promotion is still under way.
  game.hold('GReqStaffUpgrade');
  await game.tap(page.Btn_Cash);
  await game.tap(game.row<StaffTrainItem>(page.m_pList.list, 0).Btn_Profile);
  const card = game.view(lumo.StaffInfo);
  expect(game.read(card)).toContain(text('staff.level', 5));
  await game.release('GReqStaffUpgrade');
  // The same open card changes from level 5 to 6; it is not opened again.
  expect(game.read(card)).toContain(text('staff.level', 6));
});

test('a course is free three times, then paid by the head, until the day has none left', async () => {
  const { game, list } = await playWith({}, {});
  const [cash, leadership, left] = [game.player.role.cash, lumo.RoleData.LeaderExp, lumo.StaffGrowth.coursesLeft];
  await game.open(lumo.StaffCommand.STAFF_TRAIN_BASE, { list });
  // Two of the three free courses are used before the reload and the third after it, which shows
  // that the count outlives a reload.
  for (let n = 0; n < 2; n++) await game.tap(game.view(lumo.StaffTrainBase).offers[0].Btn_Train);
  await game.reload();
  await game.open(lumo.StaffCommand.STAFF_TRAIN_BASE, { list });
  const { Btn_Train } = game.view(lumo.StaffTrainBase).offers[0];
  await game.tap(Btn_Train);
  // The third course has cost nothing, and the button now asks 1200, that is 600 for each of the
  // two.
  expect([game.player.role.cash, Btn_Train.price?.amount]).toEqual([cash, 1200]);
  await game.tap(Btn_Train);
  // Four courses were taken in all, three free and one paid, so four are gone from the day's
  // stock.
  expect([game.player.role.cash, lumo.RoleData.LeaderExp, lumo.StaffGrowth.coursesLeft]).toEqual([
    cash - 1200,
    leadership + 8,
    left - 4,
  ]);
  // Looked up by id, because list was taken before the reload.
  expect(lumo.StaffData.m_pStaffList[list[0].staff_id].exp).toBe(memberOf(game.player, list[0].staff_id).exp);
  expect(departmentOf(game.player, DepartmentType.Administration).operation_num).toBe(4);

  // Uses up the day's courses on the client. The tap must then bring a message and send no
  // request, so the count of requests stays as it was.
  lumo.DepartmentData.SetOperationNum(DepartmentType.Administration, 0);
  const asked = sent(game, 'GReqStaffTrainList');
  await game.tap(Btn_Train);
  expect([sent(game, 'GReqStaffTrainList'), game.read().includes(text(720312))]).toEqual([asked, true]);
});

// The third case repeats the first with a delay: a late answer must lead to the same star and the
// same closing scene.
test.each([
  { roll: WIN, stars: 6, picture: 'FStaff_Star12_png' },
  { roll: LOSE, stars: 5, picture: 'FStaff_StarFail_png' },
  { roll: WIN, stars: 6, picture: 'FStaff_Star12_png', delay: 20_000 },
])('a try for the sixth star leaves $stars, and its scene closes by itself', async (sample) => {
  const { roll, stars, picture, delay = 0 } = sample;
  const { game, list } = await playWith({ stars: 5 });
  const silver = game.player.role.silver;
  await game.open(lumo.StaffCommand.STAFF_STARUPGRADE, list[0]);
  game.world.dice.load(roll);
  await game.tunnel(delay, () => game.tap(game.view(lumo.StaffStarUpgrade).Btn_SilverUp));
  const { star } = game.view(lumo.EffectStaffStarUp);
  await game.until(() => star.source === picture);
  expect(star.name).toBe('0');
  await game.until(() => !game.shows(lumo.EffectStaffStarUp));
  const staff = lumo.StaffData.m_pStaffList[list[0].staff_id];
  // The 800 silver are gone in each case, so a failed try costs as much as a successful one.
  expect([staff.stars, silver - game.player.role.silver, lumo.EffAddLabel.IsLock]).toEqual([stars, 800, false]);
});

test('a batch of stars takes the limit from the top, and an event lowers each price in gold, rounded up', async () => {
  const { game, list } = await playWith({ stars: 10 }, ...Array<Traits>(11).fill({ stars: 0 }));
  const limit = lumo.RoleData.GetPeopleLimit();
  // A rate of 500 lowers the gold price only; saleOf leaves silver as it is.
  lumo.ActivityData.StaffDiscount[57] = { type: 57, rate: 500 };
  await game.open(lumo.StaffCommand.STAFF_TRAIN_UP_STAR, { list });
  // The prices were written when the page opened, so they still show the event after it is
  // removed.
  delete lumo.ActivityData.StaffDiscount[57];
  const page = game.view(lumo.StaffTrainUpStar);
  // Each ticked member costs 3 gold or 40 silver. With a limit of 10, say, that would be 30 gold
  // or 400 silver.
  expect([page.Btn_Gold.price?.amount, page.Btn_Silver.price?.amount]).toEqual([3 * limit, 40 * limit]);
  await game.tap(page.Btn_Silver);
  expect(game.view(lumo.EffectStaffStarUpBatch).m_pShowData).toHaveLength(limit);
  // The member with ten stars does not use up a place: as many beginners as the limit allows have
  // gained their first star.
  expect(list.filter(({ stars }) => stars === 1)).toHaveLength(limit);
});
