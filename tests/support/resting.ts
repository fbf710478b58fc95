import { lumo } from '../../src/lumo.ts';

// Every unit test finds the features that are still to come at rest.
Object.assign(lumo, ...Object.values(import.meta.glob<object>('../../src/**/ahead.ts', { eager: true })));
