import { note } from '../../../../core/words.ts';
import type { GResItemDetailInfo } from '../../../../net/messages.ts';

/** Each treasure's page hears of its own. */
export const treasureRefresh = (key: number) => note<GResItemDetailInfo>(`IndianaPanelRefresh${key}`);
