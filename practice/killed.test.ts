/*
 * Runs practice servers as processes of their own and kills or suspends them, to show that the
 * world file stays whole and has one writer at a time. Both tests buy the same goods and compare
 * what the company holds before and after.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { URL } from 'node:url';
import { expect, test, vi } from 'vitest';
import { MoneyTypeConfig } from '../src/core/MoneyTypeConfig.ts';
import { SecretaryKindType } from '../src/core/shared/secretaryTypes.ts';
import type { MessageRecord } from '../src/net/Schema.ts';
import { forkPractice } from '../tests/support/forkPractice.ts';
import { type Client, enter } from '../tests/support/wire.ts';

const HOUR = 3_600_000;
const VOYAGE = { boat_id: 5, target_harbour_id: 9 };
const GOODS = { item_type: 2, item_id: 9054, buy_number: 1, money_type: MoneyTypeConfig.MTC_GOLD };
const PRICE = 10;
/** What was answered so many milliseconds before the end must have been kept, on a busy machine too. */
const KEPT_AFTER = 1500;
/** It starts a process several times. */
const SLOW = { timeout: 120_000 };

/**
 * Sums both kinds of gold, so it does not matter which of them paid, and the goods over all their
 * stacks.
 */
async function holdings(client: Client): Promise<{ gold: number; goods: number }> {
  const { gold, binding_gold } = (await client.ask('GReqRoleInfo')) as Record<string, number>;
  const { list } = (await client.ask('GReqItemsList')) as { list: MessageRecord[] };
  const stacks = list.filter(({ item_id }) => item_id === GOODS.item_id);
  return { gold: gold + binding_gold, goods: stacks.reduce((sum, { number }) => sum + Number(number), 0) };
}

test('killed while somebody buys, it comes back whole, and what was due meanwhile has happened', SLOW, async () => {
  const folder = mkdtempSync(join(tmpdir(), 'lumo-'));
  const worldFile = join(folder, 'world.json');
  let practice = await forkPractice({ worldFile });
  let client = await enter(practice, 'tycoon');
  const { travel_time_end: arrival } = await client.ask('GReqTradeBoatTravelStart', VOYAGE);

  // Killed after 300 ms, no answer is older than KEPT_AFTER, so that round checks only that gold
  // and goods agree. After 2500 ms, whatever was answered in about the first second must have been
  // kept.
  for (const [round, playingFor] of [300, 2500].entries()) {
    const before = await holdings(client);
    const answers: number[] = [];
    const buying = (async () => {
      // Only a failing request ends this loop, once the server is dead. The catch swallows that,
      // so that awaiting it below goes on.
      for (;;) {
        await client.ask('GReqShopBuyItem', GOODS);
        answers.push(Date.now());
      }
    })().catch(() => {});
    await setTimeout(playingFor);
    const end = Date.now();
    await practice.kill();
    await buying;
    // Read before the next server starts, so this is the file as the kill left it; half a file
    // would not parse.
    expect(JSON.parse(readFileSync(worldFile, 'utf8'))).toHaveProperty('accounts.tycoon');

    practice = await forkPractice({ worldFile, ahead: (round + 1) * HOUR });
    client = await enter(practice, 'tycoon');
    const after = await holdings(client);
    const bought = after.goods - before.goods;
    expect(before.gold - after.gold).toBe(bought * PRICE);
    // At least, not exactly: a purchase may have been kept although its answer never arrived.
    expect(bought).toBeGreaterThanOrEqual(answers.filter((time) => time < end - KEPT_AFTER).length);
  }
  const { list } = await client.ask('GReqMsgList', { type: SecretaryKindType.Reminder });
  expect(list).toContainEqual(expect.objectContaining({ type: 10601, create_time: arrival }));
  await practice.kill();
  rmSync(folder, { recursive: true });
});

test('of two servers on one world, only the one that came last writes it', SLOW, async () => {
  const folder = mkdtempSync(join(tmpdir(), 'lumo-'));
  const worldFile = join(folder, 'world.json');
  const starts = await Promise.all([forkPractice({ worldFile }), forkPractice({ worldFile })]);
  // A start that gave no valid address did not get the world, and at most one may have got it.
  const [first, ...others] = starts.filter(({ url }) => URL.canParse(url));
  expect(others).toEqual([]);

  await enter(first, 'tycoon');
  first.suspend();
  const second = await forkPractice({ worldFile });
  const client = await enter(second, 'tycoon');
  const before = await holdings(client);
  await client.ask('GReqShopBuyItem', GOODS);
  const { gold } = await holdings(client);
  expect(gold).toBe(before.gold - PRICE);
  await setTimeout(KEPT_AFTER);
  first.resume();
  // Once it runs again, the first server has to find the other's sign and quit.
  await vi.waitFor(() => expect(fetch(first.url)).rejects.toThrow(), { timeout: 20_000 });
  await second.kill();

  const third = await forkPractice({ worldFile });
  // Had the first one written its older world over the second's, the price of 10 would be back
  // here.
  expect((await holdings(await enter(third, 'tycoon'))).gold).toBe(gold);
  await third.kill();
  rmSync(folder, { recursive: true });
});
