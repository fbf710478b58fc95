import type { Container } from '../../engine/display/Container.ts';
import { clock } from '../../engine/time/Clock.ts';
import type { Timer } from '../../engine/time/Timer.ts';
import { lumo } from '../../lumo.ts';
import { Fireworks, type LaunchPlace } from './Fireworks.ts';

/** Seconds between two volleys, and milliseconds between the fireworks of one. */
const [PERIOD, PAUSE] = [3, 200];

/** Launches fireworks over two places of the town while one of them is on the screen. */
export class FireworksManager {
  readonly FireworksConfig = {
    HolidayVillage: [1100, 2250, 2] as LaunchPlace,
    Company: [2000, 550, 1] as LaunchPlace,
  };
  readonly FireworksTypes = ['Eff_FireworksRed', 'Eff_FireworksGreen', 'Eff_FireworksYellow'];
  /** One of each colour, for both places. */
  FireworksArray: Fireworks[] = [];
  show = false;
  timer: Timer | null = null;

  constructor(readonly FireworksLayer: Container) {
    lumo.NewYearEffectManager.EffectList.push({ callBack: this.showEffect, target: this });
  }

  private get placesOnScreen(): LaunchPlace[] {
    return Object.values(this.FireworksConfig).filter(([x, y]) => lumo.NewYearEffectManager.inScene([x, y]));
  }

  /** Another part of the town is seen. */
  showEffect(): void {
    this.show = this.placesOnScreen.length > 0;
    if (!this.show) {
      this.clearTimer();
      return;
    }
    if (!this.FireworksArray.length) {
      this.FireworksArray = this.FireworksTypes.map((effect) => new Fireworks(this.FireworksLayer, effect));
    }
    if (this.timer) return;
    this.timer = lumo.Utils.createTimer(this.updateTime, this, PERIOD);
    this.timer.start();
  }

  /** One, two or three fireworks over each place. */
  updateTime(): void {
    const { random } = lumo.Utils;
    for (const place of this.placesOnScreen) {
      const count = random(1, 3);
      if (count === 1) {
        const firework = this.FireworksArray[random(0, 2)];
        firework.setAttribute(place);
        firework.playEffect();
        continue;
      }
      const left = count === 2 ? random(1, 3) : 0;
      this.FireworksArray.forEach((firework, i) => {
        if (i + 1 === left) return;
        firework.setAttribute(place, i + 1);
        clock.after(PAUSE * i, () => firework.playEffect());
      });
    }
  }

  clearTimer(): void {
    this.timer?.stop();
    this.timer = null;
    for (const firework of this.FireworksArray) firework.removeEffect();
    this.FireworksArray = [];
  }
}
