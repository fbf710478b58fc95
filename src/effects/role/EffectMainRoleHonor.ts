import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { type Badge, BadgeCelebration } from '../badge/BadgeCelebration.ts';

const PROMOTED = 119313;
const HONOR_NAMES = 110000;

/** The honour title that the player holds now, whoever started the celebration. */
export class EffectMainRoleHonor extends BadgeCelebration {
  constructor() {
    super({ sound: 'roleHonorUpgrade' });
  }

  protected override badgeOf(): Badge {
    const { Honor } = lumo.RoleData;
    return { title: text(PROMOTED), picture: lumo.IconHelper.getRoleTitle(Honor), name: text(HONOR_NAMES + Honor) };
  }
}
