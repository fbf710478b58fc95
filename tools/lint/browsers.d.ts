import type { Rule } from 'oxlint/plugins-dev';

declare const browsers: { rules: Record<'known-expressions', Rule> };
export default browsers;
