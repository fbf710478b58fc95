import type { Rule } from 'oxlint/plugins-dev';

declare const floors: { rules: Record<'imports-point-down' | 'lumo-is-read-late', Rule> };
export default floors;
