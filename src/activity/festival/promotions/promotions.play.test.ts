/*
 * Plays the promotion panels in a simulated game: a season is chosen, a view is opened and tapped,
 * and then the view, the player or the list of requests is looked at. Some tests lose or refuse an
 * answer on purpose, to see that the panel gets on without it. openFund() and tellDates() prepare
 * the tests about funds: the one a player who has recharged, the other an activity of which no
 * more than the dates is known.
 */
import { expect, test } from 'vitest';
import { chooseSeason, happened, type Row, table } from '../../../../practice/kit/index.ts';
import { play, type Playing } from '../../../../tests/support/play.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { SuperFundItem } from './SuperFundItem.ts';

test('a gift is grabbed once a round, and whoever waits sees the next round begin', async () => {
  // Date.UTC counts months from 0, so 9 is October. The clock starts half a minute past the hour.
  const game = await play({ at: Date.UTC(2026, 9, 20, 4, 0, 30), given: (_, world) => chooseSeason(world, 'fairs') });
  await game.open(lumo.ActivityCommand.JonSendGift);
  const view = game.view(lumo.JonSendGift);
  const { silver } = game.player.role;
  await game.tap(view.btnGrab);
  expect([game.player.role.silver - silver, view.btnGrab.text, view.btnGrab.gray]).toEqual([150, text(715308), true]);
  await game.skip({ minutes: 4 });
  // The view is neither reopened nor tapped in between, so the button has to come back through the
  // panel's own events or timer.
  await game.until(() => !view.btnGrab.gray);
  expect([view.grpRound.visible, view.btnGrab.text]).toEqual([true, text(715307)]);
});

test('whoever waits for the next round of gifts asks for it when the server keeps silent', async () => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'fairs') });
  await game.open(lumo.ActivityCommand.JonSendGift);
  const next_start_time = lumo.Utils.getServerTime() + 60;
  // No gifts and no time left send the panel straight into endRound(), which sets its timer to 61
  // seconds: 60 to the next start and one more.
  await game.push('GResJonGiftDetail', { number: 0, round_left_time: 0, next_start_time, haved_reward: 0 });
  // Counted before the wait, so that the request made on opening is not taken for the one
  // expected.
  const asked = game.requests.length;
  // One second longer than the panel's own wait of 61.
  await game.wait(62_000);
  expect(game.requests.slice(asked)).toContain('GReqActivityConfigDetailed');
});

/** The first fund's condition is met. */
async function openFund() {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'sales');
      player.role.gold = 500;
      // Takes the first row that gives at least 60 and less than 300 gold. The cast holds only as
      // long as the table has such a row.
      const goods = table('BuyGold').find(({ Gold }) => Gold >= 60 && Gold < 300) as Row<'BuyGold'>;
      happened(player, 'recharge', { goods, count: 1 });
    },
  });
  await game.open(lumo.ActivityCommand.Open_SuperFundPanle);
  return { game, view: game.view(lumo.SuperFund) };
}

test('a fund is bought once enough was recharged, and pays its first day at once', async () => {
  const { game, view } = await openFund();
  const [first] = lumo.SuperFundModule.SuperFundData!.list!;
  const { gold, binding_gold } = game.player.role;
  // Another fund was chosen, whose page is still to come: what is bought is the one on show.
  game.lose('GReqActivityConfigDetailed');
  // The details this tap asks for are lost, so the first fund stays on show although DefaultStyle
  // already names the second.
  await game.tap(view.grpFunds.getChildAt(1));
  await game.tap(view.btnAction);
  // Set back to the first fund, so that the refresh after the purchase shows the bought one and
  // its button can vanish.
  lumo.SuperFundModule.DefaultStyle = first.type;
  await game.until(() => !view.btnAction.visible);
  // The price may come out of either kind of gold, so the sum of both is compared.
  expect(gold + binding_gold - game.player.role.gold - game.player.role.binding_gold).toBe(first.spend);
  const before = game.player.role.binding_gold;
  const day = game.row<SuperFundItem>(view.days.list, 0);
  await game.tap(day.btnGet);
  await game.until(() => day.hasGet.visible);
  expect(game.player.role.binding_gold - before).toBe(60);
  // The second day still has to wait, though the first has just been paid.
  expect(game.row<SuperFundItem>(view.days.list, 1).btnGet.enabled).toBe(false);
});

/** What a new day tells of the funds before their details. */
function tellDates(): void {
  const [type, start_date] = [lumo.ActivityTyps.SuperFund, lumo.Utils.getServerTime()];
  // A window of one day, 86,400 seconds, that begins now.
  const dates = { start_date, end_date: start_date + 86_400 };
  lumo.ActivityData.takeActList([{ type, ...dates, id: 1, switch_state: 1, remark: '', is_config: 0 }]);
}

test('a fund is bought also while the new day has told no more than its dates', async () => {
  const { game, view } = await openFund();
  // Told while the fund is already on show, so the purchase has to work from the fund the panel
  // has kept.
  tellDates();
  await game.tap(view.btnAction);
  await game.until(() => !view.btnAction.visible);
  expect(game.requests).toContain('GReqBuySuperFoundation');
});

test('funds that are opened before their details have their tabs all the same', async () => {
  const { game, view } = await openFund();
  const tabs = view.grpFunds.numChildren;
  await game.close();
  // Told while the panel is closed, so the next opening starts from the dates alone and has to add
  // its tabs when the details come.
  tellDates();
  await game.open(lumo.ActivityCommand.Open_SuperFundPanle);
  // Asking for more than one tab as well keeps two empty panels from passing as equal.
  expect([tabs > 1, game.view(lumo.SuperFund).grpFunds.numChildren]).toEqual([true, tabs]);
});

test('a super member whose numbers are refused can try again, also when the server does not invite him anew', async () => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'pioneers') });
  await game.open(lumo.ActivityCommand.SuperVip);
  const view = game.view(lumo.SuperVip);
  await game.type(view.inputAccount, '123456');
  await game.type(view.inputMobile, '13800000000');
  game.refuse('GReqSuperMemberReward');
  // With the new activity list lost too, a button that is still in the menu was kept after the
  // refusal and not brought back by a fresh invitation.
  game.lose('GReqActivityConfig');
  await game.tap(view.btnGet);
  await game.confirm();
  expect(lumo.MenuBtnData.btnList!.has('SuperVip')).toBe(true);
  await game.tap(view.btnGet);
  await game.confirm();
  expect([lumo.MenuBtnData.btnList!.has('SuperVip'), game.shows(lumo.SuperVip)]).toEqual([false, false]);
});

test.each([
  ['fairs', 'BuildingAdvertisementView', (game: Playing) => game.view(lumo.BuildingAdvertisementView).btnGo],
  ['sales', 'PresellView', (game: Playing) => game.view(lumo.PresellView).cb_goto],
] as const)('whoever follows the buildings that are promoted (%s) finds their drawings', async (season, page, way) => {
  const game = await play({ given: (_, world) => chooseSeason(world, season) });
  await game.open(lumo.ActivityCommand[page]);
  const { PromotionData, ActivityData, Config, LanternAndLoverData } = lumo;
  const promoted = PromotionData.BuildingAdvertisementData?.building_type;
  // An advertisement stands for two buildings, the type it names and the next one; without an
  // advertisement the presale's single building is looked for.
  const buildings = promoted ? [promoted, promoted + 1] : [ActivityData.presellData!.item_type];
  await game.tap(way(game));
  expect(game.shows(lumo.RechargePanel2)).toBe(true);
  const { info } = LanternAndLoverData.getOtherDataByType(lumo.ActivityTyps.EveryRecharge)!;
  const won = info.flatMap(({ rewards }) => rewards!.items.map(({ item_id }) => item_id));
  // The drawings have to be among the rewards of the recharge event; others may lie beside them,
  // in any order.
  expect(won).toEqual(expect.arrayContaining(buildings.map((type) => Config.BuildingPublic[type].NeedDrawing)));
});
