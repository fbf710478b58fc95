// A process of `npm run dev`, since Node reads a rule only once. It tells when it listens, and ends when it is let go.
import { startPractice } from '../practice/server.ts';

// An interrupt reaches the whole family; the world is saved when the parent lets go.
process.on('SIGINT', () => {});
const practice = await startPractice({
  port: Number(process.argv[3]),
  lively: true,
  worldFile: '.practice/world.json',
}).catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
const end = () => void practice.close().finally(() => process.exit(0));
if (process.connected) process.once('disconnect', end).send!('listening');
else end();
