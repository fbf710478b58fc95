import type { Group } from '../engine/display/Group.ts';
import type { Image } from '../engine/kit/Image.ts';
import type { Label } from '../engine/kit/Label.ts';
import { lumo } from '../lumo.ts';
import { CComponent } from '../ui/panel/CComponent.ts';

/** A picture in a frame, with its amount or with a title below. */
export class RewardItem extends CComponent {
  declare m_pGroup: Group;
  declare img_icon: Image;
  declare reward_num: Label;
  declare TitleName: Label;
  declare chargeNum: Label;
  declare NeedGroup: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sSecretary', 'SecretaryRewardItemSkin');
  }

  setIcon(picture: string): void {
    this.img_icon.source = picture;
    this.img_icon.scaleX = this.img_icon.scaleY = 1.2;
  }

  setTitle(title: string, colour?: number): void {
    this.reward_num.visible = false;
    this.TitleName.visible = true;
    this.TitleName.text = title;
    this.TitleName.textColor = colour ?? 0x286892;
    if (colour === undefined) this.TitleName.stroke = 0;
  }

  setChargeNum(percent: number): void {
    this.chargeNum.visible = true;
    this.chargeNum.text = lumo.Language.getInstance().getLanguageFormat(744010, percent);
  }

  setNeedGroup(show = false): void {
    this.NeedGroup.visible = show;
  }
}
