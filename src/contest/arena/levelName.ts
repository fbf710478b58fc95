/*
 * Names a level by its type: type 2 reads text 322002.
 */
import { text } from '../../core/words.ts';

const LEVEL_NAMES = 322000;

export const levelName = (type: number): string => text(LEVEL_NAMES + type);
