/*
 * Draws one secretary of the strip from the data of her row: her head, background, skill picture,
 * tag and red dot. Everything is set anew on each change of data, so a row that is used for
 * another secretary keeps nothing of the last one.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { hasBriefcase, type Secretary } from './secretaries.ts';

const COMPANION = { text: 9999001, picture: 'FStaff_Xiuqiu_png', stroke: 0xbf5b16 };
const FOR_HIRE = { text: 9999002, picture: 'FSecretary_mark_blue_png', stroke: 0x5766b1 };

/** A secretary in the strip. */
export class SecretaryIconItem extends ListItemRenderer<Secretary> {
  declare img_secretary: Image;
  declare img_bg: Image;
  declare img_select: Image;
  declare imgSkill: Image;
  declare NeedGroup: Group;
  declare ylblTip: Label;
  declare img_title: Image;
  declare red_point: Image;

  protected override usualSkin(): AnySkin {
    return lumo.SecretaryIconSkin;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { index, skill_id, have, servant, selected } = this.data;
    const mark = servant ? COMPANION : FOR_HIRE;
    this.img_secretary.source = lumo.IconHelper.getSecretaryHead(index);
    this.img_bg.source = have ? 'FCommon_HeadBg_png' : 'FStaff_SavvyBg0_png';
    this.img_select.visible = selected;
    this.imgSkill.source = skill_id ? `FSecretary_Skill${skill_id}_png` : '';
    // The tag shows for the companion and for those not yet employed. An employed secretary who
    // isn't the companion gets the FOR_HIRE texts below as well, but they stay hidden with the
    // group.
    this.NeedGroup.visible = servant || !have;
    this.img_title.source = mark.picture;
    this.ylblTip.text = text(mark.text);
    this.ylblTip.strokeColor = mark.stroke;
    // The same test decides the dot here and on the reward button, so the two agree.
    this.red_point.visible = hasBriefcase(this.data);
  }
}
