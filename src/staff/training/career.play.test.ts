/*
 * Plays one whole career through the real dialogs: a clerk who falls short of a post is led from
 * one remedy to the next until he holds it. The game is first arranged so that he is the only
 * clerk and nobody is idle. Then the same job button is tapped before each remedy, and each time
 * the message must name the next thing in the way.
 */
import { expect, test } from 'vitest';
import { company } from '../../../practice/company.ts';
import { dismiss, employ, employAt, holderOf, makeStaff, staffOf, StaffPost } from '../../../practice/staff/roster.ts';
import { play } from '../../../tests/support/play.ts';
import { departmentPost, DepartmentType } from '../../core/shared/departments.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';

/** Vacant in the grown company; it asks for two stars, level 3 and skill 204. */
const POST = departmentPost(DepartmentType.Administration, 3);

test('a clerk is too weak for a post: the dialogs lead him over skill, star and level out of his shop', async () => {
  const game = await play({
    given(player) {
      const others = staffOf(player).filter(
        ({ position }) => position === StaffPost.IDLE || position === StaffPost.CLERK,
      );
      for (const staff of others) dismiss(player, staff);
      // With nobody idle the panel would offer hiring.
      employ(player, makeStaff(player));
      // Short on each count that the post asks for: level 2 of 3, one star of two, and no skill
      // 204.
      const traits = { level: 2, stars: 1, skills: [], exp: 200, ability: 200, loyalty: 200 };
      employAt(player, StaffPost.CLERK, traits, { at: company(player).shops[0] });
    },
  });
  // He was employed last, so he stands at the end of the list.
  const clerk = lumo.StaffData.everybody.at(-1)!;
  await game.open(lumo.DepartmentCommand.DEPARTMENT_UPGRADE, DepartmentType.Administration);
  await game.tap(game.view(lumo.DepartmentUpgradeView).btnUpgrade);
  const panel = game.view(lumo.DepartmentStallPanel);
  panel['organizer'].wish({ filter: { position: lumo.StaffPositionFilter.Clerk } });
  panel.onrefresh();

  // The order matters: skill, star, level, and only then leaving the shop.
  const remedies: [message: number, button: () => ComButton][] = [
    [508869, () => game.view(lumo.StaffSkillLearn).Btn_Learn],
    [508868, () => game.view(lumo.StaffStarUpgrade).Btn_SilverUp],
    [508870, () => game.view(lumo.StaffTrainUp).Btn_Cash],
    [508889, () => game.view(lumo.StaffInfo).m_pStaffInfoSub.Btn_Leave],
  ];
  for (const [message, button] of remedies) {
    await game.tap(panel.m_pJobBtn);
    expect(await game.confirm()).toContain(text(message));
    game.world.dice.load(0);
    await game.tap(button());
    await game.celebrate();
    lumo.UpManager.history();
    await game.wait(600);
  }
  await game.tap(panel.m_pJobBtn);
  // Checks the post from both sides: who holds it for the player, and the position in the client's
  // own record.
  expect([holderOf(game.player, POST)?.staff_id, clerk.position]).toEqual([clerk.staff_id, POST]);
});
