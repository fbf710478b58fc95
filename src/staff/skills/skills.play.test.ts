import { expect, test } from 'vitest';
import { employ, makeStaff, memberOf } from '../../../practice/staff/roster.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const [WIN, LOSE] = [0, 0.999];

async function openOn(tab: string, order_skill: number, level = 10) {
  const game = await play({
    given: (player) => employ(player, makeStaff(player, { level, skills: [101, 202], skillLevel: 3 })),
  });
  const info = lumo.StaffData.everybody.at(-1)!;
  await game.open(lumo.StaffCommand.STAFF_SKILL_UP, { info: info.copyData(), order_skill });
  if (tab) await game.tap(text(`staff.tab.${tab}`));
  /** As client and server both have them. */
  const skills = (): string => {
    expect(info.skill).toEqual(memberOf(game.player, info.staff_id).skills);
    return info.skill.map(({ skill_id, level }) => `${skill_id}_${level}`).join();
  };
  return { game, skills };
}

test('ticked skills are tried together, and their rows are marked without a celebration', async () => {
  const { game, skills } = await openOn('', 0);
  const [page, silver] = [game.view(lumo.StaffSkillUp), game.player.role.silver];
  const price = page.Btn_Silver.price!.amount;
  game.world.dice.load(WIN, LOSE);
  await game.tap(page.Btn_Silver);
  expect([skills(), silver - game.player.role.silver]).toEqual(['101_4,202_3', price]);
  expect(page.m_pList.items.map(({ hasRisen }) => hasRisen)).toEqual([true, false]);
  expect(lumo.EffectManager.getIsPlaying()).toBe(false);
});

test.each([
  { roll: WIN, after: '101_3,202_3,210_1', word: 308318 },
  { roll: LOSE, after: '101_3,202_3', word: 308319 },
])('studying the skill that was asked for leaves $after', async ({ roll, after, word }) => {
  const { game, skills } = await openOn('skillLearn', 210);
  game.world.dice.load(roll);
  await game.tap(game.view(lumo.StaffSkillLearn).Btn_Learn);
  await game.wait(2700);
  expect(game.read(game.view(lumo.EffectStaffSkillLearn))).toContain(text(word));
  await game.until(() => !lumo.EffectManager.getIsPlaying());
  expect(skills()).toBe(after);
});

test('gold raises the odds of the next study, for less while an event runs', async () => {
  const { game } = await openOn('skillLearn', 210);
  const page = game.view(lumo.StaffSkillLearn);
  const goldOf = () => game.player.role.gold + game.player.role.binding_gold;
  const [gold, price, chance] = [goldOf(), page.Btn_Odds.price!.amount, page.Lbl_Chance.text];
  lumo.ActivityData.StaffDiscount[59] = { type: 59, rate: 500 };
  page.onrefresh();
  expect(page.Btn_Odds.price!.amount).toBe(price / 2);
  delete lumo.ActivityData.StaffDiscount[59];
  page.onrefresh();

  await game.tap(page.Btn_Odds);
  expect([gold - goldOf(), chance, page.Lbl_Chance.text]).toEqual([
    price,
    text('staff.chance', '60%'),
    text('staff.chance', '80%'),
  ]);
  await game.tap(page.Btn_Odds);
  expect([gold - goldOf(), game.toasts.at(-1)]).toEqual([price, text('staff.skill.oddsAreRaised')]);
  // Between the plain chance and the raised one.
  game.world.dice.load(0.7);
  await game.tap(page.Btn_Learn);
  await game.until(() => !lumo.EffectManager.getIsPlaying());
  expect(lumo.StaffData.everybody.at(-1)!.skill).toHaveLength(3);
});

test('a further skill waits for his level', async () => {
  const { game } = await openOn('skillLearn', 210, 5);
  await game.tap(game.view(lumo.StaffSkillLearn).Btn_Learn);
  expect(game.toasts).toContain(text('staff.skill.needsLevel', 6));
  expect(game.requests).not.toContain('GReqStaffSkillStudy');
});

test('a swap asks before levels are given up, and draws from the same kind', async () => {
  const { game, skills } = await openOn('skillSwap', 202);
  await game.tap(game.view(lumo.StaffSkillTrans).Btn_Silver);
  game.world.dice.load(WIN);
  await game.confirm();
  expect([skills(), game.shows(lumo.EffectStaffSkillTrans)]).toEqual(['101_3,201_1', true]);
});

test.each([
  { roll: WIN, after: '105_1,202_3', picture: 'FStaffSkill_105_png' },
  { roll: LOSE, after: '101_3,202_3', picture: 'Gray_FStaffSkill_105_png' },
])('an aimed swap leaves $after', async ({ roll, after, picture }) => {
  const { game, skills } = await openOn('skillAim', 105);
  game.world.dice.load(roll);
  await game.tap(game.view(lumo.StaffSkillSelectedTrans).Btn_Gold);
  while (game.shows(lumo.UIDialog)) await game.confirm();
  expect([skills(), game.view(lumo.EffectStaffSkillTrans).m_pIcon1.source]).toEqual([after, picture]);
});
