import type { Player } from '../../../practice/Player.ts';
import { employ, makeStaff } from '../../../practice/staff/roster.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

/** A page about a newcomer with these skills. */
const page = (tab: number, skills: number[], order_skill = 0) => ({
  arrange: (player: Player) => void employ(player, makeStaff(player, { level: 10, stars: 3, skills, skillLevel: 4 })),
  async open(game: Visitor) {
    await game.open(lumo.StaffCommand.STAFF_SKILL_UP, { info: lumo.StaffData.everybody.at(-1)!, order_skill });
    if (tab) lumo.UpManager.currentTagPanal!.selectTab(tab);
  },
});

const THREE = [101, 104, 202];

export const samples: Samples = {
  StaffSkillUp: page(0, THREE),
  'StaffSkillUp.marked': {
    ...page(0, THREE),
    async open(game) {
      await page(0, THREE).open(game);
      await game.tap(game.view('StaffSkillUp').Btn_Silver);
    },
    allow: { aged: { StaffSkillUp: 'It trains him each time.' } },
  },
  'StaffSkillUp.empty': page(0, []),
  StaffSkillTrans: page(1, THREE, 202),
  'StaffSkillTrans.empty': page(1, []),
  StaffSkillSelectedTrans: page(2, THREE, 105),
  'StaffSkillSelectedTrans.empty': page(2, []),
  StaffSkillLearn: page(3, THREE, 210),
  'StaffSkillLearn.full': page(3, [...THREE, 107, 205]),
};
