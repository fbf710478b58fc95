// A process of `npm run dev`, since Node reads a recipe only once.
import { buildResources } from './build.ts';
import { writeTypes } from './writeTypes.ts';

writeTypes();
await buildResources();
process.exit(0);
