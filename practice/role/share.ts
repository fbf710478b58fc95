/*
 * Gives a new role its standing according to its level: honour, experience, skills, titles and
 * medals. Values are written straight into the standing, except for titles, which go through
 * grantTitle.
 */
import { MedalType } from '../../src/company/role/MedalType.ts';
import { share, table } from '../kit/index.ts';
import { honorRow, medalRow, skillRow, standing } from './standing.ts';
import { grantTitle } from './titles.ts';

/**
 * Level 20 gives honour 3, for instance.
 */
const LEVELS_PER_TITLE = 7;
/** A skill that has only just opened is still to be learned. */
const LEVELS_BEFORE_LEARNING = 2;
const MEDALS = {
  complete: [MedalType.MTHardWorking, MedalType.MTLeader],
  tycoon: [MedalType.MTHardWorking, MedalType.MTCharity, MedalType.MTCredit, MedalType.MTTutor],
  rival: [],
};
/** Kind and index. */
const TITLES = {
  complete: [
    [2, 1],
    [2, 3],
  ],
  tycoon: [
    [1, 1],
    [2, 2],
    [2, 3],
    [3, 1],
    [5, 2],
  ],
  rival: [],
};

export const roleShare = share('role', [], (player, { kind, level, dice }) => {
  const role = standing(player);
  // The cap leaves room above, because the row of the next title is read without a check.
  role.honor = Math.min(1 + Math.floor(level / LEVELS_PER_TITLE), table('RoleHonor').length - 2);
  // The next title is theirs for the asking.
  const next = honorRow(role.honor + 1)!;
  role.leader_exp = Math.round(next.LeadershipLimit * 1.2);
  role.charm_exp = Math.round(next.CharmLimit * 1.05);
  role.prestige_exp = Math.round(next.PrestigeLimit * 1.4);

  // The row at level 0 tells when a skill opens.
  for (const { SkillId, NeedLevel } of table('RoleSkillLevel').filter(({ SkillLevel }) => SkillLevel === 0)) {
    if (level < NeedLevel + LEVELS_BEFORE_LEARNING) continue;
    // At level 30, a skill opened at 10 with a roll of 60 reaches 12.
    let reached = Math.ceil(((level - NeedLevel) * dice.between(50, 75)) / 100);
    // Steps down to a level the table has; the row at 0 ends the search.
    while (!skillRow(SkillId, reached)) reached--;
    // At most six tenths of the next level's price, or 0 when there is no next level.
    const progress = Math.floor(((skillRow(SkillId, reached + 1)?.NeedSilver ?? 0) * dice.between(1, 6)) / 10);
    role.skills.push({ skill_id: SkillId, level: reached, progress });
  }

  for (const [type, index] of TITLES[kind]) grantTitle(player, type, index);
  role.role_medals = MEDALS[kind].map((medal_id) => ({
    medal_id,
    end_time: player.seconds + medalRow(medal_id).AdditionTime - dice.between(60, 3600),
  }));
});
