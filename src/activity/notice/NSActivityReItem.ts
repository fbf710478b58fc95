import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';
import { ActivityReItem } from '../awards/ActivityReItem.ts';
import type { TypedRewardEntry } from '../awards/rewardEntries.ts';

const ROLE = 722297;
const WIDTH = 110;
/** Each role's tag, which lies over all its prizes. */
const LOOKS = [
  ['FCommon_Tag_png', colours.onYellow],
  ['FCommon_TagBlue_png', colours.white],
  ['FCommon_TagOff_png', colours.text],
] as const;

/** A reward that only some members of a clan get: the president, his deputies, or all others. */
interface RoleReward extends TypedRewardEntry {
  /** From 1; 0 for everybody. */
  role: number;
}

/** They must stay above the front of their step. */
const LARGEST = 1.1;

/** A reward in a ranking, which can carry a tag that says for whom it is. */
export class NSActivityReItem extends ActivityReItem {
  declare grp_tip: Group;
  declare img_tip: Image;
  declare label_tip: Label;

  protected override readonly coinSize = 90;
  protected override readonly carSize = [100, 59] as const;

  static fillWithRoles(group: Group, rewards: readonly RoleReward[]): void {
    // The better the place, the more there is for each role: its prizes must not look smaller than the next one's.
    this.fill(group, rewards, undefined, rewards.some(({ role }) => role) ? 1 : LARGEST);
    for (const [place, { role }] of rewards.entries()) {
      const icon = group.children[place] as NSActivityReItem;
      icon.grp_tip.visible = role > 0 && (!place || rewards[place - 1].role !== role);
      if (!icon.grp_tip.visible) continue;
      const count = rewards.filter((one) => one.role === role).length;
      icon.grp_tip.width = count * WIDTH + ((count - 1) * group.layoutSettings.gap) / icon.scaleX;
      icon.label_tip.text = text(ROLE + role);
      [icon.img_tip.source, icon.label_tip.textColor] = LOOKS[Math.min(role, LOOKS.length) - 1];
    }
  }

  protected override usualSkin(): AnySkin {
    return lumo.NSActivityReItemSkin;
  }
}
