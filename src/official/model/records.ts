import type { ElectionRank, Mansion } from '../../net/messages.ts';
import type { OfficialConditionUnReach } from './enums.ts';
import type { Requirement } from './posts.ts';

/** A candidate; `rank` counts from 0. */
export type RankRecord = ElectionRank & { rank: number };

export type MansionRecord = Mansion & { official_id: number };

/** A tile that was tapped on the map, or a stored mansion. */
export interface MansionTarget {
  type: number;
  map_type: number;
  col?: number;
  row?: number;
  x?: number;
  y?: number;
  server_id?: number;
}

/** Why the player may not, and what that concerns; empty while he may. */
export type Refusal = readonly [reason?: OfficialConditionUnReach, value?: Requirement, refusedPost?: number];

/** What a rival's amount reads until it is revealed. */
export const HIDDEN_AMOUNT = -1;
