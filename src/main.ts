import { loadFeatures } from './register.ts';

void loadFeatures();
