/*
 * Compares the names on the page's lumo object with the registered ones. Both lists are sorted, so
 * a missing name and a surplus one fail alike.
 */
import { expect } from 'vitest';
import { registeredNames } from '../../tools/lumoTypes.ts';
import { journey } from '../support/journey.ts';

journey('every game class is in lumo under its own name, also in the minified client', async ({ page }) => {
  const names = [...registeredNames().keys()].sort();
  await expect
    .poll(() => page.evaluate(() => Object.keys((globalThis as unknown as { lumo: object }).lumo).sort()))
    .toEqual(names);
});
