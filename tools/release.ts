import { cpSync, rmSync, writeFileSync } from 'node:fs';
import { buildClient } from './build.ts';

const client = await buildClient('production', { packed: true });
rmSync('dist', { recursive: true, force: true });
cpSync(client, 'dist', { recursive: true });
writeFileSync(
  'dist/settings.js',
  `// Every setting of AppConfig can be changed here, before the game starts.
globalThis.lumoSetup = (AppConfig) => {
  // AppConfig.SERVER_CONFIG = 'https://platform.example.org/';
  // AppConfig.System = 'iOS'; // or 'Android': where the rules of its store hold for what is sold
  // AppConfig.DefaultLanguage = 3; // English, until the player chooses; 1 is Chinese
};
`,
);
console.log('The client is in dist/: plain files for any web host.');
process.exit(0);
