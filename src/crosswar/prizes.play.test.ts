/*
 * Checks, for the team war and the personal one alike, that a row of prizes shows an icon for
 * everything won.
 */
import { expect, test } from 'vitest';
import { play } from '../../tests/support/play.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';

/**
 * Six items, the cash and the car make the eight icons expected below. The car's end time is the
 * largest signed 32-bit number, which has to be shown as lasting for good.
 */
const reward = {
  item: [9001, 9004, 9023, 9024, 9043, 9044].map((id) => ({ id, num: 2 })),
  cash: 5,
  car: [{ id: 53, num: 1, etime: 2 ** 31 - 1 }],
};

test.each([
  ['team', () => Object.assign(new lumo.CrossWarRewardItem(), { data: { type: 1, reward } })],
  ['personal', () => Object.assign(new lumo.PCWRewardItem(), { data: { Type: 1, Reward: reward } })],
])('a placing in the %s war shows all that it wins, and that a car is for good', async (_, make) => {
  const game = await play();
  const { rewardGroup } = game.view(lumo.MenuPanel).stage!.addChild(make());
  await game.wait();
  const icons = rewardGroup.children as InstanceType<typeof lumo.ActivityReItem>[];
  expect(icons.map(({ visible }) => visible)).toEqual(Array(8).fill(true));
  expect(icons[7].lbl_time.text).toBe(text(118305));
});
