import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { licensesOf } from './licenses.ts';

test('whoever made the letters is named in the notices', () => {
  const { devDependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as { devDependencies: object };
  const fonts = Object.keys(devDependencies).filter((name) => name.startsWith('@fontsource/'));
  const notices = licensesOf([]).toLowerCase();
  for (const font of fonts) expect(notices).toContain(font.replace('@fontsource/', '').replace('-', ' '));
});
