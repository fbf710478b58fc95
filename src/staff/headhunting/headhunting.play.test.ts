import { expect, test } from 'vitest';
import { inbox, type Player } from '../../../practice/kit/index.ts';
import { isProtected, outbids, poachesToday } from '../../../practice/staff/poaching.ts';
import {
  dismiss,
  memberOf,
  staffOf,
  StaffPost,
  StaffPostKind,
  teamOf,
  unseat,
} from '../../../practice/staff/roster.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const rivalOf = ({ player, world }: Playing, isWeaker: boolean): Player =>
  world.rivals.find((rival) => !isProtected(rival) && outbids(player, rival) === isWeaker)!;

async function survey(game: Playing, { role }: Player) {
  await game.open(lumo.HeadhuntingCenterCommand.SECOND);
  await game.tap(game.view(lumo.TargetCompanyPanelView).Btn_Survey);
  const search = game.view(lumo.CompanySurveyView);
  await game.type(search.m_pInput, role.nick, { enter: true });
  await game.tap(game.row(search.m_pList.list, 0));
  await game.tap(search.Btn_Probe);
  if (game.shows(lumo.UIDialog)) await game.confirm();
  return game.view(lumo.TargetCompanyPanelView);
}

async function poachFirst(
  game: Playing,
  page: Pick<InstanceType<typeof lumo.HeadhuntingPage>, 'm_pList' | 'Btn_Poach'>,
) {
  await game.tap(game.row(page.m_pList.list, 0));
  await game.tap(page.Btn_Poach);
}

async function watchDuel(game: Playing) {
  const duel = game.view(lumo.EffectHeadhuntingPoach);
  await game.tap({ x: 20, y: 20 });
  await game.wait(10_000);
  return duel;
}

test('survey, poach, look; the next is gone already and leaves the list; then the company is spared', async () => {
  const game = await play();
  const rival = rivalOf(game, true);
  const page = await survey(game, rival);
  const [wanted, next] = page.m_pList.items;
  await poachFirst(game, page);
  await game.tap((await watchDuel(game)).Btn_Look);
  expect(game.view(lumo.StaffInfo).info).toMatchObject({ head: wanted.head, level: wanted.level, position: 0 });
  expect(lumo.StaffData.staff_list_count).toBe(staffOf(game.player).length);
  expect(teamOf(rival, StaffPostKind.Contest)).toHaveLength(6);
  await game.close();

  await game.open(lumo.HeadhuntingCenterCommand.SECOND);
  const again = game.view(lumo.TargetCompanyPanelView);
  await poachFirst(game, again);
  expect(game.toasts.at(-1)).toBe(text('poach.resting'));
  await game.skip({ minutes: 2 });
  const gone = again.m_pList.items[0].staff_id;
  dismiss(rival, memberOf(rival, gone));
  await poachFirst(game, again);
  expect([gone, game.toasts.at(-1)]).toEqual([next.staff_id, text(15008)]);
  expect(again.m_pList.items.map(({ staff_id }) => staff_id)).not.toContain(gone);

  await poachFirst(game, again);
  expect(game.toasts.at(-1)).toBe(text(292270, 1));
  poachesToday(rival).lost = 3;
  await poachFirst(game, again);
  expect(game.toasts.at(-1)).toBe(text(292269, 3));
});

test('a stronger company keeps its staff; the try is paid and counted, and the survey runs out', async () => {
  const game = await play();
  const page = await survey(game, rivalOf(game, false));
  const [count, silver] = [lumo.StaffData.staff_list_count, game.player.role.silver];
  const price = lumo.Config.StaffPoach[page.m_pList.items[0].level].NeedSilver;
  await poachFirst(game, page);
  const duel = await watchDuel(game);
  expect([duel.Lbl_Title.text, duel.Btn_Look.visible, duel.m_pOpponeHead.x]).toEqual([text(292181), false, 375]);
  await game.tap(duel.Btn_Sure);
  expect([lumo.StaffData.staff_list_count, silver - game.player.role.silver]).toEqual([count, price]);
  expect(game.read()).toContain(text('poach.today', 1));
  await game.skip({ hours: 1 });
  expect(game.read()).toContain(text('poach.empty.surveys'));
});

test('a page that stays open over midnight has the new day’s tries and recommendations', async () => {
  const game = await play({ given: (player) => void (poachesToday(player).tries = 2) });
  await game.open(lumo.HeadhuntingCenterCommand.MAIN);
  const page = () => game.view(lumo.RecommendPanelView);
  const names = () => page().m_pList.items.map(({ staff_id }) => staff_id);
  const before = names();
  expect(page().Lbl_Times.text).toBe(text('poach.today', 2));
  await game.skip({ hours: 24 });
  expect(page().Lbl_Times.text).toBe(text('poach.today', 0));
  expect(names()).toEqual(poachesToday(game.player).recommended!.map(({ staff_id }) => staff_id));
  expect(names()).not.toEqual(before);
});

test('without a whole team the editor is offered, and nothing is sent', async () => {
  const game = await play({ given: (player) => unseat(player, teamOf(player, StaffPostKind.Contest)[5]) });
  await game.open(lumo.HeadhuntingCenterCommand.MAIN);
  await poachFirst(game, game.view(lumo.RecommendPanelView));
  expect(game.read()).toContain(text(711171));
  expect(game.requests).not.toContain('GReqStaffPoach');
});

test('neither one’s own company nor a young one is surveyed', async () => {
  const game = await play();
  lumo.HeadhuntingModule.HeadhuntingCompanySurveyReq(game.player.role);
  lumo.HeadhuntingModule.HeadhuntingCompanySurveyReq(game.world.rivals.find(isProtected)!.role);
  await game.wait(1500);
  expect(game.toasts).toEqual([text(292261), text(292268, 5)]);
  expect(game.requests).not.toContain('GReqStaffCompanySurvey');
});

test('the rival strikes back: the shop loses its keeper, the dot lights, and he can be won back', async () => {
  const game = await play();
  const keeper = staffOf(game.player).find(({ position }) => position === StaffPost.KEEPER)!;
  const { building_id, head } = Object.assign(keeper, { loyalty_ratio: 0 });
  const page = await survey(game, rivalOf(game, true));
  game.world.isLively = true;
  await poachFirst(game, page);
  game.world.isLively = false;
  await game.tap((await watchDuel(game)).Btn_Sure);
  await game.close();
  await game.skip({ minutes: 5 });
  await game.wait(1500);
  expect(lumo.StaffData.GetShopkeeperData(building_id)).toBeUndefined();
  expect(inbox(game.player).mails[0].type).toBe(10301);
  expect(17 in lumo.RedPoint.data).toBe(true);

  await game.open(lumo.HeadhuntingCenterCommand.MAIN, 2);
  const leavers = game.view(lumo.HoppingStaffPanelView);
  expect([17 in lumo.RedPoint.data, leavers.m_pList.items[0].head]).toEqual([false, head]);
  // The refusal is about somebody whose list has gone.
  lumo.HeadhuntingModule.chooseCompany(game.world.rivals.at(-1)!.role.rid);
  await game.push('GResError', { error: 15008 });
  await poachFirst(game, leavers);
  await game.tap((await watchDuel(game)).Btn_Sure);
  expect([leavers.m_pList.items, lumo.StaffData.everybody.at(-1)!.head]).toEqual([[], head]);
});
