/*
 * Fits the shared player place to this activity: its own skin, and 0 as the seat number that means
 * free.
 */
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { MatchRoleItem } from '../match/MatchRoleItem.ts';

/** A player's place beside the land. */
export class DelimitLandRoleItem extends MatchRoleItem {
  protected override readonly freeSeat = 0;

  protected override usualSkin(): AnySkin {
    return lumo.DelimitLandRoleItemSkin;
  }
}
