// The practice server as a process of its own, which a test can kill. It takes its options as JSON, and tells its address.
import { WorldIsKept } from '../../practice/keeper.ts';
import { startPractice } from '../../practice/server.ts';

const { ahead = 0, ...options } = JSON.parse(process.argv[2]);
// So many milliseconds went by while no server ran.
const { now } = Date;
Date.now = () => now() + ahead;
const { url } = await startPractice({ log: () => {}, ...options }).catch((error: Error) => {
  if (error instanceof WorldIsKept) process.exit();
  throw error;
});
process.send!(url);
process.once('disconnect', () => process.exit());
