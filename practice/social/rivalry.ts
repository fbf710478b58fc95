import { lootOf } from '../../src/social/friends/loot.ts';
import { corner, daily, type Player } from '../kit/index.ts';
import { friendSetting, presentIncome } from './friends.ts';

/** The companies that a player has marked, to rob them. */
export const marked = corner('marked-rivals', () => ({ rids: [] as number[] }));

export const raids = daily('raids', () => ({ made: [] as number[], suffered: 0 }));

export const lootFrom = (rival: Player): number => lootOf(presentIncome(rival), friendSetting('Friend_Rob_Rate'));
