/*
 * Describes the badge for a newly founded clan. Its picture is the clan's own icon, looked up from
 * the current clan data.
 */
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { type Badge, BadgeCelebration } from '../badge/BadgeCelebration.ts';

const FOUNDED = 8010801;

export class EffectCreateClan extends BadgeCelebration {
  constructor() {
    super({ place: 'hall', sound: 'EffectNpcUnlock' });
  }

  protected override badgeOf(): Badge {
    return { title: text(FOUNDED), picture: lumo.IconHelper.getClanIcon(lumo.ClanInfo.ClanHead) };
  }
}
