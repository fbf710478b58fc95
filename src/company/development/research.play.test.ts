/*
 * Plays the research bench through its buttons against a practice server whose dice and answers
 * the tests control. Most cases open the panel through bench with a prepared player, load the
 * dice, tap, wait for the celebration to end, and compare what the client shows with what was sent
 * or stored. They rely on building 2002 having seven pieces, 201 to 207, a table rate of 76% and a
 * step of 5%.
 */
import { expect, test, vi } from 'vitest';
import { departmentOf, yieldOf } from '../../../practice/company/departments.ts';
import { give, itemCount, MoneyEvent, type Player } from '../../../practice/kit/index.ts';
import { progress } from '../../../practice/task/progress.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/**
 * A draw wins when it lies below the chance, so 0 wins, and 0.999 loses against any chance up to
 * 99.9%.
 */
const [WINS, FAILS] = [0, 0.999];

/** The fountain square's pieces with these numbers. */
const holding =
  (...pieces: number[]) =>
  (player: Player) =>
    give(player, { item: pieces.map((n) => ({ id: 200 + n, num: 1 })) }, MoneyEvent.UseItem);

/**
 * The player is prepared before the game starts, so the pieces are there when the panel first
 * reads the bag. Call played after a celebration was started, to wait for its end.
 */
async function bench(given?: (player: Player) => unknown, public_type = 2002) {
  const game = await play({ given });
  await game.open(lumo.DevelopmentCommand.DevelopmentResearchPanel, { public_type });
  const view = game.view(lumo.DevelopmentCompositePanel);
  const played = () => game.until(() => !lumo.EffectManager.getIsPlaying());
  return { game, view, played };
}

test('the last piece is researched, the rate raised, and the drawing lies in the bag', async () => {
  const { game, view, played } = await bench(holding(1, 2, 3, 4, 5, 6));
  const drawings = lumo.BagData.GetNum(200);
  expect(view.getGuideNode()).toBeNull();
  // Two draws are loaded for the one research, and together they lead to 207, the missing piece.
  game.world.dice.load(WINS, FAILS);
  await game.tap(view.SilverResearchBtn);
  // The answer is in, but the piece is held back until the celebration has shown it.
  expect(lumo.BagData.GetNum(207)).toBe(0);
  await played();
  await game.wait(100);
  expect(view.getGuideNode()).toBe(view.ComposBtn);
  // With its pieces complete, 2002 has moved to the front of the strip.
  expect(game.row<InstanceType<typeof lumo.CompositeItem>>(view.cards.list, 0).data?.type).toBe(2002);

  await game.tap(view.PackageBtn);
  await game.tap(view.PackageBtn);
  expect(view.richRate.text).toContain('86%');
  // Two raises but one message: the first creates the rate entry silently, the second finds it and
  // reports 5.
  expect(game.toasts).toEqual([text(721284, 5)]);

  // 0.85 wins against 86% but would lose against 81%, so both raises must have counted.
  game.world.dice.load(0.85);
  await game.tap(view.ComposBtn);
  await played();
  await game.wait(100);
  // Compares the client's bag with the server's, so a drawing shown but not stored would be
  // noticed.
  expect([lumo.BagData.GetNum(200), itemCount(game.player, 200)]).toEqual([drawings + 1, drawings + 1]);
  expect(lumo.DevelopmentData.GetBuildingPartCount(2002)).toEqual([0, 7]);
  expect(view.richRate.text).toContain('76%');

  // The rise counts from the table's rate again, not from nothing.
  await game.tap(view.PackageBtn);
  // The entry is 0 by now. Measured from the table's 760, the new 810 is a rise of 5; measured
  // from 0 the message would say 81.
  expect(game.toasts.at(-1)).toBe(text(721284, 5));
});

test('what is unlocked can be composed, whatever level the hint of a locked building names', async () => {
  const { game, view } = await bench(holding(1, 2, 3, 4, 5, 6, 7));
  // Only the hint reads this column. The lock follows NeedResearchLevel, so the button has to keep
  // working.
  vi.spyOn(lumo.Config.BuildingPublic[2002], 'ComposeNeedResearchLevel', 'get').mockReturnValue(99);
  view.onrefresh();
  await game.tap(view.ComposBtn);
  expect(game.requests).toContain('GReqDrawingSynthesis');
});

test('a failed research costs a try; a refused one plays nothing and holds nothing', async () => {
  const { game, view, played } = await bench();
  const [left, limit] = lumo.DepartmentData.GetRemainResearchCount();
  game.world.dice.load(FAILS);
  await game.tap(view.SilverResearchBtn);
  expect(game.view(lumo.EffectResearch).m_pTitleName.text).toBe(text(721287));
  await played();
  game.refuse('GReqChipResearch');
  await game.tap(view.SilverResearchBtn);
  // The refused request must give back its hold, or the next research would be stopped by
  // IsStopPlayItem.
  expect([lumo.EffectManager.getIsPlaying(), lumo.PushNotify.IsStopPlayItem]).toEqual([false, false]);
  // Two taps, but only the failed research used up a try.
  expect(view.lblUses.text).toBe(`${left - 1}/${limit}`);
});

test('a failed composition keeps the bought rate, which the next login knows too', async () => {
  const { game, view, played } = await bench(holding(1, 2, 3, 4, 5, 6, 7));
  await game.tap(view.PackageBtn);
  game.world.dice.load(FAILS);
  await game.tap(view.ComposBtn);
  expect(game.view(lumo.EffectDevelopComposite).m_pTitleName.text).toBe(text(721289));
  await played();
  expect(lumo.PushNotify.IsStopPlayItem).toBe(false);
  await game.reload();
  // 760 from the table and one step of 50. After the reload the figure can only come from the
  // server.
  expect(lumo.DevelopmentData.GetBuildingCompositeRateWithType(2002)).toBe(810);
});

test('the failure of a drawing is told as its own, although another was begun before the answer', async () => {
  const pieces = [1, 2, 3, 4, 5, 6, 7];
  // Adding 100 gives 301 to 307, the pieces of building 2003.
  const { game } = await bench(holding(...pieces, ...pieces.map((n) => 100 + n)));
  game.world.dice.load(FAILS, FAILS);
  for (const type of [2002, 2003]) lumo.DevelopmentData.DevelopmentCompositeBuildingReq(type);
  await game.until(() => game.shows(lumo.EffectDevelopComposite));
  // Item 200 is the drawing of 2002, the first of the two requests.
  expect(game.view(lumo.EffectDevelopComposite).ItemNameLabel.text).toBe(lumo.IconHelper.getItemName(200));
});

test('raises that are on their way count against 100%, and a refused one does not', async () => {
  const { game, view } = await bench(undefined, 2001);
  game.refuse('GReqSynthesisRateAdd');
  await game.tap(view.PackageBtn);
  game.hold('GReqSynthesisRateAdd');
  // The answers are held back, so the shown rate stands still and only the raises under way can
  // stop the fifth tap.
  for (let taps = 0; taps < 5; taps++) await game.tap(view.PackageBtn);
  await game.release('GReqSynthesisRateAdd');
  await game.wait(200);
  // One refused request and four held ones. If the refused one still counted, only three would
  // have followed it.
  expect(game.requests.filter((name) => name === 'GReqSynthesisRateAdd')).toHaveLength(1 + 4);
  expect(game.toasts).toContain(text(721285));
  expect(view.richRate.text).toContain('100%');
});

test('without a try left nothing is sent until the next day', async () => {
  let uses = 0;
  const { game, view } = await bench((player) => {
    uses = departmentOf(player, 8).operation_num = yieldOf(player, 8).ResearchNum;
  });
  await game.tap(view.SilverResearchBtn);
  expect(game.toasts).toEqual([text(721237)]);
  expect(game.requests).not.toContain('GReqChipResearch');

  // On the server the next day may have begun already. A count without a date is today's.
  for (const ymd of [lumo.Utils.getServerTimeYmd() + 1, 0]) {
    lumo.DepartmentData.getDepartmentItem(8).ymd = ymd;
    expect(lumo.DepartmentData.GetRemainResearchCount()).toEqual([0, uses]);
  }

  await game.skip({ hours: 24 });
  // The panel is fetched again after the skip, so its parts are not taken from the earlier view.
  const { lblUses, SilverResearchBtn } = game.view(lumo.DevelopmentCompositePanel);
  expect(lblUses.text).toBe(`${uses}/${uses}`);
  await game.tap(SilverResearchBtn);
  expect(game.requests).toContain('GReqChipResearch');
});

test('a locked building shows no pieces, and leads to the department', async () => {
  const { game, view } = await bench(undefined, 2010);
  expect(view.m_pPartGroup.visible).toBe(false);
  await game.tap(view.linkUpgrade);
  expect(game.shows(lumo.DepartmentUpgradeView)).toBe(true);
});

test('things that come into the bag leave the strip where the player looks', async () => {
  const { game, view } = await bench(undefined, 2001);
  view.cards.scrollTo(400);
  // A new piece refreshes the panel. Building 2001 keeps its place, so the strip must not scroll
  // back to it.
  game.world.act(() => holding(1)(game.player));
  await game.wait(200);
  expect(view.cards.scroller.scrollX).toBe(400);
});

test('the tutorial’s gift is enough for a first drawing, which cannot fail', async () => {
  // The list of guide rewards is emptied first, so that the gift can be claimed in this test.
  const { game, view, played } = await bench((player) => (progress(player).guideRewards = []), 2001);
  const drawings = lumo.BagData.GetNum(100);
  lumo.MainTaskModule.GReqGetGuideReward(2);
  await game.wait(200);
  view.onrefresh();
  // Even a draw of 0.999 has to succeed here.
  game.world.dice.load(FAILS);
  await game.tap(view.ComposBtn);
  await played();
  expect(lumo.BagData.GetNum(100)).toBe(drawings + 1);
});
