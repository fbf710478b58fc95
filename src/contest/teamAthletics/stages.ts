import { text } from '../../core/words.ts';
import type { ClanGveEntry } from '../../net/messages.ts';
import { contestSetting } from '../athletics/missions.ts';

const NAMES = 309000;

/** Of a stage, or of one of its opponents. */
export const stageName = (stage: number, opponent = 0): string => text(NAMES + 100 * (stage - 1) + opponent);

export const winsToPass = (): number => contestSetting('Gve_Pass_Num');

export const isWon = (entry?: ClanGveEntry): boolean => entry?.state === 1;
