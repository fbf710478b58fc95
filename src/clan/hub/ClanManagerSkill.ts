import type { Image } from '../../engine/kit/Image.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

const [MONEY, GOODS, HONOUR, LETTERS, PEOPLE] = [0x8fe0b8, 0xffd873, 0xc3a5f5, 0x8ccbf7, 0xffb3c1];
/** The colour of the ground under each picture, by what it is about. */
const grounds: Record<string, number> = {
  UpgradeClan: HONOUR,
  UpgradeHead: HONOUR,
  Prefecture: PEOPLE,
  GoldDonate: MONEY,
  Convert: LETTERS,
  Warehouse: GOODS,
  Invest: MONEY,
  SendEmail: LETTERS,
  Join: PEOPLE,
  OrderClan: GOODS,
  Buying: LETTERS,
  PlanDonate: GOODS,
};

/** An icon with its caption, which leads to one of the clan's functions. */
export class ClanManagerSkill extends CComponent {
  declare imgPlate: Image;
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
    this.imgPlate.tint = grounds[picture.replace(/^FClan_|_png$/g, '')] ?? LETTERS;
  }

  setSkillNameLabel(name: string): void {
    this.lblName.text = name;
  }
}
