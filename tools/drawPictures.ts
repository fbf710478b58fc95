// A process of the build, which reads the pictures from the art store afterwards.
import { buildArt } from '../art/build.ts';

// Whoever wanted them has given up.
process.once('disconnect', () => process.exit(1));

// What fails here the build tries once more itself, and then says why.
await buildArt(process.argv[3] === 'packed', (done, total) => process.send?.([done, total])).catch(() => {});
process.exit(0);
