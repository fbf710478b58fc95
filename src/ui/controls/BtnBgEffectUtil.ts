import { EImageSprite } from '../../anim/images/EImageSprite.ts';
import type { Container } from '../../engine/display/Container.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Rect } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { CCImage } from './CCImage.ts';

/** The button of the gift packs has a glow of its own, inside its group. */
interface GiftButton extends Container {
  group: Group;
  haveEff?: boolean;
}

const isGiftButton = (button: Container): button is GiftButton => button.name === 'BuyGift';

/** What the running frame comes to at its scale. */
const GLOW = { scale: 1.4, width: 147, height: 135.8 };

/** The light reaches over the button, but is no part of it. */
class GlowLight extends CCImage {
  protected override containsPoint(): boolean {
    return false;
  }
}

/** Draws the eye to a button: a running frame and a turning light behind its content, and the content pulses. */
export class BtnBgEffectUtil {
  static readonly $effectName = '$BtnBgEffect';
  static readonly $lightName = '$BtnBgLight';

  static getEffect(button: Container): EImageSprite | null {
    const effect =
      isGiftButton(button) && button.haveEff
        ? button.group.getChildAt(0)
        : button.getChildByName(BtnBgEffectUtil.$effectName);
    return effect instanceof EImageSprite ? effect : null;
  }

  /** Once is enough: a button that glows already stays as it is. */
  static addEffect(
    button: Container,
    area = new Rect(0, 0, button.width, button.height),
    play = true,
    onLoaded?: () => unknown,
  ): EImageSprite | null {
    if (isGiftButton(button)) {
      addGiftGlow(button);
      return null;
    }
    const present = BtnBgEffectUtil.getEffect(button);
    if (present) return present;

    const effect = lumo.ImageEffect.loadSpriteAnimation(lumo.ImageEffectType.Eff_Icon, onLoaded);
    effect.name = BtnBgEffectUtil.$effectName;
    effect.scaleX = effect.scaleY = GLOW.scale;
    effect.x = (area.width - GLOW.width) / 2;
    effect.y = (area.height - GLOW.height) / 2;
    const light = newLight();
    light.x = area.width / 2;
    light.y = area.height / 2;
    // The button stays as large as its own content.
    effect.inLayout = light.inLayout = false;
    button.addChildAt(light, 0);
    button.addChildAt(effect, 1);
    // It can hold still by itself, while a popup lies over it.
    button.node.isolate();
    if (play) lumo.ImageEffect.runAction(effect);

    Tween.get(light, { loop: true }).set({ rotation: 0 }).to({ rotation: 360 }, 5000);
    const content = button.getChildAt(2);
    if (content) {
      Tween.get(content, { loop: true })
        .to({ scaleX: 0.9, scaleY: 0.9 }, 500)
        .to({ scaleX: 1.03, scaleY: 1.03 }, 500)
        .to({ scaleX: 1, scaleY: 1 }, 500);
    }
    return effect;
  }

  static removeEffect(button: Container): void {
    if (isGiftButton(button)) {
      if (!button.haveEff) return;
      lumo.ImageEffect.removeActionList(button.group.children.filter((child) => child instanceof EImageSprite));
      button.haveEff = false;
      return;
    }
    const effect = BtnBgEffectUtil.getEffect(button);
    if (!effect) return;
    lumo.ImageEffect.removeAction(effect);
    const light = button.getChildByName(BtnBgEffectUtil.$lightName);
    Tween.removeTweens(light);
    light?.removeFromParent();
    const content = button.getChildAt(0);
    if (!content) return;
    Tween.removeTweens(content);
    content.scaleX = content.scaleY = 1;
  }
}

function newLight(): CCImage {
  const light = new GlowLight();
  light.name = BtnBgEffectUtil.$lightName;
  light.isCached = true;
  const centre = (): void => {
    light.anchorX = light.width / 2;
    light.anchorY = light.height / 2;
  };
  light.on(Image.LOADED, centre);
  light.source = 'FCommonEffect_LightBg_png';
  centre();
  return light;
}

function addGiftGlow(button: GiftButton): void {
  if (button.haveEff) return;
  const { Eff_BuyGiftBg, Eff_BuyGiftFront } = lumo.ImageEffectType;
  for (const [name, index] of [
    [Eff_BuyGiftBg, 0],
    [Eff_BuyGiftFront, 2],
  ] as const) {
    const effect = lumo.ImageEffect.loadSpriteAnimation(name);
    effect.x = -15;
    effect.y = -25;
    effect.inLayout = false;
    button.group.addChildAt(effect, index);
    lumo.ImageEffect.runAction(effect);
  }
  button.node.isolate();
  button.haveEff = true;
}
