/*
 * Describes the badge for a promotion within the clan. The new title's number is looked up twice,
 * once for the picture and once for the name.
 */
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { type Badge, BadgeCelebration } from '../badge/BadgeCelebration.ts';

const PROMOTED = 320115;

interface Promotion {
  new_clan_title: number;
}

export class EffectUpgradeClanTitle extends BadgeCelebration<Promotion> {
  constructor() {
    super({ place: 'hall', sound: 'EffectNpcUnlock' });
  }

  protected override badgeOf({ new_clan_title: title }: Promotion): Badge {
    const { ClanInfo, IconHelper } = lumo;
    return { title: text(PROMOTED), picture: IconHelper.getClanTitle(title), name: ClanInfo.getHeaderName(title) };
  }
}
