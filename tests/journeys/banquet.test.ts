/*
 * Plays one banquet from the day's programme to the end of its dance. Taps drive the page, while
 * the practice world is used to load the dice and to check what the hall and the guest have
 * recorded.
 */
import { expect } from 'vitest';
import { attended } from '../../practice/banquet/halls.ts';
import { textIn } from '../../practice/kit/texts.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

/** Name of the banquet's entry in the day's programme, and of those that may stand above it. */
const BANQUETS = 725100;
/**
 * Which of these are listed can vary, so the banquet's place is counted and not fixed.
 */
const OTHERS = [723510, 723520, 723530, 723540];

journey('from the main screen to a banquet of the own, to its dice and its dance', async ({ game }) => {
  const { player, page, faults, account } = await enterCompany(game, 'tycoon', '12:00:00');
  const company = game.practice.world.player(game.practice.world.find(account)!);
  await player.tap('MenuPanel.DailyActivityBtn');
  const name = textIn('Cn', BANQUETS);
  await player.read('DailyActivityList', new RegExp(name));
  const said = await page.evaluate(() => globalThis.lumoTest!.text('DailyActivityList'));
  // Entries count from zero, so the number of names above the banquet is its own index: with two
  // above, it is entry 2. Were its name missing, split would return the whole text, hence the read
  // beforehand.
  const above = OTHERS.filter((key) => said.split(name)[0].includes(textIn('Cn', key))).length;
  await player.tap(`DailyActivityList.list.list.${above}`);
  await player.tap('FamousBanquetInviteView.img_create');
  await player.tap('FamousBanquetCreateView.btn_create');
  await player.tap('FamousBanquetMainView.btn_call');
  await player.read('FamousBanquetMainView', /2\/12/);

  await player.tap('FamousBanquetMainView.btn_feast');
  // Loaded before the throw is tapped.
  game.practice.world.dice.load(0.9, 0.9);
  await player.tap('FamousBanquetFeastView.btnThrow');
  await page.waitForFunction(() => globalThis.lumoTest?.rect('FamousBanquetFeastView', 'imgDice1'));
  await player.tap('FamousBanquetFeastView.bar.m_pBackBtn');
  expect(attended(company).hall.guests[1].drink).toBe(40);

  await player.tap('FamousBanquetMainView.btn_dance');
  await player.caughtUp();
  await player.tap('FamousBanquetDanceView.btn_dance');
  // One step in the light, and then out of it until the hearts are gone.
  for (const isMeant of [true, false, false, false]) {
    await player.tapWhen(
      'FamousBanquetDanceView.btn_dance',
      (inLight) => {
        const middle = (part: string): number => {
          const box = globalThis.lumoTest!.rect('FamousBanquetDanceView', part)!;
          return box.x + box.width / 2;
        };
        // Distances between 30 and 190 satisfy neither case, so a tap is not made near the border,
        // where a small delay could change the outcome.
        const distance = Math.abs(middle('grp_dance_step') - middle('img_dance_area'));
        return inLight ? distance < 30 : distance > 190;
      },
      isMeant,
    );
  }
  await player.read('FamousBanquetDanceResultView', /1/);
  expect([attended(company).guest.dances, faults]).toEqual([{ 1: 1 }, []]);
});
