/*
 * Describes the badge for a risen clan skill. The skill's type picks the picture, the title is
 * fixed, and no name is given.
 */
import { text } from '../../core/words.ts';
import { type Badge, BadgeCelebration } from '../badge/BadgeCelebration.ts';

const TITLE = 291408;

interface SkillUpgrade {
  upgrade_tab: { type: number };
}

/** A skill of the clan has risen a level. */
export class EffectClanSkillUpgrade extends BadgeCelebration<SkillUpgrade> {
  constructor() {
    super({ place: 'hall', sound: 'EffectNpcUnlock', soundFrame: 5 });
  }

  protected override badgeOf({ upgrade_tab }: SkillUpgrade): Badge {
    return { title: text(TITLE), picture: `Clan_ClanSkill${upgrade_tab.type}_png` };
  }
}
