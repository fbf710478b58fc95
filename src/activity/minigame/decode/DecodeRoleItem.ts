import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { MatchRoleItem } from '../match/MatchRoleItem.ts';

/** A player's place beside the code lock. The land match seats its players on these, too. */
export class DecodeRoleItem extends MatchRoleItem {
  protected override readonly freeSeat = '';

  protected override usualSkin(): AnySkin {
    return lumo.DecodeRoleItemSkin;
  }
}
