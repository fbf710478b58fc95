import { expect, test, vi } from 'vitest';
import { give, moneyLog, MoneyEvent } from '../../../practice/kit/index.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

async function openLog(game: Playing) {
  await game.open(lumo.RoleCommand.ROLE_MONEY_INFO, 1);
}

test('nothing opens where payment is hidden', async () => {
  const game = await play();
  vi.spyOn(lumo.SourceUtils, 'isWechatLimit').mockReturnValue(true);
  notify(lumo.RoleCommand.ROLE_MONEY_INFO);
  await game.wait(500);
  expect(lumo.UpManager.havePanel).toBe(false);
});

test('money that comes in meanwhile is counted on its page', async () => {
  const game = await play();
  await game.open(lumo.RoleCommand.ROLE_MONEY_INFO);
  await game.push('GResMoneyInfo', { silver: 4321 });
  expect(game.read()).toContain('4,321');
});

test('an old answer about the company does not bring back what was spent since', async () => {
  const game = await play({ like: 'tycoon' });
  game.delayAnswer('GReqRoleInfo', 3000);
  lumo.RoleData.updateRoleData();
  await game.wait(200);
  const binding_gold = (game.player.role.binding_gold -= 30);
  await game.push('GResMoneyInfo', { binding_gold });
  await game.wait(5000);
  expect(lumo.RoleData.BindingGold).toBe(binding_gold);
});

test('a log that is chosen again has what was earned meanwhile', async () => {
  const game = await play();
  await openLog(game);
  await game.tap(text(742302));
  game.world.act(() => give(game.player, { silver: 5 }, MoneyEvent.UseItem));
  await game.tap(text(742303));
  expect(game.view(lumo.RoleMoneyLog).records.items[0]).toMatchObject({ event: MoneyEvent.UseItem, cnt: 5 });
});

test('a late page of another filter is dropped', async () => {
  const game = await play();
  await openLog(game);
  const view = game.view(lumo.RoleMoneyLog);
  game.hold('GReqMoneyLog');
  await game.tap(view.btnGains);
  await game.tap(view.btnCosts);
  await game.release('GReqMoneyLog');
  await game.wait(500);
  expect(view.records.items.map(({ cnt }) => Math.sign(cnt))).toEqual(Array(20).fill(-1));
});

test('a log that is opened again while its first page is on its way has it, too', async () => {
  const game = await play();
  game.hold('GReqMoneyLog');
  await openLog(game);
  await game.close();
  await openLog(game);
  await game.release('GReqMoneyLog');
  await game.wait(500);
  expect(game.view(lumo.RoleMoneyLog).records.items).toHaveLength(20);
});

test('a refused page is asked for again, not skipped', async () => {
  const game = await play();
  await openLog(game);
  const { records } = game.view(lumo.RoleMoneyLog);
  game.refuse('GReqMoneyLog');
  records.scrollToItem(19);
  await game.wait(500);
  await game.tap(records.status);
  const balances = (logs: readonly { residue: number }[]) => logs.map(({ residue }) => residue);
  expect(balances(records.items)).toEqual(balances(moneyLog(game.player).entries.slice(0, 40)));
});

test('a record names its thing, and one of an unknown reason its number', async () => {
  const record = { moneyType: 2, time: 1_700_000_000, cnt: -1500, sub_type: '2_4', residue: 9 };
  const entries = [1006, 7004, 99].map((event) => ({ ...record, event }));
  const game = await play({ given: (player) => (moneyLog(player).entries = entries) });
  await openLog(game);
  for (const line of [text(2101006, text(111004)), text(2007004), text(742342, 99), text(742333, '-1,500')]) {
    expect(game.read()).toContain(line);
  }
});

test('every reason for which money moves has its text', async () => {
  await play();
  const reasons = Object.entries(MoneyEvent).filter(([, reason]) => typeof reason === 'number');
  const keys = reasons.map(([name, reason]) => [name, 2000000 + Number(reason)] as const);
  const missing = keys.filter(([, key]) => !lumo.Language.IsExist(key));
  expect(missing.map(([name, key]) => `${name} needs a text ${key} in content/texts/money.tsv`)).toEqual([]);
});

test('the page of all moneys follows what comes in, wherever it is scrolled to', async () => {
  const game = await play();
  await game.open(lumo.RoleCommand.ROLE_MONEY_INFO);
  const { scroller } = game.view(lumo.RoleMoneyInfo).kinds;
  scroller.scrollY = 200;
  await game.push('GResMoneyInfo', { silver: 7654 });
  expect([game.read().includes('7,654'), scroller.scrollY]).toEqual([true, 200]);
});
