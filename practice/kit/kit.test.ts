/*
 * Plays the kit's rules in practice worlds and compares what players are told, and what is stored,
 * with figures worked out beforehand. A player comes from `enter`, whose line writes pushes into
 * `told` and whose `skip` moves the clock and then lets due things happen. Worlds are made anew,
 * but corners, timed things and income sources are registered for the whole module: they last from
 * one test into the next, and a second corner or timed thing of the same name throws. What a world
 * reports as a fault lands in `faults`, which must be empty when a test ends.
 */
import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, describe, expect, test } from 'vitest';
import { type Beginning, openPracticeAccount, openPracticeAccounts } from '../accounts.ts';
import { Refusal } from '../rule.ts';
import { World } from '../world.ts';
import { passTime } from './due.ts';
import * as kit from './index.ts';
import { translated } from './texts.ts';

const { DAY, FOREVER, HOUR, MINUTE, MoneyEvent, give, pay } = kit;
const WHY = MoneyEvent.GMMONEY;
/**
 * Months count from 0, so 4 is May. It is noon in local time, which puts the next midnight twelve
 * hours ahead.
 */
const NOON = new Date(2030, 4, 10, 12).getTime();

const faults: string[] = [];
// `splice` empties the list while it is checked, so one test's faults cannot fail the next. A test
// that expects a fault has to take it out itself before it ends.
afterEach(() => expect(faults.splice(0)).toEqual([]));

const newFile = (): string => join(mkdtempSync(join(tmpdir(), 'lumo-')), 'world.json');
/**
 * The clock given here stands still at NOON; time moves on only through `moveClock`, so moments
 * can be compared to the second.
 */
const newWorld = (file?: string): World =>
  new World(
    file,
    (line) => faults.push(line),
    () => NOON,
  );

/** A player in the game, and what it is told; pushes before the answer are marked with "<". */
function enter(like: Beginning = 'complete', world = newWorld()) {
  // An account that came with a stored world is used again; only without one is a new one opened.
  const player = world.player(world.find(like) ?? openPracticeAccount(world, like, like));
  const told: [string, object][] = [];
  const push = (_: number, name: string, fields: object, isEarly?: boolean) =>
    told.push([isEarly ? `<${name}` : name, fields]);
  player.line = { language: 'Cn', push, leave() {}, drop() {} };
  // Moving the clock runs nothing by itself; `passTime` does. `skip(0)` is therefore not idle: it
  // gives habits their first look at the player.
  const skip = (seconds: number): void => {
    world.moveClock(seconds);
    passTime(world);
  };
  // `names` empties `told`, so each call answers only what was pushed since the call before.
  return { world, player, told, skip, names: () => told.splice(0).map(([name]) => name) };
}

const notes = kit.corner('notes', () => ({ lines: [] as unknown[], shelf: { size: 3 } }));

describe('a deed', () => {
  const bell = kit.due('bell', () => {});

  test('that refuses leaves no trace, with anybody', () => {
    const file = newFile();
    const { world, player, told } = enter('complete', newWorld(file));
    // Reaches for records of several kinds: the player, a rival, an account's role, the world's
    // corner and the agenda. Undoing must put back each of them.
    const work = (): void => {
      give(player, { cash: 5, item: [{ id: 9001, num: 1 }] }, WHY);
      give(world.rivals[3], { gold: 1 }, WHY);
      world.accounts[0].role.head++;
      notes(world).lines.push(world.newId(), world.dice.roll());
      bell.after(player, 5, {});
    };
    // Compares by way of the file, so that whatever the world stores counts, not just the fields
    // named here.
    const stored = (): unknown => (world.flush(), JSON.parse(readFileSync(file, 'utf8')));
    world.act(work);
    const before = stored();
    told.length = 0;
    // The refusal comes after `work` has made its changes, so there is something to undo. The
    // pushes were held as the deed's words, which are dropped when it throws.
    expect(() => world.act(() => (work(), kit.refuse(11005)))).toThrow(Refusal);
    expect([stored(), told]).toEqual([before, []]);
  });

  test('goes on after a part that was only tried', () => {
    const { world, player, names } = enter();
    world.act(() => {
      give(player, { personalCash: 1 }, WHY);
      // The cash is taken first, as the price is gone through in the order of its keys, and then
      // the silver refuses. `tried` runs a deed of its own, so that one cash comes back while the
      // personal cash given by the outer deed stays.
      expect(kit.tried(() => pay(player, { cash: 1, silver: 1e9 }, WHY))).toBe(false);
    });
    expect([player.role.cash, player.role.personal_cash, names()]).toEqual([
      86_500_000,
      1_250_001,
      ['GResPersonalCash'],
    ]);
  });

  test('tells the bag before the answer and the balances once after it, unless it says otherwise', () => {
    const { world, player, names } = enter();
    const goods = { cash: 1, silver: 1, item: [{ id: 9001, num: 1 }] };
    world.act(() => give(player, goods, WHY));
    expect(names()).toEqual(['<GResAddItems', 'GResMoneyInfo']);
    // The side chosen around the work goes before the word's own, so the bag's push loses its "<".
    world.act(() => kit.afterAnswer(() => give(player, goods, WHY)));
    expect(names()).toEqual(['GResAddItems', 'GResMoneyInfo']);
    world.act(() => kit.untold(() => pay(player, goods, WHY)));
    expect(names()).toEqual([]);
  });
});

describe('goods', () => {
  test('gold is paid with bound gold first, and the log has each part', () => {
    const { player } = enter();
    // The company begins with 420 bound gold and 3650 gold. The bound gold goes whole, and the
    // other 80 leave 3570. The two numbers after the event are joined to '2_7'.
    pay(player, { gold: 500 }, [MoneyEvent.LearnSkill, 2, 7]);
    expect(kit.moneyLog(player).entries).toMatchObject([
      { moneyType: 3, cnt: -80, residue: 3570, event: 1006, sub_type: '2_7' },
      { moneyType: 4, cnt: -420, residue: 0 },
    ]);
  });

  // Each text need only be part of the error's message. 4071 gold is one more than the 420 and
  // 3650 held together. The misspelt `chash` is no money, so `pay` throws and names it instead of
  // passing over it.
  test.each([
    [{ cash: 1e9 }, '11001'],
    [{ gold: 4071 }, 'Not enough gold'],
    [{ item: [{ id: 9001, num: 1 }] }, 'this item'],
    [{ cash: -5 }, 'no amount'],
    [{ silver: 0.5 }, 'no amount'],
    [{ item: [{ id: 9001, num: -1 }] }, 'no amount'],
    [{ chash: 5 } as kit.Goods, 'chash'],
  ])('%j cannot be paid', (price, why) => {
    expect(() => pay(enter().player, price, WHY)).toThrow(why);
  });

  test('items that expire first go first, named by their stack; expired ones count for nothing', () => {
    const { player, told, skip } = enter();
    give(
      player,
      { item: { a: { id: 7, num: 5 }, b: { id: 7, num: 2, time: HOUR }, c: { id: 7, num: 9, time: 1 } } },
      WHY,
    );
    // Has to be read before `skip`, as `player.seconds` moves with the clock and the stack's end
    // was reckoned from the time of giving.
    const expire_time = player.seconds + HOUR;
    skip(1);
    // The 9 that lasted one second are over by now. The 3 are made up of the 2 that last an hour
    // and 1 of the 5 that last for ever, which leaves 4.
    pay(player, { item: [{ id: 7, num: 3 }] }, WHY);
    expect(told.at(-1)![1]).toMatchObject({
      list: [
        { number: 2, expire_time },
        { number: 1, expire_time: FOREVER },
      ],
    });
    expect(kit.stacksOf(player)).toEqual([{ item_id: 7, number: 4, expire_time: FOREVER, is_clan: 0 }]);
  });

  test('a full bag takes more of what it holds, and nothing new', () => {
    const { player } = enter();
    // The ids run from 100 to 299 and fill 200 stacks. One more of 100 joins its stack, while 99
    // would need a stack of its own.
    give(player, { item: Array.from({ length: 200 }, (_, n) => ({ id: 100 + n, num: 1 })) }, WHY);
    give(player, { item: [{ id: 100, num: 1 }] }, WHY);
    expect(() => give(player, { item: [{ id: 99, num: 1 }] }, WHY)).toThrow('27005');
  });

  test('are summed, multiplied and told as the messages want them', () => {
    const some = { personal_cash: 2, item: [{ id: 7, num: 2 }], car: [{ id: 3, num: 2, etime: 60 }] };
    // Items with the same id and time are added up: 2 × 2 + 2 = 6. Cars are only put one after
    // another, so doubling gives two entries of 2 instead of one of 4. The "#" adds nothing.
    expect(kit.asRewards(kit.together(kit.times(2, some), '#', kit.moneyOf(4, 9), { item: some.item }))).toEqual({
      money: { personal_cash: 4, binding_gold: 9 },
      items: [{ item_id: 7, number: 6, time: 0 }],
      cars: Array(2).fill({ car_id: 3, number: 2, time: 60 }),
    });
  });
});

test('a mail carries its arguments unharmed by a sly name, and its goods are claimed once', () => {
  const { world, player, told } = enter();
  const said = kit.named('chat.reply.1');
  // The first text holds the very signs that part arguments (◎) and set a kind off from its value
  // (◆). They must be taken out of it, or the client would read one argument as several.
  const detail = ['a◎40◆b', 12, [kit.MsgRule.Company, world.rivals[0].role.nick], said] as const;
  const mail = kit.sendMail(player, 20601, { detail: [...detail], goods: { silver: 5, item: [{ id: 9001, num: 2 }] } });
  expect(translated(told[0][1], 'En')).toMatchObject({
    list: [
      {
        content: { detail: '0◆a40b◎20◆12◎4◆Seablue Trading◎0◆Well said \\17' },
        attachments: [
          { item_id: 2, amount: 5 },
          { item_id: 9001, amount: 2, info: '' },
        ],
      },
    ],
  });
  // Makes 151 mails, of which 101 are kept. The claim comes only afterwards, so the first mail's
  // goods must still be there to be had.
  for (let n = 0; n < 150; n++) kit.sendMail(player, 20602);
  expect(kit.inbox(player).mails).toHaveLength(101);
  kit.claimMail(player, mail);
  expect(() => kit.claimMail(player, mail)).toThrow(Refusal);
  expect([player.role.silver, kit.itemCount(player, 9001)]).toEqual([24_805, 2]);
});

test('a changed income is told once: quietly, or as a celebration', () => {
  // The source stays for the tests that follow. It pushes nothing there until a company has been
  // told an income, as `shown` holds null before that.
  kit.addsIncome((player) => 100 * notes(player).shelf.size);
  const { world, player, told } = enter();
  // Makes 300 the known figure; without it the deeds below would end with no quiet push. The empty
  // deed then tells nothing, and a size of 2 tells 200.
  expect(kit.incomeToTell(player)).toBe(300);
  world.act(() => {});
  world.act(() => notes(player).shelf.size--);
  world.act(() => {
    notes(player).shelf.size = 5;
    // `celebrateIncome` notes 500 as told, so the look after the deed finds no difference and
    // sends no second push.
    kit.celebrateIncome(player, { type: 1, value: 25 });
  });
  expect(told).toEqual([
    ['GResExpectedIncome', { expected_income_info: { expected_income: 200 } }],
    ['GResExpectedIncome3', { expected_income: 500, items: [{ type: 1, value: 25 }] }],
  ]);
});

describe('time', () => {
  // While it runs, `player.seconds` is the time it was due, so `after` counts the next minute from
  // there and not from when it was noticed.
  const ring = kit.due('ring', (player, { left }: { left: number }) => {
    if (left < 0) throw new Error('cracked');
    notes(player).lines.push([left, player.seconds - NOON / 1000]);
    if (left) ring.after(player, MINUTE, { left: left - 1 });
  });

  test('what falls due outlives a restart, and happens in order at its own time', () => {
    const file = newFile();
    const first = enter('complete', newWorld(file));
    ring.after(first.player, 90, { left: 0 });
    ring.after(first.player, MINUTE, { left: 2 });
    ring.after(first.player, 10, { left: 9 });
    ring.cancel(first.player, { left: 9 });
    first.world.flush();
    const { player, skip } = enter('complete', newWorld(file));
    skip(59);
    expect(ring.pending(player)).toHaveLength(2);
    // One look runs the whole chain: 60 sets 120, which sets 180, and the one at 90 comes in
    // between, though it was set first.
    skip(DAY);
    expect(notes(player).lines).toEqual([
      [2, 60],
      [0, 90],
      [1, 120],
      [0, 180],
    ]);
  });

  test('one that fails is told once and holds up no other', () => {
    const { player, skip } = enter();
    ring.after(player, 1, { left: -1 });
    ring.after(player, 2, { left: 0 });
    skip(5);
    // The second look shows that the failed one is not tried again: it was taken off the agenda
    // before it ran.
    skip(5);
    expect([faults.splice(0), notes(player).lines]).toEqual([[expect.stringContaining('cracked')], [[0, 2]]]);
  });

  test('midnight begins the day anew, and a long absence is made up for by a week', () => {
    const today = kit.daily('tries', () => ({ tries: 0 }));
    const { player, skip } = enter();
    // The login sets the first midnight to wait for, unless one is pending already.
    kit.happened(player, 'login', {});
    today(player).tries++;
    skip(12 * HOUR - 1);
    expect([today(player).tries, kit.tally(player, 'login')]).toEqual([1, { ever: 1, today: 1 }]);
    skip(1);
    expect([today(player).tries, kit.tally(player, 'login')]).toEqual([0, { ever: 1, today: 0 }]);
    skip(100 * DAY + HOUR);
    // The first 1 is the midnight above. The second was already set for the day after it and still
    // happens. From there the next is moved up to the last seven midnights, the latest of which
    // counts for today.
    expect(kit.tally(player, 'newDay')).toEqual({ ever: 1 + 1 + 7, today: 1 });
  });

  test('rivals rest until the world is lively', () => {
    kit.rivalsAct('wave', MINUTE, (rival, player) => notes(player).lines.push(rival.role.rid));
    const { world, player, skip } = enter();
    for (const seconds of [0, HOUR]) skip(seconds);
    world.isLively = true;
    // Looks made while the rivals rest are not remembered, so the 0 starts the count. At 59
    // nothing is due, at 60 the first act comes, and the whole hour after it counts as one more:
    // two in all.
    for (const seconds of [0, 59, 1, HOUR]) skip(seconds);
    expect(notes(player).lines.map((rid) => Number(rid) > 10_000_000)).toEqual([true, true]);
  });

  test('a season brings its events, and a new one resets their progress', () => {
    const [, snowman] = [
      kit.activity(901, 'always', { fromLevel: 1 }),
      kit.activity(902, ['winter'], { listed: () => ({ is_config: 1 }) }),
    ];
    const progress = kit.seasonal('snowballs', () => ({ thrown: 0 }));
    const { world, player, skip } = enter();
    expect(kit.activitiesOf(player)).toEqual([]);
    kit.chooseSeason(world, 'winter');
    progress(player).thrown++;
    skip(30 * DAY);
    expect([progress(player).thrown, kit.activitiesOf(player)]).toMatchObject([
      1,
      [{ type: 901 }, { type: 902, is_config: 1 }],
    ]);
    expect(kit.activitiesOf(player)[0].end_date).toBeGreaterThan(player.seconds);
    // In the game itself a young company is left in peace.
    world.opensItself = true;
    player.role.company_level = 2;
    expect(kit.activitiesOf(player)).toMatchObject([{ type: 901 }]);
    expect(snowman.isOn(player)).toBe(false);
    kit.chooseSeason(world, 'games');
    expect(progress(player).thrown).toBe(0);
    expect(() => snowman.require(player)).toThrow('41001');
    kit.chooseSeason(world, 'turning');
    // Each round moves on a day before it asks, so four days in a row must give four different
    // seasons.
    expect(new Set([1, 2, 3, 4].map(() => (skip(DAY), kit.seasonOf(player).name))).size).toBe(4);
  });

  test('events with a button take turns, but for a test that has chosen their season', () => {
    const fairs = [911, 912, 913, 914, 915].map((type) => kit.activity(type, ['fairs'], { button: `fair${type}` }));
    const { world, player, skip } = enter();
    const running = (): number[] => fairs.filter((one) => one.isOn(player)).map(({ type }) => type);
    kit.chooseSeason(world, 'fairs');
    expect(running()).toHaveLength(5);
    kit.chooseSeason(world, 'turning');
    const days = (count: number): number[][] =>
      Array.from({ length: count }, () => (skip(DAY), running()))
        .filter((day) => day.length)
        .sort((a, b) => a[0] - b[0]);
    const each = [[911], [912], [913], [914], [915]];
    // Days without a fair are left out and the rest sorted, so the test asks that each fair has
    // exactly one day of the 20 to itself, not which comes first.
    expect(days(20)).toEqual(each);
    world.opensItself = true;
    player.role.company_level = 60;
    kit.chooseSeason(world, 'fairs');
    expect(days(5)).toEqual(each);
  });
});

test('dice are fair, and roll the same in the same world', () => {
  const rolls = (dice: kit.Dice): number[] => Array.from({ length: 6000 }, () => dice.between(1, 6));
  const first = rolls(newWorld().dice);
  expect(rolls(newWorld().dice)).toEqual(first);
  expect(rolls(kit.diceFor('a', 1))).not.toEqual(rolls(kit.diceFor('a', 2)));
  // Each face is due 1000 of the 6000 rolls. As a new world rolls the same numbers each time, this
  // cannot fail by bad luck.
  for (let face = 1; face <= 6; face++)
    expect(Math.abs(first.filter((one) => one === face).length - 1000)).toBeLessThan(100);
  const dice = kit.diceFor('weights');
  // The weights add up to 4. A roll of 0 must pass over the weight 0 and give 1; 0.24 × 4 = 0.96
  // still falls to the 1, and 0.26 × 4 = 1.04 to the 3.
  dice.load(0, 0.24, 0.26);
  expect([1, 2, 3].map(() => dice.pick([0, 1, 3], (weight) => weight))).toEqual([1, 1, 3]);
});

describe('grown companies', () => {
  test('get each share after those it needs, a stored one also what was added since', () => {
    const file = newFile();
    const old = newWorld(file);
    openPracticeAccounts(old);
    // Reaching for the corner creates it; otherwise the stored account would have no notes from
    // which to delete a field below.
    notes(enter('tycoon', old).player);
    old.flush();
    const stored = JSON.parse(readFileSync(file, 'utf8'));
    delete stored.accounts.tycoon.role.forbid_time;
    delete stored.accounts.tycoon.corners.notes.shelf.size;
    writeFileSync(file, JSON.stringify(stored));

    // Registered only after the old world was stored, so for its companies these shares are new.
    // By the alphabet 'attic' would come before 'zz-cellar', so their order cannot come from the
    // names.
    const cellar = kit.share('zz-cellar', [], (player) => notes(player).lines.push('cellar'));
    const order: string[] = [];
    kit.share('attic', [cellar], (player, { kind }) => [notes(player).lines.push(kind), order.push(kind)]);
    const world = newWorld(file);
    openPracticeAccounts(world);
    // Opening the accounts again must not hand out a share twice, or the lines below would be
    // doubled.
    openPracticeAccounts(world);
    const { player } = enter('tycoon', world);
    expect([player.role.forbid_time, notes(player)]).toEqual([0, { lines: ['cellar', 'tycoon'], shelf: { size: 3 } }]);
    expect(notes(world.rivals[0]).lines).toEqual(['cellar', 'rival']);
    expect([...new Set(order)]).toEqual(['rival', 'complete', 'tycoon']);
    expect(notes(enter('unattended', world).player).lines).toEqual([]);
  });

  test('rivals are the same in every world, yet no world changes another', () => {
    const [first, second] = [enter().world, enter().world];
    for (const world of [first, second]) {
      notes(world.rivals[0]).lines.push('changed');
      world.rivals[0].role.cash = 0;
    }
    const { world, player } = enter();
    // Asks only for the absence of one line, as the shares registered above may have put lines of
    // their own into the rivals' notes.
    expect(notes(world.rivals[0]).lines).not.toContain('changed');
    expect(world.rivals[0].role.cash).toBeGreaterThan(0);
    expect(world.rivals[1].account).toEqual(first.rivals[1].account);
    const byLevel = kit.ranking(world, ({ role }) => (role.company_level < 12 ? null : role.company_level));
    expect(byLevel[0]).toMatchObject({ rank: 1, score: 58 });
    expect(byLevel.find((one) => one.score === 12)!.player).toBe(player);
  });

  test('rivals who are listed together have faces of their own', () => {
    const { world } = enter();
    const headsOf = (list: typeof world.rivals) => list.map(({ role }) => role.head);
    // A sorted copy, so the world's own order, on which the clans below rest, stays as it is. The
    // window of ten moves by one place at a time, so neighbours are compared across each possible
    // cut.
    const byLevel = world.rivals.toSorted((a, b) => b.role.company_level - a.role.company_level);
    for (let from = 0; from + 10 <= byLevel.length; from++) {
      expect(new Set(headsOf(byLevel.slice(from, from + 10))).size).toBe(10);
    }
    // So clans are filled.
    for (let first = 0; first < 6; first++) {
      const members = headsOf(world.rivals.filter((_, n) => n % 6 === first));
      expect(new Set(members).size).toBe(members.length);
    }
  });

  test('a copy of a copy has what was changed, and what nobody has looked at', () => {
    const [first, second, third] = [enter().world, newWorld(), newWorld()];
    notes(first.rivals[0]).lines.push('first');
    second.become(first.copy());
    notes(second.rivals[1]).lines.push('second');
    third.become(second.copy());
    // Rival 0 was changed two copies back and rival 1 one copy back; both changes must arrive. The
    // last line is read because shares may stand before it.
    expect([0, 1].map((n) => notes(third.rivals[n]).lines.at(-1))).toEqual(['first', 'second']);
    expect(third.rivals[2].account).toEqual(first.rivals[2].account);
    // What was written into the second world must not reach back into the one it was copied from.
    expect(notes(first.rivals[1]).lines).not.toContain('second');
  });
});
