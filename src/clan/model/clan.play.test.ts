/*
 * Plays the clan model against the real tables: posts and their additions, what outlasts leaving a
 * clan or changing the account, and the sums of the investments. Each test starts the game with
 * `play` before it touches `lumo`.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { ClanPosition, ClanSkillType } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import type { ClanMemberRecord } from './records.ts';

function join(Position: ClanPosition): void {
  const ClanSkill = [{ type: ClanSkillType.MemberManage, skill_level: 3, progress: 0 }];
  Object.assign(lumo.ClanInfo, { ClanId: 7, ClanLevel: 4, Position, ClanSkill, SilverNum: 5 });
  // Comes after the skill is set, because the row takes in the places that the skill adds.
  lumo.ClanInfo.ConfigClanDetail = lumo.ClanUtil.getClanLevelConfig(4);
}

test('a post has its rank and its addition, and the skill adds places to a copy of the row', async () => {
  await play();
  const { ClanInfo, Config } = lumo;
  const holds = () => [1, 2, 3, 4].map((post) => ClanInfo.isNeedPresidentUp(post));
  expect([holds(), ClanInfo.AddPositionFun()]).toEqual([[false, false, false, false], 0]);
  join(ClanPosition.VicePresident);
  // Position 2 reaches posts 2 and 3 but not 1, and post 4 is no office. The table holds tenths,
  // so 88 gives 8.8.
  expect([holds(), ClanInfo.AddPositionFun()]).toEqual([[false, true, true, false], 8.8]);
  // The skill adds 3 places to the 18 of the table, whose own row must stay at 18.
  expect([ClanInfo.ConfigClanDetail?.MemberNumber, Config.ClanLevel[4].MemberNumber]).toEqual([21, 18]);
  expect(lumo.ClanUtil.getClanLevelConfig(31)).toBeUndefined();
});

test('leaving keeps a few counters; the next account sees nothing', async () => {
  const game = await play();
  const { ClanInfo } = lumo;
  join(ClanPosition.President);
  ClanInfo.CanInvestCash = 9;
  ClanInfo.onClear();
  expect({ ...ClanInfo }).toMatchObject({
    ClanId: 0,
    Position: 0,
    ClanSkill: [],
    CanInvestCash: undefined,
    SilverNum: 5,
  });
  join(ClanPosition.President);
  await game.changeAccount('complete');
  // `SilverNum` outlasts leaving a clan, but not a change of account.
  expect({ ...ClanInfo }).toMatchObject({ Position: 0, ClanSkill: [], SilverNum: 0 });
});

test('investments are summed up against the limits of the skill', async () => {
  await play();
  lumo.ClanInfo.ClanRoles = { list: [{ rid: 1 }, { rid: 2 }] as ClanMemberRecord[] };
  lumo.ClanInfo.InvestedList = [{ rid: 1, investment_cash: 500000, share: 0.25, company_wealth: 4000000 }] as never;
  const summary = new lumo.ClanInvestData();
  summary.CountClanInvest();
  expect(summary).toMatchObject({ invested_num: 1, fund_total: 1000000, can_invest_list: [{ rid: 2 }] });
  // With no skill set, the row of level 0 applies: 2000000 less the 500000 invested.
  expect(lumo.ClanInfo.CanInvestCash).toBe(1500000);
});
