// A process of the build, which reads the pictures from the art store afterwards.
import { buildArt } from '../art/build.ts';

// Whoever wanted them has given up.
process.once('disconnect', () => process.exit(1));

const [order, packed] = process.argv.slice(3);
const tell = (done: number, total: number): void => void process.send?.([done, total]);
// What fails here the build tries once more itself, and then says why.
await buildArt(packed === 'packed', tell, order === 'backwards').catch(() => process.exit(1));
process.exit(0);
