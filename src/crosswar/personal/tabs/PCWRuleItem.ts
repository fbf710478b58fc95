/*
 * Shows one rule of the war as a picture, a title, a time and a description, all prepared
 * beforehand by PCWRuleView.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';

export interface Rule {
  title: string;
  /** Mark-up. */
  des: string;
  /** Empty for a rule that is about the whole war. */
  time: string;
  /**
   * The name of the picture, used as the image's source.
   */
  picture: string;
}

export class PCWRuleItem extends ListItemRenderer<Rule> {
  declare img_rule: Image;
  declare lbl_title: Label;
  declare lbl_time: Label;
  declare lbl_des: Rich;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('PersonalCrossWar', 'PCWRuleItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { title, des, time, picture } = this.data;
    this.img_rule.source = picture;
    this.lbl_title.text = title;
    // The description goes to a Rich, as it holds mark-up; the title and time are plain labels.
    this.lbl_des.text = des;
    // An empty time is written too, which clears what the row showed before.
    this.lbl_time.text = time;
  }
}
