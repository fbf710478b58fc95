import { stacksOf } from '../../practice/kit/index.ts';
import type { BagItem } from '../../data/schema/messages.d.ts';
import type { Books } from '../../tests/tour/sample.ts';
import { lumo } from '../lumo.ts';

const listed = (stacks: readonly BagItem[]): string[] =>
  stacks.map((one) => `${one.number} of ${one.item_id} until ${one.expire_time}, clan ${one.is_clan}`).sort();

export const books: Books = {
  bag: { client: () => listed(lumo.BagData.liveStacks()), server: (player) => listed(stacksOf(player)) },
};
