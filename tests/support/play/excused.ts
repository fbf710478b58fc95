import type { RequestName } from '../../../practice/rule.ts';

/**
 * What every login asks of features that are not built yet: these get an empty answer, where any other request without
 * a rule fails the test. Whoever builds a feature writes the rules and deletes its entry.
 */
export const EXCUSED: Record<string, RequestName[]> = {};
