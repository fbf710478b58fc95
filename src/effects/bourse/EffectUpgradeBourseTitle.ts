/*
 * Describes the badge for a new bourse title. The level picks both picture and name: level 4 gives
 * `FBourse_Title4_png` and text 420344.
 */
import { text } from '../../core/words.ts';
import { type Badge, BadgeCelebration } from '../badge/BadgeCelebration.ts';

const PROMOTED = 320115;
const TITLE_NAMES = 420340;

/** A new title on the bourse. */
export class EffectUpgradeBourseTitle extends BadgeCelebration<{ titleLv: number }> {
  constructor() {
    super({ place: 'vault', sound: 'EffectNpcUnlock' });
  }

  protected override badgeOf({ titleLv }: { titleLv: number }): Badge {
    return { title: text(PROMOTED), picture: `FBourse_Title${titleLv}_png`, name: text(TITLE_NAMES + titleLv) };
  }
}
