import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { EffectBase } from './EffectBase.ts';
import { lowerPraise } from './lowerPraise.ts';
import type { EImageSprite } from '../images/EImageSprite.ts';
import { ImageEffect } from '../sprites/ImageEffect.ts';
import { ImageEffectType } from '../sprites/ImageEffectType.ts';
import { NTweenAction } from '../actions/NTweenAction.ts';

/** One line of text, celebrated with a firework. It plays to its end, whatever the player taps. */
export class EffectCommonText extends EffectBase {
  declare Group_Main: Group;
  declare effectBackground: Group;
  declare successText: Label;
  /** Behind the text; its ribbon carries it. */
  declare honour: Image;
  declare m_pViewData: { successText: string };
  private yanhua2: EImageSprite | null = null;
  private textFontPointEffect: EImageSprite | null = null;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', 'common/EffectCommonText');
  }

  override SetData({ successText }: { successText: string }): void {
    this.successText.text = successText;
    this.honour.source = 'FPraise_Honour_png';
    this.saveViewState();
    this.initView();
    this.initEffect();
  }

  initView(): void {
    this.effectBackground.visible = false;
  }

  initEffect(): void {
    this.yanhua2 = this.addSprite(ImageEffectType.Eff_Yanhua, this, { y: 350, scale: 4 });
    // Behind the words that it celebrates.
    this.setChildIndex(this.yanhua2, this.getChildIndex(this.Group_Main));
    this.textFontPointEffect = this.addSprite(ImageEffectType.Eff_FontPoint1, this, { x: 50, y: 320 });
  }

  override StartEffect(): void {
    super.StartEffect();
    NTweenAction.create(this.effectBackground)
      .set()
      .alphaTo(0)
      .wait(30)
      .next(40)
      .alphaTo(1)
      .wait(115)
      .next(165)
      .alphaTo(0)
      .play(this.onClose, this);

    NTweenAction.create(this.successText, 0, 450)
      .set()
      .offsetTo(0, 450)
      .scaleTo(100)
      .alphaTo(0)
      .wait(30)
      .call(() => lumo.Sound.loadSound('EffIncome2', true))
      .next(35)
      .alphaTo(1)
      .call(() => {
        ImageEffect.runAction(this.yanhua2!);
        ImageEffect.runAction(this.textFontPointEffect!);
      })
      // Reached already: the text jumps there, and swings up to its place.
      .next(34)
      .offsetTo(0, 141)
      .scaleTo(106, 125)
      .next(42)
      .offsetTo(0, 450)
      .scaleTo(100, 75)
      .next(47)
      .offsetTo(0, 300)
      .next(55)
      .offsetTo(0, 450)
      .scaleTo(100)
      .wait(155)
      .next(165)
      .alphaTo(0)
      .play();

    NTweenAction.create(this.textFontPointEffect!).wait(155).next(165).alphaTo(0).play();
  }

  override onClickEffect(): void {}

  override resize(): void {
    const { stageHeight } = lumo.ApplicationMediator.app();
    this.height = stageHeight;
    this.Group_Main.scaleX = this.Group_Main.scaleY = stageHeight / this.Group_Main.height;
    lowerPraise(this);
  }
}
