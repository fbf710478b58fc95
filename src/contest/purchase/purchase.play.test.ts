/*
 * Checks the rules for powers, treatment and restrictions by feeding made-up records straight into
 * the client, and the placing of the tip by measuring it. Most of the records come through scan,
 * which imitates a server answer with a single centre; restrictions are also pushed as news.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { PurchaseCenter } from '../../net/messages.ts';

const CENTRE = 1001;

function scan(centre: Partial<PurchaseCenter>): void {
  lumo.PurchaseModule.ResPurchaseScan({ center_infos: [{ center_id: CENTRE, ...centre } as PurchaseCenter] });
}

test('powers add up, and their ratios are strict', async () => {
  await play();
  // The limits are strict: 100 of 1000 is exactly a tenth and earns only the 1 for rank 10, while
  // 101 earns 2 even at rank 11. With nothing in the centre yesterday, even rank 1 is worth 0.
  const cases = [
    [{ role_cash: 600, yesterday_cash: 1000, self_rank: 1 }, 11],
    [{ role_cash: 600, yesterday_cash: 0, self_rank: 1 }, 0],
    [{ role_cash: 100, yesterday_cash: 1000, self_rank: 10 }, 1],
    [{ role_cash: 101, yesterday_cash: 1000, self_rank: 11 }, 2],
  ] as const;
  for (const [centre, percent] of cases) {
    scan(centre);
    expect(lumo.PurchaseData.getAllPowerDecrease(CENTRE)).toBe(percent);
  }
});

test('different treatment favours the first clan, spares newcomers, and ends on the second', async () => {
  await play();
  const now = lumo.Utils.getServerTime();
  const change = (level: number, rank: number, dif_cd: number): number => {
    lumo.RoleData.CompanyLevel = level;
    scan({ open_dif_treat: 1, rank, dif_cd });
    return lumo.PurchaseData.getPowerDiffrence(CENTRE);
  };
  // The last case has dif_cd equal to the present second, which already counts as ended.
  expect([change(13, 2, now + 1), change(12, 2, now + 1), change(12, 1, now + 1), change(13, 2, now)]).toEqual([
    10, 0, -5, 0,
  ]);
});

test("a clan's new restriction is not hidden by its old one", async () => {
  const game = await play();
  lumo.ClanInfo.ClanId = 7;
  scan({ restrict: 1 });
  expect(lumo.PurchaseData.purchaseShopLeft(CENTRE)).toBe(0);
  const now = lumo.Utils.getServerTime();
  // The first restriction ran out a minute ago, the second has ten minutes left. Expecting more
  // than 590 allows for seconds that pass during the test.
  for (const time of [now - 60, now + 600]) {
    await game.push('GResPurchaseRestrictListen', { center_id: CENTRE, clan: { clan_id: 7, time, clan_name: 'Ours' } });
  }
  expect(lumo.PurchaseData.purchaseShopLeft(CENTRE)).toBeGreaterThan(590);
});

test('the tip stays on the screen, points at its anchor and goes with it, and can be shown again', async () => {
  const game = await play();
  const anchor = lumo.ApplicationMediator.app().topLevel.addChild(Object.assign(new Group(), { x: 700, y: 500 }));
  const tip = lumo.PurchaseTipsView.instance;
  tip.showTips('First', anchor);
  await game.wait(100);
  tip.removeFromParent();
  tip.showTips('A rather longer explanation', anchor);
  await game.wait(100);
  const { x, y, width, height, m_pArrow } = tip.m_pTips;
  // The right edge keeps 15 from a stage 750 wide, and the arrow stands 8 left of the anchor's
  // 700.
  expect([x + width, y + height, x + m_pArrow.x]).toEqual([735, 500, 692]);
  expect(game.read(tip)).toContain('A rather longer explanation');
  anchor.removeFromParent();
  expect(lumo.PurchaseTipsView.instance).not.toBe(tip);
});
