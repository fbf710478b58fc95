import { writeTypes } from './writeTypes.ts';

writeTypes();
