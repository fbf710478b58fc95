import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { UIAnimUtil } from '../../anim/actions/UIAnimUtil.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { Celebration, type TapRule } from '../Celebration.ts';
import { addFireworks } from '../badge/badgeMoves.ts';
import { throwConfetti } from '../confetti.ts';
import { type Place, sceneryOf } from '../scenery.tsx';
import { spriteOn } from '../spriteOn.ts';

/** One line of the card: what has risen, from where, and by how much. */
export interface Gain {
  name: string;
  before?: string;
  amount: number;
  /** Writes the amount as it rolls up; without it, a plus and thousands separators. */
  write?: (amount: number) => string;
}

/** In frames from the start, sixty a second. */
export interface CardTimes {
  linesFadeIn: readonly [from: number, to: number];
  roll: number;
  end: number;
}

const ROLL_SECONDS = 0.2;
const withPlus = (amount: number): string => `+${lumo.Utils.formatNumber2(amount)}`;

/**
 * Celebrates a new level: an icon on a halo, a title that bounces in, and up to three lines whose gains roll up. An heir
 * calls `showCard` in its `SetData`; one with frames of its own overrides `times`, `enterIcon` and `enterTitle`.
 */
export abstract class UpgradeCard<Result> extends Celebration<Result> {
  declare m_pMainGroup: Group;
  declare m_pBg: DisplayObject;
  /** Not in a skin that has a place of its own. */
  declare scenery?: Image;
  declare m_pIconBg: Group;
  /** Behind the icon. */
  declare plate: Image;
  declare m_pIcon: Image;
  declare iconEffectGroup: Group;
  /** In front of the icon, for what an heir lets play there. */
  declare groupPanelShop: Group;
  declare m_pTitle: Image;
  declare m_pTitleName: Group;
  declare successText: Label;
  declare FeatureText1Group: Group;
  declare FeatureText1: Label;
  declare FeatureBaseText1: Label;
  declare FeatureAddText1: Label;
  declare FeatureText2Group: Group;
  declare FeatureText2: Label;
  declare FeatureBaseText2: Label;
  declare FeatureAddText2: Label;
  declare FeatureText3Group: Group;
  declare FeatureText3: Label;
  declare FeatureBaseText3: Label;
  declare FeatureAddText3: Label;

  protected readonly place: Place = 'site';
  protected readonly times: CardTimes = { linesFadeIn: [88, 101], roll: 108, end: 400 };
  private iconSprites: EImageSprite[] = [];
  private titleSprites: EImageSprite[] = [];
  private lines: { group: Group; figure: Label; burst: EImageSprite; gain: Gain }[] = [];

  constructor(taps: TapRule, skin = 'building/EffectShopUpgradeSkin') {
    super({ skin, taps, capped: true });
  }

  protected showCard(icon: string, title: string, gains: readonly Gain[]): void {
    this.m_pIcon.source = icon;
    if (this.scenery) this.scenery.source = sceneryOf(this.place);
    this.successText.text = title;
    this.iconSprites = [spriteOn(this, ImageEffectType.Eff_HaloBlue, this.iconEffectGroup, 1.4), ...this.adornPlate()];
    this.titleSprites = [
      ...addFireworks(this, this.m_pTitleName),
      spriteOn(this, ImageEffectType.Eff_FontPoint1, this.m_pTitleName),
    ];
    this.lines = ([1, 2, 3] as const).slice(0, gains.length).map((line, index) => {
      const gain = gains[index];
      const figure = this[`FeatureAddText${line}`];
      this[`FeatureText${line}`].text = gain.name;
      this[`FeatureBaseText${line}`].text = gain.before ?? '';
      const burst = spriteOn(this, ImageEffectType.Eff_DepPoint, figure.parent as Group);
      return { group: this[`FeatureText${line}Group`], figure, burst, gain };
    });
  }

  /** What plays around the icon's plate, over the halo. */
  protected adornPlate(): EImageSprite[] {
    // Sparkles at two corners: one picture around the whole plate would be painted behind it for nothing.
    const sparkles = [-1, 1].map((side) => {
      const sprite = spriteOn(this, ImageEffectType.Eff_PointRot, this.iconEffectGroup, 1.5);
      return Object.assign(sprite, { horizontalCenter: 200 * side, verticalCenter: -170 * side });
    });
    return [...sparkles, spriteOn(this, ImageEffectType.Eff_Block, this.iconEffectGroup, 4.1)];
  }

  override StartEffect(): void {
    super.StartEffect();
    const { linesFadeIn, roll, end } = this.times;
    for (const sprite of this.iconSprites) ImageEffect.runAction(sprite);
    this.enterIcon();
    this.enterTitle(() => {
      for (const sprite of this.titleSprites) ImageEffect.runAction(sprite);
      throwConfetti(this);
    });
    for (const { group } of this.lines) {
      NTweenAction.create(group).wait(linesFadeIn[0]).set().alphaTo(0).next(linesFadeIn[1]).alphaTo(1).play();
    }
    const backing = NTweenAction.create(this.m_pBg).set().alphaTo(0).next(10).alphaTo(1);
    backing.call(this.onBackingShown, this).wait(roll).call(this.playWordAnimation, this);
    backing.wait(end).play(this.onClose, this);
  }

  /** The moment for the fanfare. */
  protected onBackingShown(): void {}

  protected enterIcon(): void {
    const icon = NTweenAction.create(this.m_pIconBg).wait(10).set().scaleTo(30);
    icon.next(24).scaleTo(170).next(33).scaleTo(90).next(42).scaleTo(100).play();
  }

  protected enterTitle(landed: () => void): void {
    const ribbon = NTweenAction.create(this.m_pTitle).wait(43).set().scaleTo(8.74, 100).alphaTo(0);
    ribbon.next(53).scaleTo(100).alphaTo(1).play();

    const { y } = this.m_pTitleName;
    const word = NTweenAction.create(this.m_pTitleName)
      .wait(53)
      .set()
      .scaleTo(90)
      .alphaTo(0)
      .orderToY(y + 219);
    word
      .next(61)
      .orderToY(y - 52)
      .scaleTo(100, 127.5)
      .alphaTo(0.45);
    word
      .next(71)
      .orderToY(y + 12)
      .scaleTo(100, 63.5)
      .alphaTo(1);
    word.next(76).orderToY(y).scaleTo(100).play(landed);
  }

  /** Once the gains have rolled in the card is at rest; one without any never is. */
  protected playWordAnimation(): void {
    for (const { figure, burst, gain } of this.lines) {
      ImageEffect.runAction(burst);
      UIAnimUtil.DoMoneyValue(figure, 0, gain.amount, ROLL_SECONDS, gain.write ?? withPlus);
      this.atEnd(() => UIAnimUtil.removeAction(figure));
    }
    if (this.lines.length) this.after(ROLL_SECONDS * 1000, this.settle);
  }
}
