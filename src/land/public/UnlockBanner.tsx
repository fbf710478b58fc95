import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type AnySkin, skin } from '../../engine/skin/skin.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { outlined } from '../../ui/skins/look.ts';

const [WIDTH, HEIGHT] = [640, 130];

/** The ribbon that unrolls over a tab when a post has been opened. */
export class UnlockBanner extends CComponent {
  declare grpFireworks: Group;
  declare imgRibbon: Image;
  declare lblTitle: Label;

  constructor() {
    super();
    this.takeUsualSkin();
    this.touchEnabled = this.touchChildren = this.visible = false;
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  play(done: () => void): void {
    const fireworks = this.addSprite(ImageEffectType.Eff_Yanhua, this.grpFireworks, { scale: 3 });
    Object.assign(fireworks, { horizontalCenter: 0, verticalCenter: 0 });
    this.visible = true;
    this.tween(Object.assign(this.imgRibbon, { scaleX: 0.12, alpha: 0 }))
      .to({ scaleX: 1, alpha: 1 }, 100)
      .wait(1000)
      .to({ alpha: 0 }, 100);
    this.tween(Object.assign(this.lblTitle, { scaleX: 0.6, scaleY: 0.6, alpha: 0 }))
      .wait(100)
      .call(() => ImageEffect.runAction(fireworks))
      .to({ scaleX: 1, scaleY: 1.25, alpha: 1 }, 100)
      .to({ scaleX: 0.6, scaleY: 0.68 }, 100)
      .to({ scaleX: 1, scaleY: 1 }, 100)
      .wait(900)
      .to({ alpha: 0 }, 100)
      .call(() => {
        ImageEffect.removeAction(fireworks);
        this.visible = false;
        done();
      });
  }
}

const centred = { width: WIDTH, height: HEIGHT, anchorX: WIDTH / 2, anchorY: HEIGHT / 2, x: WIDTH / 2 };

const look = skin<UnlockBanner>(({ Group, Image, Label }, { text }) => (
  <Group width={WIDTH} height={HEIGHT}>
    <Group part="grpFireworks" width={WIDTH} height={HEIGHT} />
    <Image part="imgRibbon" source="FPublicView_Ribbon_png" {...centred} y={HEIGHT / 2} />
    <Label
      part="lblTitle"
      text={text('public.postOpened')}
      size={42}
      {...outlined}
      {...centred}
      y={HEIGHT / 2 - 10}
      textAlign="center"
      verticalAlign="middle"
    />
  </Group>
));
