// A process that serves the world of one sample to the development page, with the rules as they are written by now.
import { SampleWorlds } from './SampleWorlds.ts';

process.on('disconnect', () => process.exit());
process.send!(await new SampleWorlds().open(process.argv[2], process.argv[3] === 'En' ? 'En' : 'Cn'));
