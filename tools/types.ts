import { writeLumoTypes } from './lumoTypes.ts';

writeLumoTypes();
