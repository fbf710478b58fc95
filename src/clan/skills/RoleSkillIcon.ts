import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanSkillRecord } from '../model/records.ts';

const TEXT = { level: 740211, names: 304100 };

/** One of the clan's skills, to choose. */
export class RoleSkillIcon extends ListItemRenderer<ClanSkillRecord> {
  declare imgIcon: Image;
  declare lblLevel: Label;
  declare lblName: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanSkillIconSkin');
    this.touchChildren = false;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, skill_level } = this.data;
    this.imgIcon.source = `Clan_ClanSkill${type}_png`;
    this.lblLevel.text = text(TEXT.level, skill_level);
    this.lblName.text = text(TEXT.names + type);
  }
}
