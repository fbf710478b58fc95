import type { Image } from '../../engine/kit/Image.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** An icon with its caption, which leads to one of the clan's functions. */
export class ClanManagerSkill extends CComponent {
  declare imgIcon: Image;
  declare lblName: Label;
  declare imgDot: Image;

  /** Which function it stands for, by the count of the view that shows it. */
  type = 0;

  /** The captions of icons that stand together are as large as the longest allows. */
  static nameAlike(icons: readonly ClanManagerSkill[]): void {
    fitAlike(icons.map((icon) => icon.lblName));
  }

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanManagerSkillSkin');
    this.touchChildren = false;
  }

  setSkillImge(picture: string): void {
    this.imgIcon.source = picture;
  }

  setSkillNameLabel(name: string): void {
    this.lblName.text = name;
  }
}
