import { RuleTester } from 'oxlint/plugins-dev';
import { describe, it } from 'vitest';
import browsers from './browsers.js';

RuleTester.describe = describe;
RuleTester.it = it;

new RuleTester().run('known-expressions', browsers.rules['known-expressions'], {
  valid: [String.raw`/(?<year>\d+)(?:-)(?=\d)(?!0)/.test(a)`, '"(?<=a)"'],
  invalid: ['/(?<=a)b/', '/(?<!a)b/', '/(?i:a)b/'].map((code) => ({ code, errors: 1 })),
});
