import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';

export interface SkillCard {
  skillId: number;
  img: string;
  name: string;
  /** 0 while it is still to be learned, -1 while it is not even open. */
  skillLv: number;
  progress: number;
  /** The company level that the next step asks for. */
  nextNeedLv: number;
  curState: 'Nornal' | 'NotLearn' | 'NotOpen';
  isgray: boolean;
}

const TEXT = { opensAt: 119205, toLearn: 119215 };

export class RoleSkillCard extends ListItemRenderer<SkillCard> {
  declare imgPlate: Image;
  declare imgSkill: Image;
  declare imgLevelBg: Image;
  declare lblLevel: Label;
  declare lblName: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'RoleSkillIconSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { img, name, skillLv, nextNeedLv, isgray } = this.data;
    this.lblName.text = name;
    this.imgSkill.source = isgray ? `gray_${img}` : img;
    this.imgPlate.source = isgray ? 'Gray_FCommon_IconBg168_png' : 'FCommon_IconBg168_png';
    this.imgLevelBg.visible = !isgray;
    this.imgLevelBg.source = skillLv ? 'FCommon_TagBlue_png' : 'FCommon_Tag_png';
    this.lblLevel.text = skillLv > 0 ? `Lv ${skillLv}` : isgray ? text(TEXT.opensAt, nextNeedLv) : text(TEXT.toLearn);
    this.lblLevel.textColor = skillLv > 0 ? colours.white : isgray ? colours.soft : colours.onYellow;
  }
}
