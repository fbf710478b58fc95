/*
 * Runs one map change as a chain of timers and callbacks: the sprite loads, closes over the
 * screen, holds while the old layers are removed and the new map is called for, then plays on and
 * is cleaned up. `stopWaiting` cancels the timer set last, and each stage replaces it, so `finish`
 * can break the chain at any point. If the sprite is not ready in time, `giveUp` cleans up and
 * calls for the map without it.
 */
import { atLogout } from '../../core/atLogout.ts';
import { Container } from '../../engine/display/Container.ts';
import { Image } from '../../engine/kit/Image.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { EImageSprite } from '../images/EImageSprite.ts';
import { ImageEffect } from './ImageEffect.ts';
import { ImageEffectType } from './ImageEffectType.ts';

/** Kinds of map change, named after the effects that cover the screen. */
export enum CloudType {
  Eff_Cloud = 0,
  Eff_ChristmasCloud = 1,
  Eff_Poker = 2,
}

const CLOUD_WIDTH = 175;
const CLOUD_HEIGHT = 309;
/** Nobody waits longer than that for the new map, only because the clouds are slow to load. */
const PATIENCE = 5000;

/** Clouds close over the old map, with all that lay above it, and open over the new one. */
export class MapChangeCloud {
  private static latest: MapChangeCloud | null = null;

  static {
    // The new map would open behind the login screen.
    atLogout(() => this.latest?.finish());
  }

  private readonly layer: Container = lumo.ApplicationMediator.app().topLevel.addChild(new Container());
  private readonly sprite: EImageSprite;
  private stopWaiting: () => void;

  private constructor(
    private readonly onCovered: () => unknown,
    private readonly kind: CloudType,
  ) {
    const name = ImageEffectType[CloudType[kind] as keyof typeof CloudType];
    // `close` runs after this call has returned, even for loaded sheets, so `sprite` and
    // `stopWaiting` are set by then.
    this.sprite = ImageEffect.loadSpriteAnimation(name, this.close, false, this);
    this.stopWaiting = clock.after(PATIENCE, () => this.giveUp());
    // Comes before the sprite is added, which puts the pictures behind it.
    this.decorate();
    this.layer.addChild(this.sprite);
  }

  static play(onCovered: () => unknown, kind = lumo.RoleData.special_effects): void {
    // A numeric enum also has its numbers as keys, so `2 in CloudType` holds and `7 in CloudType`
    // does not.
    this.latest = new MapChangeCloud(onCovered, kind in CloudType ? kind : CloudType.Eff_Cloud);
  }

  private decorate(): void {
    if (this.kind === CloudType.Eff_ChristmasCloud) {
      this.scaleSprite(2.5);
      this.addBackground('Eff_ChristmasCloudBg_png', 1.5, [500, 1250, 250]);
      const snow = this.addPicture('Eff_ChristmasCloudSnow_png', 2.5);
      snow.y = -200;
      Tween.get(snow).to({ y: 0 }, 2000);
    } else if (this.kind === CloudType.Eff_Poker) {
      this.scaleSprite(2);
      this.addBackground('Eff_PokerBg_jpg', 2, [200, 800, 350]);
    } else {
      const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
      // Fills the height and centres the width: a stage of 750 by 618 gives scale 2, a width of
      // 350 and x = 200.
      const scale = stageHeight / CLOUD_HEIGHT;
      this.scaleSprite(scale);
      this.sprite.x = (stageWidth - CLOUD_WIDTH * scale) / 2;
    }
  }

  private scaleSprite(scale: number): void {
    this.sprite.scaleX = this.sprite.scaleY = scale;
  }

  private addPicture(key: string, scale: number): Image {
    const picture = this.layer.addChild(new Image(key));
    picture.scaleX = picture.scaleY = scale;
    return picture;
  }

  private addBackground(key: string, scale: number, [appear, stay, vanish]: [number, number, number]): void {
    const picture = this.addPicture(key, scale);
    picture.alpha = 0;
    Tween.get(picture).to({ alpha: 1 }, appear).wait(stay).to({ alpha: 0 }, vanish);
  }

  private close(): void {
    this.stopWaiting();
    ImageEffect.runAction(this.sprite);
    this.stopWaiting = clock.after(this.kind === CloudType.Eff_Poker ? 700 : 900, () => {
      ImageEffect.stopAction(this.sprite);
      // Set before `arrive`, so that a `finish` during `onCovered` finds this timer and cancels
      // it. The last argument makes the play go on from the held frame instead of starting over.
      this.stopWaiting = clock.after(100, () => ImageEffect.runAction(this.sprite, this.opened, this, false));
      this.arrive();
    });
  }

  private opened(): void {
    if (this.kind !== CloudType.Eff_Poker) {
      this.finish();
      return;
    }
    // `runAction` has hidden the sprite at its end; it is shown again on its last frame to fade
    // out.
    this.sprite.visible = true;
    ImageEffect.getLastFrame(this.sprite);
    Tween.get(this.sprite).to({ alpha: 0 }, 350).call(this.finish, this);
  }

  /** Removed before the new map comes: what is said there is to be read. */
  private arrive(): void {
    const { children } = lumo.ApplicationMediator.app().topLevel;
    // `filter` makes a copy, so removing children does not disturb the loop.
    for (const child of children.filter((one) => one !== this.layer)) child.removeFromParent();
    this.onCovered();
  }

  private finish(): void {
    this.stopWaiting();
    ImageEffect.removeAction(this.sprite);
    lumo.Utils.removeAllTween(this.layer);
    this.layer.removeFromParent();
  }

  private giveUp(): void {
    // Removing the sprite first keeps a late load from calling `close`, which would bring the map
    // twice.
    this.finish();
    this.arrive();
  }
}
