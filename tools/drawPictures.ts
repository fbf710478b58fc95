// A painter: a process that draws for the build, group by group, as it is told. What fails is told by `run.mjs`.
import { existsSync, readdirSync } from 'node:fs';
import { constants, setPriority } from 'node:os';
import { openWorkshop } from '../art/build.ts';
import type { News, Order } from './Painters.ts';

// Whoever wanted the pictures has given up.
process.once('disconnect', () => process.exit(1));

const isPacked = process.argv.includes('packed');
const tell = (news: News): void => void process.send!(news, undefined, undefined, () => {});
const workshop = await openWorkshop(isPacked);
const end = new Promise<void>((done, failed) => {
  const obey = async (order: Order): Promise<void> => {
    if (order === 'finish') {
      await workshop.drawAll();
      done();
    } else if (order === 'stepBack') {
      stepBack();
    } else {
      const { list, files, problems } = await workshop.draw(order.group);
      tell({ group: order.group, list, files: [...files], problems });
    }
  };
  process.on('message', (order: Order) => void obey(order).catch(failed));
});
tell({ coming: workshop.coming });
await end;
process.exit(0);

/** On Linux each thread has a priority of its own. */
function stepBack(): void {
  const threads = existsSync('/proc/self/task') ? readdirSync('/proc/self/task') : ['0'];
  for (const thread of threads) setPriority(Number(thread), constants.priority.PRIORITY_BELOW_NORMAL);
}
