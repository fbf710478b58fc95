// A process of the build, which reads the pictures from the art store afterwards.
import { buildArt } from '../art/build.ts';

await buildArt(process.argv[3] === 'packed', (done, total) => process.send?.([done, total]));
process.exit(0);
