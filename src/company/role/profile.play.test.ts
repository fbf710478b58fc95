import { describe, expect, test } from 'vitest';
import { skillOf, standing } from '../../../practice/role/standing.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { RoleMedalItem } from './RoleMedalItem.ts';

async function askForHonor(game: Playing) {
  await game.open(lumo.RoleCommand.ROLE_INFO);
  const view = game.view(lumo.RoleInfo);
  await game.tap(view.btnUpgrade);
  return view;
}

async function openSkill(game: Playing, skillId: number) {
  await game.open(lumo.RoleCommand.ROLE_SKILL, { skillId });
  return game.view(lumo.RoleSkill);
}

describe('the honour title', () => {
  test('is bought with personal cash, which the money log lists', async () => {
    const game = await play();
    const cash = lumo.RoleData.PersonalCash;
    const view = await askForHonor(game);
    expect(await game.confirm()).toContain('120,000');
    expect((await game.celebrate()).join()).toContain(text(110003));
    expect([view.lblHonor.text, standing(game.player).honor]).toEqual([text(110003), 3]);
    expect(view.lblPersonalCash.text).toBe(lumo.Utils.formatNumber2(cash - 120_000));
    // A partner of the consortium makes a present.
    await game.push('GResPersonalCash', { personal_cash: cash });
    expect(view.lblPersonalCash.text).toBe(lumo.Utils.formatNumber2(cash));
    await game.open(lumo.RoleCommand.ROLE_MONEY_INFO, 1);
    expect(game.read()).toContain(text(2001001));
  });

  test('is celebrated by its name, however late the answer comes', async () => {
    const game = await play();
    await askForHonor(game);
    await game.tunnel(20_000, () => game.confirm());
    expect((await game.celebrate()).join()).toContain(text(110003));
  });

  test.each([
    { lack: { leader_exp: 149, prestige_exp: 0 }, advice: 711071 },
    { lack: { leader_exp: 150, charm_exp: 79, prestige_exp: 0 }, advice: 711081 },
    { lack: { leader_exp: 150, charm_exp: 80, prestige_exp: 399 }, advice: 711091 },
  ])('with $lack gives advice $advice', async ({ lack, advice }) => {
    const game = await play({ given: (player) => Object.assign(standing(player), lack) });
    await askForHonor(game);
    expect(game.read()).toContain(text(advice));
    expect(game.requests).not.toContain('GReqUpgradeRoleHonor');
  });
});

describe('a skill', () => {
  test('is learned, and then raised by ten levels at once', async () => {
    const game = await play({ given: (player) => (player.role.silver = 100_000) });
    const view = await openSkill(game, 8);
    await game.tap(view.btnMain);
    expect((await game.celebrate()).join()).toContain(text(118001));
    await game.tap(view.boxTenLevels);
    const [silver, price] = [lumo.RoleData.Silver, view.cost.price!.amount];
    await game.tap(view.btnMain);
    await game.celebrate();
    expect(skillOf(game.player, 8)).toEqual({ skill_id: 8, level: 11, progress: 0 });
    expect(lumo.RoleSkillManager.getSkillMap()[8]).toEqual(skillOf(game.player, 8));
    expect(lumo.RoleData.Silver).toBe(silver - price);
    expect([view.lblNow.text, view.progressBar.lb_Value.visible]).toEqual(['+5.5%', true]);
    expect(view.btnMain.whyNot).toBe(text(719014));
  });

  test('has risen by ten levels and no more, however late the answer comes', async () => {
    const game = await play({ given: (player) => (player.role.silver = 100_000) });
    const level = lumo.RoleSkillManager.GetSkillLevel(1);
    const view = await openSkill(game, 1);
    await game.tap(view.boxTenLevels);
    await game.tunnel(20_000, () => game.tap(view.btnMain));
    expect((await game.celebrate()).join()).toContain(`${level}\n${level + 10}`);
  });

  test.each([
    { skill: 1, name: 'GReqRoleSkillUp' },
    { skill: 8, name: 'GReqRoleLearnSkill' },
  ] as const)('stays as it is, uncelebrated, when $name is refused', async ({ skill, name }) => {
    const game = await play();
    const level = lumo.RoleSkillManager.GetSkillLevel(skill);
    const view = await openSkill(game, skill);
    game.refuse(name);
    await game.tap(view.btnMain);
    expect([lumo.RoleSkillManager.GetSkillLevel(skill), lumo.EffectManager.getIsPlaying()]).toEqual([level, false]);
  });

  test('that is not open cannot be learned, and its card is brought into view', async () => {
    const game = await play();
    const view = await openSkill(game, 11);
    await game.tap(view.btnMain);
    expect(game.toasts).toEqual([text(119208, 18)]);
    expect(game.requests).not.toContain('GReqRoleLearnSkill');
    expect([view.cards.leftArrow.visible, view.cards.rightArrow.visible]).toEqual([true, false]);
  });

  test('rises through its levels to the top, where nothing is left over', async () => {
    await play();
    const { RoleSkillManager } = lumo;
    RoleSkillManager.addSkillProgress(9, 0);
    RoleSkillManager.addSkillProgress(9, 2800 + 5800 + 7);
    expect(RoleSkillManager.getSkillMap()[9]).toMatchObject({ level: 3, progress: 7 });
    RoleSkillManager.addSkillProgress(9, 1e9);
    expect(RoleSkillManager.getSkillMap()[9]).toMatchObject({ level: 8, progress: 0 });
  });
});

describe('medals', () => {
  test('the tapped one is chosen, and stays so when another runs out and moves down', async () => {
    const game = await play({
      given: (player) => (standing(player).role_medals = [{ medal_id: 5, end_time: player.seconds + 60 }]),
    });
    await game.open(lumo.RoleCommand.ROLE_INFO);
    await game.tap(text(110103));
    const { medals } = game.view(lumo.RoleMedal);
    const order = () => medals.items.map(({ medal_id }) => medal_id);
    expect([order(), medals.list.selectedIndex]).toEqual([[5, 1, 2, 3, 4, 6], 3]);
    await game.skip({ minutes: 1 });
    await game.wait(1000);
    expect([order(), medals.list.selectedIndex]).toEqual([[1, 2, 3, 4, 5, 6], 2]);
    expect(game.row<RoleMedalItem>(medals.list, 4).btnGo.visible).toBe(true);
  });

  test('half an hour in the game earns one', async () => {
    const game = await play({ given: (player) => (standing(player).role_medals = []) });
    game.world.isLively = true;
    await game.skip({ minutes: 28 });
    for (let second = 0; second < 240 && !lumo.Medals.isHeld(1); second++) await game.skip({ seconds: 1 });
    expect((await game.celebrate()).join()).toContain(text(110131, 30));
  });
});

test('the bag is a tab of the profile, and the wish for a skill does not disturb it', async () => {
  const game = await play();
  await openSkill(game, 3);
  await game.tap(text(730100));
  expect(game.shows(lumo.BagItemPanel)).toBe(true);
  await game.tap(text(119200));
  expect(game.view(lumo.RoleSkill).lblName.text).toBe(text(111003));
});

test('a higher title raises the expected income', async () => {
  const game = await play();
  const income = lumo.ShopData.ExpIncome;
  await askForHonor(game);
  await game.confirm();
  await game.celebrate();
  expect(lumo.ShopData.ExpIncome).toBeGreaterThan(income);
});
