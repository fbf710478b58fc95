import { Container } from '../../engine/display/Container.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Timer } from '../../engine/time/Timer.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { EImageSprite } from '../../anim/images/EImageSprite.ts';
import type { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { lumo } from '../../lumo.ts';
import { ImgEffectBuildingType as Landmark } from './ImgEffectBuildingType.ts';
import { landmarkEffect, landmarkPlaces } from './landmarkPlaces.ts';

type Effect = keyof typeof ImageEffectType;

/** The moving part of a landmark: one animation that goes on for ever, or a little scene. */
export class ImgEffectBuilding extends Container {
  /** Bursts over the theme park that wait for their turn. */
  effArray: EImageSprite[] = [];
  /** Call off whatever is still to come. */
  timerArray: (() => void)[] = [];

  constructor(
    readonly type: number,
    isVariant = false,
  ) {
    super();
    this.initImageSprite(type, isVariant);
  }

  initImageSprite(type: number, isVariant = false): void {
    switch (type) {
      case Landmark.CupSilver:
        this.CupSilverOrGold('Eff_SilverCup', 'Eff_SilverCup_Star', { x: 10, y: 100 }, 1.1);
        return;
      case Landmark.CupGold:
        this.CupSilverOrGold('Eff_GoldCup', 'Eff_GoldCup_Star', { x: 10, y: 50 }, 1.1);
        return;
      case Landmark.Disney:
        this.Disney();
        return;
      case Landmark.WaterPark:
        this.WaterPark();
        return;
      case Landmark.WingTowerRed:
        this.buildingEff(isVariant ? 'Eff_WingTowerRed' : 'Eff_WingTowerRed_Deactive', { x: 0, y: 0 }, 1);
        return;
      case Landmark.WingTowerBlue:
        this.buildingEff(isVariant ? 'Eff_WingTowerBlue' : 'Eff_WingTowerBlue_Deactive', { x: 0, y: 0 }, 1);
        return;
    }
    const name = Landmark[type] as keyof typeof Landmark;
    const place = landmarkPlaces[name];
    if (!place) return;
    const [x, y, scale] = place;
    this.buildingEff(landmarkEffect(name), { x, y }, scale);
    if (type === Landmark.MagpieBridge) this.LotusLantern();
    else if (type === Landmark.Halloween) this.addBat();
    else if (type === Landmark.UnderWaterHotel) this.addHelicopter();
    else if (type === Landmark.InfiniteTower) this.addInfiniteTowerLight();
  }

  // ── One animation ──────────────────────────────────────────────────────────────────────────────────────────────

  buildingEff(effect: Effect, { x, y }: { x: number; y: number }, scale: number): void {
    this.x = x;
    this.y = y;
    this.scaleX = this.scaleY = scale;
    this.addPlaying(effect, 0, 0);
  }

  /** Adds an animation, which waits until it is run. */
  private add(effect: Effect, x: number, y: number, scale = 1, onLoaded?: () => void, isReverse = false): EImageSprite {
    const name = lumo.ImageEffectType[effect];
    const sprite = this.addChild(lumo.ImageEffect.loadSpriteAnimation(name, onLoaded, isReverse));
    sprite.x = x;
    sprite.y = y;
    sprite.scaleX = sprite.scaleY = scale;
    return sprite;
  }

  private addPlaying(effect: Effect, x: number, y: number, scale = 1): EImageSprite {
    const sprite = this.add(effect, x, y, scale, () => lumo.ImageEffect.runAction(sprite));
    return sprite;
  }

  private playNowAndThen(sprite: EImageSprite): void {
    this.every(5000, () => lumo.ImageEffect.runAction(sprite));
  }

  private every(milliseconds: number, call: () => void): void {
    const timer = new Timer(milliseconds);
    timer.on(Timer.TIMER, call);
    timer.start();
    this.timerArray.push(() => timer.stop());
  }

  private after(milliseconds: number, call: () => void): void {
    const stop = clock.after(milliseconds, () => {
      this.timerArray.splice(this.timerArray.indexOf(stop), 1);
      call();
    });
    this.timerArray.push(stop);
  }

  // ── Scenes ─────────────────────────────────────────────────────────────────────────────────────────────────────

  /** A cup that flashes from time to time, in a rain of stars. */
  CupSilverOrGold(cup: Effect, stars: Effect, { x, y }: { x: number; y: number }, scale: number): void {
    const sprite = this.add(cup, x, y, scale, () => {
      lumo.ImageEffect.runAction(sprite);
      this.playNowAndThen(sprite);
    });
    this.addPlaying(stars, x, y, scale);
  }

  /** Fireworks over the theme park, at most three at a time. */
  Disney(): void {
    const bursts: Effect[] = ['Eff_Fireworks1', 'Eff_Fireworks2', 'Eff_Fireworks3'];
    this.effArray = bursts.map((burst) => this.add(burst, 0, 0));
    const { random } = lumo.Utils;
    this.every(800, () => this.after(200 + random(0, 800), () => this.burst()));
  }

  private burst(): void {
    if (!this.effArray.length) return;
    const { random } = lumo.Utils;
    const [sprite] = this.effArray.splice(random(0, this.effArray.length - 1), 1);
    sprite.x = random(0, 180);
    sprite.y = random(50, 150);
    sprite.scaleX = sprite.scaleY = Math.max(0.5, Math.random());
    lumo.ImageEffect.runAction(sprite, () => this.effArray.push(sprite));
  }

  /** Bathers, a flag, and slides that are used one after the other. */
  WaterPark(): void {
    const figures: [Effect, x: number, y: number, scale: number][] = [
      ['Eff_WaterParkMan', 240, 360, 1.5],
      ['Eff_WaterParkMan', 300, 400, -1.5],
      ['Eff_WaterParkMan', 450, 320, -1.5],
      ['Eff_WaterParkWoman', 210, 360, 1.5],
      ['Eff_WaterParkWoman', 320, 400, -1.5],
      ['Eff_WaterParkWoman', 480, 370, -1.5],
      ['Eff_WaterParkFlag', 510, 10, 1],
    ];
    for (const [effect, x, y, scale] of figures) this.addPlaying(effect, x, y, scale).scaleY = Math.abs(scale);
    const second = this.add('Eff_WaterParkSlide2', 340, 180, 0.8);
    const third = this.add('Eff_WaterParkSlide3', 180, 260, 0.8);
    const first = this.add('Eff_WaterParkSlide1', 455, 115, 0.8, () => slide([first, second, third]));
    const slide = ([next, ...others]: EImageSprite[]): void =>
      lumo.ImageEffect.runAction(next, () => slide([...others, next]));
  }

  /** Lanterns drift away over the bridge, and come anew. */
  LotusLantern(): void {
    const lanterns = [
      [80, 150, 0.9, 0, 0],
      [100, 40, 1.1, -60, -60],
      [190, -20, 0.9, -100, -60],
      [155, 150, 1.3, -30, 0],
    ];
    for (const [x, y, scale, driftX, driftY] of lanterns) {
      const sprite = this.add('Eff_LotusLantern', x, y, scale, () => lumo.ImageEffect.runAction(sprite), true);
      const { Frame2Time } = lumo.Utils;
      Tween.get(sprite, { loop: true })
        .set({ x, y, alpha: 0 })
        .to({ alpha: 1 }, Frame2Time(60))
        .to({ x: x - driftX / 1.44, y: y - driftY / 1.44 }, Frame2Time(440))
        .to({ alpha: 0 }, Frame2Time(60));
    }
  }

  addBat(): void {
    this.playNowAndThen(this.add('Eff_Bat', 0, 180));
  }

  addHelicopter(): void {
    this.scaleX = this.scaleY = 1;
    this.addPlaying('Eff_Helicopter', 8, 12);
  }

  addInfiniteTowerLight(): void {
    this.scaleX = this.scaleY = 1.24;
    this.playNowAndThen(this.add('Eff_InfiniteTowerLight', -200, -120));
  }

  destroy(): void {
    for (const stop of this.timerArray) stop();
    this.timerArray = [];
    for (const child of this.children.toReversed()) {
      if (child instanceof EImageSprite) lumo.ImageEffect.removeAction(child);
      else this.removeChild(child);
    }
    Tween.removeTweens(this);
    this.effArray = [];
  }
}
